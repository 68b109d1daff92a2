import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import type { ContactMapping } from '../../services/contacts/contact-matching';
import type { PhonebookEntry } from '../../services/platform/phonebook.service';

export const IMPORT_CONTACTS = '[CONTACT] IMPORT_CONTACTS';
export const IMPORT_CONTACTS_SUCCESS = '[CONTACT] IMPORT_CONTACTS_SUCCESS';
export const IMPORT_CONTACTS_ERROR = '[CONTACT] IMPORT_CONTACTS_ERROR';
export const IMPORT_PHONE_CONTACTS = '[CONTACT] IMPORT_PHONE_CONTACTS';
export const IMPORT_EMAIL_CONTACTS = '[CONTACT] IMPORT_EMAIL_CONTACTS';
export const RESET_IMPORT_CONTACTS = '[CONTACT] RESET_IMPORT_CONTACTS';
export const GET_EMAIL_CONTACTS_AUTH_URL = '[CONTACT] GET_EMAIL_CONTACTS_AUTH_URL';
export const GET_EMAIL_CONTACTS_AUTH_URL_SUCCESS = '[CONTACT] GET_EMAIL_CONTACTS_AUTH_URL_SUCCESS';
export const GET_EMAIL_CONTACTS_AUTH_URL_ERROR = '[CONTACT] GET_EMAIL_CONTACTS_AUTH_URL_ERROR';

/** Adds those of the contacts whom the user does not have yet. */
export class ImportContacts implements Action {
  readonly type = IMPORT_CONTACTS;
  constructor(
    readonly contacts: Contact[],
    readonly origin?: string,
  ) {}
}

export class ImportContactsSuccess implements Action {
  readonly type = IMPORT_CONTACTS_SUCCESS;
  constructor(
    readonly contacts: Contact[],
    readonly origin?: string,
  ) {}
}

export class ImportContactsError implements Action {
  readonly type = IMPORT_CONTACTS_ERROR;
  constructor(
    readonly error: unknown,
    readonly origin?: string,
  ) {}
}

/** The phone's whole address book, and what the user's contacts are recognised by. */
export class ImportPhoneContacts implements Action {
  readonly type = IMPORT_PHONE_CONTACTS;
  constructor(
    readonly contacts: PhonebookEntry[],
    readonly contactMapping: ContactMapping,
  ) {}
}

/** The code stands for the user's consent; the e-mail provider has sent it back. */
export class ImportEmailContacts implements Action {
  readonly type = IMPORT_EMAIL_CONTACTS;
  constructor(readonly code: string) {}
}

export class ResetImportContacts implements Action {
  readonly type = RESET_IMPORT_CONTACTS;
}

/** Asks for the page on which the owner of an e-mail address consents to the import. */
export class GetEmailContactsAuthURL implements Action {
  readonly type = GET_EMAIL_CONTACTS_AUTH_URL;
  constructor(readonly loginHint: string) {}
}

export class GetEmailContactsAuthURLSuccess implements Action {
  readonly type = GET_EMAIL_CONTACTS_AUTH_URL_SUCCESS;
  constructor(readonly url: string) {}
}

export class GetEmailContactsAuthURLError implements Action {
  readonly type = GET_EMAIL_CONTACTS_AUTH_URL_ERROR;
  constructor(readonly error: unknown) {}
}
