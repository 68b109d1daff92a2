import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { BulkAddOrderModalBaseComponent } from '@marlo/core/components/orders/recording/bulk-add-order-modal.base';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { CustomerCareContactComponent } from '../../daily/customer-care-contact/customer-care-contact.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openAddOrder } from '../marlo-add-order-modal/open-add-order';

@Component({
  selector: 'bulk-add-order-modal',
  imports: [
    CustomerCareContactComponent,
    ModalLayoutComponent,
    ScrollingModule,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'done' | transloco" (callback)="dismissModal()">
      <div class="screen">
        <h1 [innerHTML]="'add_order_bold' | translocoHtml"></h1>
        <p class="screen__lead">{{ 'bulk-add-order.prompt' | transloco: { numContacts: customers().length } }}</p>
      </div>
      <cdk-virtual-scroll-viewport class="ion-content-scroll-host" itemSize="80">
        <customer-care-contact
          *cdkVirtualFor="let contact of customers()"
          [contact]="contact"
          [userOrder]="ordersAdded()[contact.id]"
          (addOrder)="goToAddOrder(contact)"
        />
      </cdk-virtual-scroll-viewport>
    </modal-layout>
  `,
  styleUrl: './bulk-add-order-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkAddOrderModalComponent extends BulkAddOrderModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  goToAddOrder(contact: Contact): void {
    void openAddOrder(this.modalService, { contact, userOrderAdded: this.addedOrders.listenFor(contact) });
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
