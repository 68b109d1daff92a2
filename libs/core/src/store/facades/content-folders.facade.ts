import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Content } from '../../classes/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content-folder';
import { ContentID } from '../../classes/content-link';
import { ContentType } from '../../constants/content-types';
import { resultOf } from '../actions/action';
import * as itemActions from '../actions/content-folder-items.actions';
import * as actions from '../actions/content-folders.actions';
import { ContentQuery } from '../queries/content.query';
import { selectAllContentFolderItems } from '../selectors/content-folder-items.selectors';

/** The one door through which screens read and change the folders of the library. */
@Injectable({ providedIn: 'root' })
export class ContentFoldersFacade {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly contentQuery = inject(ContentQuery);

  readonly folders$ = this.contentQuery.getContentFolders();
  readonly userFolders$ = this.contentQuery.getUserContentFolders();
  readonly folderItems$ = this.store.select(selectAllContentFolderItems);

  readonly createContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.AddContentFolderSuccess, 'folder'));
  readonly createContentFolderError$ = this.actions$.pipe(resultOf(actions.AddContentFolderError, 'error'));
  readonly updateContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.UpdateContentFolderSuccess, 'folder'));
  readonly updateContentFolderError$ = this.actions$.pipe(resultOf(actions.UpdateContentFolderError, 'error'));
  readonly deleteContentFolderSuccess$ = this.actions$.pipe(resultOf(actions.DeleteContentFolderSuccess, 'folder'));
  readonly deleteContentFolderError$ = this.actions$.pipe(resultOf(actions.DeleteContentFolderError, 'error'));
  readonly addContentToFolderSuccess$ = this.actions$.pipe(resultOf(itemActions.AddContentFolderItemSuccess, 'item'));
  readonly addContentToFolderError$ = this.actions$.pipe(resultOf(itemActions.AddContentFolderItemError, 'error'));
  readonly deleteContentFolderItemSuccess$ = this.actions$.pipe(
    resultOf(itemActions.DeleteContentFolderItemSuccess, 'item'),
  );
  readonly deleteContentFolderItemError$ = this.actions$.pipe(
    resultOf(itemActions.DeleteContentFolderItemError, 'error'),
  );

  getFolderContent(folder: ContentFolder | null | undefined): Observable<Content[]> {
    return this.contentQuery.getFolderContent(folder);
  }

  addFolder(folderName: string): void {
    this.store.dispatch(new actions.AddContentFolder(folderName));
  }

  updateFolder(contentFolder: ContentFolder): void {
    this.store.dispatch(new actions.UpdateContentFolder(contentFolder));
  }

  deleteFolder(contentFolder: ContentFolder): void {
    this.store.dispatch(new actions.DeleteContentFolder(contentFolder));
  }

  addContentToFolder(contentID: ContentID, content_type: ContentType | undefined, folderID: ContentID): void {
    this.store.dispatch(new itemActions.AddContentFolderItem(contentID, content_type, folderID));
  }

  deleteContentFromFolder(item: ContentFolderItem): void {
    this.store.dispatch(new itemActions.DeleteContentFolderItem(item));
  }
}
