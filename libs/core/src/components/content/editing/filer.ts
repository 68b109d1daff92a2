import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { errorNotice } from '../../../store/error-notice';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { Abandoned } from '../../../utils/outcome';

/** Files an item on the side, for screens that don't wait for it: a failure gets a notice. */
@Injectable({ providedIn: 'root' })
export class Filer {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly store = inject(Store);

  async file({ id, content_type }: Content, folder: ContentFolder): Promise<void> {
    const outcome = await this.contentFoldersFacade.addContentToFolder(id, content_type, folder.id);
    if (!outcome.ok && !(outcome.error instanceof Abandoned)) {
      this.store.dispatch(errorNotice('content_category.message.error.move_item'));
    }
  }
}
