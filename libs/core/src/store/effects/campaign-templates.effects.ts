/*
 * Loads the campaign templates and sends additions, changes and deletions to the service for the
 * current user. Each request action becomes one service call, whose result or failure goes back to
 * the store as an action.
 */
import { Injectable, inject } from '@angular/core';
import { CampaignTemplatesService } from '../../services/campaigns/campaign-templates.service';
import * as actions from '../actions/campaign-templates.actions';
import { loadEffects } from '../loads/load-effects';
import { campaignTemplateLoads } from '../reducers/campaign-templates.reducer';
import { getCampaignTemplatesLoaded, getCampaignTemplatesState } from '../selectors/campaign-templates.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class CampaignTemplatesEffects {
  private readonly service = inject(CampaignTemplatesService);

  readonly loadAllCampaignTemplates$ = loadEffects(campaignTemplateLoads, {
    all: user => this.service.listCampaignTemplates(user),
    getLoaded: getCampaignTemplatesLoaded,
  }).all$;

  /**
   * The success carries what the service yields and not the template from the request, which may
   * have no id yet.
   */
  readonly addCampaignTemplate$ = writeEffect(actions.AddCampaignTemplate, {
    call: ({ campaignTemplate }, user) => this.service.createCampaignTemplate(campaignTemplate, user),
    success: campaignTemplate => new actions.AddCampaignTemplateSuccess(campaignTemplate),
    error: error => new actions.AddCampaignTemplateError(error),
  });

  /**
   * Two quick changes of one template go out one at a time, the second after the first is
   * answered, so the later one wins.
   */
  readonly updateCampaignTemplate$ = writeEffect(actions.UpdateCampaignTemplate, {
    call: ({ campaignTemplate }, user) => this.service.updateCampaignTemplate(campaignTemplate, user),
    success: campaignTemplate => new actions.UpdateCampaignTemplateSuccess(campaignTemplate),
    error: error => new actions.UpdateCampaignTemplateError(error),
    slice: getCampaignTemplatesState,
  });

  /**
   * The success needs the deleted template, so the service call itself has to yield it; no mapping
   * is done here.
   */
  readonly deleteCampaignTemplate$ = writeEffect(actions.DeleteCampaignTemplate, {
    call: ({ campaignTemplate }, user) => this.service.deleteCampaignTemplate(campaignTemplate, user),
    success: campaignTemplate => new actions.DeleteCampaignTemplateSuccess(campaignTemplate),
    error: error => new actions.DeleteCampaignTemplateError(error),
  });
}
