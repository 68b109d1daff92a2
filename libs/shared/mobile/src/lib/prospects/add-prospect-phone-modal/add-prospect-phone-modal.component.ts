import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, computed, inject, input, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { FormatNumberNational } from '@marlo/core/components/common/format-number-national.component';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PhoneContactsService } from '@marlo/core/services/contact-import/phone-contacts.service';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { PhonebookService } from '@marlo/core/services/platform/phonebook.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { Saving } from '@marlo/core/utils/saving';
import { mailLink } from '@marlo/core/utils/web-address';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openReachoutStep } from '../add-prospect-modal/open-reachout-step';
import { openAddOrder } from '../../orders/marlo-add-order-modal/open-add-order';

/** Takes one person from the phone's address book, as a prospect or as a customer. */
@Component({
  selector: 'add-prospect-phone-modal',
  imports: [AvatarComponent, EmptyStateComponent, FormatNumberNational, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './add-prospect-phone-modal.component.html',
  styleUrl: './add-prospect-phone-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddProspectPhoneModalComponent implements OnInit {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly phoneContactsService = inject(PhoneContactsService);
  protected readonly contactService = inject(ContactService);
  protected readonly phonebook = inject(PhonebookService);

  readonly isCustomer = input(false);

  readonly contact = signal<Contact | undefined>(undefined);
  readonly textFn = computed(() => (this.isCustomer() ? 'add_order' : 'schedule_a_reachout'));
  protected readonly saving = new Saving();
  protected readonly mailLink = computed(() => mailLink(this.contact()?.getEmail()));

  ngOnInit(): void {
    if (this.phonebook.isAvailable) {
      void this.selectFromPhone();
    }
  }

  async selectFromPhone(): Promise<void> {
    try {
      this.contact.set(await this.phoneContactsService.getContactFromPhoneContact(await this.phonebook.pickOne()));
    } catch {
      this.close();
    }
  }

  buttonFn(): void {
    const contact = this.contact();
    if (contact && this.isCustomer()) {
      this.presentAddCustomerModal(contact);
    } else if (contact) {
      this.showReachoutScheduler(contact);
    }
  }

  showReachoutScheduler(contact: Contact): void {
    void openReachoutStep(this.modalService, contact, { closeFirst: () => this.close() });
  }

  /** The order makes a customer of them. */
  presentAddCustomerModal(contact: Contact): void {
    this.saving.once(
      () => this.contactsFacade.addContact(contact),
      stored => this.destroyRef.destroyed || this.goToAddOrder(stored),
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }

  /** Afterwards all closes that lay beneath the order; what a saved order has opened stays. */
  private async goToAddOrder(contact: Contact): Promise<void> {
    const beneath = this.modalService.activeModals;
    await openAddOrder(this.modalService, { contact });
    beneath.forEach(({ id }) => void this.modalService.dismiss(undefined, id));
  }
}
