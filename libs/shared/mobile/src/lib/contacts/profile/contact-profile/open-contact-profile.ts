import { ElementRef } from '@angular/core';
import { modalEnterAnimation } from '../../../common/modal-layout/modal-enter-animation';
import { MarloModalService, OpenOptions } from '../../../services/marlo-modal.service';
import type { InputsOf } from '../../../services/modal-types';
import type { ContactProfileComponent } from './contact-profile.component';
import type { HeaderCoords } from './fly-in';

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
    contactId: inputs.contactID,
    ...options,
  });
}

/** Where a row's parts stand now, for the profile to fly in from. */
export function measureHeader(
  ...parts: [wrapper: ElementRef<Element>, avatar: ElementRef<Element>, name: ElementRef<Element>]
): HeaderCoords {
  const [wrapper, avatar, name] = parts.map(({ nativeElement }) => nativeElement.getBoundingClientRect());
  return { wrapper, avatar, name };
}
