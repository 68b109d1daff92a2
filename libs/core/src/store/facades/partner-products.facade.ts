/*
 * Hands screens the catalogue and its loaded flag from the store, and asks for loads by
 * dispatching actions. The load methods return nothing, so a caller follows a load through the two
 * streams, not through a promise.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import * as actions from '../actions/partner-products.actions';
import * as selectors from '../selectors/partner-products.selectors';

/** The firm's catalogue. */
@Injectable({ providedIn: 'root' })
export class PartnerProductsFacade {
  private readonly store = inject(Store);

  readonly selectAllPartnerProducts$ = this.store.select(selectors.selectAllPartnerProducts);
  readonly partnerProductsLoaded$ = this.store.select(selectors.getPartnerProductsLoaded);

  loadLatestPartnerProductsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestPartnerProductsOrAll());
  }

  loadAllPartnerProducts(): void {
    this.store.dispatch(new actions.LoadAllPartnerProducts());
  }
}
