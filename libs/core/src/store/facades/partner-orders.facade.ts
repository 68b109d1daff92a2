/*
 * Gives screens one place to read back-office orders, ask for loads and save a change. Reads are
 * store selections, the load methods dispatch an action and return nothing, and the update goes
 * through `Writes`, which promises an `Outcome`. A screen that needs to know when a load has ended
 * watches the loaded flags or the success stream.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable, distinctUntilChanged } from 'rxjs';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { PartnerProduct } from '../../classes/orders/partner-product';
import { Outcome } from '../../utils/outcome';
import { sameItems } from '../../utils/same-items';
import { resultOf } from '../actions/action';
import * as actions from '../actions/partner-orders.actions';
import * as selectors from '../selectors/partner-orders.selectors';
import { Writes } from '../changes/writes';

/** The orders that the firm's back office reports. */
@Injectable({ providedIn: 'root' })
export class PartnerOrdersFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);
  private readonly writes = inject(Writes);

  readonly partnerOrdersWithTasksLoaded$ = this.store.select(selectors.getPartnerOrdersWithTasksLoaded);
  readonly partnerOrdersLoaded$ = this.store.select(selectors.getPartnerOrdersLoaded);
  readonly partnerOrdersLoading$ = this.store.select(selectors.getPartnerOrdersLoading);
  readonly topOrderedPartnerProducts$ = this.store.select(selectors.getTopOrderedPartnerProducts);
  /**
   * Taken from the action stream, not the state, so a late subscriber gets nothing until the next
   * such load succeeds.
   */
  readonly loadLatestPartnerOrdersSuccess$ = this.actions$.pipe(
    resultOf(actions.LoadLatestPartnerOrdersSuccess, 'partnerOrders'),
  );

  partnerOrdersForContactById(contactId: string): Observable<PartnerOrder[]> {
    // `select` compares by reference, so a rebuilt array would be emitted even with the same items
    // in it; `sameItems` holds such repeats back.
    return this.store.select(selectors.getPartnerOrdersForContactById(contactId)).pipe(distinctUntilChanged(sameItems));
  }

  topOrderedProduct$(contactId: string): Observable<PartnerProduct | undefined> {
    return this.store.select(selectors.getTopOrderedPartnerProductForContact(contactId));
  }

  loadAllPartnerOrdersWithTasksIfNotLoaded(): void {
    this.store.dispatch(new actions.LoadAllPartnerOrdersWithTasksIfNotLoaded());
  }

  loadLatestPartnerOrdersOrAll(): void {
    this.store.dispatch(new actions.LoadLatestPartnerOrdersOrAll());
  }

  updatePartnerOrder(partnerOrder: PartnerOrder): Promise<Outcome<PartnerOrder>> {
    // The action gets a new `PartnerOrder`, so it does not hold the caller's own object.
    return this.writes.send(
      new actions.UpdatePartnerOrder(new PartnerOrder(partnerOrder)),
      actions.UpdatePartnerOrderSuccess,
      'partnerOrder',
    );
  }
}
