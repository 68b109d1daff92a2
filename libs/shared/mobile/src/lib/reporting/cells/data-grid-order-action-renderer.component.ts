import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { DataGridOrderActionRendererBaseComponent } from '@marlo/core/components/reporting/cells/data-grid-order-action-renderer.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { openOrderDetails } from '../../orders/full-order-details-modal/open-order-details';
import { MarloModalService } from '../../services/marlo-modal.service';

/** The link to a row's order. */
@Component({
  selector: 'marlo-data-grid-order-action-renderer',
  imports: [TranslationRootModule],
  template: `<button type="button" (click)="openOrderDetailsModal()">{{ 'view_order' | transloco }}</button>`,
  styles: `
    @use 'mixins';

    button {
      @include mixins.bare-button;

      display: block;
      height: 100%;
      color: var(--link);
      cursor: pointer;
      font: inherit;
      font-weight: var(--font-weight-medium);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DataGridOrderActionRendererComponent extends DataGridOrderActionRendererBaseComponent {
  private readonly modalService = inject(MarloModalService);

  async openOrderDetailsModal(): Promise<void> {
    const { partnerOrder: order, hidePersonalInfo } = this;
    const contact = this.contact();
    if (order && contact) {
      await openOrderDetails(this.modalService, { order, contact, hidePersonalInfo });
    }
  }
}
