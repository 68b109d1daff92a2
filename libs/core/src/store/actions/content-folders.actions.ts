/*
 * Defines the messages through which NgRx loads, creates, renames or otherwise changes, and
 * deletes content folders. Requests are answered by a success that carries folders or by an error
 * that carries the failure alone. A new folder starts as a mere name and becomes a full record in
 * the success; later changes and deletions pass the record itself.
 */
import { Action } from '@ngrx/store';
import { ContentFolder } from '../../classes/content/content-folder';

/**
 * As with the folder items, the values say category where the classes say folder. The prefix
 * differs from that of the items by the ending `-ITEM`, which keeps the two sets apart.
 */
export const LOAD_ALL_CONTENT_CATEGORIES = '[CONTENT-CATEGORY] LOAD_ALL_CONTENT_CATEGORIES';
export const LOAD_ALL_CONTENT_CATEGORIES_SUCCESS = '[CONTENT-CATEGORY] LOAD_ALL_CONTENT_CATEGORIES_SUCCESS';
export const LOAD_ALL_CONTENT_CATEGORIES_ERROR = '[CONTENT-CATEGORY] LOAD_ALL_CONTENT_CATEGORIES_ERROR';
export const LOAD_LATEST_CONTENT_CATEGORIES = '[CONTENT-CATEGORY] LOAD_LATEST_CONTENT_CATEGORIES';
export const LOAD_LATEST_CONTENT_CATEGORIES_SUCCESS = '[CONTENT-CATEGORY] LOAD_LATEST_CONTENT_CATEGORIES_SUCCESS';
export const LOAD_LATEST_CONTENT_CATEGORIES_ERROR = '[CONTENT-CATEGORY] LOAD_LATEST_CONTENT_CATEGORIES_ERROR';
export const LOAD_LATEST_CONTENT_CATEGORIES_OR_ALL = '[CONTENT-CATEGORY] LOAD_LATEST_CONTENT_CATEGORIES_OR_ALL';
export const ADD_CONTENT_CATEGORY = '[CONTENT-CATEGORY] ADD_CONTENT_CATEGORY';
export const ADD_CONTENT_CATEGORY_SUCCESS = '[CONTENT-CATEGORY] ADD_CONTENT_CATEGORY_SUCCESS';
export const ADD_CONTENT_CATEGORY_ERROR = '[CONTENT-CATEGORY] ADD_CONTENT_CATEGORY_ERROR';
export const UPDATE_CONTENT_CATEGORY = '[CONTENT-CATEGORY] UPDATE_CONTENT_CATEGORY';
export const UPDATE_CONTENT_CATEGORY_SUCCESS = '[CONTENT-CATEGORY] UPDATE_CONTENT_CATEGORY_SUCCESS';
export const UPDATE_CONTENT_CATEGORY_ERROR = '[CONTENT-CATEGORY] UPDATE_CONTENT_CATEGORY_ERROR';
export const DELETE_CONTENT_CATEGORY = '[CONTENT-CATEGORY] DELETE_CONTENT_CATEGORY';
export const DELETE_CONTENT_CATEGORY_SUCCESS = '[CONTENT-CATEGORY] DELETE_CONTENT_CATEGORY_SUCCESS';
export const DELETE_CONTENT_CATEGORY_ERROR = '[CONTENT-CATEGORY] DELETE_CONTENT_CATEGORY_ERROR';

export class LoadAllContentFolders implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORIES;
}

/**
 * Stands for the complete list of folders, with an optional time of the request. The latest-only
 * success has the same fields, so just `type` tells whether folders absent from the list still
 * exist.
 */
export class LoadAllContentFoldersSuccess implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORIES_SUCCESS;
  constructor(
    readonly folders: ContentFolder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContentFoldersError implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORIES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContentFolders implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORIES;
}

export class LoadLatestContentFoldersSuccess implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORIES_SUCCESS;
  constructor(
    readonly folders: ContentFolder[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContentFoldersError implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORIES_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Empty payload: the handler has to find out from state whether a partial load will do.
 */
export class LoadLatestContentFoldersOrAll implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORIES_OR_ALL;
}

/**
 * Takes a name and not a folder, because there is no record yet. The full `ContentFolder` first
 * appears in the success, so nothing can refer to the new folder before that.
 */
export class AddContentFolder implements Action {
  readonly type = ADD_CONTENT_CATEGORY;
  constructor(readonly folderName: string) {}
}

export class AddContentFolderSuccess implements Action {
  readonly type = ADD_CONTENT_CATEGORY_SUCCESS;
  constructor(readonly folder: ContentFolder) {}
}

export class AddContentFolderError implements Action {
  readonly type = ADD_CONTENT_CATEGORY_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Passes the whole folder and not just the altered field, so the sender has to fill in the
 * unchanged values too.
 */
export class UpdateContentFolder implements Action {
  readonly type = UPDATE_CONTENT_CATEGORY;
  constructor(readonly folder: ContentFolder) {}
}

export class UpdateContentFolderSuccess implements Action {
  readonly type = UPDATE_CONTENT_CATEGORY_SUCCESS;
  constructor(readonly folder: ContentFolder) {}
}

/**
 * Without the folder, a reducer that showed the change ahead of the answer can't tell from this
 * action which folder to put back.
 */
export class UpdateContentFolderError implements Action {
  readonly type = UPDATE_CONTENT_CATEGORY_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteContentFolder implements Action {
  readonly type = DELETE_CONTENT_CATEGORY;
  constructor(readonly folder: ContentFolder) {}
}

/**
 * Carries the folder that is gone, so a reducer can find the entry to remove without remembering
 * the request.
 */
export class DeleteContentFolderSuccess implements Action {
  readonly type = DELETE_CONTENT_CATEGORY_SUCCESS;
  constructor(readonly folder: ContentFolder) {}
}

export class DeleteContentFolderError implements Action {
  readonly type = DELETE_CONTENT_CATEGORY_ERROR;
  constructor(readonly error: unknown) {}
}
