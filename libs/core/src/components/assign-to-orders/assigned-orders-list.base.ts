import { Directive, input, linkedSignal, output } from '@angular/core';
import { InventoryContactInfo } from './assigned-groups';

/** The assigned products, of which one can be picked. */
@Directive()
export abstract class AssignedOrdersListBaseComponent {
  readonly assignedOrderInventoryList = input.required<readonly InventoryContactInfo[]>();
  /** Only its change counts. */
  readonly tabSwitch = input(false);

  readonly productSelected = output<InventoryContactInfo>();

  /** Forgotten when an input changes. */
  readonly currentProduct = linkedSignal<unknown, InventoryContactInfo | false>({
    source: () => [this.assignedOrderInventoryList(), this.tabSwitch()],
    computation: () => false,
  });

  trackByFunction(index: number, group?: InventoryContactInfo): string | number {
    return group?.inventoryProduct?.id ?? index;
  }

  selectProductHandler(group: InventoryContactInfo): void {
    this.currentProduct.set(group);
    this.productSelected.emit(group);
  }
}
