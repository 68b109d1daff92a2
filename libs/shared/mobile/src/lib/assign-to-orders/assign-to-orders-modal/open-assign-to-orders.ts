import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';

/** Shows the user's own stock. As a milestone, it stays open while a new customer is added. */
export async function openAssignToOrders(modalService: MarloModalService, options?: OpenOptions): Promise<void> {
  await modalService.open(
    () => import('./assign-to-orders-modal.component').then(m => m.AssignToOrdersModalComponent),
    {},
    options,
  );
}
