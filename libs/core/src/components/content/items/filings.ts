import { Content } from '../../../classes/content/content';
import { ContentFolder, ContentFolderItem } from '../../../classes/content/content-folder';
import { contentKey } from '../../../classes/content/content-link';

export interface FolderChoice {
  folder: ContentFolder;
  /** It doesn't hold the item yet. */
  isAvailable: boolean;
}

/** What puts the item into folders. */
export function filingsOf(content: Content, folderItems: readonly ContentFolderItem[]): ContentFolderItem[] {
  return folderItems.filter(item => contentKey(item.content_type, item.getContentId()) === content.key);
}

export function folderChoices(
  content: Content | undefined,
  folders: readonly ContentFolder[],
  folderItems: readonly ContentFolderItem[],
): FolderChoice[] {
  const holding = new Set(content && filingsOf(content, folderItems).map(item => item.folder_id));
  return folders.map(folder => ({ folder, isAvailable: !holding.has(folder.id) }));
}
