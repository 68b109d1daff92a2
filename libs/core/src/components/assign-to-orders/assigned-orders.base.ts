import { Directive, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store } from '@ngrx/store';
import { combineLatest, debounceTime, filter, switchMap, tap, zip } from 'rxjs';
import { AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { AssignedOrderFacade } from '../../store/facades/assigned-order.facade';
import { InventoryProductsFacade } from '../../store/facades/inventory-products.facade';
import { getAssignedOrdersLoaded, getAssignedOrdersStatus } from '../../store/selectors/assigned-order.selectors';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { InventoryContactInfo, makeProductIdToContactInfoMap } from './assigned-groups';

/** What has gone from the stock to customers, product by product. */
@Directive()
export abstract class AssignedOrdersBaseComponent {
  private readonly store = inject(Store);
  protected readonly assignedOrderFacade = inject(AssignedOrderFacade);
  private readonly inventoryFacade = inject(InventoryProductsFacade);

  /** "refresh" says that the groups are new, and none is picked any more. */
  readonly productSelected = output<InventoryContactInfo | 'refresh'>();

  readonly assignedOrderInventoryList = signal<readonly InventoryContactInfo[]>([]);
  protected readonly status = this.store.selectSignal(getAssignedOrdersStatus);

  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  /** Only grows, so that a product that leaves the stock keeps its name. */
  private readonly assignedOrderInventoryProductMap = new Map<string, InventoryProducts>();

  constructor() {
    combineLatest([this.store.select(getAssignedOrdersLoaded), this.inventoryFacade.inventoryProductsLoaded$])
      .pipe(
        // Lines and stock are refreshed together. Their first loads may lie far apart: pair anew after each.
        switchMap(() => zip(this.assignedOrderFacade.assignedOrders$, this.inventoryFacade.products$)),
        filter(([lines, products]) => lines.length + products.length > 0),
        tap(([, products]) => this.makeInventoryMap(products)),
        debounceTime(0),
        takeUntilDestroyed(),
      )
      .subscribe(([lines]) => this.structureData(lines));
  }

  selectedProduct(group: InventoryContactInfo): void {
    this.productSelected.emit(group);
  }

  private makeInventoryMap(products: readonly InventoryProducts[]): void {
    for (const product of products) {
      if (!this.assignedOrderInventoryProductMap.has(product.partner_product.id)) {
        this.assignedOrderInventoryProductMap.set(product.partner_product.id, product);
      }
    }
  }

  private structureData(lines: readonly AssignedOrder[]): void {
    const productIdToContactInfoMap = makeProductIdToContactInfoMap(lines, id => this.contacts()[id]);
    this.assignedOrderInventoryList.set(
      [...productIdToContactInfoMap].map(([productId, contactInfo]) => ({
        inventoryProduct: this.assignedOrderInventoryProductMap.get(productId),
        contactInfo,
        totalAssignedCount: contactInfo.reduce((sum, { total }) => sum + total, 0),
      })),
    );
    this.productSelected.emit('refresh');
  }
}
