import type { Contact } from '@marlo/core/classes/contacts/contact';
import type { MarloModalService } from '../../services/marlo-modal.service';

/** Shows a team member's performance; without a contact, the user's own. */
export function openPerformance(modalService: MarloModalService, contact?: Contact): void {
  void modalService.open(
    () => import('./performance-modal.component').then(m => m.PerformanceModalComponent),
    { contact },
    { contactId: contact?.id },
  );
}
