/*
 * Opens the cart details modal through a lazy import, so its code is loaded only when needed, and
 * hands the inputs on unchanged. The returned promise follows that of the modal service, so a
 * failure to open reaches the caller.
 */
import type { Contact } from '@marlo/core/classes/contacts/contact';
import type { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import type { Task } from '@marlo/core/classes/tasks/task';
import type { MarloModalService } from '../services/marlo-modal.service';

/** Without a contact, the user picks one when the cart is shared. */
export async function openCartDetails(
  modalService: MarloModalService,
  inputs: {
    cart: RecommendedCart;
    contact?: Contact;
    task?: Task;
    canSelectCart?: boolean;
    canSelectContact?: boolean;
  },
): Promise<void> {
  await modalService.open(
    () =>
      import('./recommended-cart-details-modal/recommended-cart-details-modal.component').then(
        m => m.RecommendedCartDetailsModalComponent,
      ),
    inputs,
  );
}
