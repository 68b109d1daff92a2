import { Directive, computed, inject, input, linkedSignal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { filledIn } from '../../../classes/record';
import { ContactService } from '../../../services/contacts/contact.service';
import { UserFacade } from '../../../store/facades/user.facade';
import { BulkContactsModalBaseComponent } from '../../contacts/bulk/bulk-contacts-modal.base';

/** A bulk save that has failed. */
export interface FailedNoteTags {
  note: string;
  tags: readonly string[];
  /** Where they were filled in first. */
  form?: object;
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
    const [note, tags, form] = [this.note(), this.tags(), this.unsaved()?.form ?? this];
    if (!note && !tags.length) {
      this.dismissModal();
      return;
    }
    this.saveAll(
      newest => {
        const contacts = this.contactService.addTagsToMultipleContacts(newest, tags);
        const notes = contacts.map(contact =>
          filledIn(form, new ContactNote({ contact_id: contact.id, contact, notes: note })),
        );
        return this.contactsFacade.bulkAddNoteTags(tags.length ? contacts : null, note ? notes : null);
      },
      () => {
        if (!this.destroyRef.destroyed) {
          this.dismissModal();
        }
        this.userFacade.notifyUser(this.transloco.translate('saved_notes_and_tags'));
      },
      () => {
        this.failure.set({ note, tags, form });
        if (this.destroyRef.destroyed) {
          this.offerAgain({ note, tags, form });
        }
      },
    );
  }
}
