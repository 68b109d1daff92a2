import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { AssignedOrdersBaseComponent } from '@marlo/core/components/assign-to-orders/assigned-orders.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { AssignedOrdersListComponent } from '../assigned-orders-list/assigned-orders-list.component';

@Component({
  selector: 'assigned-orders',
  imports: [AssignedOrdersListComponent, EmptyStateComponent, TranslationRootModule],
  template: `
    @if (isLoaded()) {
      @if (!assignedOrderInventoryList().length) {
        <p class="section-heading">{{ 'num_products' | transloco: { numProducts: 0 } }}</p>
      }
      <assigned-orders-list
        [assignedOrderInventoryList]="assignedOrderInventoryList()"
        [tabSwitch]="tabSwitch()"
        (productSelected)="selectedProduct($event)"
      />
    } @else {
      <empty-state icon="box-open" [text]="'stock.assigned_not_here_yet' | transloco" />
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
