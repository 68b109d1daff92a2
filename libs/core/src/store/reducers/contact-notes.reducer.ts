/*
 * Holds the notes on contacts, loaded whole or as the latest ones. Updates and deletions are
 * handled from the request on, additions from the answer on. The slice also listens to an action
 * of the contacts, BulkAddNoteTagsSuccess, which the contacts reducer takes as well, so one bulk
 * answer can bring both slices up to date.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { ContactNote } from '../../classes/contacts/contact-note';
import * as actions from '../actions/contact-notes.actions';
import { BulkAddNoteTagsSuccess } from '../actions/contacts.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export type ContactNotesState = LoadState<ContactNote>;

export const contactNoteAdapter = createEntityAdapter<ContactNote>();

export const initialContactNotesState: ContactNotesState = contactNoteAdapter.getInitialState(initialLoadState);

export const contactNoteLoads = loadFamily({
  all: actions.LoadAllContactNotes,
  allSuccess: actions.LoadAllContactNotesSuccess,
  allError: actions.LoadAllContactNotesError,
  latest: actions.LoadLatestContactNotes,
  latestSuccess: actions.LoadLatestContactNotesSuccess,
  latestError: actions.LoadLatestContactNotesError,
  latestOrAll: actions.LoadLatestContactNotesOrAll,
  records: ({ contactNotes }) => contactNotes,
});

/**
 * The request BulkAddNoteTags is a `save` in the contacts reducer but not here, so the notes wait
 * for the answer. A change to what the success action carries concerns both reducers.
 */
export const contactNotesReducer = createSliceReducer(
  initialContactNotesState,
  loadHandlers(contactNoteLoads, contactNoteAdapter),
  followMerges(contactNoteAdapter, ContactNote, 'contact_id'),
  writeHandlers(contactNoteAdapter, ContactNote, {
    save: [actions.UpdateContactNote],
    saveSuccess: [actions.AddContactNoteSuccess, actions.UpdateContactNoteSuccess, BulkAddNoteTagsSuccess],
    saveError: [actions.AddContactNoteError, actions.UpdateContactNoteError],
    delete: [actions.DeleteContactNote],
    deleteSuccess: [actions.DeleteContactNoteSuccess],
    deleteError: [actions.DeleteContactNoteError],
  }),
);
