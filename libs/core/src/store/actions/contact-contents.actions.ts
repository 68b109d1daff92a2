/*
 * Defines the messages for content shared with contacts: loading the records, preparing and
 * sending a share, and changing or deleting a record. A share starts with a select request, whose
 * success brings the prepared content; it then goes out with a send, or is dropped by a deselect
 * or a clear. Loads come in full or as the latest only, and polling is a request of its own. As
 * elsewhere in the store, `type` alone decides which listeners react.
 */
import { Action } from '@ngrx/store';
import { ContactContent } from '../../classes/contacts/contact-content';

export const LOAD_ALL_CONTACT_CONTENTS = '[CONTACT-CONTENT] LOAD_ALL_CONTACT_CONTENTS';
export const LOAD_ALL_CONTACT_CONTENTS_SUCCESS = '[CONTACT-CONTENT] LOAD_ALL_CONTACT_CONTENTS_SUCCESS';
export const LOAD_ALL_CONTACT_CONTENTS_ERROR = '[CONTACT-CONTENT] LOAD_ALL_CONTACT_CONTENTS_ERROR';
export const LOAD_LATEST_CONTACT_CONTENTS = '[CONTACT-CONTENT] LOAD_LATEST_CONTACT_CONTENTS';
export const LOAD_LATEST_CONTACT_CONTENTS_SUCCESS = '[CONTACT-CONTENT] LOAD_LATEST_CONTACT_CONTENTS_SUCCESS';
export const LOAD_LATEST_CONTACT_CONTENTS_ERROR = '[CONTACT-CONTENT] LOAD_LATEST_CONTACT_CONTENTS_ERROR';
/**
 * Asks for one load or the other without saying which, so the choice falls to whoever handles it.
 */
export const LOAD_LATEST_CONTACT_CONTENTS_OR_ALL = '[CONTACT-CONTENT] LOAD_LATEST_CONTACT_CONTENTS_OR_ALL';
export const POLL_CONTACT_CONTENT = '[CONTACT-CONTENT] POLL_CONTACT_CONTENT';
export const SELECT_CONTACT_CONTENT = '[CONTACT-CONTENT] SELECT_CONTACT_CONTENT';
export const SELECT_CONTACT_CONTENT_SUCCESS = '[CONTACT-CONTENT] SELECT_CONTACT_CONTENT_SUCCESS';
export const SELECT_CONTACT_CONTENT_ERROR = '[CONTACT-CONTENT] SELECT_CONTACT_CONTENT_ERROR';
/**
 * Deselecting and clearing need separate types because their effects differ: only the first
 * concerns the back end.
 */
export const DESELECT_CONTACT_CONTENT = '[CONTACT-CONTENT] DESELECT_CONTACT_CONTENT';
export const CLEAR_SELECTED_CONTACT_CONTENT = '[CONTACT-CONTENT] CLEAR_SELECTED_CONTACT_CONTENT';
export const SEND_CONTACT_CONTENT = '[CONTACT-CONTENT] SEND_CONTACT_CONTENT';
export const SEND_CONTACT_CONTENT_SUCCESS = '[CONTACT-CONTENT] SEND_CONTACT_CONTENT_SUCCESS';
/**
 * Adding has outcomes but no request of the same name, so a search for what starts an add has to
 * look for whoever dispatches these two.
 */
export const ADD_CONTACT_CONTENT_SUCCESS = '[CONTACT-CONTENT] ADD_CONTACT_CONTENT_SUCCESS';
export const ADD_CONTACT_CONTENT_ERROR = '[CONTACT-CONTENT] ADD_CONTACT_CONTENT_ERROR';
export const UPDATE_CONTACT_CONTENT = '[CONTACT-CONTENT] UPDATE_CONTACT_CONTENT';
export const UPDATE_CONTACT_CONTENT_SUCCESS = '[CONTACT-CONTENT] UPDATE_CONTACT_CONTENT_SUCCESS';
export const UPDATE_CONTACT_CONTENT_ERROR = '[CONTACT-CONTENT] UPDATE_CONTACT_CONTENT_ERROR';
export const DELETE_CONTACT_CONTENT = '[CONTACT-CONTENT] DELETE_CONTACT_CONTENT';
export const DELETE_CONTACT_CONTENT_SUCCESS = '[CONTACT-CONTENT] DELETE_CONTACT_CONTENT_SUCCESS';
export const DELETE_CONTACT_CONTENT_ERROR = '[CONTACT-CONTENT] DELETE_CONTACT_CONTENT_ERROR';

export class LoadAllContactContents implements Action {
  readonly type = LOAD_ALL_CONTACT_CONTENTS;
}

export class LoadAllContactContentsSuccess implements Action {
  readonly type = LOAD_ALL_CONTACT_CONTENTS_SUCCESS;
  /**
   * Replacing and merging look alike from the payload, which is a plain list in both loads; the
   * class tells a reducer that this one is the full list.
   */
  constructor(
    readonly contactContents: ContactContent[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContactContentsError implements Action {
  readonly type = LOAD_ALL_CONTACT_CONTENTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContactContents implements Action {
  readonly type = LOAD_LATEST_CONTACT_CONTENTS;
}

/** Without `requestedAt` it carries records that another call brought, such as a merge of two contacts. */
export class LoadLatestContactContentsSuccess implements Action {
  readonly type = LOAD_LATEST_CONTACT_CONTENTS_SUCCESS;
  /**
   * Records from another call leave `requestedAt` undefined, so a reducer that notes the time of
   * the last load must not overwrite it with that.
   */
  constructor(
    readonly contactContents: ContactContent[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContactContentsError implements Action {
  readonly type = LOAD_LATEST_CONTACT_CONTENTS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContactContentsOrAll implements Action {
  readonly type = LOAD_LATEST_CONTACT_CONTENTS_OR_ALL;
}

/** Keeps the counts of opened links fresh for a while. */
export class PollContactContent implements Action {
  /**
   * Carries neither an interval nor an end, so both are up to the handler.
   */
  readonly type = POLL_CONTACT_CONTENT;
}

/** Has the back end prepare a share: its text and its link for one contact. */
export class SelectContactContent implements Action {
  readonly type = SELECT_CONTACT_CONTENT;
  constructor(readonly contactContent: ContactContent) {}
}

export class SelectContactContentSuccess implements Action {
  readonly type = SELECT_CONTACT_CONTENT_SUCCESS;
  /**
   * Brings the content as a new payload. A listener should read the text and link from here and
   * not from the request, which was made before they were prepared.
   */
  constructor(readonly contactContent: ContactContent) {}
}

export class SelectContactContentError implements Action {
  readonly type = SELECT_CONTACT_CONTENT_ERROR;
  /**
   * Does not name the content, so with two selections under way a listener cannot tell which one
   * failed.
   */
  constructor(readonly error: unknown) {}
}

/** Gives up the prepared share, on the back end too. */
export class DeselectContactContent implements Action {
  /**
   * Has no payload, so the handler must look up the prepared share elsewhere, and do so before the
   * selection is forgotten.
   */
  readonly type = DESELECT_CONTACT_CONTENT;
}

/** Forgets the prepared share; the back end keeps it. */
export class ClearSelectedContactContent implements Action {
  readonly type = CLEAR_SELECTED_CONTACT_CONTENT;
}

export class SendContactContent implements Action {
  readonly type = SEND_CONTACT_CONTENT;
  /**
   * Takes the content itself and does not rely on the current selection, so the two can differ.
   */
  constructor(readonly contactContent: ContactContent) {}
}

export class SendContactContentSuccess implements Action {
  readonly type = SEND_CONTACT_CONTENT_SUCCESS;
  /**
   * Sending has a success but no error of its own name, so waiting for this action alone may never
   * end.
   */
  constructor(readonly contactContent: ContactContent) {}
}

export class AddContactContentSuccess implements Action {
  readonly type = ADD_CONTACT_CONTENT_SUCCESS;
  constructor(readonly contactContent: ContactContent) {}
}

export class AddContactContentError implements Action {
  readonly type = ADD_CONTACT_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateContactContent implements Action {
  readonly type = UPDATE_CONTACT_CONTENT;
  /**
   * Takes a whole record; nothing in the action marks which of its fields have changed.
   */
  constructor(readonly contactContent: ContactContent) {}
}

export class UpdateContactContentSuccess implements Action {
  readonly type = UPDATE_CONTACT_CONTENT_SUCCESS;
  constructor(readonly contactContent: ContactContent) {}
}

export class UpdateContactContentError implements Action {
  readonly type = UPDATE_CONTACT_CONTENT_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteContactContent implements Action {
  readonly type = DELETE_CONTACT_CONTENT;
  constructor(readonly contactContent: ContactContent) {}
}

export class DeleteContactContentSuccess implements Action {
  readonly type = DELETE_CONTACT_CONTENT_SUCCESS;
  /**
   * Still carries the full content, so a reducer can find the entry to remove without having kept
   * the request.
   */
  constructor(readonly contactContent: ContactContent) {}
}

export class DeleteContactContentError implements Action {
  readonly type = DELETE_CONTACT_CONTENT_ERROR;
  /**
   * Names the content as well as the cause, unlike the other errors here, so a listener can tell
   * which record is still there. Built by `typeOf`, both fields are undefined, which does no harm
   * as the constructor only stores them.
   */
  constructor(
    readonly error: unknown,
    readonly contactContent: ContactContent,
  ) {}
}
