/*
 * Offers the user's products from the store, loads them on request and adds new ones. Subscribing
 * to the streams starts no load; `loadAllUserProducts` does, and returns nothing itself.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { UserProduct } from '../../classes/orders/user-order';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/user-products.actions';
import * as selectors from '../selectors/user-products.selectors';
import { Writes } from '../changes/writes';

/** The products that the user has named. */
@Injectable({ providedIn: 'root' })
export class UserProductsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly selectAllUserProducts$ = this.store.select(selectors.selectAllUserProducts);
  readonly userProductsLoaded$ = this.store.select(selectors.getUserProductsLoaded);

  loadAllUserProducts(): void {
    this.store.dispatch(new actions.LoadAllUserProducts());
  }

  addUserProduct(userProduct: UserProduct): Promise<Outcome<UserProduct>> {
    // A new `UserProduct` is sent instead of the caller's object. The promise yields an `Outcome`,
    // not the bare product.
    return this.writes.send(
      new actions.AddUserProduct(new UserProduct(userProduct)),
      actions.AddUserProductSuccess,
      'payload',
    );
  }
}
