import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** Once the customer is settled, the quantities take the place of the step that did it. */
export function openProductStep(
  modalService: MarloModalService,
  replaced: OwnModal,
  contact: Contact,
): Promise<unknown> {
  return modalService.open(
    () => import('./assign-order-product-modal.component').then(m => m.AssignOrderProductModalComponent),
    { contact },
    { closeFirst: () => replaced.dismiss() },
  );
}
