import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { AssignedOrdersListBaseComponent } from '@marlo/core/components/assign-to-orders/assigned-orders-list.base';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { AssignedOrderComponent } from '../assigned-order/assigned-order.component';
import { ROW_HEIGHT } from '../product-row/product-row.component';

@Component({
  selector: 'assigned-orders-list',
  imports: [AssignedOrderComponent, EmptyStateComponent, ScrollingModule, TranslationRootModule, ViewportSizeDirective],
  template: `
    @if (assignedOrderInventoryList().length) {
      <cdk-virtual-scroll-viewport class="ion-content-scroll-host" [itemSize]="itemHeightFn()">
        <assigned-order
          *cdkVirtualFor="let group of assignedOrderInventoryList(); trackBy: trackByFunction"
          [inventoryContactInfo]="group"
          [currentProduct]="group === currentProduct()"
          (selectProduct)="selectProductHandler($event)"
        />
      </cdk-virtual-scroll-viewport>
    } @else {
      <empty-state icon="box-open" [text]="'assigned_orders_empty_state' | transloco" />
    }
  `,
  styles: `
    @use '../stock-list';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AssignedOrdersListComponent extends AssignedOrdersListBaseComponent {
  itemHeightFn(): number {
    return ROW_HEIGHT;
  }
}
