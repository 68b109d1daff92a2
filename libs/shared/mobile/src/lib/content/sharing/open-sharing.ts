import type { Contact } from '@marlo/core/classes/contacts/contact';
import type { Content } from '@marlo/core/classes/content/content';
import type { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** Shares the item with the given contact, or with one whom the user picks there. */
export async function openShareContentDirect(
  modalService: MarloModalService,
  content: Content,
  contact?: Contact,
  options?: OpenOptions,
): Promise<void> {
  await modalService.open(
    () =>
      import('./share-content-direct-modal/share-content-direct-modal.component').then(
        m => m.ShareContentDirectModalComponent,
      ),
    { contentId: content.id, contentType: content.content_type, contact, allowContactSearch: !contact },
    options,
  );
}

/** Lets the user pick an item for the contact, unless one is given. */
export async function openShareContent(
  modalService: MarloModalService,
  inputs: { contactID: string; contact?: Contact; taskID?: string; content?: Content },
  options?: OpenOptions,
): Promise<void> {
  await modalService.open(
    () => import('./share-content-modal/share-content-modal.component').then(m => m.ShareContentModalComponent),
    inputs,
    options,
  );
}
