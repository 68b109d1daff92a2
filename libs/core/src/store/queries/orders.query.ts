/*
 * Hands the currency and the store's countries to OrdersService, which decides, and asks again
 * whenever the list of countries changes. The currency is fixed at the call, so another currency
 * needs another call.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, map } from 'rxjs';
import { OrdersService } from '../../services/orders/orders.service';
import { selectAllCountries } from '../selectors/countries.selectors';

@Injectable({ providedIn: 'root' })
export class OrdersQuery {
  private readonly store = inject(Store);
  private readonly ordersService = inject(OrdersService);

  /** False until the countries are in. */
  getIsTaxInclusiveMarket(currency: string | null | undefined): Observable<boolean> {
    return this.store
      .select(selectAllCountries)
      .pipe(map(countries => this.ordersService.getIsTaxInclusiveMarket(currency, countries)));
  }
}
