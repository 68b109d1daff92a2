import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';

/** Asks before a contact is deleted. It is opened with the contact's id as `contactId`, and closes with their modals. */
@Component({
  selector: 'delete-contact-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  template: `
    @let name = contactService.displayFirstName(contact()) || ('this_contact' | transloco);
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'would_you_like_to_delete_contact?' | transloco: { contact: name }">
        <action-sheet-button
          danger
          icon="icon-trashcan-outline"
          [text]="'delete' | transloco"
          (click)="delete(); $event.stopPropagation()"
        />
        <action-sheet-button
          icon="icon-cross"
          [text]="'no_thanks' | transloco"
          (click)="close(); $event.stopPropagation()"
        />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeleteContactModalComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly modalService = inject(MarloModalService);
  protected readonly contactService = inject(ContactService);

  readonly contact = input.required<Contact>();

  /** The sheet can still be tapped while it closes. */
  private isAnswered = false;

  delete(): void {
    if (!this.isAnswered) {
      this.isAnswered = true;
      void this.contactsFacade.deleteContact(this.contact());
      this.modalService.dismissAllForContactId(this.contact().id);
    }
  }

  close(): void {
    if (!this.isAnswered) {
      this.isAnswered = true;
      this.modalService.dismissUntilMilestone();
    }
  }
}
