import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { resultOf } from '../actions/action';
import * as actions from '../actions/partner-orders.actions';
import { getPartnerOrdersWithTasksLoaded, selectAllPartnerOrders } from '../selectors/partner-orders.selectors';

@Injectable({ providedIn: 'root' })
export class PartnerOrdersFacade {
  private readonly store = inject(Store);
  private readonly actions$ = inject(Actions);

  readonly allPartnerOrders$ = this.store.select(selectAllPartnerOrders);
  readonly partnerOrdersWithTasksLoaded$ = this.store.select(getPartnerOrdersWithTasksLoaded);
  readonly loadLatestPartnerOrdersSuccess$ = this.actions$.pipe(
    resultOf(actions.LoadLatestPartnerOrdersSuccess, 'orders'),
  );

  loadAllPartnerOrdersWithTasksIfNotLoaded(): void {
    this.store.dispatch(new actions.LoadAllPartnerOrdersWithTasksIfNotLoaded());
  }

  loadLatestPartnerOrdersOrAll(): void {
    this.store.dispatch(new actions.LoadLatestPartnerOrdersOrAll());
  }
}
