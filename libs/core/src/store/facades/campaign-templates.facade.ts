/*
 * Lets screens ask for all campaign templates to be loaded; the call only dispatches, so there is
 * no result to await.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { LoadAllCampaignTemplates } from '../actions/campaign-templates.actions';

@Injectable({ providedIn: 'root' })
export class CampaignTemplatesFacade {
  private readonly store = inject(Store);

  loadAllCampaignTemplates(): void {
    this.store.dispatch(new LoadAllCampaignTemplates());
  }
}
