/*
 * Publishes the record, load and status selectors of the content folders slice. The folders are
 * held apart from the content folder items, which have a slice and selectors of their own.
 */
import { loadSelectors } from '../loads/load-family';
import {
  ContentFoldersState,
  contentFoldersAdapter,
  initialContentFoldersState,
} from '../reducers/content-folders.reducer';
import { sliceState } from '../slice-state';

export const getContentFoldersState = sliceState<ContentFoldersState>('contentFolders', initialContentFoldersState);

/**
 * Pass the adapter that the reducer of this slice uses, since it determines how records are read.
 */
const selectors = loadSelectors(getContentFoldersState, contentFoldersAdapter, initialContentFoldersState);
export const selectContentFoldersIds = selectors.selectIds;
export const selectEntitiesContentFolders = selectors.selectEntities;
export const selectAllContentFolders = selectors.selectAll;
export const selectTotalContentFolders = selectors.selectTotal;
export const getContentFoldersLoaded = selectors.getLoaded;
export const getContentFoldersLoading = selectors.getLoading;
export const getContentFoldersLastLoaded = selectors.getLastLoaded;
export const getContentFoldersStatus = selectors.getStatus;
