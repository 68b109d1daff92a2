import { DestroyRef, Directive, inject, input, signal } from '@angular/core';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { ContactType } from '../../../constants/contacts/contact-types';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { selectEntitiesContact } from '../../../store/selectors/contacts.selectors';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';

/** One write for many contacts, which can be tried again. */
@Directive()
export abstract class BulkContactsModalBaseComponent {
  protected readonly contactsFacade = inject(ContactsFacade);
  protected readonly destroyRef = inject(DestroyRef);

  readonly contacts = input<readonly Contact[]>([]);

  private readonly storedContacts = inject(Store).selectSignal(selectEntitiesContact);
  private readonly saving = new Saving();

  readonly isSaving = this.saving.busy;
  /** The last try has not gone through, or not for everybody. */
  readonly hasFailed = signal(false);

  abstract dismissModal(): void;

  /** As they are stored now: a save sends whole records. Who has been deleted meanwhile is left out. */
  protected newest(contacts: readonly Contact[]): Contact[] {
    const stored = this.storedContacts();
    return contacts.flatMap(({ id }) => stored[id] ?? []);
  }

  protected retyped(contacts: readonly Contact[], contact_type: ContactType): Contact[] {
    return this.newest(contacts).map(contact => new Contact({ ...contact, contact_type }));
  }

  protected saveAll<T>(
    write: () => Promise<Outcome<T>>,
    done?: (value: T) => void,
    failed?: (error: unknown) => void,
  ): void {
    this.saving.once(
      () => {
        this.hasFailed.set(false);
        return write();
      },
      done,
      error => {
        this.hasFailed.set(true);
        failed?.(error);
      },
    );
  }
}
