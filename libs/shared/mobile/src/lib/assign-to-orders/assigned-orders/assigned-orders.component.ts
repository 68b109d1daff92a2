import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AssignedOrdersBaseComponent } from '@marlo/core/components/assign-to-orders/assigned-orders.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { AssignedOrdersListComponent } from '../assigned-orders-list/assigned-orders-list.component';

@Component({
  selector: 'assigned-orders',
  imports: [AssignedOrdersListComponent, LoadStatusComponent, TranslationRootModule],
  template: `
    @if (status() === 'loaded') {
      @if (!assignedOrderInventoryList().length) {
        <p class="section-heading">{{ 'num_products' | transloco: { numProducts: 0 } }}</p>
      }
      <assigned-orders-list
        [assignedOrderInventoryList]="assignedOrderInventoryList()"
        [tabSwitch]="tabSwitch()"
        (productSelected)="selectedProduct($event)"
      />
    } @else {
      <load-status [status]="status()" [failure]="'stock.assigned_not_here_yet' | transloco" (tryAgain)="loadAgain()" />
    }
  `,
  styles: `
    @use 'screen';
    @use '../stock-list';

    .section-heading {
      padding-inline: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedOrdersComponent extends AssignedOrdersBaseComponent {
  /** Only its change counts. */
  readonly tabSwitch = input(false);
}
