/*
 * Carries new contacts together with the tasks that belong to them, and separately describes the
 * fetching of prospects. The two adding actions bundle everything into one message, so a handler
 * gets the contact and its tasks together. The fetch follows the usual path from a request without
 * payload to a success or an error.
 */
import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import type { ProspectsExport } from '../../services/contacts/contacts-client';

export const ADD_PROSPECT_AND_REACHOUT = '[PROSPECTS] ADD_PROSPECT_AND_REACHOUT';
export const ADD_PROSPECT_LOG_REACHOUT_ADD_FOLLOWUP = '[PROSPECTS] ADD_PROSPECT_LOG_REACHOUT_ADD_FOLLOWUP';
export const SHOW_WOOO_HOOO_PROSPECTS = '[PROSPECTS] SHOW_WOOO_HOOO_PROSPECTS';
export const GET_PROSPECTS = '[PROSPECTS] GET_PROSPECTS';
export const GET_PROSPECTS_SUCCESS = '[PROSPECTS] GET_PROSPECTS_SUCCESS';
export const GET_PROSPECTS_ERROR = '[PROSPECTS] GET_PROSPECTS_ERROR';

/** A new contact together with the first task for it. */
export class AddProspectAndReachout implements Action {
  readonly type = ADD_PROSPECT_AND_REACHOUT;
  constructor(
    readonly contact: Contact,
    readonly reachout: Task,
  ) {}
}

/** A new contact whom the user has reached out to already. */
export class AddProspectLogReachoutAddFollowup implements Action {
  readonly type = ADD_PROSPECT_LOG_REACHOUT_ADD_FOLLOWUP;
  /**
   * The reach-out and the follow-up are both a Task, so swapping them compiles; the one already
   * done comes first.
   */
  constructor(
    readonly contact: Contact,
    readonly reachout: Task,
    readonly followup: Task,
  ) {}
}

/** @public No screen of the phone app sends it. */
export class ShowWoooHoooProspects implements Action {
  readonly type = SHOW_WOOO_HOOO_PROSPECTS;
}

export class GetProspects implements Action {
  readonly type = GET_PROSPECTS;
}

export class GetProspectsSuccess implements Action {
  readonly type = GET_PROSPECTS_SUCCESS;
  /**
   * Holds one ProspectsExport object, not a list of contacts, so handlers must read it by that
   * type.
   */
  constructor(readonly result: ProspectsExport) {}
}

export class GetProspectsError implements Action {
  readonly type = GET_PROSPECTS_ERROR;
  constructor(readonly error: unknown) {}
}
