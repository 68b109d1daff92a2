import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { DirectInvite } from '../../classes/contacts/direct-invite';

export const LOAD_ALL_DIRECT_INVITES = '[DIRECT_INVITE] LOAD_ALL_DIRECT_INVITES';
export const LOAD_ALL_DIRECT_INVITES_SUCCESS = '[DIRECT_INVITE] LOAD_ALL_DIRECT_INVITES_SUCCESS';
export const LOAD_ALL_DIRECT_INVITES_ERROR = '[DIRECT_INVITE] LOAD_ALL_DIRECT_INVITES_ERROR';
export const LOAD_LATEST_DIRECT_INVITES = '[DIRECT_INVITE] LOAD_LATEST_DIRECT_INVITES';
export const LOAD_LATEST_DIRECT_INVITES_SUCCESS = '[DIRECT_INVITE] LOAD_LATEST_DIRECT_INVITES_SUCCESS';
export const LOAD_LATEST_DIRECT_INVITES_ERROR = '[DIRECT_INVITE] LOAD_LATEST_DIRECT_INVITES_ERROR';
export const LOAD_LATEST_DIRECT_INVITES_OR_ALL = '[DIRECT_INVITE] LOAD_LATEST_DIRECT_INVITES_OR_ALL';
export const CREATE_DIRECT_INVITE_FOR_CONTACT = '[DIRECT_INVITE] CREATE_DIRECT_INVITE_FOR_CONTACT';
export const CREATE_DIRECT_INVITE_FOR_CONTACT_SUCCESS = '[DIRECT_INVITE] CREATE_DIRECT_INVITE_FOR_CONTACT_SUCCESS';
export const CREATE_DIRECT_INVITE_FOR_CONTACT_ERROR = '[DIRECT_INVITE] CREATE_DIRECT_INVITE_FOR_CONTACT_ERROR';

export class LoadAllDirectInvites implements Action {
  readonly type = LOAD_ALL_DIRECT_INVITES;
}

export class LoadAllDirectInvitesSuccess implements Action {
  readonly type = LOAD_ALL_DIRECT_INVITES_SUCCESS;
  constructor(
    readonly directInvites: DirectInvite[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllDirectInvitesError implements Action {
  readonly type = LOAD_ALL_DIRECT_INVITES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestDirectInvites implements Action {
  readonly type = LOAD_LATEST_DIRECT_INVITES;
}

export class LoadLatestDirectInvitesSuccess implements Action {
  readonly type = LOAD_LATEST_DIRECT_INVITES_SUCCESS;
  constructor(
    readonly directInvites: DirectInvite[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestDirectInvitesError implements Action {
  readonly type = LOAD_LATEST_DIRECT_INVITES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestDirectInvitesOrAll implements Action {
  readonly type = LOAD_LATEST_DIRECT_INVITES_OR_ALL;
}

export class CreateDirectInviteForContact implements Action {
  readonly type = CREATE_DIRECT_INVITE_FOR_CONTACT;
  constructor(
    readonly directInvite: DirectInvite,
    readonly contact: Contact,
  ) {}
}

export class CreateDirectInviteForContactSuccess implements Action {
  readonly type = CREATE_DIRECT_INVITE_FOR_CONTACT_SUCCESS;
  constructor(readonly directInvite: DirectInvite) {}
}

export class CreateDirectInviteForContactError implements Action {
  readonly type = CREATE_DIRECT_INVITE_FOR_CONTACT_ERROR;
  constructor(readonly error: unknown) {}
}
