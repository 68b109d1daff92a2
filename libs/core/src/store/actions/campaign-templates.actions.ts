/*
 * Defines the messages for loading, adding, updating and deleting campaign templates through the
 * store. Each of the four requests has a success and an error, and a listener picks them out by
 * `type`. Loading is for the whole list only; changes go one template at a time.
 */
import { Action } from '@ngrx/store';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';

/**
 * The tag in brackets is the same as that of the campaigns' own actions, so the rest of the string
 * must keep them apart: LOAD_ALL_CAMPAIGN_TEMPLATES here, LOAD_ALL_CAMPAIGNS there.
 */
export const LOAD_ALL_CAMPAIGN_TEMPLATES = '[CAMPAIGN] LOAD_ALL_CAMPAIGN_TEMPLATES';
export const LOAD_ALL_CAMPAIGN_TEMPLATES_SUCCESS = '[CAMPAIGN] LOAD_ALL_CAMPAIGN_TEMPLATES_SUCCESS';
export const LOAD_ALL_CAMPAIGN_TEMPLATES_ERROR = '[CAMPAIGN] LOAD_ALL_CAMPAIGN_TEMPLATES_ERROR';
export const ADD_CAMPAIGN_TEMPLATE = '[CAMPAIGN] ADD_CAMPAIGN_TEMPLATE';
export const ADD_CAMPAIGN_TEMPLATE_SUCCESS = '[CAMPAIGN] ADD_CAMPAIGN_TEMPLATE_SUCCESS';
export const ADD_CAMPAIGN_TEMPLATE_ERROR = '[CAMPAIGN] ADD_CAMPAIGN_TEMPLATE_ERROR';
export const UPDATE_CAMPAIGN_TEMPLATE = '[CAMPAIGN] UPDATE_CAMPAIGN_TEMPLATE';
export const UPDATE_CAMPAIGN_TEMPLATE_SUCCESS = '[CAMPAIGN] UPDATE_CAMPAIGN_TEMPLATE_SUCCESS';
export const UPDATE_CAMPAIGN_TEMPLATE_ERROR = '[CAMPAIGN] UPDATE_CAMPAIGN_TEMPLATE_ERROR';
export const DELETE_CAMPAIGN_TEMPLATE = '[CAMPAIGN] DELETE_CAMPAIGN_TEMPLATE';
export const DELETE_CAMPAIGN_TEMPLATE_SUCCESS = '[CAMPAIGN] DELETE_CAMPAIGN_TEMPLATE_SUCCESS';
export const DELETE_CAMPAIGN_TEMPLATE_ERROR = '[CAMPAIGN] DELETE_CAMPAIGN_TEMPLATE_ERROR';

export class LoadAllCampaignTemplates implements Action {
  readonly type = LOAD_ALL_CAMPAIGN_TEMPLATES;
}

export class LoadAllCampaignTemplatesSuccess implements Action {
  readonly type = LOAD_ALL_CAMPAIGN_TEMPLATES_SUCCESS;
  /**
   * Constructors must go on accepting a call without arguments, since `typeOf` makes an empty
   * instance just to read its `type`.
   */
  constructor(
    readonly campaignTemplates: CampaignTemplate[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllCampaignTemplatesError implements Action {
  readonly type = LOAD_ALL_CAMPAIGN_TEMPLATES_ERROR;
  constructor(readonly error: unknown) {}
}

export class AddCampaignTemplate implements Action {
  readonly type = ADD_CAMPAIGN_TEMPLATE;
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class AddCampaignTemplateSuccess implements Action {
  readonly type = ADD_CAMPAIGN_TEMPLATE_SUCCESS;
  /**
   * Carries one template under the singular name, while the load uses `campaignTemplates`;
   * `resultOf` checks the field name against the class.
   */
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class AddCampaignTemplateError implements Action {
  readonly type = ADD_CAMPAIGN_TEMPLATE_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateCampaignTemplate implements Action {
  readonly type = UPDATE_CAMPAIGN_TEMPLATE;
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class UpdateCampaignTemplateSuccess implements Action {
  readonly type = UPDATE_CAMPAIGN_TEMPLATE_SUCCESS;
  /**
   * The compiler cannot tell this payload from the request's, so a mix-up of the two classes shows
   * only in which listeners react.
   */
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class UpdateCampaignTemplateError implements Action {
  readonly type = UPDATE_CAMPAIGN_TEMPLATE_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteCampaignTemplate implements Action {
  readonly type = DELETE_CAMPAIGN_TEMPLATE;
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class DeleteCampaignTemplateSuccess implements Action {
  readonly type = DELETE_CAMPAIGN_TEMPLATE_SUCCESS;
  constructor(readonly campaignTemplate: CampaignTemplate) {}
}

export class DeleteCampaignTemplateError implements Action {
  readonly type = DELETE_CAMPAIGN_TEMPLATE_ERROR;
  /**
   * Typed as unknown because anything can be thrown in JavaScript; a reader has to check what it
   * holds before using it.
   */
  constructor(readonly error: unknown) {}
}
