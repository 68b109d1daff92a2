import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { SelectContactDirectModalBaseComponent } from '@marlo/core/components/assign-to-orders/select-contact-direct-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ModalColourTheme } from '../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openProductStep } from '../assign-order-product-modal/open-product-step';

@Component({
  selector: 'select-contact-direct-modal',
  imports: [ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'customer' | transloco" [theme]="modalTheme" [showButton]="false">
      <div class="screen">
        <div class="component__header">
          <h1>{{ 'assign_to_order' | transloco }}</h1>
          <button
            type="button"
            class="component__add"
            [attr.aria-label]="'add_a_customer' | transloco"
            (click)="addCustomerModal()"
          >
            <i class="icon-kebab" aria-hidden="true"></i>
          </button>
        </div>
        <div class="field">
          <label class="field__label" for="searchfield">{{
            'select-contact-direct-modal.message.form-title' | transloco
          }}</label>
          <button
            id="searchfield"
            type="button"
            class="field__control field-button"
            [class.field-button--empty]="!contact()"
            (click)="presentContactSelectModal()"
          >
            <i class="icon-search" aria-hidden="true"></i>
            <span>{{
              contactService.nameInText(contact()) || ('select-contact-direct-modal.placeholder' | transloco)
            }}</span>
          </button>
          <p class="field__hint">{{ 'stock.new_customer_hint' | transloco }}</p>
        </div>
      </div>
    </modal-layout>
  `,
  styleUrl: './select-contact-direct-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SelectContactDirectModalComponent extends SelectContactDirectModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  protected readonly contactService = inject(ContactService);

  readonly modalTheme = ModalColourTheme.AssignToOrders;

  async presentContactSelectModal(): Promise<void> {
    const picked = await this.modalService.open(
      () => import('../../contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
      {},
      { showBackdrop: true, backdropDismiss: true },
    );
    if (picked) {
      this.selectContact(picked.contact);
    }
  }

  selectContact(contact: Contact): void {
    this.contact.set(contact);
    if (this.isSelectContactMissingInfo(contact)) {
      this.openEditContactWithRequiredFieldsModal(contact);
    } else {
      this.openProductDisplayModal(contact);
    }
  }

  /** This modal stays beneath the sheet. */
  addCustomerModal(): void {
    void this.modalService.open(
      () =>
        import('../assign-to-orders-actions-modal/assign-to-orders-actions-modal.component').then(
          m => m.AssignToOrdersActionModal,
        ),
      {},
      { cssClass: 'mini-pad-modal' },
    );
  }

  private openEditContactWithRequiredFieldsModal(contact: Contact): void {
    void this.modalService.open(
      () =>
        import('../assign-to-orders-contact-modal/assign-to-orders-contact-modal.component').then(
          m => m.AssignToOrdersContactModalComponent,
        ),
      { contact },
      { closeFirst: () => this.ownModal.dismiss() },
    );
  }

  private openProductDisplayModal(contact: Contact): void {
    void openProductStep(this.modalService, this.ownModal, contact);
  }
}
