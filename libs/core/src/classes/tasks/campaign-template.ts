/*
 * Adds a draft or published state to a custom list. Construction runs through `Campaign`, so a
 * missing name or filter list still gets its empty default.
 */
import { Campaign } from './campaign';
import { Values, recordsFrom } from '../record';

export enum CampaignTemplateStateOptions {
  DRAFT = 'draft',
  PUBLISHED = 'published',
}

/** A list definition that a firm offers its sellers. */
export class CampaignTemplate extends Campaign {
  state?: CampaignTemplateStateOptions;

  constructor(values: Values<CampaignTemplate> = {}) {
    super(values);
  }

  /**
   * Overridden so that the records become templates instead of plain campaigns.
   */
  static override newArrayFromObjects(objects: readonly Values<CampaignTemplate>[]): CampaignTemplate[] {
    return recordsFrom(CampaignTemplate, objects);
  }
}
