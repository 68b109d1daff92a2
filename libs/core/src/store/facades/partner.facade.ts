import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { getPartnerAsyncTaskID, getPartnerSyncComplete } from '../selectors/partner.selectors';

@Injectable({ providedIn: 'root' })
export class PartnerFacade {
  private readonly store = inject(Store);

  readonly partnerAsyncTaskID$ = this.store.select(getPartnerAsyncTaskID);
  readonly partnerSyncComplete$ = this.store.select(getPartnerSyncComplete);
}
