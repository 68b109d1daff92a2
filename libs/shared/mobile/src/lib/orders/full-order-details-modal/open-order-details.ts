import { MarloModalService } from '../../services/marlo-modal.service';
import type { InputsOf } from '../../services/modal-types';
import type { FullOrderDetailsModalComponent } from './full-order-details-modal.component';

/** Shows a back-office order in full. */
export async function openOrderDetails(
  modalService: MarloModalService,
  inputs: InputsOf<FullOrderDetailsModalComponent>,
): Promise<void> {
  await modalService.open(
    () => import('./full-order-details-modal.component').then(m => m.FullOrderDetailsModalComponent),
    inputs,
  );
}
