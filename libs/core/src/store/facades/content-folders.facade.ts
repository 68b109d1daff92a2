/*
 * Reads library folders and the items in them, and sends changes to both. Folders and items have
 * separate sets of actions but are handled alike: a change goes through Writes and promises an
 * Outcome to its caller. Streams on the same success and error actions serve screens that did not
 * make the call themselves. Nothing here starts a load.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Content } from '../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content/content-folder';
import { ContentID } from '../../classes/content/content-link';
import { ContentType } from '../../constants/content-types';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as itemActions from '../actions/content-folder-items.actions';
import * as actions from '../actions/content-folders.actions';
import { ContentQuery } from '../queries/content.query';
import { selectAllContentFolderItems } from '../selectors/content-folder-items.selectors';
import { Writes } from '../changes/writes';

/** The one door through which screens read and change the folders of the library. */
@Injectable({ providedIn: 'root' })
export class ContentFoldersFacade {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly contentQuery = inject(ContentQuery);

  readonly folders$ = this.contentQuery.getContentFolders();
  readonly userFolders$ = this.contentQuery.getUserContentFolders();
  readonly folderItems$ = this.store.select(selectAllContentFolderItems);

  /**
   * The success and error streams go by the type of action, not by who asked, and miss what
   * happened before subscribing.
   */
  readonly createContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.AddContentFolderSuccess, 'folder'));
  readonly createContentFolderError$ = this.actions$.pipe(resultOf(actions.AddContentFolderError, 'error'));
  readonly updateContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.UpdateContentFolderSuccess, 'folder'));
  readonly updateContentFolderError$ = this.actions$.pipe(resultOf(actions.UpdateContentFolderError, 'error'));
  readonly deleteContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.DeleteContentFolderSuccess, 'folder'));
  readonly deleteContentFolderError$ = this.actions$.pipe(resultOf(actions.DeleteContentFolderError, 'error'));
  /**
   * From here on the streams concern the item that places a content in a folder, not the folder
   * itself.
   */
  readonly addContentToFolderSuccess$ = this.actions$.pipe(resultOf(itemActions.AddContentFolderItemSuccess, 'item'));
  readonly addContentToFolderError$ = this.actions$.pipe(resultOf(itemActions.AddContentFolderItemError, 'error'));
  readonly deleteContentFolderItemSuccess$ = this.actions$.pipe(
    resultOf(itemActions.DeleteContentFolderItemSuccess, 'item'),
  );
  readonly deleteContentFolderItemError$ = this.actions$.pipe(
    resultOf(itemActions.DeleteContentFolderItemError, 'error'),
  );

  /**
   * A missing folder is accepted and left for the query to deal with, so a screen may call this
   * before it has one.
   */
  getFolderContent(folder: ContentFolder | null | undefined): Observable<Content[]> {
    return this.contentQuery.getFolderContent(folder);
  }

  /**
   * Only the name is sent; the complete folder is to be taken from the outcome.
   */
  addFolder(folderName: string): Promise<Outcome<ContentFolder>> {
    return this.writes.send(new actions.AddContentFolder(folderName), actions.AddContentFolderSuccess, 'folder');
  }

  /**
   * The folder is put into the action itself and not copied, so the caller hands the object over.
   */
  updateFolder(contentFolder: ContentFolder): Promise<Outcome<ContentFolder>> {
    return this.writes.send(
      new actions.UpdateContentFolder(contentFolder),
      actions.UpdateContentFolderSuccess,
      'folder',
    );
  }

  deleteFolder(contentFolder: ContentFolder): Promise<Outcome<ContentFolder>> {
    return this.writes.send(
      new actions.DeleteContentFolder(contentFolder),
      actions.DeleteContentFolderSuccess,
      'folder',
    );
  }

  /**
   * Works on ids rather than records. The content comes first and the folder last; both ids have
   * the same type, so the compiler does not notice when they are swapped. The type in between may
   * be undefined but cannot be left out.
   */
  addContentToFolder(
    contentID: ContentID,
    content_type: ContentType | undefined,
    folderID: ContentID,
  ): Promise<Outcome<ContentFolderItem>> {
    return this.writes.send(
      new itemActions.AddContentFolderItem(contentID, content_type, folderID),
      itemActions.AddContentFolderItemSuccess,
      'item',
    );
  }

  /**
   * Needs the item record, not the content or the folder; folderItems$ is one place to get it
   * from.
   */
  deleteContentFromFolder(item: ContentFolderItem): Promise<Outcome<ContentFolderItem>> {
    return this.writes.send(
      new itemActions.DeleteContentFolderItem(item),
      itemActions.DeleteContentFolderItemSuccess,
      'item',
    );
  }
}
