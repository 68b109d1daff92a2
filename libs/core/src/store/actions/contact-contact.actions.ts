import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';

export const CONTACT_CONTACT = '[CONTACT] CONTACT_CONTACT';
export const CONTACT_CONTACT_SUCCESS = '[CONTACT] CONTACT_CONTACT_SUCCESS';
export const CONTACT_CONTACT_ERROR = '[CONTACT] CONTACT_CONTACT_ERROR';

/** The user reaches out to a contact through one of the phone's channels. */
export class ContactContact implements Action {
  readonly type = CONTACT_CONTACT;
  constructor(readonly contact: Contact) {}
}

/** @public For a listener that wants to answer; none has to. */
export class ContactContactSuccess implements Action {
  readonly type = CONTACT_CONTACT_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/** @public For a listener that wants to answer; none has to. */
export class ContactContactError implements Action {
  readonly type = CONTACT_CONTACT_ERROR;
  constructor(readonly error: unknown) {}
}
