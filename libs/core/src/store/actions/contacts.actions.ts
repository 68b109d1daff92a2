import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contact';

export const LOAD_ALL_CONTACTS = '[CONTACT] LOAD_ALL_CONTACTS';
export const LOAD_ALL_CONTACTS_SUCCESS = '[CONTACT] LOAD_ALL_CONTACTS_SUCCESS';
export const LOAD_ALL_CONTACTS_ERROR = '[CONTACT] LOAD_ALL_CONTACTS_ERROR';
export const LOAD_LATEST_CONTACTS = '[CONTACT] LOAD_LATEST_CONTACTS';
export const LOAD_LATEST_CONTACTS_SUCCESS = '[CONTACT] LOAD_LATEST_CONTACTS_SUCCESS';
export const LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS = '[CONTACT] LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS';
export const LOAD_LATEST_CONTACTS_ERROR = '[CONTACT] LOAD_LATEST_CONTACTS_ERROR';
export const LOAD_LATEST_CONTACTS_OR_ALL = '[CONTACT] LOAD_LATEST_CONTACTS_OR_ALL';
export const LOAD_ALL_CONTACTS_WITH_TASKS = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS';
export const LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED';
export const LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS';
export const LOAD_ALL_CONTACTS_WITH_TASKS_ERROR = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_ERROR';

export class LoadAllContacts implements Action {
  readonly type = LOAD_ALL_CONTACTS;
}

export class LoadAllContactsSuccess implements Action {
  readonly type = LOAD_ALL_CONTACTS_SUCCESS;
  constructor(
    readonly contacts: Contact[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContactsError implements Action {
  readonly type = LOAD_ALL_CONTACTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContacts implements Action {
  readonly type = LOAD_LATEST_CONTACTS;
  constructor(readonly origin?: string) {}
}

/** Without `requestedAt` it carries contacts that another call brought, such as a merge. */
export class LoadLatestContactsSuccess implements Action {
  readonly type = LOAD_LATEST_CONTACTS_SUCCESS;
  constructor(
    readonly contacts: Contact[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContactsInBackgroundSuccess implements Action {
  readonly type = LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

export class LoadLatestContactsError implements Action {
  readonly type = LOAD_LATEST_CONTACTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContactsOrAll implements Action {
  readonly type = LOAD_LATEST_CONTACTS_OR_ALL;
}

/** The contacts that the day's tasks need, ahead of all others. */
export class LoadAllContactsWithTasks implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS;
}

export class LoadAllContactsWithTasksIfNotLoaded implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED;
}

export class LoadAllContactsWithTasksSuccess implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

export class LoadAllContactsWithTasksError implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}
