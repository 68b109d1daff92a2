import { Directive, input, output } from '@angular/core';
import { InventoryContactInfo } from './assigned-groups';

/** One assigned product, as a row. */
@Directive()
export abstract class AssignedOrderBaseComponent {
  readonly inventoryContactInfo = input.required<InventoryContactInfo>();
  /** This row is the picked one. */
  readonly currentProduct = input(false);

  readonly selectProduct = output<InventoryContactInfo>();

  selectProductHandler(group: InventoryContactInfo): void {
    this.selectProduct.emit(group);
  }
}
