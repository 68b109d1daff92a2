/*
 * Lists customers so that an order can be added for each before the change is saved. Every row is
 * drawn by a projected template that looks up the contact's order by id in `ordersAdded`. Adding
 * an order opens another modal, and the listener passed to it leads the result back to the base
 * class. After a failed save, the button offers to try again.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { BulkCategorizeCustomersModalBaseComponent } from '@marlo/core/components/contacts/bulk/bulk-categorize-customers-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomerCareContactComponent } from '../../../daily/customer-care-contact/customer-care-contact.component';
import { OwnModal } from '../../../services/own-modal';
import { BulkActionsContactListComponent } from '../bulk-actions-contact-list/bulk-actions-contact-list.component';
import { BulkCategorizeLayoutComponent } from '../bulk-categorize-layout/bulk-categorize-layout.component';
import { openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';
import { MarloModalService } from '../../../services/marlo-modal.service';

/**
 * The layout's `disabled` input is left at its default of false, so the user can finish whether or
 * not orders were added.
 */
@Component({
  selector: 'marlo-bulk-categorize-customers-modal',
  imports: [
    BulkActionsContactListComponent,
    BulkCategorizeLayoutComponent,
    CustomerCareContactComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  template: `
    @let appName = mlm()?.appName ?? '' | transloco;
    <bulk-categorize-layout
      [text]="(hasFailed() ? 'try_again' : 'done') | transloco"
      [hasFailed]="hasFailed()"
      (callback)="save()"
    >
      <hgroup>
        <h2>{{ 'bulk-categorize-contacts.message.customer-headline' | transloco }}</h2>
        <p>{{ 'bulk-categorize-contacts.message.customer-prompt' | transloco: { appName } }}</p>
      </hgroup>
      <bulk-actions-contact-list [contacts]="remaining()">
        <ng-template let-contact>
          <customer-care-contact
            [contact]="contact"
            [userOrder]="ordersAdded()[contact.id]"
            (addOrder)="goToAddOrder($event)"
          />
        </ng-template>
      </bulk-actions-contact-list>
    </bulk-categorize-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCategorizeCustomersModalComponent extends BulkCategorizeCustomersModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  /**
   * The listener is made for this one contact, so an order that comes back can be told apart from
   * those of other rows. This modal isn't dismissed here, and the user can go on with the next
   * customer afterwards.
   */
  goToAddOrder(contact: Contact): void {
    void openAddOrder(this.modalService, { contact, userOrderAdded: this.addedOrders.listenFor(contact) });
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
