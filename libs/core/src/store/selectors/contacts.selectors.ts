/*
 * Reads the contacts slice and splits its records in two: withheld contacts, which are reached
 * through the brand partner selectors, and the rest, which selectAllContacts gives out. The lists
 * by type, the selection and the team are derived from that second list, so withheld contacts
 * don't appear in them. Selectors that read the state directly use `?.` with a fallback, since a
 * feature selector yields undefined when its slice is absent.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { ContactType, TeamCareContactTypes } from '../../constants/contacts/contact-types';
import {
  BRAND_PARTNER_CUSTOMER_EMAIL,
  BRAND_PARTNER_EMAIL,
  isWithheld,
} from '../../constants/contacts/withheld-contacts';
import { contactsTarget } from '../demo-mode';
import { loadSelectors } from '../loads/load-family';
import { ContactsState, contactAdapter, initialContactsState } from '../reducers/contacts.reducer';
import { selectionSelectors } from '../selection';

/**
 * The key comes from demo-mode, not from a literal here, so the slice has to be registered under
 * that same constant.
 */
export const getContactsState = createFeatureSelector<ContactsState>(contactsTarget);

const selectors = loadSelectors(getContactsState, contactAdapter, initialContactsState);
export const selectEntitiesContact = selectors.selectEntities;
/** All are in, not just those of the first screen. */
export const getContactsLoaded = createSelector(selectors.getStatus, status => status === 'loaded');
export const getContactsLoading = selectors.getLoading;
export const getContactsLastLoaded = selectors.getLastLoaded;
export const getContactsStatus = selectors.getStatus;
export const getContactsWithTasksLoaded = createSelector(getContactsState, state => !!state?.withTasksLoaded);

/**
 * selectEntitiesContact isn't filtered this way, so a lookup by id still finds a withheld contact.
 */
const getWithheldContacts = createSelector(selectors.selectAll, contacts => contacts.filter(isWithheld));
export const getBrandPartners = createSelector(getWithheldContacts, contacts =>
  contacts.filter(({ email }) => email === BRAND_PARTNER_EMAIL),
);
export const getBrandPartnersCustomers = createSelector(getWithheldContacts, contacts =>
  contacts.filter(({ email }) => email === BRAND_PARTNER_CUSTOMER_EMAIL),
);

/**
 * With nothing withheld the original array is passed on, so that selectors built on it see the
 * same reference.
 */
export const selectAllContacts = createSelector(selectors.selectAll, getWithheldContacts, (contacts, withheld) =>
  withheld.length ? contacts.filter(contact => !isWithheld(contact)) : contacts,
);
export const getContactsWithContactType = createSelector(selectAllContacts, contacts =>
  contacts.filter(contact => contact.contact_type),
);
/**
 * A contact without a type counts as `No_Contact_Type`. Each call builds a new selector with a
 * memo of its own.
 */
export const selectAllContactsByContactType = (contactType: ContactType) =>
  createSelector(selectAllContacts, contacts =>
    contacts.filter(contact => (contact.contact_type || ContactType.No_Contact_Type) === contactType),
  );

/**
 * Joins the ids with the visible contacts: the id of a withheld contact stays in the id set but
 * yields no record.
 */
const selection = selectionSelectors(
  selectAllContacts,
  createSelector(getContactsState, state => state?.selectedIds ?? []),
);
/**
 * A Set, not the array that the state holds.
 */
export const getSelectedIds = selection.getIdSet;
export const getSelectedContacts = selection.getSelected;
/**
 * Takes the bare id and wraps it in the object that getIsSelected expects.
 */
export const getIsContactSelected = (id: string) => selection.getIsSelected({ id });

/** The user's team: members use the app already, the others can be invited. */
export const getAllTeamCareContacts = createSelector(selectAllContacts, contacts =>
  contacts.filter(({ contact_type }) => TeamCareContactTypes.includes(contact_type)),
);
export const getTeamCareTeamMembers = createSelector(getAllTeamCareContacts, team =>
  team.filter(({ user_id }) => user_id),
);
export const getTeamCareInvitees = createSelector(getAllTeamCareContacts, team =>
  team.filter(({ user_id }) => !user_id),
);
/**
 * Ids are turned into strings here and in the lookup below, so that 42 and '42' match.
 */
const getTeamMemberUserIds = createSelector(
  getTeamCareTeamMembers,
  members => new Set(members.map(({ user_id }) => String(user_id))),
);
/** Asks by the member's user id, not the contact's. */
export const getIsTeamCareTeamMember = (id: string | number | undefined) =>
  createSelector(getTeamMemberUserIds, ids => ids.has(String(id)));

export const getContactsMergedContact = createSelector(getContactsState, state => state?.mergedContact ?? null);
export const getContactsImporting = createSelector(getContactsState, state => !!state?.importing);
export const getContactsImportComplete = createSelector(getContactsState, state => !!state?.importComplete);
export const getContactsImportError = createSelector(getContactsState, state => state?.importError ?? null);
/**
 * One shared array, so that the fallback keeps its reference and doesn't look like a change. Don't
 * modify it.
 */
const NONE: Contact[] = [];
export const getLastImportedContacts = createSelector(getContactsState, state => state?.lastImportedContacts ?? NONE);
