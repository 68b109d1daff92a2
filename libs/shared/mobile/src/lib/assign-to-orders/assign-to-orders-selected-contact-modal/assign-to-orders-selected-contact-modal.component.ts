import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { AssignedOrder } from '@marlo/core/classes/assign-order';
import { AssignOrderSelectedContactModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-selected-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ProductPictureComponent } from '../product-picture/product-picture.component';

@Component({
  selector: 'assign-to-orders-selected-contact-modal',
  imports: [
    AvatarComponent,
    CustomCurrencyPipe,
    TranslocoDatePipe,
    ModalLayoutComponent,
    ProductPictureComponent,
    TranslationRootModule,
  ],
  templateUrl: './assign-to-orders-selected-contact-modal.component.html',
  styles: `
    @use '../subject';

    .component__edit {
      color: var(--link);
      font-size: var(--font-size-sm);
      font-weight: var(--font-weight-medium);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersSelectedContactModalComponent extends AssignOrderSelectedContactModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  protected readonly contactService = inject(ContactService);

  protected readonly productName = computed(() => this.inventoryProduct()?.partner_product.name);

  protected editLine(line: AssignedOrder): void {
    void this.modalService.open(
      () =>
        import('../edit-assigned-line-modal/edit-assigned-line-modal.component').then(
          m => m.EditAssignedLineModalComponent,
        ),
      { line, productName: this.productName() },
      { cssClass: 'mini-pad-modal' },
    );
  }
}
