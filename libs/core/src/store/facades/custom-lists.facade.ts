import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Campaign } from '../../classes/campaign';
import * as actions from '../actions/campaigns.actions';

/** Changes the user's campaigns, which the app calls custom lists. */
@Injectable({ providedIn: 'root' })
export class CustomListsFacade {
  private readonly store = inject(Store);

  loadLatestCampaignsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestCampaignsOrAll());
  }

  createCustomListAndTasks(campaign: Campaign): void {
    this.store.dispatch(new actions.CreateCampaignAndTasks(new Campaign(campaign)));
  }

  updateCustomList(campaign: Campaign): void {
    this.store.dispatch(new actions.UpdateCampaign(new Campaign(campaign)));
  }
}
