import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactTypeLabel } from '@marlo/core/classes/contacts/contact-type-label';
import { newestRecord } from '@marlo/core/components/common/newest-record';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { mergeCandidates } from '@marlo/core/services/contacts/merge-candidates';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { selectEntitiesContact } from '@marlo/core/store/selectors/contacts.selectors';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ContactNameListComponent } from '../../list/contact-name-list/contact-name-list.component';

const PROMPTS: Partial<Record<ContactType, string>> = {
  [ContactType.Customer]: 'is_contact_name_already_a_customer_find_them',
  [ContactType.Downline]: 'merge-contact.message.find-consulant',
};

/** Makes one contact of two records of the same person. The back end decides which of them stays. */
@Component({
  selector: 'merge-contact',
  imports: [ContactNameListComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="'merge_contacts' | transloco">
      <contact-name-list [contacts]="allContacts()" [detailsOf]="detailsOf" (picked)="presentMergeConfirm($event)">
        @if (prompt(); as prompt) {
          <p [innerHTML]="prompt | translocoHtml: { name: nameOf(contact()), consultantLabel: consultantLabel() }"></p>
        }
      </contact-name-list>
    </modal-layout>
  `,
  styles: `
    p {
      padding: var(--space-2) var(--space-4) var(--space-3);
      overflow-wrap: anywhere;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MergeContactComponent {
  private readonly contactService = inject(ContactService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly modalService = inject(MarloModalService);
  private readonly toastService = inject(ToastService);

  readonly contact = input.required<Contact>();
  /** The kind that the other contact must be of. */
  readonly contactMatcherType = input<ContactType>();

  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  private readonly contacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);

  protected readonly allContacts = computed(() =>
    mergeCandidates(this.contacts(), this.currentContact(), this.contactMatcherType()),
  );
  protected readonly consultantLabel = computed(() => this.marloUser()?.getConsultantLabel(true, true));
  protected readonly prompt = computed(() => {
    const type = this.contactMatcherType();
    return type ? PROMPTS[type] : 'who_would_you_like_to_merge_contact_name_with';
  });
  protected readonly detailsOf = (contact: Contact): string => {
    const { contact_type } = contact;
    const type = contact_type && ContactTypeLabel.getContactTypeLabel(contact_type, this.marloUser()?.getPartnerMLM());
    return [type, contact.getEmail() || contact.getPhone()].filter(Boolean).join(' · ');
  };

  async presentMergeConfirm(candidate: Contact): Promise<void> {
    const [firstContactName, secondContactName] = this.tellApart(this.contact(), candidate);
    const isConfirmed = await this.modalService.confirm({
      heading: translate('merge_contact'),
      modalText: translate('global.message.merge-contact-prompt', { firstContactName, secondContactName }),
      confirmationText: translate('merge'),
    });
    if (isConfirmed) {
      await this.mergeContact(candidate);
    }
  }

  /** The wait for the answer outlives the modal; of a refusal the store tells. */
  async mergeContact(candidate: Contact): Promise<void> {
    const current = new Contact({ ...this.currentContact(), contact_type: candidate.contact_type });
    const merging = this.contactsFacade.mergeContact(candidate, current);
    this.modalService.dismissAllForContactId(current.id);
    const merged = await merging;
    if (merged.ok) {
      // a profile of the one that is gone could only fail to save
      const gone = merged.value.id === candidate.id ? current : candidate;
      this.modalService.dismissAllForContactId(gone.id);
      this.toastService.show(translate('contacts_merged'), [{ text: translate('ok!') }]);
    }
  }

  protected nameOf(contact: Contact): string {
    return this.contactService.firstNameInText(contact);
  }

  /** Doubles mostly share their first name, and often the whole of it. */
  private tellApart(...pair: [Contact, Contact]): string[] {
    const fullNames = pair.map(contact => this.contactService.nameInText(contact));
    const named = [
      pair.map(contact => this.nameOf(contact)),
      fullNames,
      pair.map((contact, index) => {
        const details = this.detailsOf(contact);
        return fullNames[index] + (details && ` (${details})`);
      }),
    ];
    return named.find(([first, second]) => first !== second) ?? fullNames;
  }
}
