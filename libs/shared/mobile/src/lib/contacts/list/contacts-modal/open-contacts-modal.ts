import type { MarloModalService, OpenOptions } from '../../../services/marlo-modal.service';

/** Ends when the list has closed. */
export async function openContactsModal(modalService: MarloModalService, options?: OpenOptions): Promise<void> {
  await modalService.open(() => import('./contacts-modal.component').then(m => m.ContactsModalComponent), {}, options);
}
