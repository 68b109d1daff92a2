/*
 * Lets the user pick one entry from the phone's address book, matches it with the stored contacts,
 * and hands the person on to reach-out scheduling or to an order. selectFromPhone() fills picked
 * first and ways later; known and contact derive from both, so the picked person shows at once and
 * turns into the stored one when a match is found. buttonFn() then takes whatever contact holds
 * and branches on isCustomer. Cancelling or failing to pick closes the modal.
 */
import { ChangeDetectionStrategy, Component, DestroyRef, OnInit, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { filledIn } from '@marlo/core/classes/record';
import { FormatNumberNational } from '@marlo/core/components/common/format-number-national.component';
import { ContactType, mayChangeType } from '@marlo/core/constants/contacts/contact-types';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PhoneContactsService } from '@marlo/core/services/contact-import/phone-contacts.service';
import { addMissingWays } from '@marlo/core/services/contacts/contact-merging';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { PhonebookService } from '@marlo/core/services/platform/phonebook.service';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { CountryFacade } from '@marlo/core/store/facades/countries.facade';
import { Outcome } from '@marlo/core/utils/outcome';
import { loadPhoneNumbers } from '@marlo/core/utils/phone-numbers';
import { Saving } from '@marlo/core/utils/saving';
import { mailLink } from '@marlo/core/utils/web-address';
import { combineLatest, filter, firstValueFrom, timeout } from 'rxjs';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { OwnModal } from '../../services/own-modal';
import { openReachoutStep } from '../add-prospect-modal/open-reachout-step';
import { openAddOrder } from '../../orders/marlo-add-order-modal/open-add-order';
import { loadReachoutScheduler } from '../../tasks/scheduling/reachout-scheduler-modal/load-reachout-scheduler';

/**
 * After ten seconds without loaded contacts and countries, matching goes ahead with what is there.
 */
const OWN_CONTACTS_LIMIT_MS = 10_000;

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
  private readonly countryFacade = inject(CountryFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly phoneContactsService = inject(PhoneContactsService);
  protected readonly contactService = inject(ContactService);
  protected readonly phonebook = inject(PhonebookService);

  readonly isCustomer = input(false);

  /**
   * Starts as an empty list, so a search before the contacts arrive finds nobody instead of
   * failing.
   */
  private readonly allContacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  private readonly picked = signal<Contact | undefined>(undefined);
  /** What they are recognised by, as soon as that can be done. */
  protected readonly ways = signal<Contact[] | undefined>(undefined);
  /**
   * Undefined while picked or ways is missing, and also when nobody matches.
   */
  private readonly known = computed(() => {
    const [picked, ways] = [this.picked(), this.ways()];
    return picked && ways && this.contactService.findPerson(picked, ways, this.allContacts());
  });
  /** Whoever is known already is shown, and taken, as stored; a number or address that only the phone has joins it. */
  readonly contact = computed(() => {
    // Later steps compare this result with known() by identity: the same object is taken to mean
    // that the phone added nothing to store.
    const [picked, known] = [this.picked(), this.known()];
    return picked && known ? addMissingWays(known, picked) : picked;
  });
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
      const entry = await this.phonebook.pickOne();
      // Set before the wait below, so that the person is visible while contacts are still loading.
      this.picked.set(await this.phoneContactsService.getContactFromPhoneContact(entry));
      // A timeout or failed load is swallowed here; reaching the outer catch would close the modal
      // on a person already picked.
      await this.untilKnownPeopleCanBeTold().catch(() => {});
      // Set last, because known stays undefined until ways has a value; matching therefore begins
      // only after the wait.
      this.ways.set(this.phoneContactsService.getWaysToReach(entry));
    } catch {
      // Reached when picking or converting the entry is rejected, which leaves nothing to show.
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

  /** A known customer or team member stays one. */
  showReachoutScheduler(contact: Contact): void {
    // Lets the modal service close this modal as part of opening the next one.
    const options = { closeFirst: () => this.close() };
    // Somebody not yet stored has nothing to update. For a known person, a different object means
    // that a number or address was added, and the update runs without holding up the scheduler.
    if (this.known() && contact !== this.known()) {
      void this.contactsFacade.updateContact(contact);
    }
    if (mayChangeType(contact)) {
      void openReachoutStep(this.modalService, contact, options);
    } else {
      void this.modalService.open(loadReachoutScheduler, { contact }, options);
    }
  }

  presentAddCustomerModal(contact: Contact): void {
    // If this modal is gone by the time the customer is stored, the order is not opened; the
    // contact stays saved all the same.
    this.saving.once(
      () => this.saveCustomer(contact),
      stored => this.destroyRef.destroyed || this.goToAddOrder(stored),
    );
  }

  close(): void {
    this.ownModal.dismiss();
  }

  /** Right after a start, the user's own contacts may still be on their way, and what their numbers are read by. */
  private untilKnownPeopleCanBeTold(): Promise<unknown> {
    // The timeout stands after the filter, so emissions that are still incomplete do not restart
    // the ten seconds. firstValueFrom() ends the subscription at the first complete state.
    const loaded$ = combineLatest([this.contactsFacade.contactsLoaded$, this.countryFacade.countriesStatus$]).pipe(
      filter(([contactsLoaded, countries]) => contactsLoaded && countries === 'loaded'),
      timeout(OWN_CONTACTS_LIMIT_MS),
    );
    return Promise.all([firstValueFrom(loaded$), loadPhoneNumbers()]);
  }

  /** A customer also where the user leaves the order for later. */
  private async saveCustomer(contact: Contact): Promise<Outcome<Contact>> {
    // The type is changed on a copy, which keeps the stored object intact and makes the comparison
    // below fail whenever there is a new type to save.
    const customer = mayChangeType(contact)
      ? new Contact({ ...contact, contact_type: ContactType.Non_Integrated_Customer })
      : contact;
    // For example, a stored person whose type may not change and for whom the phone has nothing
    // new is still the very object in known(), so success is returned without a request.
    if (customer === this.known()) {
      return { ok: true, value: contact };
    }
    // An id marks a stored contact, which is updated; without one, the contact is added after
    // filledIn() has run on it.
    return contact.id
      ? this.contactsFacade.updateContact(customer)
      : this.contactsFacade.addContact(filledIn(this, customer));
  }

  /** Afterwards all closes that lay beneath the order; what a saved order has opened stays. */
  private async goToAddOrder(contact: Contact): Promise<void> {
    // Read before the order opens, since the modals to dismiss later are the ones already open
    // now, this one included.
    const beneath = this.modalService.activeModals;
    await openAddOrder(this.modalService, { contact });
    beneath.forEach(({ id }) => void this.modalService.dismiss(undefined, id));
  }
}
