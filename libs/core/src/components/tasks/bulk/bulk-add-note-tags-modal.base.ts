import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { ContactService } from '../../../services/contacts/contact.service';
import { UserFacade } from '../../../store/facades/user.facade';
import { BulkContactsModalBaseComponent } from '../../contacts/bulk/bulk-contacts-modal.base';

/** A bulk save that has failed. */
export interface FailedNoteTags {
  note: string;
  tags: readonly string[];
}

/** One note and one set of tags for many contacts. */
@Directive()
export abstract class BulkAddNoteTagsModalBaseComponent extends BulkContactsModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);

  /** Set when the modal comes back for a second try. */
  readonly unsaved = input<FailedNoteTags>();

  /** A contact with several tasks is given several times. */
  protected override readonly picked = computed(() => [
    ...new Map(this.contacts().map(contact => [contact.id, contact])).values(),
  ]);
  readonly failure = linkedSignal(() => this.unsaved());
  readonly note = linkedSignal(() => this.unsaved()?.note ?? '');
  readonly tags = linkedSignal(() => this.unsaved()?.tags ?? []);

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
    this.saveAll(
      newest => {
        const contacts = this.contactService.addTagsToMultipleContacts(newest, tags);
        return this.contactsFacade.bulkAddNoteTags(
          tags.length ? contacts : null,
          note ? contacts.map(contact => new ContactNote({ contact_id: contact.id, contact, notes: note })) : null,
        );
      },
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
