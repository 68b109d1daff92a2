/*
 * Defines the messages through which NgRx loads the links between contents and folders, and adds
 * or deletes such a link. Requests are answered by a success with the items or by an error. An
 * item is added from loose ids, since the finished record is first known from the success, while a
 * deletion passes the existing record along. There is no action that changes an item.
 */
import { Action } from '@ngrx/store';
import { ContentFolderItem } from '../../classes/content/content-folder';
import { ContentID } from '../../classes/content/content-link';
import { ContentType } from '../../constants/content-types';

/**
 * The strings speak of categories and the classes of folders, but both mean the same records. A
 * search of logs or developer tools needs the category wording, a search of the code may need
 * both.
 */
export const LOAD_ALL_CONTENT_CATEGORY_ITEMS = '[CONTENT-CATEGORY-ITEM] LOAD_ALL_CONTENT_CATEGORY_ITEMS';
export const LOAD_ALL_CONTENT_CATEGORY_ITEMS_SUCCESS =
  '[CONTENT-CATEGORY-ITEM] LOAD_ALL_CONTENT_CATEGORY_ITEMS_SUCCESS';
export const LOAD_ALL_CONTENT_CATEGORY_ITEMS_ERROR = '[CONTENT-CATEGORY-ITEM] LOAD_ALL_CONTENT_CATEGORY_ITEMS_ERROR';
export const LOAD_LATEST_CONTENT_CATEGORY_ITEMS = '[CONTENT-CATEGORY-ITEM] LOAD_LATEST_CONTENT_CATEGORY_ITEMS';
export const LOAD_LATEST_CONTENT_CATEGORY_ITEMS_SUCCESS =
  '[CONTENT-CATEGORY-ITEM] LOAD_LATEST_CONTENT_CATEGORY_ITEMS_SUCCESS';
export const LOAD_LATEST_CONTENT_CATEGORY_ITEMS_ERROR =
  '[CONTENT-CATEGORY-ITEM] LOAD_LATEST_CONTENT_CATEGORY_ITEMS_ERROR';
export const LOAD_LATEST_CONTENT_CATEGORY_ITEMS_OR_ALL =
  '[CONTENT-CATEGORY-ITEM] LOAD_LATEST_CONTENT_CATEGORY_ITEMS_OR_ALL';
export const ADD_CONTENT_CATEGORY_ITEM = '[CONTENT-CATEGORY-ITEM] ADD_CONTENT_CATEGORY_ITEM';
export const ADD_CONTENT_CATEGORY_ITEM_SUCCESS = '[CONTENT-CATEGORY-ITEM] ADD_CONTENT_CATEGORY_ITEM_SUCCESS';
export const ADD_CONTENT_CATEGORY_ITEM_ERROR = '[CONTENT-CATEGORY-ITEM] ADD_CONTENT_CATEGORY_ITEM_ERROR';
export const DELETE_CONTENT_CATEGORY_ITEM = '[CONTENT-CATEGORY-ITEM] DELETE_CONTENT_CATEGORY_ITEM';
export const DELETE_CONTENT_CATEGORY_ITEM_SUCCESS = '[CONTENT-CATEGORY-ITEM] DELETE_CONTENT_CATEGORY_ITEM_SUCCESS';
export const DELETE_CONTENT_CATEGORY_ITEM_ERROR = '[CONTENT-CATEGORY-ITEM] DELETE_CONTENT_CATEGORY_ITEM_ERROR';

export class LoadAllContentFolderItems implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORY_ITEMS;
}

export class LoadAllContentFolderItemsSuccess implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORY_ITEMS_SUCCESS;
  /**
   * `requestedAt` is optional, so a result can arrive without a time.
   */
  constructor(
    readonly items: ContentFolderItem[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllContentFolderItemsError implements Action {
  readonly type = LOAD_ALL_CONTENT_CATEGORY_ITEMS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestContentFolderItems implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORY_ITEMS;
}

/**
 * Has the same fields as the full load; the type alone tells a handler that these items add to the
 * list and aren't all of it.
 */
export class LoadLatestContentFolderItemsSuccess implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORY_ITEMS_SUCCESS;
  constructor(
    readonly items: ContentFolderItem[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContentFolderItemsError implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORY_ITEMS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Leaves the choice between full and partial load to the handler and has no outcome class of its
 * own.
 */
export class LoadLatestContentFolderItemsOrAll implements Action {
  readonly type = LOAD_LATEST_CONTENT_CATEGORY_ITEMS_OR_ALL;
}

export class AddContentFolderItem implements Action {
  readonly type = ADD_CONTENT_CATEGORY_ITEM;
  /**
   * Both ids have the type `ContentID`, so swapping content and folder compiles without a
   * complaint: the order counts. `content_type` may be undefined but can't be left out, because a
   * required parameter follows it.
   */
  constructor(
    readonly contentID: ContentID,
    readonly content_type: ContentType | undefined,
    readonly folderID: ContentID,
  ) {}
}

export class AddContentFolderItemSuccess implements Action {
  readonly type = ADD_CONTENT_CATEGORY_ITEM_SUCCESS;
  constructor(readonly item: ContentFolderItem) {}
}

export class AddContentFolderItemError implements Action {
  readonly type = ADD_CONTENT_CATEGORY_ITEM_ERROR;
  constructor(readonly error: unknown) {}
}

export class DeleteContentFolderItem implements Action {
  readonly type = DELETE_CONTENT_CATEGORY_ITEM;
  constructor(readonly item: ContentFolderItem) {}
}

export class DeleteContentFolderItemSuccess implements Action {
  readonly type = DELETE_CONTENT_CATEGORY_ITEM_SUCCESS;
  constructor(readonly item: ContentFolderItem) {}
}

/**
 * Names no item, so a handler can report the failure but can't tell from this action which link
 * was to be deleted.
 */
export class DeleteContentFolderItemError implements Action {
  readonly type = DELETE_CONTENT_CATEGORY_ITEM_ERROR;
  constructor(readonly error: unknown) {}
}
