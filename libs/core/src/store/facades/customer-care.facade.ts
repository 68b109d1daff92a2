import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { selectAllCampaigns } from '../selectors/campaigns.selectors';

@Injectable({ providedIn: 'root' })
export class CustomerCareFacade {
  readonly allCampaigns$ = inject(Store).select(selectAllCampaigns);
}
