/*
 * Defines the messages for loading, creating, updating and deleting campaigns through the store.
 * Loads come in full or as the latest only, and both bring a list under the same field name. A
 * change carries one campaign, and its success carries one as well. Errors carry the cause, and
 * the failed update also names its campaign.
 */
import { Action } from '@ngrx/store';
import { Campaign } from '../../classes/tasks/campaign';

export const LOAD_ALL_CAMPAIGNS = '[CAMPAIGN] LOAD_ALL_CAMPAIGNS';
export const LOAD_ALL_CAMPAIGNS_SUCCESS = '[CAMPAIGN] LOAD_ALL_CAMPAIGNS_SUCCESS';
export const LOAD_ALL_CAMPAIGNS_ERROR = '[CAMPAIGN] LOAD_ALL_CAMPAIGNS_ERROR';
export const LOAD_LATEST_CAMPAIGNS = '[CAMPAIGN] LOAD_LATEST_CAMPAIGNS';
export const LOAD_LATEST_CAMPAIGNS_SUCCESS = '[CAMPAIGN] LOAD_LATEST_CAMPAIGNS_SUCCESS';
export const LOAD_LATEST_CAMPAIGNS_ERROR = '[CAMPAIGN] LOAD_LATEST_CAMPAIGNS_ERROR';
/**
 * Has a request but no outcome of its own name, so a listener waiting for the end of a load has to
 * watch the outcomes of the other two requests.
 */
export const LOAD_LATEST_CAMPAIGNS_OR_ALL = '[CAMPAIGN] LOAD_LATEST_CAMPAIGNS_OR_ALL';
export const CREATE_CAMPAIGN_AND_TASKS = '[CAMPAIGN] CREATE_CAMPAIGN_AND_TASKS';
export const CREATE_CAMPAIGN_AND_TASKS_SUCCESS = '[CAMPAIGN] CREATE_CAMPAIGN_AND_TASKS_SUCCESS';
export const CREATE_CAMPAIGN_AND_TASKS_ERROR = '[CAMPAIGN] CREATE_CAMPAIGN_AND_TASKS_ERROR';
export const UPDATE_CAMPAIGN = '[CAMPAIGN] UPDATE_CAMPAIGN';
export const UPDATE_CAMPAIGN_SUCCESS = '[CAMPAIGN] UPDATE_CAMPAIGN_SUCCESS';
export const UPDATE_CAMPAIGN_ERROR = '[CAMPAIGN] UPDATE_CAMPAIGN_ERROR';
export const DELETE_CAMPAIGN = '[CAMPAIGN] DELETE_CAMPAIGN';
export const DELETE_CAMPAIGN_SUCCESS = '[CAMPAIGN] DELETE_CAMPAIGN_SUCCESS';
export const DELETE_CAMPAIGN_ERROR = '[CAMPAIGN] DELETE_CAMPAIGN_ERROR';

export class LoadAllCampaigns implements Action {
  readonly type = LOAD_ALL_CAMPAIGNS;
}

export class LoadAllCampaignsSuccess implements Action {
  readonly type = LOAD_ALL_CAMPAIGNS_SUCCESS;
  /**
   * Has the same fields as the success of the latest load. A reducer must go by `type` to know
   * whether the list is the full one or a part.
   */
  constructor(
    readonly campaigns: Campaign[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllCampaignsError implements Action {
  readonly type = LOAD_ALL_CAMPAIGNS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestCampaigns implements Action {
  readonly type = LOAD_LATEST_CAMPAIGNS;
}

export class LoadLatestCampaignsSuccess implements Action {
  readonly type = LOAD_LATEST_CAMPAIGNS_SUCCESS;
  /**
   * Since the list holds the latest campaigns only, a campaign that is absent from it cannot be
   * taken as deleted.
   */
  constructor(
    readonly campaigns: Campaign[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestCampaignsError implements Action {
  readonly type = LOAD_LATEST_CAMPAIGNS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestCampaignsOrAll implements Action {
  readonly type = LOAD_LATEST_CAMPAIGNS_OR_ALL;
}

/** The back end makes a reach-out task for every contact that the new campaign takes. */
export class CreateCampaignAndTasks implements Action {
  readonly type = CREATE_CAMPAIGN_AND_TASKS;
  constructor(readonly campaign: Campaign) {}
}

export class CreateCampaignAndTasksSuccess implements Action {
  readonly type = CREATE_CAMPAIGN_AND_TASKS_SUCCESS;
  /**
   * Brings the campaign but not the tasks made with it, so a listener that shows tasks has to get
   * them some other way.
   */
  constructor(readonly campaign: Campaign) {}
}

export class CreateCampaignAndTasksError implements Action {
  readonly type = CREATE_CAMPAIGN_AND_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateCampaign implements Action {
  readonly type = UPDATE_CAMPAIGN;
  constructor(readonly campaign: Campaign) {}
}

export class UpdateCampaignSuccess implements Action {
  readonly type = UPDATE_CAMPAIGN_SUCCESS;
  /**
   * A separate object from the request, so the campaign in it need not be the one that was sent.
   */
  constructor(readonly campaign: Campaign) {}
}

/** Names the campaign, so that the slice can show again what the back end holds. */
export class UpdateCampaignError implements Action {
  readonly type = UPDATE_CAMPAIGN_ERROR;
  /**
   * The cause stays first, as in the other errors, and the campaign is required: leaving it out at
   * a dispatch does not compile.
   */
  constructor(
    readonly error: unknown,
    readonly campaign: Campaign,
  ) {}
}

export class DeleteCampaign implements Action {
  readonly type = DELETE_CAMPAIGN;
  constructor(readonly campaign: Campaign) {}
}

export class DeleteCampaignSuccess implements Action {
  readonly type = DELETE_CAMPAIGN_SUCCESS;
  constructor(readonly campaign: Campaign) {}
}

export class DeleteCampaignError implements Action {
  readonly type = DELETE_CAMPAIGN_ERROR;
  /**
   * Names no campaign, unlike the failed update, so a listener cannot tell from it which deletion
   * failed.
   */
  constructor(readonly error: unknown) {}
}
