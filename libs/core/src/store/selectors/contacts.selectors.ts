import { createFeatureSelector, createSelector } from '@ngrx/store';
import { contactsTarget } from '../demo-mode';
import { loadSelectors } from '../load-family';
import { ContactsState, contactAdapter, initialContactsState } from '../reducers/contacts.reducer';

export const getContactsState = createFeatureSelector<ContactsState>(contactsTarget);

const selectors = loadSelectors(getContactsState, contactAdapter, initialContactsState);
export const selectAllContacts = selectors.selectAll;
export const selectEntitiesContact = selectors.selectEntities;
export const getContactsLoaded = selectors.getLoaded;
export const getContactsLoading = selectors.getLoading;
export const getContactsLastLoaded = selectors.getLastLoaded;
export const getContactsWithTasksLoaded = createSelector(getContactsState, state => !!state?.withTasksLoaded);
