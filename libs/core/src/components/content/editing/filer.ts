import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { errorNotice } from '../../../store/error-notice';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { selectAllContentFolderItems } from '../../../store/selectors/content-folder-items.selectors';
import { Abandoned } from '../../../utils/outcome';
import { filingsOf } from '../items/filings';

/** Files an item on the side, for screens that don't wait for it: never twice, and a failure gets a notice. */
@Injectable({ providedIn: 'root' })
export class Filer {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly store = inject(Store);
  private readonly folderItems = this.store.selectSignal(selectAllContentFolderItems);
  private readonly underWay = new Set<string>();

  async file(content: Content, folder: ContentFolder): Promise<void> {
    const { id, content_type, key } = content;
    const filing = `${folder.id}/${key}`;
    const isThere = filingsOf(content, this.folderItems()).some(({ folder_id }) => folder_id === folder.id);
    if (isThere || this.underWay.has(filing)) {
      return;
    }
    this.underWay.add(filing);
    const outcome = await this.contentFoldersFacade.addContentToFolder(id, content_type, folder.id);
    this.underWay.delete(filing);
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice('content_category.message.error.move_item'));
    }
  }
}
