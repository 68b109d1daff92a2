import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { AddOrderModalBaseComponent } from '@marlo/core/components/orders/recording/add-order-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { closeWithRecord } from '../../services/close-with-record';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { AddOrderFormComponent } from '../add-order-form/add-order-form.component';
import { ProductsEditorModalComponent } from '../marlo-products-editor-modal/marlo-products-editor-modal.component';
import { AddOrderResult, addOrderTitle } from './open-add-order';

@Component({
  selector: 'marlo-add-order-modal',
  imports: [AddOrderFormComponent, AvatarComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './marlo-add-order-modal.component.html',
  styles: `
    @use 'list-row';
    @use '../order-modal';

    .or {
      color: var(--text-secondary);
      text-align: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddOrderModalComponent extends AddOrderModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  readonly ownModal = inject<OwnModal<AddOrderResult>>(OwnModal);

  /** A customer whom the opener has named can't be exchanged: the opener takes the order for theirs. */
  protected readonly isPickedHere = signal(false);

  constructor() {
    super();
    closeWithRecord(selectEntitiesContact, this.contact, () => this.ownModal.dismiss());
  }

  async presentContactSelectModal(): Promise<void> {
    const chosen = await this.modalService.open(() =>
      import('../../contacts/list/contact-select/contact-select.component').then(m => m.ContactSelectComponent),
    );
    if (chosen?.contact) {
      this.isPickedHere.set(true);
      this.contact.set(chosen.contact);
      this.title.set(addOrderTitle(this.name()));
    }
  }

  goToAddCustomer(): void {
    this.ownModal.dismiss({ addCustomer: true });
  }

  /** Its code comes with this modal's: what is saved must not wait for the network again. */
  goToProductsEditor(userOrder: UserOrder): void {
    this.ownModal.dismiss();
    void this.modalService.open(async () => ProductsEditorModalComponent, { contact: this.contact(), userOrder });
  }
}
