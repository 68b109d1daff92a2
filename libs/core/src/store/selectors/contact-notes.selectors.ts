/*
 * Reads the contact notes and their load status, and offers the notes grouped by contact. The
 * grouping starts from the full list of records, so it follows whatever the slice holds.
 */
import { createSelector } from '@ngrx/store';
import { groupBy } from '../../utils/group-by';
import { loadSelectors } from '../loads/load-family';
import { ContactNotesState, contactNoteAdapter, initialContactNotesState } from '../reducers/contact-notes.reducer';
import { sliceState } from '../slice-state';

export const getContactNotesState = sliceState<ContactNotesState>('contactNotes', initialContactNotesState);

const selectors = loadSelectors(getContactNotesState, contactNoteAdapter, initialContactNotesState);
export const selectContactNoteIds = selectors.selectIds;
export const selectEntitiesContactNote = selectors.selectEntities;
export const selectAllContactNotes = selectors.selectAll;
export const selectTotalContactNotes = selectors.selectTotal;
export const getContactNotesLoaded = selectors.getLoaded;
export const getContactNotesLoading = selectors.getLoading;
export const getContactNotesLastLoaded = selectors.getLastLoaded;
export const getContactNotesStatus = selectors.getStatus;

/**
 * Memoized on the list of notes: the grouping is shared by its readers and built again when that
 * list changes, not when a load flag does.
 */
export const getContactNotesByContact = createSelector(selectAllContactNotes, notes =>
  groupBy(notes, note => note.contact_id),
);
