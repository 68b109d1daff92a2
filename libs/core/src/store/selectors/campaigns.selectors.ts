/*
 * Publishes the record, load and status selectors of the campaigns slice, built by loadSelectors
 * on a plain feature selector.
 */
import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { CampaignsState, campaignAdapter, initialCampaignsState } from '../reducers/campaigns.reducer';

/**
 * Yields undefined while no slice is registered under this key, so code that reads fields from it
 * directly needs a guard.
 */
export const getCampaignsState = createFeatureSelector<CampaignsState>('campaigns');

const selectors = loadSelectors(getCampaignsState, campaignAdapter, initialCampaignsState);
export const selectCampaignIds = selectors.selectIds;
export const selectEntitiesCampaign = selectors.selectEntities;
export const selectAllCampaigns = selectors.selectAll;
export const selectTotalCampaigns = selectors.selectTotal;
export const getCampaignsLoaded = selectors.getLoaded;
export const getCampaignsLoading = selectors.getLoading;
export const getCampaignsLastLoaded = selectors.getLastLoaded;
export const getCampaignsStatus = selectors.getStatus;
