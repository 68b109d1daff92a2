import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** Opens the contact editor over whatever is shown; nothing for a contact that is gone. */
export function openEditContact(modalService: MarloModalService, contact: Contact | undefined): void {
  if (contact) {
    void modalService.open(() => import('./edit-contact.component').then(m => m.EditContactComponent), { contact });
  }
}
