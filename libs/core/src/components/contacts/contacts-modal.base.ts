import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { UserFacade } from '../../store/facades/user.facade';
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

  readonly contentSenderActive = signal(false);
  /** The ids of those to whom content is to be sent. */
  readonly selectedContacts = signal<readonly string[]>([]);

  constructor() {
    super();
    this.contactsFacade.clearSelectedContacts();
  }

  /** A bulk action must not reach anybody whom the list hides, be it by a new chip or by a refresh. */
  override onFiltered(contacts: readonly Contact[]): void {
    super.onFiltered(contacts);
    const ids = this.matchingIds();
    if (ids && this.selection().some(({ id }) => !ids.has(id))) {
      this.contactsFacade.setSelectedContacts(this.selection().filter(({ id }) => ids.has(id)));
    }
  }

  toggleSelectionType(multiSelect: boolean): void {
    this.multiSelect.set(multiSelect);
    this.contactsFacade.clearSelectedContacts();
  }

  selectAll(value: boolean): void {
    if (value) {
      this.contactsFacade.setSelectedContacts(this.isFiltering() ? this.filteredContacts$() : this.ownContacts());
    } else {
      this.contactsFacade.clearSelectedContacts();
    }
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
