/*
 * Defines the messages through which NgRx loads, adds, changes and deletes contact notes. A
 * request class goes out with what the work needs, and its outcome comes back as a success with
 * notes or as an error with the raw failure. The classes hold data and no logic: reducers and
 * effects pick them out by `type` and read the public fields that the constructors declare.
 * Whole-list and latest-only loads have separate results, because one brings the full set and the
 * other just a part to be merged in.
 */
import { Action } from '@ngrx/store';
import { ContactNote } from '../../classes/contacts/contact-note';

/**
 * Actions are told apart by these strings at run time, so two equal values would set off each
 * other's handling. The part in brackets keeps them distinct from similar words in other slices.
 */
export const LOAD_ALL_CONTACT_NOTES = '[CONTACT_NOTE] LOAD_ALL_CONTACT_NOTES';
export const LOAD_ALL_CONTACT_NOTES_SUCCESS = '[CONTACT_NOTE] LOAD_ALL_CONTACT_NOTES_SUCCESS';
export const LOAD_ALL_CONTACT_NOTES_ERROR = '[CONTACT_NOTE] LOAD_ALL_CONTACT_NOTES_ERROR';
export const LOAD_LATEST_CONTACT_NOTES = '[CONTACT_NOTE] LOAD_LATEST_CONTACT_NOTES';
export const LOAD_LATEST_CONTACT_NOTES_SUCCESS = '[CONTACT_NOTE] LOAD_LATEST_CONTACT_NOTES_SUCCESS';
export const LOAD_LATEST_CONTACT_NOTES_ERROR = '[CONTACT_NOTE] LOAD_LATEST_CONTACT_NOTES_ERROR';
export const LOAD_LATEST_CONTACT_NOTES_OR_ALL = '[CONTACT_NOTE] LOAD_LATEST_CONTACT_NOTES_OR_ALL';
export const ADD_CONTACT_NOTE = '[CONTACT_NOTE] ADD_CONTACT_NOTE';
export const ADD_CONTACT_NOTE_SUCCESS = '[CONTACT_NOTE] ADD_CONTACT_NOTE_SUCCESS';
export const ADD_CONTACT_NOTE_ERROR = '[CONTACT_NOTE] ADD_CONTACT_NOTE_ERROR';
export const UPDATE_CONTACT_NOTE = '[CONTACT_NOTE] UPDATE_CONTACT_NOTE';
export const UPDATE_CONTACT_NOTE_SUCCESS = '[CONTACT_NOTE] UPDATE_CONTACT_NOTE_SUCCESS';
export const UPDATE_CONTACT_NOTE_ERROR = '[CONTACT_NOTE] UPDATE_CONTACT_NOTE_ERROR';
export const DELETE_CONTACT_NOTE = '[CONTACT_NOTE] DELETE_CONTACT_NOTE';
export const DELETE_CONTACT_NOTE_SUCCESS = '[CONTACT_NOTE] DELETE_CONTACT_NOTE_SUCCESS';
export const DELETE_CONTACT_NOTE_ERROR = '[CONTACT_NOTE] DELETE_CONTACT_NOTE_ERROR';

export class LoadAllContactNotes implements Action {
  /**
   * `readonly` keeps the literal type of the constant. Without it the field would widen to
   * `string`, and a switch over a union of these classes could no longer narrow to the right
   * payload.
   */
  readonly type = LOAD_ALL_CONTACT_NOTES;
}

export class LoadAllContactNotesSuccess implements Action {
  readonly type = LOAD_ALL_CONTACT_NOTES_SUCCESS;
  /**
   * `requestedAt` is optional here too, so a handler has to reckon with undefined.
   */
  constructor(
    readonly contactNotes: ContactNote[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContactNotesError implements Action {
  readonly type = LOAD_ALL_CONTACT_NOTES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContactNotes implements Action {
  readonly type = LOAD_LATEST_CONTACT_NOTES;
}

/** Without `requestedAt` it carries notes that another call brought, such as a merge of two contacts. */
export class LoadLatestContactNotesSuccess implements Action {
  readonly type = LOAD_LATEST_CONTACT_NOTES_SUCCESS;
  constructor(
    readonly contactNotes: ContactNote[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContactNotesError implements Action {
  readonly type = LOAD_LATEST_CONTACT_NOTES_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * The payload is empty, so the sender leaves the choice between the two loads to the handler. No
 * success or error class is paired with it.
 */
export class LoadLatestContactNotesOrAll implements Action {
  readonly type = LOAD_LATEST_CONTACT_NOTES_OR_ALL;
}

export class AddContactNote implements Action {
  readonly type = ADD_CONTACT_NOTE;
  constructor(readonly contactNote: ContactNote) {}
}

export class AddContactNoteSuccess implements Action {
  readonly type = ADD_CONTACT_NOTE_SUCCESS;
  constructor(readonly contactNote: ContactNote) {}
}

/**
 * Holds the error alone, unlike the errors for a change or a deletion: a note that was refused on
 * adding has no earlier stored state to go back to.
 */
export class AddContactNoteError implements Action {
  readonly type = ADD_CONTACT_NOTE_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateContactNote implements Action {
  readonly type = UPDATE_CONTACT_NOTE;
  constructor(readonly contactNote: ContactNote) {}
}

export class UpdateContactNoteSuccess implements Action {
  readonly type = UPDATE_CONTACT_NOTE_SUCCESS;
  constructor(readonly contactNote: ContactNote) {}
}

/** Names the note, so that the slice can show again what the back end holds. */
export class UpdateContactNoteError implements Action {
  readonly type = UPDATE_CONTACT_NOTE_ERROR;
  constructor(
    readonly error: unknown,
    readonly contactNote: ContactNote,
  ) {}
}

export class DeleteContactNote implements Action {
  readonly type = DELETE_CONTACT_NOTE;
  constructor(readonly contactNote: ContactNote) {}
}

export class DeleteContactNoteSuccess implements Action {
  readonly type = DELETE_CONTACT_NOTE_SUCCESS;
  constructor(readonly contactNote: ContactNote) {}
}

/**
 * Carries the note as well as the error, so that a handler knows which note is still there after a
 * refused deletion.
 */
export class DeleteContactNoteError implements Action {
  readonly type = DELETE_CONTACT_NOTE_ERROR;
  constructor(
    readonly error: unknown,
    readonly contactNote: ContactNote,
  ) {}
}
