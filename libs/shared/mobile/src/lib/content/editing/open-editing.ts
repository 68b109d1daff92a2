import type { Content } from '@marlo/core/classes/content/content';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';
import type { InputsOf } from '../../services/modal-types';
import type { AddContentModalComponent } from './add-content-modal/add-content-modal.component';

/** Adds an item, or with `content` and `editing` changes one. It answers true after a change. */
export function openAddContent(
  modalService: MarloModalService,
  inputs: InputsOf<AddContentModalComponent> = {},
  options?: OpenOptions,
): Promise<boolean | undefined> {
  return modalService.open(
    () => import('./add-content-modal/add-content-modal.component').then(m => m.AddContentModalComponent),
    inputs,
    options,
  );
}

/** Takes the place of a sheet; the item, if there is one, goes into the new folder. */
export function openAddFolder(
  modalService: MarloModalService,
  content: Content | undefined,
  closeFirst: () => void,
): void {
  void modalService.open(
    () =>
      import('./add-content-folder-modal/add-content-folder-modal.component').then(
        m => m.AddContentFolderModalComponent,
      ),
    { content },
    { closeFirst },
  );
}
