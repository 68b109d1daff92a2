/*
 * Exposes the sync's task ID, its progress and whether it is complete as store selections. The one
 * method dispatches a polling request and returns at once; what comes of it is read from the
 * streams, not from a return value.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { PartnerSyncCheckProgressPolling } from '../actions/partner.actions';
import { getPartnerAsyncTaskID, getPartnerSyncComplete, getPartnerSyncProgress } from '../selectors/partner.selectors';

/** The sync that copies the user's data from the firm's back office. */
@Injectable({ providedIn: 'root' })
export class PartnerFacade {
  private readonly store = inject(Store);

  readonly partnerAsyncTaskID$ = this.store.select(getPartnerAsyncTaskID);
  readonly partnerSyncComplete$ = this.store.select(getPartnerSyncComplete);
  readonly partnerSyncProgress$ = this.store.select(getPartnerSyncProgress);

  partnerSyncCheckProgressPolling(): void {
    this.store.dispatch(new PartnerSyncCheckProgressPolling());
  }
}
