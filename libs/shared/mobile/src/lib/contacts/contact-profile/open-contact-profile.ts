import { modalEnterAnimation } from '../../common/modal-layout/modal-enter-animation';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';
import type { InputsOf } from '../../services/modal-types';
import type { ContactProfileComponent } from './contact-profile.component';

/** Shows a contact's profile, and ends when that has closed. With `headerCoords` it grows out of the tapped row. */
export async function openContactProfile(
  modalService: MarloModalService,
  inputs: InputsOf<ContactProfileComponent>,
  options?: OpenOptions,
): Promise<void> {
  await modalService.open(() => import('./contact-profile.component').then(m => m.ContactProfileComponent), inputs, {
    cssClass: 'profile-modal',
    showBackdrop: false,
    enterAnimation: modalEnterAnimation,
    ...options,
  });
}
