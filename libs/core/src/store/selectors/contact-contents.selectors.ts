/*
 * Reads the contact contents slice: its records and load status, and also the items being
 * selected, selected, deselected and recently sent. The first group comes from loadSelectors, the
 * second from fields of the same state.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  ContactContentsState,
  contactContentAdapter,
  initialContactContentsState,
} from '../reducers/contact-contents.reducer';
import { sliceState } from '../slice-state';

export const getContactContentsState = sliceState<ContactContentsState>('contactContents', initialContactContentsState);

const selectors = loadSelectors(getContactContentsState, contactContentAdapter, initialContactContentsState);
export const selectContactContentIds = selectors.selectIds;
export const selectEntitiesContactContent = selectors.selectEntities;
export const selectAllContactContents = selectors.selectAll;
export const selectTotalContactContents = selectors.selectTotal;
export const getContactContentsLoaded = selectors.getLoaded;
export const getContactContentsLoading = selectors.getLoading;
export const getContactContentsLastLoaded = selectors.getLastLoaded;
export const getContactContentsStatus = selectors.getStatus;

/**
 * An unset field comes out as null, so that callers have a single empty value to test for.
 */
export const getSelectingContactContent = createSelector(getContactContentsState, state => state.selecting ?? null);
/**
 * Built on the selector above, so it stays the same when one item being selected gives way to
 * another.
 */
export const getContactContentsSelecting = createSelector(getSelectingContactContent, selecting => !!selecting);
export const getSelectedContactContent = createSelector(getContactContentsState, state => state.selected ?? null);
/**
 * Kept in a field apart from `selected`, so the two can be read independently of each other.
 */
export const getDeselectedContactContent = createSelector(getContactContentsState, state => state.deselected ?? null);

/** The `contentKey`s of the items sent last, newest first. */
export const getRecentContentIDS = createSelector(getContactContentsState, state => state.recentContentIDs);
