import { Injectable, inject, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Campaign } from '../../classes/tasks/campaign';
import { Outcome } from '../../utils/outcome';
import * as actions from '../actions/campaigns.actions';
import { Writes } from '../changes/writes';

/** Changes the user's campaigns, which the app calls custom lists. */
@Injectable({ providedIn: 'root' })
export class CustomListsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  private readonly sent = signal<readonly Campaign[]>([]);
  /** New lists that the back end has yet to answer for. */
  readonly coming = this.sent.asReadonly();

  loadLatestCampaignsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestCampaignsOrAll());
  }

  createCustomListAndTasks(campaign: Campaign): Promise<Outcome<Campaign>> {
    this.sent.update(lists => [...lists, campaign]);
    return this.writes
      .send(
        new actions.CreateCampaignAndTasks(new Campaign(campaign)),
        actions.CreateCampaignAndTasksSuccess,
        'campaign',
      )
      .finally(() => this.sent.update(lists => lists.filter(other => other !== campaign)));
  }

  updateCustomList(campaign: Campaign): Promise<Outcome<Campaign>> {
    return this.writes.send(
      new actions.UpdateCampaign(new Campaign(campaign)),
      actions.UpdateCampaignSuccess,
      'campaign',
    );
  }

  deleteCustomList(campaign: Campaign): Promise<Outcome<Campaign>> {
    return this.writes.send(new actions.DeleteCampaign(campaign), actions.DeleteCampaignSuccess, 'campaign');
  }
}
