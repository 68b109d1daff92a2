import { createEntityAdapter } from '@ngrx/entity';
import { ContactNote } from '../../classes/contacts/contact-note';
import * as actions from '../actions/contact-notes.actions';
import { BulkAddNoteTagsSuccess } from '../actions/contacts.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmRemoval, showChange, showRemoval, undoChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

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

export const contactNotesReducer = createSliceReducer(
  initialContactNotesState,
  loadHandlers(contactNoteLoads, contactNoteAdapter),
  followMerges(contactNoteAdapter, ContactNote, 'contact_id'),
  on(actions.UpdateContactNote, (state: ContactNotesState, { contactNote }) =>
    showChange(contactNoteAdapter, [new ContactNote(contactNote)], state),
  ),
  on([actions.AddContactNoteSuccess, actions.UpdateContactNoteSuccess], (state: ContactNotesState, { contactNote }) =>
    confirmChange(contactNoteAdapter, [contactNote], state),
  ),
  on(BulkAddNoteTagsSuccess, (state: ContactNotesState, { contactNotes }) =>
    confirmChange(contactNoteAdapter, contactNotes, state),
  ),
  on(actions.DeleteContactNote, (state: ContactNotesState, { contactNote }) =>
    showRemoval(contactNoteAdapter, [contactNote], state),
  ),
  on(actions.DeleteContactNoteSuccess, (state: ContactNotesState, { contactNote }) =>
    confirmRemoval(contactNoteAdapter, [contactNote], state),
  ),
  on(
    [actions.UpdateContactNoteError, actions.DeleteContactNoteError],
    (state: ContactNotesState, { contactNote, error }) =>
      undoChange(contactNoteAdapter, [contactNote], { ...state, error }),
  ),
  on(actions.AddContactNoteError, (state: ContactNotesState, { error }) => ({ ...state, error })),
);
