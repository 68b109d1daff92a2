/*
 * Holds the campaigns from whole and latest loads and follows their writes. An update or deletion
 * is handled at its start, its success and its error, so it can show at once and be taken back. A
 * creation is listed for success and error but not for its start, so a new campaign appears when
 * the back end has it.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Campaign } from '../../classes/tasks/campaign';
import * as actions from '../actions/campaigns.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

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
  // Serves the whole and the latest load alike, so both success actions need a `campaigns` list.
  records: ({ campaigns }) => campaigns,
});

export const campaignsReducer = createSliceReducer(
  initialCampaignsState,
  loadHandlers(campaignLoads, campaignAdapter),
  writeHandlers(campaignAdapter, Campaign, {
    save: [actions.UpdateCampaign],
    saveSuccess: [actions.CreateCampaignAndTasksSuccess, actions.UpdateCampaignSuccess],
    saveError: [actions.CreateCampaignAndTasksError, actions.UpdateCampaignError],
    delete: [actions.DeleteCampaign],
    deleteSuccess: [actions.DeleteCampaignSuccess],
    deleteError: [actions.DeleteCampaignError],
  }),
);
