import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { of } from 'rxjs';
import { ContentFolderService } from '../../services/content/content-folder.service';
import * as itemActions from '../actions/content-folder-items.actions';
import * as actions from '../actions/content-folders.actions';
import { loadEffects } from '../loads/load-effects';
import { contentFolderItemLoads } from '../reducers/content-folder-items.reducer';
import { contentFolderLoads } from '../reducers/content-folders.reducer';
import {
  getContentFolderItemsLastLoaded,
  getContentFolderItemsLoaded,
  selectAllContentFolderItems,
} from '../selectors/content-folder-items.selectors';
import {
  getContentFoldersLastLoaded,
  getContentFoldersLoaded,
  getContentFoldersState,
} from '../selectors/content-folders.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class ContentFoldersEffect {
  private readonly service = inject(ContentFolderService);

  private readonly loads = loadEffects(contentFolderLoads, {
    all: user => this.service.listContentFolders(user),
    latest: (user, since) => this.service.listContentFoldersSinceDate(user, since),
    getLoaded: getContentFoldersLoaded,
    getLastLoaded: getContentFoldersLastLoaded,
  });
  readonly loadAllContentFolders$ = this.loads.all$;
  readonly loadLatestContentFolders$ = this.loads.latest$;
  readonly loadLatestContentFoldersOrAll$ = this.loads.latestOrAll$;

  readonly addContentFolder$ = writeEffect(actions.AddContentFolder, {
    call: ({ folderName }, user) => this.service.createContentFolder(user, folderName),
    success: folder => new actions.AddContentFolderSuccess(folder),
    error: error => new actions.AddContentFolderError(error),
  });

  readonly updateContentFolder$ = writeEffect(actions.UpdateContentFolder, {
    call: ({ folder }, user) => this.service.updateContentFolder(user, folder),
    success: folder => new actions.UpdateContentFolderSuccess(folder),
    error: error => new actions.UpdateContentFolderError(error),
    slice: getContentFoldersState,
  });

  readonly deleteContentFolder$ = writeEffect(actions.DeleteContentFolder, {
    call: ({ folder }, user) => this.service.deleteContentFolder(user, folder),
    success: folder => new actions.DeleteContentFolderSuccess(folder),
    error: error => new actions.DeleteContentFolderError(error),
  });
}

@Injectable()
export class ContentFolderItemsEffect {
  private readonly service = inject(ContentFolderService);
  private readonly items = inject(Store).selectSignal(selectAllContentFolderItems);

  private readonly loads = loadEffects(contentFolderItemLoads, {
    all: user => this.service.listContentFolderItems(user),
    latest: (user, since) => this.service.listContentFolderItemsSinceDate(user, since),
    getLoaded: getContentFolderItemsLoaded,
    getLastLoaded: getContentFolderItemsLastLoaded,
  });
  readonly loadAllContentFolderItems$ = this.loads.all$;
  readonly loadLatestContentFolderItems$ = this.loads.latest$;
  readonly loadLatestContentFolderItemsOrAll$ = this.loads.latestOrAll$;

  readonly addContentFolderItem$ = writeEffect(itemActions.AddContentFolderItem, {
    // a picker that is opened again before the answer still offers the folder
    recordId: ({ contentID, content_type, folderID }) => `${folderID}:${content_type}:${contentID}`,
    call: ({ contentID, content_type, folderID }, user) => {
      const filed = this.items().find(item => item.folder_id === folderID && item.refersTo(contentID, content_type));
      return filed ? of(filed) : this.service.createContentFolderItem(user, contentID, content_type, folderID);
    },
    success: item => new itemActions.AddContentFolderItemSuccess(item),
    error: error => new itemActions.AddContentFolderItemError(error),
  });

  readonly deleteContentFolderItem$ = writeEffect(itemActions.DeleteContentFolderItem, {
    call: ({ item }, user) => this.service.deleteContentFolderItem(user, item),
    success: item => new itemActions.DeleteContentFolderItemSuccess(item),
    error: error => new itemActions.DeleteContentFolderItemError(error),
  });
}
