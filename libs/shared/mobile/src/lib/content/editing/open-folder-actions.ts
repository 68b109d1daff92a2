import type { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { MarloModalService } from '../../services/marlo-modal.service';

/** The library's sheet of actions; `selectedFolder` is the user's folder that is open. Answers whether it was deleted. */
export async function openFolderActions(
  modalService: MarloModalService,
  selectedFolder: ContentFolder | null,
): Promise<boolean> {
  const isDeleted = await modalService.open(
    () =>
      import('./content-item-action-panel/content-item-action-panel.component').then(
        m => m.ContentItemActionPanelComponent,
      ),
    { selectedFolder },
    { cssClass: 'mini-pad-modal', answersEarly: true },
  );
  return !!isDeleted;
}
