import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AddCustomerModalBaseComponent } from '@marlo/core/components/contacts/add-customer-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../../services/own-modal';
import { ContactBasicInfoFormComponent } from '../../editing/contact-basic-info-form/contact-basic-info-form.component';
import { AddOrderResult, openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';
import { MarloModalService } from '../../../services/marlo-modal.service';

@Component({
  selector: 'add-customer-modal',
  imports: [ContactBasicInfoFormComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [text]="'next' | transloco"
      [disabled]="!contact().rawFullName()"
      [busy]="isSaving()"
      (callback)="contact.set(form.typed()); save()"
    >
      <div class="screen" [inert]="isSaving()">
        <div class="heading" role="heading" aria-level="1" [innerHTML]="'bold_add_a_customer' | translocoHtml"></div>
        <contact-basic-info-form #form [(contact)]="contact" />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'mixins';
    @use 'screen';

    .heading {
      @include mixins.modal-heading;

      margin-top: var(--space-2);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddCustomerModalComponent extends AddCustomerModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  readonly ownModal = inject<OwnModal<Pick<AddOrderResult, 'completeFlow'>>>(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  goToAddOrder(contact: Contact): void {
    this.dismissModal();
    void openAddOrder(this.modalService, { contact });
  }
}
