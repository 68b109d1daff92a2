import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';

/** Asks who gets the selected products, in the place of the modal that showed them. */
export function openCustomerChoice(modalService: MarloModalService, replaced: OwnModal): void {
  void modalService.open(
    () => import('./select-contact-direct-modal.component').then(m => m.SelectContactDirectModalComponent),
    {},
    { closeFirst: () => replaced.dismiss() },
  );
}
