import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { InventoryProducts } from '@marlo/core/classes/orders/assign-order';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { follow } from '@marlo/core/utils/follow';
import { MarloProductStackerComponent } from '@marlo/ui-kit/marlo-product-stacker/marlo-product-stacker.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { Observable, map } from 'rxjs';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openCustomerChoice } from '../select-contact-direct-modal/open-customer-choice';

/** The selected products, and the way to assign them together. */
@Component({
  selector: 'bulk-products-action-sheet',
  imports: [ActionSheetModule, MarloProductStackerComponent, TrackEventDirective, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <marlo-product-stacker [products]="selectedPartnerProducts()" [medium]="true" />
      <action-sheet-block custom>
        <action-sheet-button
          trackEvent
          icon="icon-box-open"
          [eventName]="EventNames.Navigation"
          [eventProperties]="{ label: 'assign_to_order', clicked: 'bulk_assign' }"
          [text]="'assign_to_order' | transloco"
          (click)="$event.stopPropagation(); openSelectContactDirectModal()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  styles: `
    marlo-product-stacker {
      display: flex;
      justify-content: center;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkProductsActionSheetComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);

  readonly selectedInventoryProducts$ = input.required<Observable<InventoryProducts[]>>();

  readonly selectedPartnerProducts = follow(this.selectedInventoryProducts$, selection$ =>
    selection$.pipe(map(products => products.map(({ partner_product }) => partner_product))),
  );
  protected readonly EventNames = EventNames;

  openSelectContactDirectModal(): void {
    openCustomerChoice(this.modalService, this.ownModal);
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
