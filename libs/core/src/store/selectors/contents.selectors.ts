import { createFeatureSelector, createSelector } from '@ngrx/store';
import { ContentType } from '../../constants/content-types';
import { Sort } from '../../constants/sort';
import { buildFavouriteContent } from '../../services/content-rules';
import { loadSelectors } from '../load-family';
import { ContentsState, contentAdapter, initialContentsState } from '../reducers/contents.reducer';
import { getContentActiveSort } from './marlo.selectors';

export const getContentsState = createFeatureSelector<ContentsState>('contents');

const selectors = loadSelectors(getContentsState, contentAdapter, initialContentsState);
export const selectContentIds = selectors.selectIds;
export const selectTotalContents = selectors.selectTotal;
export const getContentsLoaded = selectors.getLoaded;
export const getContentsLoading = selectors.getLoading;
export const getContentsLastLoaded = selectors.getLastLoaded;

const getFavourites = createSelector(getContentsState, state => state?.favourites ?? []);

/** Every item under its `contentKey`; the favourites carry their marks. */
export const selectEntitiesContent = createSelector(
  selectors.selectEntities,
  selectors.selectAll,
  getFavourites,
  (entities, contents, favourites) => ({
    ...entities,
    ...Object.fromEntries(buildFavouriteContent(contents, favourites).map(content => [content.key, content])),
  }),
);

/** In the order of the collection. */
export const selectAllContentsRaw = createSelector(selectors.selectAll, selectEntitiesContent, (contents, entities) =>
  contents.map(content => entities[content.key] ?? content),
);

/** In the order that the user has chosen for the library. */
export const selectAllContents = createSelector(selectAllContentsRaw, getContentActiveSort, (contents, sort) =>
  sort ? contents.toSorted(new Sort().startSort(sort.name, sort.order, sort.type)) : contents,
);

export const getUserContents = createSelector(selectAllContents, contents =>
  contents.filter(content => content.content_type === ContentType.UserContent),
);
export const getTeamContents = createSelector(selectAllContents, contents =>
  contents.filter(content => content.content_type === ContentType.TeamContent),
);

/** The item that the user created last, while a screen waits for one. */
export const getLastContentAdded = createSelector(getContentsState, state => state?.lastContentAdded ?? null);
export const getAddedPartnerContents = createSelector(getContentsState, state => state?.addedPartnerContents ?? []);
