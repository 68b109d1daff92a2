/*
 * Dispatches the request to load the partner stats, with no promise or stream for its result.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { LoadPartnerStats } from '../actions/partner-stats.actions';

@Injectable({ providedIn: 'root' })
export class StatsFacade {
  private readonly store = inject(Store);

  loadPartnerStats(): void {
    this.store.dispatch(new LoadPartnerStats());
  }
}
