/*
 * Publishes the record and load selectors of the content folder items slice. loadSelectors derives
 * them from the state selector, the adapter and the initial state, and they are given names that
 * fit this slice.
 */
import { loadSelectors } from '../loads/load-family';
import {
  ContentFolderItemsState,
  contentFolderItemsAdapter,
  initialContentFolderItemsState,
} from '../reducers/content-folder-items.reducer';
import { sliceState } from '../slice-state';

/**
 * Key and state type belong together: the type argument is stated by hand, not inferred from the
 * key.
 */
export const getContentFolderItemsState = sliceState<ContentFolderItemsState>(
  'contentFolderItems',
  initialContentFolderItemsState,
);

const selectors = loadSelectors(getContentFolderItemsState, contentFolderItemsAdapter, initialContentFolderItemsState);
export const selectContentFolderItemsIds = selectors.selectIds;
export const selectEntitiesContentFolderItems = selectors.selectEntities;
export const selectAllContentFolderItems = selectors.selectAll;
export const selectTotalContentFolderItems = selectors.selectTotal;
export const getContentFolderItemsLoaded = selectors.getLoaded;
export const getContentFolderItemsLoading = selectors.getLoading;
export const getContentFolderItemsLastLoaded = selectors.getLastLoaded;
