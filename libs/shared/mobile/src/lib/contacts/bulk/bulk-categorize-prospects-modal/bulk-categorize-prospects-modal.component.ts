/*
 * Splits the chosen prospects into those that can be given a type and those that can't, and shows
 * each group under its own heading. The base class supplies both groups and the saving. The way on
 * leads to a modal for adding notes and tags to the contacts passed to `goToAddNoteTags`, and this
 * modal is dismissed before that one opens.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { BulkCategorizeProspectsModalBaseComponent } from '@marlo/core/components/contacts/bulk/bulk-categorize-prospects-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { BulkActionsContactListComponent } from '../bulk-actions-contact-list/bulk-actions-contact-list.component';
import { BulkCategorizeLayoutComponent } from '../bulk-categorize-layout/bulk-categorize-layout.component';

/**
 * A count of 0 is falsy, so an empty group loses its heading as well as its list. With 3 contacts
 * that can be changed and 0 that can't, only the first section appears, with count 3. With none
 * that can be changed, the button is disabled.
 */
@Component({
  selector: 'marlo-bulk-categorize-prospects-modal',
  imports: [BulkActionsContactListComponent, BulkCategorizeLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <bulk-categorize-layout
      [text]="'save' | transloco"
      [isSaving]="isSaving()"
      [disabled]="!categorizableContacts().length"
      [hasFailed]="hasFailed()"
      (callback)="save()"
    >
      @if (categorizableContacts().length; as count) {
        <hgroup>
          <h2>{{ 'bulk-categorize-contacts.message.prospect-headline' | transloco: { count } }}</h2>
          <p>{{ 'bulk-categorize-contacts.message.prospect-prompt' | transloco }}</p>
        </hgroup>
        <bulk-actions-contact-list [contacts]="categorizableContacts()" />
      }
      @if (unCategorizableContacts().length; as count) {
        <hgroup>
          <h2
            [innerHTML]="
              'bulk-categorize-contacts.message.uncategorizable-prospect-headline' | translocoHtml: { count }
            "
          ></h2>
          <p>{{ 'bulk-categorize-contacts.message.uncategorizable-prospect-prompt' | transloco }}</p>
        </hgroup>
        <bulk-actions-contact-list [contacts]="unCategorizableContacts()" />
      }
    </bulk-categorize-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCategorizeProspectsModalComponent extends BulkCategorizeProspectsModalBaseComponent {
  private readonly modalService = inject(MarloModalService);
  /**
   * Provided by this component, so the dismissal is bound to this modal and can't hit the one
   * opened after it.
   */
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  /** The prospects are saved, so this modal closes even if the next one can't be loaded. */
  protected goToAddNoteTags(contacts: Contact[]): void {
    this.dismissModal();
    // The contacts are handed over as an input, so the next modal doesn't depend on this one still
    // being there. Nothing waits for it to open, hence `void`.
    void this.modalService.open(
      () =>
        import('../../../tasks/bulk/bulk-add-note-tags-modal/bulk-add-note-tags-modal.component').then(
          m => m.BulkAddNoteTagsModalComponent,
        ),
      { contacts },
    );
  }
}
