import { DestroyRef, computed, inject, signal } from '@angular/core';
import { ContactContent } from '../../classes/contacts/contact-content';
import { ContentFacade } from '../../store/facades/content.facade';

/**
 * One screen's working copy of the share that the back end prepares, with its message and the contact's own link.
 * The store has one selection for all screens; this takes only the answer to its own latest request, and holds it
 * against the contact on the screen. What hasn't been sent when the screen closes is taken back.
 * Make it where `inject` works.
 */
export class PreparedShare {
  private readonly contentFacade = inject(ContentFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly request = signal<ContactContent | undefined>(undefined);
  private readonly answer = signal<ContactContent | undefined>(undefined);

  readonly isPreparing = computed(() => !!this.request());
  readonly record = computed(() => (isFor(this.answer(), this.contactId()) ? this.answer() : undefined));

  /** Nothing would arrive. */
  readonly isEmptied = computed(() => !!this.record() && !this.record()?.text?.trim());

  constructor(private readonly contactId: () => string | undefined) {
    this.contentFacade.clearSelectedContactContent();
    this.destroyRef.onDestroy(() => this.drop());
  }

  /** The store tells the user of a failure. `textOf` may put another message in place of the proposed one. */
  async prepare(request: ContactContent, textOf?: (prepared: ContactContent) => string | undefined): Promise<void> {
    if (this.destroyRef.destroyed) {
      return;
    }
    this.answer.set(undefined);
    this.request.set(request);
    const outcome = await this.contentFacade.selectContactContent(request);
    if (this.request() !== request) {
      return;
    }
    this.request.set(undefined);
    if (outcome.ok) {
      this.answer.set(new ContactContent({ ...outcome.value, text: textOf?.(outcome.value) ?? outcome.value.text }));
    }
  }

  edit(text: string): void {
    this.answer.update(record => record && new ContactContent({ ...record, text }));
  }

  /** The back end forgets it too, unless it has been sent. */
  drop(): void {
    if (this.request() || this.answer()) {
      this.request.set(undefined);
      this.answer.set(undefined);
      this.contentFacade.deselectContactContent();
    }
  }
}

export function isFor(record: ContactContent | null | undefined, contactId: string | undefined): boolean {
  return !!record && !!contactId && String(record.contact_id) === String(contactId);
}
