/*
 * Starts the add-prospect modal at its reach-out step, passing the contact along, and loads the
 * modal's code only when called.
 */
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AddProspectStep } from '@marlo/core/components/prospects/add-prospect-step';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** Opens the prospect wizard for somebody whose details are known. */
export function openReachoutStep(
  modalService: MarloModalService,
  contact: Contact | undefined,
  options?: OpenOptions,
): Promise<unknown> {
  // Caller options are spread last, so they can override showBackdrop.
  return modalService.open(
    () => import('./add-prospect-modal.component').then(m => m.AddProspectModalComponent),
    { contact, step: AddProspectStep.ReachoutScheduler },
    { showBackdrop: false, ...options },
  );
}
