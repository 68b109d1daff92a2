import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AssignOrderContactModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openProductStep } from '../assign-order-product-modal/open-product-step';
import { CustomerFieldsComponent } from '../customer-fields/customer-fields.component';

@Component({
  selector: 'assign-to-orders-contact-modal',
  imports: [CustomerFieldsComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'stock.complete_customer' | transloco"
      [text]="getButtonText() | transloco"
      [disabled]="!isValid()"
      [busy]="isSaving()"
      (callback)="saveContact()"
    >
      <customer-fields
        [form]="form"
        [email]="form.controls.email_override"
        [phone]="form.controls.phone_override"
        [inert]="isSaving()"
      />
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersContactModalComponent extends AssignOrderContactModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  openProductDisplayModal(contact: Contact): void {
    void openProductStep(this.modalService, this.ownModal, contact);
  }
}
