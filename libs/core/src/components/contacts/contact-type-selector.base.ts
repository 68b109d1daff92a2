import { Directive, inject, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { take } from 'rxjs';
import { ContactType } from '../../constants/contacts/contact-types';
import { UserFacade } from '../../store/facades/user.facade';

/** Lets the user say what a contact is to them. Saving is up to the host. */
@Directive()
export abstract class ContactTypeSelectorBaseComponent {
  /** Taken once: the options don't move under the finger. */
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$.pipe(take(1)));
  readonly selectContactType = output<ContactType>();

  readonly contactTypes = ContactType;
  readonly selectedContactType = signal<ContactType | undefined>(undefined);

  setSelectedContactType(contactType: ContactType): void {
    this.selectedContactType.set(contactType);
    this.selectContactType.emit(contactType);
  }
}
