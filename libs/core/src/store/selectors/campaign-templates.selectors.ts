/*
 * Publishes the record and load selectors of the campaign templates slice. The state selector
 * comes from sliceState, which is given the slice key and the initial state, and loadSelectors
 * builds the rest on it.
 */
import { loadSelectors } from '../loads/load-family';
import {
  CampaignTemplatesState,
  campaignTemplatesAdapter,
  initialCampaignTemplatesState,
} from '../reducers/campaign-templates.reducer';
import { sliceState } from '../slice-state';

export const getCampaignTemplatesState = sliceState<CampaignTemplatesState>(
  'campaignTemplates',
  initialCampaignTemplatesState,
);

/**
 * Takes the same initial state as the state selector above; keep the two in step.
 */
const selectors = loadSelectors(getCampaignTemplatesState, campaignTemplatesAdapter, initialCampaignTemplatesState);
export const selectCampaignTemplateIds = selectors.selectIds;
export const selectEntitiesCampaignTemplate = selectors.selectEntities;
export const selectAllCampaignTemplates = selectors.selectAll;
export const selectTotalCampaignTemplates = selectors.selectTotal;
export const getCampaignTemplatesLoaded = selectors.getLoaded;
export const getCampaignTemplatesLoading = selectors.getLoading;
export const getCampaignTemplatesLastLoaded = selectors.getLastLoaded;
