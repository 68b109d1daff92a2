import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { AssignedContactInfo, InventoryContactInfo } from '@marlo/core/components/assign-to-orders/assigned-groups';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { getContactsLoaded } from '@marlo/core/store/selectors/contacts.selectors';
import { Store } from '@ngrx/store';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ProductPictureComponent } from '../product-picture/product-picture.component';

/** Who has got a product, and how many each. */
@Component({
  selector: 'assigned-product-pad-modal',
  imports: [AvatarComponent, ModalLayoutComponent, ProductPictureComponent, TranslationRootModule],
  templateUrl: './assigned-product-pad-modal.component.html',
  styles: `
    @use '../subject';

    // a best seller has hundreds of customers
    .list-row {
      contain-intrinsic-height: auto 3rem;
      content-visibility: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedProductPadModalComponent {
  private readonly modalService = inject(MarloModalService);
  protected readonly contactService = inject(ContactService);
  protected readonly areContactsLoaded = inject(Store).selectSignal(getContactsLoaded);

  readonly inventoryContactInfo = input.required<InventoryContactInfo>();

  openSelectedContactModal(inventoryContactInfo: AssignedContactInfo): void {
    void this.modalService.open(
      () =>
        import('../assign-to-orders-selected-contact-modal/assign-to-orders-selected-contact-modal.component').then(
          m => m.AssignToOrdersSelectedContactModalComponent,
        ),
      { inventoryContactInfo, inventoryProduct: this.inventoryContactInfo().inventoryProduct },
      { cssClass: 'mini-pad-modal' },
    );
  }
}
