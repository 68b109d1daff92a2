/*
 * Asks the user to confirm one contact type for many contacts at once. The base class holds the
 * remaining contacts, the saving and its failure, while this class adds the template and the way
 * to close. Once no contacts remain, the button is disabled and a status message takes the place
 * of the list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BulkCategorizeContactsModalBaseComponent } from '@marlo/core/components/contacts/bulk/bulk-categorize-contacts-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkActionsContactListComponent } from '../bulk-actions-contact-list/bulk-actions-contact-list.component';
import { BulkCategorizeLayoutComponent } from '../bulk-categorize-layout/bulk-categorize-layout.component';

@Component({
  selector: 'marlo-bulk-categorize-contacts-modal',
  imports: [BulkActionsContactListComponent, BulkCategorizeLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    @let params = { contactType: contactTypeLabel(), count: remaining().length };
    <bulk-categorize-layout
      [text]="'save' | transloco"
      [isSaving]="isSaving()"
      [disabled]="!remaining().length"
      [hasFailed]="hasFailed()"
      (callback)="save()"
    >
      @if (remaining().length) {
        <hgroup>
          <h2>{{ 'bulk-categorize-contacts.message-headline' | transloco: params }}</h2>
        </hgroup>
        <bulk-actions-contact-list [contacts]="remaining()" />
      } @else {
        <p role="status">{{ 'nothing_left_to_change' | transloco }}</p>
      }
    </bulk-categorize-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCategorizeContactsModalComponent extends BulkCategorizeContactsModalBaseComponent {
  /**
   * Comes from the component's own `providers`, so dismissing it concerns this modal and not
   * others that may be open.
   */
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
