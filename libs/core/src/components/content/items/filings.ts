import { Content } from '../../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../../classes/content/content-folder';
import { ContentType } from '../../../constants/content-types';

export interface FolderChoice {
  folder: ContentFolder;
  /** It doesn't hold the item yet. */
  isAvailable: boolean;
}

/** What puts the item into folders. A team copy stands for its source in the library, and so in the source's folders. */
export function filingsOf(content: Content, folderItems: readonly ContentFolderItem[]): ContentFolderItem[] {
  const { id, content_type } = content;
  const sourceId = content_type === ContentType.TeamContent && content.user_content_id;
  return folderItems.filter(
    item => (id && item.refersTo(id, content_type)) || (sourceId && item.refersTo(sourceId, ContentType.UserContent)),
  );
}

export function folderChoices(
  content: Content | undefined,
  folders: readonly ContentFolder[],
  folderItems: readonly ContentFolderItem[],
): FolderChoice[] {
  const holding = new Set(content && filingsOf(content, folderItems).map(item => item.folder_id));
  return folders.map(folder => ({ folder, isAvailable: !holding.has(folder.id) }));
}
