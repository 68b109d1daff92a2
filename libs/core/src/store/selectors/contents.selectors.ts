/*
 * Reads the content library in stages. The slice's records first get their favourite marks, and
 * the marked list then feeds both the lookup by key and the list sorted as the user chose. The
 * user and team lists are filtered from the sorted one. If two items share a key, the lookup keeps
 * the later one. Without a chosen sort, the marked list is passed on as it is.
 */
import { createSelector } from '@ngrx/store';
import { Content } from '../../classes/content/content';
import { ContentType } from '../../constants/content-types';
import { sortedBy } from '../../constants/sort';
import { withFavouriteMarks } from '../../services/content/content-rules';
import { loadSelectors } from '../loads/load-family';
import { ContentsState, contentAdapter, initialContentsState } from '../reducers/contents.reducer';
import { sliceState } from '../slice-state';
import { getContentActiveSort } from './marlo.selectors';

export const getContentsState = sliceState<ContentsState>('contents', initialContentsState);

/**
 * The plain `selectAll` isn't exported, because its records don't have the favourite marks yet.
 */
const selectors = loadSelectors(getContentsState, contentAdapter, initialContentsState);
export const selectContentIds = selectors.selectIds;
export const selectTotalContents = selectors.selectTotal;
export const getContentsLoaded = selectors.getLoaded;
export const getContentsLoading = selectors.getLoading;
export const getContentsLastLoaded = selectors.getLastLoaded;
export const getContentsStatus = selectors.getStatus;

/**
 * A selector of its own, so that changes to other fields of the slice don't cause the marks to be
 * worked out again.
 */
const getFavourites = createSelector(getContentsState, state => state.favourites);

/** In the order of the collection. The favourites carry their marks. */
export const selectAllContentsRaw = createSelector(selectors.selectAll, getFavourites, withFavouriteMarks);

/** Every item under its `contentKey`. */
export const selectEntitiesContent = createSelector(
  selectAllContentsRaw,
  (contents): Readonly<Record<string, Content | undefined>> =>
    Object.fromEntries(contents.map(content => [content.key, content])),
);

/** In the order that the user has chosen for the library. */
export const selectAllContents = createSelector(selectAllContentsRaw, getContentActiveSort, (contents, sort) =>
  sort ? sortedBy(contents, sort) : contents,
);

/**
 * Filtering keeps the order, so these follow the user's sort too.
 */
export const getUserContents = createSelector(selectAllContents, contents =>
  contents.filter(content => content.content_type === ContentType.UserContent),
);
export const getTeamContents = createSelector(selectAllContents, contents =>
  contents.filter(content => content.content_type === ContentType.TeamContent),
);

/** The item that the user created last, while a screen waits for one. */
export const getLastContentAdded = createSelector(getContentsState, state => state.lastContentAdded ?? null);
/**
 * Passed on as stored, without the fallback to null that the selector above has.
 */
export const getAddedPartnerContents = createSelector(getContentsState, state => state.addedPartnerContents);
