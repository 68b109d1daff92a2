/*
 * Holds the campaign templates, filled by a load of the whole list. Adding, updating and deleting
 * are listed with their success actions alone, so a template changes here when the back end has
 * answered, not when the user asks.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import * as actions from '../actions/campaign-templates.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export type CampaignTemplatesState = LoadState<CampaignTemplate>;

/**
 * Keyed by `id`. Without a `sortComparer` the adapter sorts nothing, so any order by name or date
 * has to be made by the reader.
 */
export const campaignTemplatesAdapter = createEntityAdapter<CampaignTemplate>();

export const initialCampaignTemplatesState: CampaignTemplatesState =
  campaignTemplatesAdapter.getInitialState(initialLoadState);

export const campaignTemplateLoads = loadFamily({
  all: actions.LoadAllCampaignTemplates,
  allSuccess: actions.LoadAllCampaignTemplatesSuccess,
  allError: actions.LoadAllCampaignTemplatesError,
  records: ({ campaignTemplates }) => campaignTemplates,
});

export const campaignTemplatesReducer = createSliceReducer(
  initialCampaignTemplatesState,
  loadHandlers(campaignTemplateLoads, campaignTemplatesAdapter),
  writeHandlers(campaignTemplatesAdapter, CampaignTemplate, {
    saveSuccess: [actions.AddCampaignTemplateSuccess, actions.UpdateCampaignTemplateSuccess],
    deleteSuccess: [actions.DeleteCampaignTemplateSuccess],
  }),
);
