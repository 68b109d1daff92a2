import { Directive, computed, inject, input } from '@angular/core';
import { Store } from '@ngrx/store';
import { InventoryProducts } from '../../classes/orders/assign-order';
import { selectEntitiesAssignedOrder } from '../../store/selectors/assigned-order.selectors';
import { AssignedContactInfo } from './assigned-groups';

/** The lines by which one contact has got a product. */
@Directive()
export abstract class AssignOrderSelectedContactModalBaseComponent {
  private readonly lines = inject(Store).selectSignal(selectEntitiesAssignedOrder);

  readonly inventoryContactInfo = input.required<AssignedContactInfo>();
  readonly inventoryProduct = input<InventoryProducts>();

  /** As they are stored now; one that is gone is left out. */
  readonly assignedOrderDetails = computed(() =>
    this.inventoryContactInfo().assignedOrderIds.flatMap(id => this.lines()[id] ?? []),
  );
}
