import { DestroyRef, Directive, inject, input, linkedSignal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Contact } from '../../../classes/contacts/contact';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { ContactService } from '../../../services/contacts/contact.service';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { selectEntitiesContact } from '../../../store/selectors/contacts.selectors';
import { Saving } from '../../../utils/saving';

/** A bulk save that has failed. */
export interface FailedNoteTags {
  note: string;
  tags: readonly string[];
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
        this.contactsFacade.bulkAddNoteTags(
          tags.length ? contacts : null,
          note ? contacts.map(contact => new ContactNote({ contact_id: contact.id, contact, notes: note })) : null,
        ),
      () => {
        if (!this.destroyRef.destroyed) {
          this.dismissModal();
        }
        this.userFacade.notifyUser(this.transloco.translate('saved_notes_and_tags'));
      },
      () => {
        this.failure.set({ note, tags });
        if (this.destroyRef.destroyed) {
          this.offerAgain({ note, tags });
        }
      },
    );
  }
}
