import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CustomCurrencyPipe } from '@marlo/core/pipes/custom-currency.pipe';
import { MarloButtonNewComponent } from '@marlo/ui-kit/marlo-button-new/marlo-button-new.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { ProductPictureComponent } from '../product-picture/product-picture.component';
import { openCustomerChoice } from '../select-contact-direct-modal/open-customer-choice';

export enum ProductTabs {
  DETAILS = 'DETAILS',
}

/** One product of the stock, and the way to assign it. */
@Component({
  selector: 'product-pad-modal',
  imports: [
    CustomCurrencyPipe,
    MarloButtonNewComponent,
    ModalLayoutComponent,
    ProductPictureComponent,
    TrackEventDirective,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './product-pad-modal.component.html',
  styleUrl: './product-pad-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProductPadModalComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  readonly product = input.required<InventoryProducts>();

  protected readonly isSoldOut = computed(() => !(this.product().remaining_quantity > 0));
  readonly tabs = ProductTabs;
  readonly activeTab = ProductTabs.DETAILS;
  protected readonly EventNames = EventNames;

  openSelectContactDirectModal(): void {
    openCustomerChoice(this.modalService, this.ownModal);
  }
}
