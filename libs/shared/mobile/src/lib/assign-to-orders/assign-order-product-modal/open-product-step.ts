import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { AssignOrderProductModalComponent } from './assign-order-product-modal.component';

/**
 * Once the customer is settled, the quantities take the place of the step that did it. Their code is at hand: what is
 * saved must not wait for the network again.
 */
export function openProductStep(
  modalService: MarloModalService,
  replaced: OwnModal,
  contact: Contact,
): Promise<unknown> {
  return modalService.open(
    async () => AssignOrderProductModalComponent,
    { contact },
    { closeFirst: () => replaced.dismiss() },
  );
}
