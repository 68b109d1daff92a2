import { DestroyRef, Directive, inject, input, linkedSignal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { ContactService } from '../../../services/contacts/contact.service';
import { NotesArrived } from '../../../services/contacts/notes-arrived';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { selectEntitiesContact } from '../../../store/selectors/contacts.selectors';
import { Saving } from '../../../utils/saving';

/** A bulk save that has failed. */
export interface FailedNoteTags {
  note: string;
  tags: readonly string[];
  /** The notes that the back end has taken all the same. */
  arrived: readonly ContactNote[];
}

/** One note and one set of tags for many contacts. */
@Directive()
export abstract class BulkAddNoteTagsModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);
  protected readonly contactsFacade = inject(ContactsFacade);

  /** A contact may stand twice. */
  readonly contacts = input.required<readonly Contact[]>();
  /** Set when the modal comes back for a second try. */
  readonly unsaved = input<FailedNoteTags>();

  private readonly storedContacts = inject(Store).selectSignal(selectEntitiesContact);
  private readonly saving = new Saving();

  readonly isSaving = this.saving.busy;
  readonly failure = linkedSignal(() => this.unsaved());
  readonly note = linkedSignal(() => this.unsaved()?.note ?? '');
  readonly tags = linkedSignal(() => this.unsaved()?.tags ?? []);

  abstract dismissModal(): void;
  /** Brings the modal back, where it was closed before its save failed. */
  protected abstract offerAgain(unsaved: FailedNoteTags): unknown;

  updateTags(tags: readonly string[]): void {
    this.tags.set(tags);
  }

  save(): void {
    const [note, tags] = [this.note(), this.tags()];
    if (!note && !tags.length) {
      this.dismissModal();
      return;
    }
    const ids = new Set(this.contacts().map(({ id }) => id));
    const newest = [...ids].flatMap(id => this.storedContacts()[id] ?? []);
    const contacts = this.contactService.addTagsToMultipleContacts(newest, tags);
    this.saving.once(
      () =>
        this.contactsFacade.bulkAddNoteTags(tags.length ? contacts : null, note ? this.notesFor(contacts, note) : null),
      () => {
        if (!this.destroyRef.destroyed) {
          this.dismissModal();
        }
        this.userFacade.notifyUser(this.transloco.translate('saved_notes_and_tags'));
      },
      error => {
        const arrived = [...(this.failure()?.arrived ?? []), ...(error instanceof NotesArrived ? error.notes : [])];
        this.failure.set({ note, tags, arrived });
        if (this.destroyRef.destroyed) {
          this.offerAgain({ note, tags, arrived });
        }
      },
    );
  }

  /** Nobody gets the same note again at a second try. */
  private notesFor(contacts: readonly Contact[], notes: string): ContactNote[] {
    const same = this.failure()?.arrived.filter(arrived => arrived.notes.trim() === notes.trim());
    const noted = new Set(same?.map(({ contact_id }) => contact_id));
    return contacts
      .filter(({ id }) => !noted.has(id))
      .map(contact => new ContactNote({ contact_id: contact.id, contact, notes }));
  }
}
