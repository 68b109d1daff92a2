import { Contact } from '@marlo/core/classes/contacts/contact';
import { AddProspectStep } from '@marlo/core/components/prospects/add-prospect-step';
import { MarloModalService } from '../../services/marlo-modal.service';

/** Opens the prospect wizard for somebody whose details are known. */
export function openReachoutStep(
  modalService: MarloModalService,
  contact: Contact | undefined,
  closeFirst?: () => void,
): Promise<unknown> {
  return modalService.open(
    () => import('./add-prospect-modal.component').then(m => m.AddProspectModalComponent),
    { contact, step: AddProspectStep.ReachoutScheduler },
    { showBackdrop: false, closeFirst },
  );
}
