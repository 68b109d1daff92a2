/*
 * Serves the samples and the user's picks among them. The picks are kept in the store as product
 * IDs, so screens share them and they outlast the screen that made them until they are cleared.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { SampleProduct } from '../../classes/contacts/sent-sample';
import * as actions from '../actions/sample-products.actions';
import { SampleProductsQuery } from '../queries/sample-products.query';
import * as selectors from '../selectors/sample-products.selectors';

/** The firm's samples, and those picked for a hand-out. */
@Injectable({ providedIn: 'root' })
export class SampleProductsFacade {
  private readonly store = inject(Store);
  private readonly query = inject(SampleProductsQuery);

  readonly allSampleProducts$ = this.store.select(selectors.selectAllSampleProductsRaw);
  readonly selectedSampleProducts$ = this.store.select(selectors.getSelectedSampleProducts);

  isSampleProductSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsSampleProductSelected({ id }));
  }

  getAvailableSampleProductsByContactID$(contactID: string): Observable<SampleProduct[]> {
    // Goes through the query, not a plain selection, as the answer depends on the contact.
    return this.query.getAvailableSampleProductsByContactID(contactID);
  }

  loadLatestSampleProductsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestSampleProductsOrAll());
  }

  toggleSelectedSampleProduct(productId: string): void {
    // Sends the ID without the wanted state; a caller that must know which way it will go reads
    // `isSampleProductSelected$` first.
    this.store.dispatch(new actions.ToggleSelectedProductId(productId));
  }

  clearSelectedProducts(): void {
    // Clearing is setting: an empty list takes the place of the picked IDs.
    this.store.dispatch(new actions.SetSelectedProductIds([]));
  }
}
