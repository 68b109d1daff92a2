/*
 * Holds the contacts together with their selection, the outcome of the last merge and the progress
 * of an import. Single contacts and contacts with tasks go in through mergeLoaded, so a save under
 * way survives them. A merge confirms the main contact first and then removes the deleted ones. An
 * import runs from a start action to success, error or reset, which set the same group of fields.
 * The finished reducer is then wrapped for the selection.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Contact } from '../../classes/contacts/contact';
import { isContactStillMeant } from '../../services/common/picked-records';
import { arrivedOf } from '../../services/rest/bulk-write';
import * as imports from '../actions/contact-imports.actions';
import * as actions from '../actions/contacts.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmRemoval, mergeLoaded } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { SelectionState, selectionHandlers, withSelection } from '../selection';
import { createSliceReducer, on } from '../slice-reducer';

export interface ContactsState extends LoadState<Contact>, SelectionState<Contact> {
  /** The contacts that carry tasks are in. */
  withTasksLoaded: boolean;
  /** What the last merge left, until the screen that shows it closes. */
  mergedContact: Contact | null;
  /**
   * True from the start of an import, be it general, from the phone or from email, until success,
   * error or reset.
   */
  importing: boolean;
  /** The last import has ended, well or not. */
  importComplete: boolean;
  /**
   * Set by a failed import; the start of the next one or a reset puts it back to null.
   */
  importError: unknown;
  /**
   * Filled on success alone. After a failed import it is empty, although the contacts that did
   * arrive are in the slice.
   */
  lastImportedContacts: Contact[];
}

export const contactAdapter = createEntityAdapter<Contact>();

/**
 * Spread into the initial state, the start of an import and the reset. At the start, `importing:
 * true` has to follow the spread, or the false from here would win.
 */
const noImport = { importing: false, importComplete: false, importError: null, lastImportedContacts: [] };

export const initialContactsState: ContactsState = contactAdapter.getInitialState({
  ...initialLoadState,
  ...noImport,
  withTasksLoaded: false,
  selectedIds: [],
  mergedContact: null,
});

export const contactLoads = loadFamily({
  all: actions.LoadAllContacts,
  allSuccess: actions.LoadAllContactsSuccess,
  allError: actions.LoadAllContactsError,
  latest: actions.LoadLatestContacts,
  latestSuccess: actions.LoadLatestContactsSuccess,
  latestInBackgroundSuccess: actions.LoadLatestContactsInBackgroundSuccess,
  latestError: actions.LoadLatestContactsError,
  latestOrAll: actions.LoadLatestContactsOrAll,
  records: ({ contacts }) => contacts,
});

/**
 * Loading one contact, or those with tasks, passes `false` to mergeLoaded: with contacts 1 and 2
 * stored, loading 3 leaves 1, 2 and 3, where `true` would treat the answer as the whole list.
 * ImportContactsSuccess is listed as a `saveSuccess` for its records and again further down for
 * the import fields. ImportContactsError stores the contacts that arrived as confirmed and notes
 * the error beside them.
 */
const reducer = createSliceReducer(
  initialContactsState,
  loadHandlers(contactLoads, contactAdapter),
  followMerges(contactAdapter, Contact, 'enroller_contact_id'),
  on(actions.LoadAllContactsWithTasksSuccess, (state: ContactsState, { contacts }) => ({
    ...mergeLoaded(contactAdapter, contacts, state, false),
    withTasksLoaded: true,
  })),
  on(
    [actions.LoadContactByIdSuccess, actions.LoadContactByPartnerSystemIdSuccess],
    (state: ContactsState, { contact }) => mergeLoaded(contactAdapter, [contact], state, false),
  ),

  writeHandlers(contactAdapter, Contact, {
    save: [
      actions.UpdateContact,
      actions.UpdateContactWithImage,
      actions.UpdateManyContact,
      actions.BulkAddNoteTags,
      actions.BulkCategorizeContacts,
    ],
    saveSuccess: [
      actions.AddContactSuccess,
      actions.UpdateContactSuccess,
      actions.UpdateManyContactSuccess,
      actions.BulkAddNoteTagsSuccess,
      actions.BulkCategorizeContactsSuccess,
      imports.ImportContactsSuccess,
    ],
    saveError: [
      actions.AddContactError,
      actions.UpdateContactError,
      actions.UpdateManyContactError,
      actions.BulkAddNoteTagsError,
      actions.BulkCategorizeContactsError,
    ],
    delete: [actions.DeleteContact, actions.DeleteManyContact],
    deleteSuccess: [actions.DeleteContactSuccess, actions.DeleteManyContactSuccess],
    deleteError: [actions.DeleteContactError, actions.DeleteManyContactError],
  }),

  on(actions.MergeContactSuccess, (state: ContactsState, { mainContact, deletedContacts }) => ({
    ...confirmRemoval(contactAdapter, deletedContacts, confirmChange(contactAdapter, [mainContact], state)),
    mergedContact: mainContact,
  })),
  on(actions.MergeContactError, (state: ContactsState, { error }) => ({ ...state, error })),
  on(actions.ResetMergeContact, (state: ContactsState) => ({ ...state, mergedContact: null })),

  selectionHandlers(actions.SetSelectedContactIds, actions.ToggleSelectedContactId),

  on(
    [imports.ImportContacts, imports.ImportPhoneContacts, imports.ImportEmailContacts],
    (state: ContactsState): ContactsState => ({ ...state, ...noImport, importing: true }),
  ),
  on(imports.ImportContactsSuccess, (state: ContactsState, { contacts }) => ({
    ...state,
    importing: false,
    importComplete: true,
    lastImportedContacts: contacts,
  })),
  on(imports.ImportContactsError, (state: ContactsState, { error }) => ({
    ...confirmChange(contactAdapter, arrivedOf<Contact>(error), state),
    importing: false,
    importComplete: true,
    importError: error,
  })),
  on(imports.ResetImportContacts, (state: ContactsState) => ({ ...state, ...noImport })),
);

/**
 * Wrapped last, so that withSelection has the complete reducer with all its handlers, and exported
 * in place of the plain `reducer`.
 */
export const contactsReducer = withSelection(reducer, isContactStillMeant);
