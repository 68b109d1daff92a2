/*
 * Holds the links between content folders and their items. Loads fill the slice, and additions and
 * deletions change it on success. It also reacts to DeleteContentFolderSuccess: items whose
 * `folder_id` is strictly equal to the deleted folder's id are gathered and taken out with
 * confirmRemoval, along with their pending copies. With items in folders 7, 7 and 9, deleting
 * folder 7 leaves the one in 9, and deleting an empty folder removes nothing.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { ContentFolderItem } from '../../classes/content/content-folder';
import * as actions from '../actions/content-folder-items.actions';
import { DeleteContentFolderSuccess } from '../actions/content-folders.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmRemoval } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export type ContentFolderItemsState = LoadState<ContentFolderItem>;

/**
 * Keyed by the item's own `id`, not by folder, so finding the items of one folder means going
 * through all entities.
 */
export const contentFolderItemsAdapter = createEntityAdapter<ContentFolderItem>();

export const initialContentFolderItemsState: ContentFolderItemsState =
  contentFolderItemsAdapter.getInitialState(initialLoadState);

export const contentFolderItemLoads = loadFamily({
  all: actions.LoadAllContentFolderItems,
  allSuccess: actions.LoadAllContentFolderItemsSuccess,
  allError: actions.LoadAllContentFolderItemsError,
  latest: actions.LoadLatestContentFolderItems,
  latestSuccess: actions.LoadLatestContentFolderItemsSuccess,
  latestError: actions.LoadLatestContentFolderItemsError,
  latestOrAll: actions.LoadLatestContentFolderItemsOrAll,
  records: ({ items }) => items,
});

/** Which item lies in which folder, as the back end has confirmed it. */
export const contentFolderItemsReducer = createSliceReducer(
  initialContentFolderItemsState,
  loadHandlers(contentFolderItemLoads, contentFolderItemsAdapter),
  writeHandlers(contentFolderItemsAdapter, ContentFolderItem, {
    saveSuccess: [actions.AddContentFolderItemSuccess],
    deleteSuccess: [actions.DeleteContentFolderItemSuccess],
  }),
  on(DeleteContentFolderSuccess, (state: ContentFolderItemsState, { folder }) =>
    confirmRemoval(
      contentFolderItemsAdapter,
      Object.values(state.entities).flatMap(item => (item?.folder_id === folder.id ? item : [])),
      state,
    ),
  ),
);
