import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import {
  ContentFolderItemsState,
  contentFolderItemsAdapter,
  initialContentFolderItemsState,
} from '../reducers/content-folder-items.reducer';

export const getContentFolderItemsState = createFeatureSelector<ContentFolderItemsState>('contentFolderItems');

const selectors = loadSelectors(getContentFolderItemsState, contentFolderItemsAdapter, initialContentFolderItemsState);
export const selectContentFolderItemsIds = selectors.selectIds;
export const selectEntitiesContentFolderItems = selectors.selectEntities;
export const selectAllContentFolderItems = selectors.selectAll;
export const selectTotalContentFolderItems = selectors.selectTotal;
export const getContentFolderItemsLoaded = selectors.getLoaded;
export const getContentFolderItemsLoading = selectors.getLoading;
export const getContentFolderItemsLastLoaded = selectors.getLastLoaded;
