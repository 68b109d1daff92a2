import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FullOrderDetailsModalBase } from '@marlo/core/components/orders/details/full-order-details-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloLoaderSpinnerComponent } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.component';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { FullOrderDetailsComponent } from '../full-order-details/full-order-details.component';

@Component({
  selector: 'full-order-details-modal',
  imports: [
    EmptyStateComponent,
    FullOrderDetailsComponent,
    MarloLoaderSpinnerComponent,
    ModalLayoutComponent,
    TranslationRootModule,
  ],
  template: `
    <modal-layout [text]="'order_details' | transloco">
      @let shown = currentOrder();
      @if (!shown) {
        <empty-state class="centred" icon="alert-triangle" [title]="'no_order_found' | transloco" />
      } @else if (customer(); as customer) {
        <full-order-details
          [order]="shown"
          [contact]="customer"
          [mlm]="mlm()"
          [showShippingInfo]="!hidePersonalInfo()"
          [showBillingInfo]="!hidePersonalInfo()"
          [showContactInfo]="!hidePersonalInfo()"
        />
      } @else {
        <marlo-loader-spinner class="centred" [type]="SpinnerType.Blank" [size]="SpinnerSize.Medium" />
      }
    </modal-layout>
  `,
  styles: `
    .centred {
      margin: auto;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FullOrderDetailsModalComponent extends FullOrderDetailsModalBase {
  protected readonly SpinnerSize = SpinnerSize;
  protected readonly SpinnerType = SpinnerType;
}
