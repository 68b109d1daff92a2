import { Directive, inject, output, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store, createSelector } from '@ngrx/store';
import { combineLatest, filter, switchMap, tap, zip } from 'rxjs';
import { AssignedOrder, InventoryProducts } from '../../classes/orders/assign-order';
import { AssignedOrderFacade } from '../../store/facades/assigned-order.facade';
import { InventoryProductsFacade } from '../../store/facades/inventory-products.facade';
import { statusOfAll } from '../../store/loads/load-family';
import { getAssignedOrdersLoaded, getAssignedOrdersStatus } from '../../store/selectors/assigned-order.selectors';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { getInventoryProductsStatus } from '../../store/selectors/inventory-products.selectors';
import { InventoryContactInfo, makeProductIdToContactInfoMap } from './assigned-groups';

const getStatus = createSelector(getAssignedOrdersStatus, getInventoryProductsStatus, statusOfAll);

/** What has gone from the stock to customers, product by product. */
@Directive()
export abstract class AssignedOrdersBaseComponent {
  private readonly store = inject(Store);
  private readonly assignedOrderFacade = inject(AssignedOrderFacade);
  private readonly inventoryFacade = inject(InventoryProductsFacade);

  /** "refresh" says that the groups are new, and none is picked any more. */
  readonly productSelected = output<InventoryContactInfo | 'refresh'>();

  readonly assignedOrderInventoryList = signal<readonly InventoryContactInfo[]>([]);
  /** The lines take their names from the stock. */
  protected readonly status = this.store.selectSignal(getStatus);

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
        takeUntilDestroyed(),
      )
      .subscribe(([lines]) => this.structureData(lines));
  }

  protected loadAgain(): void {
    this.assignedOrderFacade.loadLatestAssignedOrdersOrAll();
    this.inventoryFacade.loadLatestInventoryProductsOrAll();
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
