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
    @let params = { contactType: contactTypeLabel(), count: contacts().length };
    <bulk-categorize-layout
      [text]="'save' | transloco"
      [isSaving]="isSaving()"
      [hasFailed]="hasFailed()"
      (callback)="save()"
    >
      <hgroup>
        <h2>{{ 'bulk-categorize-contacts.message-headline' | transloco: params }}</h2>
      </hgroup>
      <bulk-actions-contact-list [contacts]="contacts()" />
    </bulk-categorize-layout>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkCategorizeContactsModalComponent extends BulkCategorizeContactsModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
