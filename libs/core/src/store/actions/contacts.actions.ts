/*
 * Defines the messages through which NgRx loads, edits, merges and selects contacts. Requests
 * carry whole contacts or ids; the outcome travels back in a success or error class, and several
 * requests share one outcome class, as the variants with an image do. Errors of changes and
 * deletions also carry the contacts concerned, so that state shown ahead of the answer can be put
 * right. Bulk requests combine contacts with notes or tasks and are answered once for the whole
 * batch. The selection and reset actions have no outcome class at all.
 */
import { Action } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactNote } from '../../classes/contacts/contact-note';
import { Task } from '../../classes/tasks/task';

/**
 * The `[CONTACT]` prefix is shared with the import actions, so a new value has to be unique across
 * both sets; equal strings would trigger each other's reducers and effects.
 */
export const LOAD_ALL_CONTACTS = '[CONTACT] LOAD_ALL_CONTACTS';
export const LOAD_ALL_CONTACTS_SUCCESS = '[CONTACT] LOAD_ALL_CONTACTS_SUCCESS';
export const LOAD_ALL_CONTACTS_ERROR = '[CONTACT] LOAD_ALL_CONTACTS_ERROR';
export const LOAD_LATEST_CONTACTS = '[CONTACT] LOAD_LATEST_CONTACTS';
export const LOAD_LATEST_CONTACTS_SUCCESS = '[CONTACT] LOAD_LATEST_CONTACTS_SUCCESS';
/**
 * A success without a request or error constant for the background case. The separate value lets a
 * reducer treat these contacts differently from those of a load that was asked for openly.
 */
export const LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS = '[CONTACT] LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS';
export const LOAD_LATEST_CONTACTS_ERROR = '[CONTACT] LOAD_LATEST_CONTACTS_ERROR';
export const LOAD_LATEST_CONTACTS_OR_ALL = '[CONTACT] LOAD_LATEST_CONTACTS_OR_ALL';
export const LOAD_ALL_CONTACTS_WITH_TASKS = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS';
export const LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED';
export const LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS';
export const LOAD_ALL_CONTACTS_WITH_TASKS_ERROR = '[CONTACT] LOAD_ALL_CONTACTS_WITH_TASKS_ERROR';
export const LOAD_CONTACT_BY_ID = '[CONTACT] LOAD_CONTACT_BY_ID';
export const LOAD_CONTACT_BY_ID_SUCCESS = '[CONTACT] LOAD_CONTACT_BY_ID_SUCCESS';
export const LOAD_CONTACT_BY_ID_ERROR = '[CONTACT] LOAD_CONTACT_BY_ID_ERROR';
export const LOAD_CONTACT_BY_PARTNER_SYSTEM_ID = '[CONTACT] LOAD_CONTACT_BY_PARTNER_SYSTEM_ID';
export const LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_SUCCESS = '[CONTACT] LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_SUCCESS';
export const LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_ERROR = '[CONTACT] LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_ERROR';
export const ADD_CONTACT = '[CONTACT] ADD_CONTACT';
/**
 * Has no success or error constant of its own; the same holds for the update with an image below.
 */
export const ADD_CONTACT_WITH_IMAGE = '[CONTACT] ADD_CONTACT_WITH_IMAGE';
export const ADD_CONTACT_SUCCESS = '[CONTACT] ADD_CONTACT_SUCCESS';
export const ADD_CONTACT_ERROR = '[CONTACT] ADD_CONTACT_ERROR';
export const UPDATE_CONTACT = '[CONTACT] UPDATE_CONTACT';
export const UPDATE_CONTACT_WITH_IMAGE = '[CONTACT] UPDATE_CONTACT_WITH_IMAGE';
export const UPDATE_CONTACT_SUCCESS = '[CONTACT] UPDATE_CONTACT_SUCCESS';
export const UPDATE_CONTACT_ERROR = '[CONTACT] UPDATE_CONTACT_ERROR';
export const UPDATE_MANY_CONTACT = '[CONTACT] UPDATE_MANY_CONTACT';
export const UPDATE_MANY_CONTACT_SUCCESS = '[CONTACT] UPDATE_MANY_CONTACT_SUCCESS';
export const UPDATE_MANY_CONTACT_ERROR = '[CONTACT] UPDATE_MANY_CONTACT_ERROR';
export const DELETE_CONTACT = '[CONTACT] DELETE_CONTACT';
export const DELETE_CONTACT_SUCCESS = '[CONTACT] DELETE_CONTACT_SUCCESS';
export const DELETE_CONTACT_ERROR = '[CONTACT] DELETE_CONTACT_ERROR';
export const DELETE_MANY_CONTACT = '[CONTACT] DELETE_MANY_CONTACT';
export const DELETE_MANY_CONTACT_SUCCESS = '[CONTACT] DELETE_MANY_CONTACT_SUCCESS';
export const DELETE_MANY_CONTACT_ERROR = '[CONTACT] DELETE_MANY_CONTACT_ERROR';
export const BULK_ADD_NOTE_TAGS = '[CONTACT] BULK_ADD_NOTE_TAGS';
export const BULK_ADD_NOTE_TAGS_SUCCESS = '[CONTACT] BULK_ADD_NOTE_TAGS_SUCCESS';
export const BULK_ADD_NOTE_TAGS_ERROR = '[CONTACT] BULK_ADD_NOTE_TAGS_ERROR';
export const BULK_CATEGORIZE_CONTACTS = '[CONTACT] BULK_CATEGORIZE_CONTACTS';
export const BULK_CATEGORIZE_CONTACTS_SUCCESS = '[CONTACT] BULK_CATEGORIZE_CONTACTS_SUCCESS';
export const BULK_CATEGORIZE_CONTACTS_ERROR = '[CONTACT] BULK_CATEGORIZE_CONTACTS_ERROR';
export const MERGE_CONTACT = '[CONTACT] MERGE_CONTACT';
export const MERGE_CONTACT_SUCCESS = '[CONTACT] MERGE_CONTACT_SUCCESS';
export const MERGE_CONTACT_ERROR = '[CONTACT] MERGE_CONTACT_ERROR';
export const RESET_MERGE_CONTACT = '[CONTACT] RESET_MERGE_CONTACT';
export const SET_SELECTED_CONTACT_IDS = '[CONTACT] SET_SELECTED_CONTACT_IDS';
export const TOGGLE_SELECTED_CONTACT_ID = '[CONTACT] TOGGLE_SELECTED_CONTACT_ID';

export class LoadAllContacts implements Action {
  readonly type = LOAD_ALL_CONTACTS;
}

/**
 * Stands for the full list, in contrast to the latest-only success, so the two need different
 * handling: replacing the list with a partial result would drop contacts.
 */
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
  /**
   * `origin` is an optional label from the sender. Neither the success nor the error of this load
   * repeats it, so it can be read from the request only.
   */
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

/**
 * Has no `requestedAt`, not even an optional one, so a handler can't take the time of the last
 * load from it.
 */
export class LoadLatestContactsInBackgroundSuccess implements Action {
  readonly type = LOAD_LATEST_CONTACTS_IN_BACKGROUND_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

/**
 * `unknown` forces a handler to narrow the value before it reads a message or a status from it,
 * since a thrown value can have any shape.
 */
export class LoadLatestContactsError implements Action {
  readonly type = LOAD_LATEST_CONTACTS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Empty like the other combined loads: whether a full or a partial load is needed has to be worked
 * out from state, not from the action.
 */
export class LoadLatestContactsOrAll implements Action {
  readonly type = LOAD_LATEST_CONTACTS_OR_ALL;
}

/** The contacts that the day's tasks need, ahead of all others. */
export class LoadAllContactsWithTasks implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS;
}

/**
 * The condition is in the type alone. The sender needn't know whether the contacts are there
 * already, as the handler has to check that.
 */
export class LoadAllContactsWithTasksIfNotLoaded implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_IF_NOT_LOADED;
}

/**
 * Brings a part of the contacts and no `requestedAt`. Taking it for a complete load would make the
 * remaining contacts look as if they didn't exist.
 */
export class LoadAllContactsWithTasksSuccess implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

export class LoadAllContactsWithTasksError implements Action {
  readonly type = LOAD_ALL_CONTACTS_WITH_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadContactById implements Action {
  readonly type = LOAD_CONTACT_BY_ID;
  constructor(readonly contactId: string) {}
}

export class LoadContactByIdSuccess implements Action {
  readonly type = LOAD_CONTACT_BY_ID_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/**
 * Repeats the requested id, because a failure brings no contact to read it from. With lookups for
 * "a" and "b" under way, this tells which of them failed.
 */
export class LoadContactByIdError implements Action {
  readonly type = LOAD_CONTACT_BY_ID_ERROR;
  constructor(
    readonly error: unknown,
    readonly contactId: string,
  ) {}
}

/**
 * Looks a contact up by a foreign key instead of its own id. The success returns the full contact,
 * from which the own id can be learnt.
 */
export class LoadContactByPartnerSystemId implements Action {
  readonly type = LOAD_CONTACT_BY_PARTNER_SYSTEM_ID;
  constructor(readonly partnerSystemId: string) {}
}

export class LoadContactByPartnerSystemIdSuccess implements Action {
  readonly type = LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/**
 * Unlike the error of the lookup by id, it doesn't repeat the key, so two failed lookups can't be
 * told apart by their actions.
 */
export class LoadContactByPartnerSystemIdError implements Action {
  readonly type = LOAD_CONTACT_BY_PARTNER_SYSTEM_ID_ERROR;
  constructor(readonly error: unknown) {}
}

export class AddContact implements Action {
  readonly type = ADD_CONTACT;
  constructor(readonly contact: Contact) {}
}

/**
 * The picture travels beside the contact as binary data. `JSON.stringify` turns a Blob into `{}`,
 * so the action loses its picture when it is logged or replayed as JSON.
 */
export class AddContactWithImage implements Action {
  readonly type = ADD_CONTACT_WITH_IMAGE;
  constructor(
    readonly contact: Contact,
    readonly image: Blob,
  ) {}
}

/**
 * Carries the contact as a result of its own and not by reference to the request, so a reducer can
 * store it without having seen `AddContact`.
 */
export class AddContactSuccess implements Action {
  readonly type = ADD_CONTACT_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/** Also ends a refused change with a new picture; then it names the contact, as the errors below do. */
export class AddContactError implements Action {
  readonly type = ADD_CONTACT_ERROR;
  /**
   * The default lets a plain failed add pass the error alone: `new AddContactError(e)` gives
   * `contacts` the value `[]`, and a loop over it does nothing.
   */
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[] = [],
  ) {}
}

export class UpdateContact implements Action {
  readonly type = UPDATE_CONTACT;
  constructor(readonly contact: Contact) {}
}

/**
 * A refusal arrives as `AddContactError`, not as `UpdateContactError`. Code that waits for the end
 * of such a change has to listen for that type as well.
 */
export class UpdateContactWithImage implements Action {
  readonly type = UPDATE_CONTACT_WITH_IMAGE;
  constructor(
    readonly contact: Contact,
    readonly image: Blob,
  ) {}
}

export class UpdateContactSuccess implements Action {
  readonly type = UPDATE_CONTACT_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/** Names the contacts, so that the slice can show again what the back end holds. */
export class UpdateContactError implements Action {
  readonly type = UPDATE_CONTACT_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

export class UpdateManyContact implements Action {
  readonly type = UPDATE_MANY_CONTACT;
  /**
   * `readonly` protects the reference and not the array: `contacts.push(...)` still compiles.
   * Senders should hand over a list that they don't change afterwards, since reducers and effects
   * read the same one.
   */
  constructor(readonly contacts: Contact[]) {}
}

export class UpdateManyContactSuccess implements Action {
  readonly type = UPDATE_MANY_CONTACT_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

/**
 * One error value covers the whole list. After a refused batch of three contacts, all three can be
 * named, but not which one was the cause.
 */
export class UpdateManyContactError implements Action {
  readonly type = UPDATE_MANY_CONTACT_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

/**
 * Takes the contact and not just its id, so the success can pass on the same kind of object to
 * whoever has to clear up after it.
 */
export class DeleteContact implements Action {
  readonly type = DELETE_CONTACT;
  constructor(readonly contact: Contact) {}
}

export class DeleteContactSuccess implements Action {
  readonly type = DELETE_CONTACT_SUCCESS;
  constructor(readonly contact: Contact) {}
}

/**
 * Uses a list although the request holds a single contact: a refused deletion of contact a is
 * reported as `[a]`. It thus has the same shape as the errors of updates and batches, and one
 * reducer branch can serve them all.
 */
export class DeleteContactError implements Action {
  readonly type = DELETE_CONTACT_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

export class DeleteManyContact implements Action {
  readonly type = DELETE_MANY_CONTACT;
  constructor(readonly contacts: Contact[]) {}
}

/**
 * Names the deleted contacts in one action, so a reducer can drop them in a single state change
 * instead of one for each contact.
 */
export class DeleteManyContactSuccess implements Action {
  readonly type = DELETE_MANY_CONTACT_SUCCESS;
  constructor(readonly contacts: Contact[]) {}
}

export class DeleteManyContactError implements Action {
  readonly type = DELETE_MANY_CONTACT_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

/** Saves the contacts with their new tags, and notes on them; either may be missing. */
export class BulkAddNoteTags implements Action {
  readonly type = BULK_ADD_NOTE_TAGS;
  /**
   * Both lists accept undefined and null, so a handler has to treat the two alike, for instance
   * with `contacts ?? []`. `new BulkAddNoteTags(null, notes)` is a valid request that concerns
   * notes alone.
   */
  constructor(
    readonly contacts?: Contact[] | null,
    readonly contactNotes?: ContactNote[] | null,
  ) {}
}

/** The notes come in one go, and are announced one by one afterwards: there may be thousands. */
export class BulkAddNoteTagsSuccess implements Action {
  readonly type = BULK_ADD_NOTE_TAGS_SUCCESS;
  /**
   * The default steps in for undefined only. Null isn't allowed by the type here, unlike in the
   * request, so a nullable list has to be turned into an array first.
   */
  constructor(
    readonly contacts: Contact[],
    readonly contactNotes: ContactNote[] = [],
  ) {}
}

/**
 * Names the contacts but not the notes of the request, so contacts can be restored from it while
 * refused notes can't be identified.
 */
export class BulkAddNoteTagsError implements Action {
  readonly type = BULK_ADD_NOTE_TAGS_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

/** Saves the contacts with their new type, and the first tasks for them; either may be missing. */
export class BulkCategorizeContacts implements Action {
  readonly type = BULK_CATEGORIZE_CONTACTS;
  /**
   * Same rule as for the tags: either list may be undefined or null, and `new
   * BulkCategorizeContacts(contacts)` leaves `tasks` undefined.
   */
  constructor(
    readonly contacts?: Contact[] | null,
    readonly tasks?: Task[] | null,
  ) {}
}

/**
 * Both lists are required, so a request without tasks has to be answered with an explicit `[]`.
 */
export class BulkCategorizeContactsSuccess implements Action {
  readonly type = BULK_CATEGORIZE_CONTACTS_SUCCESS;
  constructor(
    readonly contacts: Contact[],
    readonly tasks: Task[],
  ) {}
}

/**
 * Like the error for tags, it leaves out the second list: the tasks that were to be created aren't
 * named.
 */
export class BulkCategorizeContactsError implements Action {
  readonly type = BULK_CATEGORIZE_CONTACTS_ERROR;
  constructor(
    readonly error: unknown,
    readonly contacts: Contact[],
  ) {}
}

/** Two records of one person. The back end chooses the one that stays. */
export class MergeContact implements Action {
  readonly type = MERGE_CONTACT;
  /**
   * The type doesn't enforce a pair: an empty list or a single contact compiles as well, so the
   * sender has to see to the number.
   */
  constructor(readonly contacts: Contact[]) {}
}

/**
 * Separates the contact that stays from those that go, which the sender of `MergeContact` can't
 * know beforehand. A reducer needs both parts: one to store and the others to remove.
 */
export class MergeContactSuccess implements Action {
  readonly type = MERGE_CONTACT_SUCCESS;
  constructor(
    readonly mainContact: Contact,
    readonly deletedContacts: Contact[],
  ) {}
}

/**
 * Names no contacts, in contrast to the errors of updates and deletions.
 */
export class MergeContactError implements Action {
  readonly type = MERGE_CONTACT_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Needs no payload, and no success or error follows it, so a reducer can deal with it at once.
 */
export class ResetMergeContact implements Action {
  readonly type = RESET_MERGE_CONTACT;
}

/**
 * Holds ids instead of contacts, so a selection isn't tied to contact objects that an update
 * replaces. It carries the whole list, and `[]` is a valid value.
 */
export class SetSelectedContactIds implements Action {
  readonly type = SET_SELECTED_CONTACT_IDS;
  constructor(readonly ids: string[]) {}
}

/**
 * Carries one id, so the sender needn't know the current selection, as it would for
 * `SetSelectedContactIds`.
 */
export class ToggleSelectedContactId implements Action {
  readonly type = TOGGLE_SELECTED_CONTACT_ID;
  constructor(readonly id: string) {}
}
