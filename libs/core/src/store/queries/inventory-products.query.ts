import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { InventoryProducts } from '../../classes/orders/assign-order';
import { selectEntitiesInventoryProducts } from '../selectors/inventory-products.selectors';

@Injectable({ providedIn: 'root' })
export class InventoryProductsQuery {
  private readonly store = inject(Store);

  /** By the id of the stock's record, not the catalogue's. Emits with every change of the stock. */
  getProduct(productId: string): Observable<InventoryProducts | undefined> {
    return this.store.select(selectEntitiesInventoryProducts).pipe(map(products => products[productId]));
  }

  getProductForAssignedOrder(productId: string): Observable<InventoryProducts | undefined> {
    return this.getProduct(productId);
  }
}
