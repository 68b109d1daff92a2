import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AssignOrdersAddContactModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-orders-add-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openProductStep } from '../assign-order-product-modal/open-product-step';
import { CustomerFieldsComponent } from '../customer-fields/customer-fields.component';

@Component({
  selector: 'assign-orders-add-contact-modal',
  imports: [CustomerFieldsComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [title]="'add_a_customer' | transloco"
      [text]="getButtonText() | transloco"
      [disabled]="!basicInfoValid()"
      [busy]="isSaving()"
      (callback)="save()"
    >
      <customer-fields [form]="form" [email]="form.controls.email" [phone]="form.controls.phone" [inert]="isSaving()" />
    </modal-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignOrdersAddContactModalComponent extends AssignOrdersAddContactModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  openProductDisplayModal(contact: Contact): void {
    void openProductStep(this.modalService, this.ownModal, contact);
  }
}
