import { createEntityAdapter } from '@ngrx/entity';
import { Campaign } from '../../classes/tasks/campaign';
import * as actions from '../actions/campaigns.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmRemoval, showChange, showRemoval, undoChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export type CampaignsState = LoadState<Campaign>;

export const campaignAdapter = createEntityAdapter<Campaign>();

export const initialCampaignsState: CampaignsState = campaignAdapter.getInitialState(initialLoadState);

export const campaignLoads = loadFamily({
  all: actions.LoadAllCampaigns,
  allSuccess: actions.LoadAllCampaignsSuccess,
  allError: actions.LoadAllCampaignsError,
  latest: actions.LoadLatestCampaigns,
  latestSuccess: actions.LoadLatestCampaignsSuccess,
  latestError: actions.LoadLatestCampaignsError,
  latestOrAll: actions.LoadLatestCampaignsOrAll,
  records: ({ campaigns }) => campaigns,
});

export const campaignsReducer = createSliceReducer(
  initialCampaignsState,
  loadHandlers(campaignLoads, campaignAdapter),
  on(actions.CreateCampaignAndTasksSuccess, (state: CampaignsState, { campaign }) =>
    confirmChange(campaignAdapter, [campaign], state),
  ),
  on(actions.UpdateCampaign, (state: CampaignsState, { campaign }) =>
    showChange(campaignAdapter, [new Campaign(campaign)], state),
  ),
  on(actions.UpdateCampaignSuccess, (state: CampaignsState, { campaign }) =>
    confirmChange(campaignAdapter, [campaign], state),
  ),
  on(actions.UpdateCampaignError, (state: CampaignsState, { campaign, error }) =>
    undoChange(campaignAdapter, [campaign], { ...state, error }),
  ),
  on(actions.DeleteCampaign, (state: CampaignsState, { campaign }) => showRemoval(campaignAdapter, [campaign], state)),
  on(actions.DeleteCampaignSuccess, (state: CampaignsState, { campaign }) =>
    confirmRemoval(campaignAdapter, [campaign], state),
  ),
  on([actions.CreateCampaignAndTasksError, actions.DeleteCampaignError], (state: CampaignsState, { error }) => ({
    ...state,
    error,
  })),
);
