import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { AssignOrderSelectedContactModalBaseComponent } from '@marlo/core/components/assign-to-orders/assign-order-selected-contact-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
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
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignToOrdersSelectedContactModalComponent extends AssignOrderSelectedContactModalBaseComponent {
  protected readonly contactService = inject(ContactService);

  protected readonly productName = computed(() => this.inventoryProduct()?.partner_product.name);
}
