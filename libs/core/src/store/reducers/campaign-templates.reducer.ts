import { createEntityAdapter } from '@ngrx/entity';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import * as actions from '../actions/campaign-templates.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmRemoval } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export type CampaignTemplatesState = LoadState<CampaignTemplate>;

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
  on(
    [actions.AddCampaignTemplateSuccess, actions.UpdateCampaignTemplateSuccess],
    (state: CampaignTemplatesState, { campaignTemplate }) =>
      confirmChange(campaignTemplatesAdapter, [campaignTemplate], state),
  ),
  on(actions.DeleteCampaignTemplateSuccess, (state: CampaignTemplatesState, { campaignTemplate }) =>
    confirmRemoval(campaignTemplatesAdapter, [campaignTemplate], state),
  ),
);
