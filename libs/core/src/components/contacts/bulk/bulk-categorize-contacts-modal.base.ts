/*
 * Writes one chosen type to the contacts that remain, then closes the modal and tells the user how
 * many were moved. The type and the firm together give the label used in that notice.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { ContactTypeLabel } from '../../../classes/contacts/contact-type-label';
import { ContactType } from '../../../constants/contacts/contact-types';
import { isContactStillMeant } from '../../../services/common/picked-records';
import { UserFacade } from '../../../store/facades/user.facade';
import { BulkRetypeModalBase } from './bulk-retype-modal.base';

/** Gives many contacts one type, whatever they were before. */
@Directive()
export abstract class BulkCategorizeContactsModalBaseComponent extends BulkRetypeModalBase {
  private readonly userFacade = inject(UserFacade);

  readonly contactType = input.required<ContactType>();
  /**
   * The input's own signal under a second name, not a copy of its value. A required input cannot
   * be read yet while fields are set up.
   */
  protected readonly newType = this.contactType;
  /** There is nothing else to do for those who have it, so a second try takes just the rest. */
  protected override readonly isStillMeant = isContactStillMeant;

  /**
   * Undefined until the firm is known; the label is then computed again.
   */
  private readonly mlm = toSignal(this.userFacade.marloUserMLM$);
  readonly contactTypeLabel = computed(() => ContactTypeLabel.getContactTypeLabel(this.contactType(), this.mlm()));

  save(): void {
    // The null stands where the prospects modal passes its reach-out tasks: no tasks come with
    // this change.
    this.saveAll(
      contacts => this.contactsFacade.bulkCategorizeContacts(this.retyped(contacts), null),
      ({ contacts }) => {
        // The number in the notice comes from the contacts in the result of the write, not from
        // those first picked.
        this.dismissModal();
        this.userFacade.notifyUser(
          translate('these_contacts_have_been_moved_to_contact_type', {
            numContacts: contacts.length,
            contactType: this.contactTypeLabel(),
          }),
        );
      },
    );
  }
}
