/*
 * Holds the list of folders and the one that is open. Each arriving list is merged with the one
 * shown before, so that the order can carry over, and choosing a folder or subcategory is passed
 * on to the host through an output. The open folder is kept here as a signal, which selecting sets
 * and deselecting clears.
 */
import { Directive, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { filter, scan } from 'rxjs';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentCategorySystemFolder } from '../../../constants/content-types';
import { ContentSubCategory } from '../../../services/content/content-sub-categories';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { folderKey, updateFolders } from './library-lists';

/** The library's folders, in an order that holds while they are on the screen. */
@Directive()
export abstract class ContentFolderListBaseComponent {
  /** The whole folder: its id alone may also be a system folder's. */
  readonly selectFolder = output<ContentFolder>();
  readonly selectSubCategory = output<ContentSubCategory>();

  readonly marloUser = toSignal(inject(UserFacade).marloUser$.pipe(filter(user => !!user)));
  /**
   * scan hands updateFolders the previous result together with the new folders. That memory
   * belongs to the instance, so a newly created list starts from an empty one.
   */
  readonly allFolders = toSignal(inject(ContentFoldersFacade).folders$.pipe(scan(updateFolders, [])), {
    initialValue: [],
  });
  readonly selectedFolder = signal<ContentFolder | undefined>(undefined);

  /**
   * Templates reach only members of the class, hence the imported function as a field.
   */
  protected readonly folderKey = folderKey;

  selectContentCategory(folder: ContentFolder): void {
    // Set before the output fires, so a handler that reads selectedFolder already finds the new
    // folder.
    this.selectedFolder.set(folder);
    this.selectFolder.emit(folder);
  }

  selectContentSubCategory(subCategory: ContentSubCategory): void {
    this.selectSubCategory.emit(subCategory);
  }

  deselectContentFolder(): void {
    // Emits nothing: the host is not told that the folder was closed.
    this.selectedFolder.set(undefined);
  }

  isCorporateFolder(folder: ContentFolder | undefined): boolean {
    // Recognized by name. Without a folder the answer is false.
    return folder?.name === ContentCategorySystemFolder.CorporateContent;
  }
}
