import { createEntityAdapter } from '@ngrx/entity';
import { Contact } from '../../classes/contact';
import * as actions from '../actions/contacts.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../load-family';
import { mergeLoaded } from '../record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export interface ContactsState extends LoadState<Contact> {
  /** The contacts that carry tasks are in. */
  withTasksLoaded: boolean;
}

export const contactAdapter = createEntityAdapter<Contact>();

export const initialContactsState: ContactsState = contactAdapter.getInitialState({
  ...initialLoadState,
  withTasksLoaded: false,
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

export const contactsReducer = createSliceReducer(
  initialContactsState,
  loadHandlers(contactLoads, contactAdapter),
  on(actions.LoadAllContactsWithTasksSuccess, (state: ContactsState, { contacts }) => ({
    ...mergeLoaded(contactAdapter, contacts, state, false),
    withTasksLoaded: true,
  })),
);
