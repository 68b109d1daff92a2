/*
 * Declares the slice of campaign templates, with its reducer, stored records, effects and load
 * action, for the late slices.
 */
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import { LoadAllCampaignTemplates } from '../actions/campaign-templates.actions';
import { CampaignTemplatesEffects } from '../effects/campaign-templates.effects';
import { campaignTemplatesAdapter, campaignTemplatesReducer } from '../reducers/campaign-templates.reducer';
import { Slice, storedRecords } from './slice';

/**
 * `latest` is a function, so each call makes a new action; it asks for all templates, not just for
 * recent ones.
 */
export const campaignsSlices: readonly Slice[] = [
  {
    key: 'campaignTemplates',
    reducer: campaignTemplatesReducer,
    stored: storedRecords(CampaignTemplate, campaignTemplatesAdapter),
    effects: [CampaignTemplatesEffects],
    loads: { latest: () => [new LoadAllCampaignTemplates()] },
  },
];
