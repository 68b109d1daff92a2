/*
 * Holds the content folders. Whole and latest loads fill the slice, and adding, updating and
 * deleting a folder are handled on success, so no change shows ahead of the answer. The slice of
 * folder items listens to DeleteContentFolderSuccess too and reads `folder.id` from it to drop the
 * items inside, so that action has to keep carrying the folder.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { ContentFolder } from '../../classes/content/content-folder';
import * as actions from '../actions/content-folders.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export type ContentFoldersState = LoadState<ContentFolder>;

export const contentFoldersAdapter = createEntityAdapter<ContentFolder>();

export const initialContentFoldersState: ContentFoldersState = contentFoldersAdapter.getInitialState(initialLoadState);

export const contentFolderLoads = loadFamily({
  all: actions.LoadAllContentFolders,
  allSuccess: actions.LoadAllContentFoldersSuccess,
  allError: actions.LoadAllContentFoldersError,
  latest: actions.LoadLatestContentFolders,
  latestSuccess: actions.LoadLatestContentFoldersSuccess,
  latestError: actions.LoadLatestContentFoldersError,
  latestOrAll: actions.LoadLatestContentFoldersOrAll,
  // Both success actions of the family have to carry their list as `folders`.
  records: ({ folders }) => folders,
});

/** The user's folders, as the back end has confirmed them. */
export const contentFoldersReducer = createSliceReducer(
  initialContentFoldersState,
  loadHandlers(contentFolderLoads, contentFoldersAdapter),
  writeHandlers(contentFoldersAdapter, ContentFolder, {
    saveSuccess: [actions.AddContentFolderSuccess, actions.UpdateContentFolderSuccess],
    deleteSuccess: [actions.DeleteContentFolderSuccess],
  }),
);
