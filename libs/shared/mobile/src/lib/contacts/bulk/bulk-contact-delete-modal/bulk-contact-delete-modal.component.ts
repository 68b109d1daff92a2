/*
 * Asks for confirmation before the selected contacts are deleted. The base class supplies the
 * remaining contacts, the failure flag and the deletion itself; this class adds the mobile layout
 * and a way to close the modal. The layout's callback starts the deletion, and if that fails the
 * message appears in the same modal.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContactDeleteModalBaseComponent } from '@marlo/core/components/contacts/bulk/contact-delete-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { OwnModal } from '../../../services/own-modal';
import { BulkModalLayoutComponent } from '../../../tasks/bulk/bulk-modal-layout/bulk-modal-layout.component';

/**
 * The number in the question and the list of contacts both come from `remaining()`, so they agree
 * even when it shrinks.
 */
@Component({
  selector: 'bulk-contact-delete-modal',
  imports: [BulkModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    @let contactLength = remaining().length;
    <bulk-modal-layout
      actionButtonType="danger"
      [heading]="'delete_contacts...' | translocoHtml"
      [text]="'delete' | transloco"
      [contacts]="remaining()"
      [modal]="this"
      [failure]="hasFailed() ? ('contacts_not_deleted' | transloco) : null"
      (callback)="deleteContacts()"
    >
      <div>
        <p [innerHTML]="'are_you_sure_you_want_to_delete_these_contacts' | translocoHtml: { contactLength }"></p>
        <p class="screen__lead">{{ 'this_action_cannot_be_undone' | transloco }}</p>
      </div>
    </bulk-modal-layout>
  `,
  styles: `
    @use 'screen';

    bulk-modal-layout {
      --rows-in-sight: 5.5;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BulkContactDeleteModalComponent extends ContactDeleteModalBaseComponent {
  private readonly ownModal = inject(OwnModal);

  dismissModal(): void {
    this.ownModal.dismiss();
  }
}
