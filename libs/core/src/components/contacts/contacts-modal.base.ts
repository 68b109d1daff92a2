import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ListSort } from '../../classes/list-sort';
import { isWithheld } from '../../constants/contacts/withheld-contacts';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { Recipients } from '../sharing/recipients';
import { ContactListBase } from './contact-list.base';

/** Its list also shows how many people there are whose details are withheld. */
const FIRM_WITH_BRAND_PARTNERS = 'orvitta_v2';

/** All of the user's contacts, of whom several can be selected. */
@Directive()
export abstract class ContactsModalBaseComponent extends ContactListBase {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly marloFacade = inject(MarloFacade);

  readonly contacts$ = this.contactsFacade.allContacts$;
  readonly contactsLoaded = toSignal(this.contactsFacade.contactsLoaded$);
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly activeSort = toSignal(this.marloFacade.contactsActiveSort$);

  protected readonly ownContacts = toSignal(this.contacts$, { initialValue: [] });
  private readonly brandPartners = toSignal(this.contactsFacade.brandPartners$, { initialValue: [] });
  private readonly brandPartnerCustomers = toSignal(this.contactsFacade.brandPartnerCustomers$, { initialValue: [] });
  private readonly showsBrandPartners = computed(() => this.mlm()?.id === FIRM_WITH_BRAND_PARTNERS);
  protected readonly listed = computed(() =>
    this.showsBrandPartners()
      ? [...this.ownContacts(), ...this.brandPartners(), ...this.brandPartnerCustomers()]
      : this.ownContacts(),
  );

  readonly multiSelect = signal(false);
  /** Who a bulk action is for. */
  readonly selection = toSignal(this.contactsFacade.selectedContacts$, { initialValue: [] });
  readonly selectableContacts = computed(() => this.filteredContacts$().filter(contact => !isWithheld(contact)));

  readonly contentSenderActive = signal(false);
  readonly selectedContacts = new Recipients(this.ownContacts);

  constructor() {
    super();
    this.contactsFacade.clearSelectedContacts();
  }

  toggleSelectionType(multiSelect: boolean): void {
    this.multiSelect.set(multiSelect);
    this.contactsFacade.clearSelectedContacts();
  }

  selectAll(value: boolean): void {
    this.contactsFacade.setSelectedContacts(value ? this.selectableContacts() : []);
  }

  toggleContentSending(): void {
    this.contentSenderActive.update(isActive => !isActive);
    if (this.contentSenderActive()) {
      this.multiSelect.set(false);
    }
  }

  protected storeSort(sort: ListSort): void {
    this.marloFacade.setContactsActiveSort(sort);
  }
}
