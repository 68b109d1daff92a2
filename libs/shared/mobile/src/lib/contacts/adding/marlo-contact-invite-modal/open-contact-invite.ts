/*
 * Opens a contact's invitation as a modal, loading its component by dynamic import only when it is
 * needed.
 */
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloModalService } from '../../../services/marlo-modal.service';

export function openContactInvite(modalService: MarloModalService, contact: Contact): void {
  void modalService.open(
    () => import('./marlo-contact-invite-modal.component').then(m => m.ContactInviteModalComponent),
    { contact },
  );
}
