/*
 * Stores folders and folder items through the REST helpers of the base service, and answers
 * questions about lists that the caller already holds. A folder item is a separate record that
 * links one piece of content to one folder, so moving content in or out creates or deletes such a
 * record and leaves the content alone. The lookups at the end send no requests: they work on the
 * folders and folder items passed in, which must therefore be up to date. Rules for dividing the
 * firm's library come from a separate module and are offered here as fields.
 */
import { Injectable } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { Observable, map, throwError } from 'rxjs';
import { ContentFolder, ContentFolderItem, FOLDER_ITEM_ID_FIELDS } from '../../classes/content/content-folder';
import { ContentID } from '../../classes/content/content-link';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import {
  ContentCategory,
  ContentCategoryType,
  ContentSubCategoryType,
  ContentType,
  SEARCH_RESULTS_FOLDER,
} from '../../constants/content-types';
import * as subCategories from './content-sub-categories';
import { MarloBaseService } from '../rest/marlo-base.service';

/** Shown for a folder that is gone. */
export const UNKNOWN_FOLDER = 'unknown';

/**
 * Translation keys by category. A category without an entry is shown by its own value,
 * untranslated.
 */
const CATEGORY_LABELS: Partial<Record<ContentCategory, string>> = {
  [ContentCategory.PartnerScript]: 'scripts',
  [ContentCategory.PartnerImage]: 'images',
  [ContentCategory.PartnerVideo]: 'videos',
  [ContentCategory.PartnerPDF]: 'pdfs',
  [ContentCategory.PartnerLink]: 'links',
};

/** The folders into which users sort their content library. */
@Injectable({ providedIn: 'root' })
export class ContentFolderService extends MarloBaseService {
  /**
   * The names in braces are filled in by url(), so they have to match the keys that the methods
   * below pass to it.
   */
  readonly endPoints = {
    folders: '/api/v1/{user_pk}/content-folder',
    foldersSinceDate: '/api/v1/{user_pk}/content-folder?since_date_timestamp={since_date_timestamp}',
    folderByID: '/api/v1/{user_pk}/content-folder/{content_folder_id}',
    folderItems: '/api/v1/{user_pk}/content-folder-item',
    folderItemsSinceDate: '/api/v1/{user_pk}/content-folder-item?since_date_timestamp={since_date_timestamp}',
    folderItemByID: '/api/v1/{user_pk}/content-folder-item/{content_folder_item_id}',
  };

  listContentFolders(user: MarloUser): Observable<ContentFolder[]> {
    return this.listResults(ContentFolder, this.url(this.endPoints.folders, { user_pk: user.pk }));
  }

  listContentFoldersSinceDate(user: MarloUser, sinceDate: string): Observable<ContentFolder[]> {
    return this.listResults(
      ContentFolder,
      this.url(this.endPoints.foldersSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate }),
    );
  }

  /**
   * A reserved name fails through the observable, on subscribe, and sends no request. The
   * comparison heeds case: 'favorite_content' is refused, 'Favorite_content' is created.
   */
  createContentFolder(user: MarloUser, name: string): Observable<ContentFolder> {
    if (new ContentFolder({ name }).isSystemFolder()) {
      return throwError(() => new Error('Folder name is reserved.'));
    }
    return this.create(new ContentFolder({ name, category_type: ContentCategoryType.User }), {
      url: this.url(this.endPoints.folders, { user_pk: user.pk }),
      read: values => new ContentFolder(values),
      // Gives create() a way to read the folders made since a given moment.
      latest: since => this.listContentFoldersSinceDate(user, since),
    });
  }

  updateContentFolder(user: MarloUser, folder: ContentFolder): Observable<ContentFolder> {
    // Sends the whole folder, not just what changed. The result is a new ContentFolder built from
    // the answer; the one passed in is not updated here.
    return this.patch<Values<ContentFolder>>(this.folderUrl(user, folder), folder).pipe(
      map(values => new ContentFolder(values)),
    );
  }

  deleteContentFolder(user: MarloUser, folder: ContentFolder): Observable<ContentFolder> {
    return this.http.delete(this.folderUrl(user, folder)).pipe(this.answerDeleted(folder));
  }

  listContentFolderItems(user: MarloUser): Observable<ContentFolderItem[]> {
    return this.listResults(ContentFolderItem, this.url(this.endPoints.folderItems, { user_pk: user.pk }));
  }

  listContentFolderItemsSinceDate(user: MarloUser, sinceDate: string): Observable<ContentFolderItem[]> {
    return this.listResults(
      ContentFolderItem,
      this.url(this.endPoints.folderItemsSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate }),
    );
  }

  createContentFolderItem(
    user: MarloUser,
    contentID: ContentID,
    contentType: ContentType | undefined,
    folderID: ContentID,
  ): Observable<ContentFolderItem> {
    // Each kind of content has its own id field. Item 5 of the firm in folder 2 gives { folder_id:
    // 2, partner_content_id: 5 }. Without a kind, or for a kind that has no field, idField is
    // undefined, the spread adds nothing and just { folder_id: 2 } is sent.
    const idField = contentType && FOLDER_ITEM_ID_FIELDS[contentType];
    const body = { folder_id: folderID, ...(idField && { [idField]: contentID }) };
    return this.create(body, {
      url: this.url(this.endPoints.folderItems, { user_pk: user.pk }),
      read: values => new ContentFolderItem(values),
      latest: since => this.listContentFolderItemsSinceDate(user, since),
    });
  }

  deleteContentFolderItem(user: MarloUser, item: ContentFolderItem): Observable<ContentFolderItem> {
    const url = this.url(this.endPoints.folderItemByID, { user_pk: user.pk, content_folder_item_id: item.id });
    return this.http.delete(url).pipe(this.answerDeleted(item));
  }

  // How the firm's library is divided
  readonly getCustomCorporateSubCategories = subCategories.getCustomCorporateSubCategories;
  readonly getCorporateSubCategories = subCategories.getCorporateSubCategories;
  readonly getCorporateSubCategoryDefaults = subCategories.getCorporateSubCategoryDefaults;
  /**
   * Counts firm items alone, and gives an empty list when there is no sub-category.
   */
  readonly getSubCategoryContent = subCategories.getSubCategoryContent;
  /**
   * The folder takes the type as its name if the sub-category has none of its own, which is how
   * getContentFolderName finds it again.
   */
  readonly getFolderFromSubCategory = subCategories.getFolderFromSubCategory;

  /** The title of an open folder: its name as it is now, or that of a virtual folder. System folders number by themselves. */
  getContentFolderName(
    folder: ContentFolder | null | undefined,
    allFolders: readonly ContentFolder[],
    customCategories: readonly string[],
  ): string {
    if (!folder) {
      return UNKNOWN_FOLDER;
    }
    // Folders without an id are skipped, as two missing ids would otherwise count as equal. The
    // category type is compared because a system folder and a user's folder can both have the
    // number 1.
    const stored = allFolders.find(
      ({ id, category_type }) => id && id === folder.id && category_type === folder.category_type,
    );
    // Virtual folders are not stored, so they are known by their exact name. The name in
    // allFolders wins over that of the open folder, which may be from before a renaming.
    const virtualNames = [SEARCH_RESULTS_FOLDER, ...Object.values(ContentSubCategoryType), ...customCategories];
    return stored ? stored.name : (virtualNames.find(name => name === folder.name) ?? UNKNOWN_FOLDER);
  }

  getContentCategoryLabel(category: ContentCategory): string {
    const key = CATEGORY_LABELS[category];
    return key ? translate(key) : category;
  }

  /** What links the item to the folder. Without a kind, an item of any kind with this id will do. */
  filterContentFolderItems(
    folderItems: readonly ContentFolderItem[],
    contentID: ContentID,
    folderID: ContentID,
    contentType?: ContentType,
  ): ContentFolderItem | undefined {
    // The ids are compared strictly, so the number 2 and the string '2' are different folders. The
    // first match is returned, or undefined if the item is not in the folder.
    return folderItems.find(item => item.folder_id === folderID && item.refersTo(contentID, contentType));
  }

  /** The ids of the folders that hold the item. */
  filterContentFolders(
    folderItems: readonly ContentFolderItem[],
    contentID: ContentID,
    contentType?: ContentType,
  ): ContentID[] {
    // One id for each matching record: a folder appears twice if two of its records match, as can
    // happen without a kind, when items of different kinds share a number.
    return folderItems.filter(item => item.refersTo(contentID, contentType)).map(item => item.folder_id);
  }

  /**
   * Used to update and delete, so the folder must already have the id given by the back end.
   */
  private folderUrl(user: MarloUser, folder: ContentFolder): string {
    return this.url(this.endPoints.folderByID, { user_pk: user.pk, content_folder_id: folder.id });
  }
}
