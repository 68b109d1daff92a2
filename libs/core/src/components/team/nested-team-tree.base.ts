/*
 * Supplies the root of the enrollment tree: the downline contacts from the store, and the first
 * level that topLevelOf picks from them. The firm's settings decide whether the FPL legend and
 * details appear, and a refresh asks the store for newer contacts, which arrive through the same
 * signals.
 */
import { Directive, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { ContactType } from '../../constants/contacts/contact-types';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { FPL_ACTIVE_DATE, topLevelOf } from './enrollment-tree';
import { FPLTypes } from './fpl-types';

const REFRESH_LOCK_MS = 2000;

/** Who has enrolled whom, beginning with those whom the user has enrolled. */
@Directive()
export abstract class NestedTeamTreeBaseComponent {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly marloUser = toSignal(inject(UserFacade).marloUser$);

  readonly contactsLoaded = toSignal(this.contactsFacade.contactsLoaded$);
  readonly contactsLastLoaded = toSignal(this.contactsFacade.contactsLastLoaded$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());

  /** Everybody who may stand in the tree. */
  readonly contacts = toSignal(this.contactsFacade.getContactsByContactType$(ContactType.Downline), {
    initialValue: [],
  });
  readonly filteredContacts = computed(() => topLevelOf(this.contacts()));
  readonly noResults = computed(() => !this.filteredContacts().length);

  readonly FPLTypes = Object.values(FPLTypes);
  readonly showFPLLegend = computed(() => !!this.mlm()?.showTeamCareFPLDetails);
  /**
   * The legend can show all month, the details only from the 15th by the device's clock: on the
   * 14th this is false, on the 15th true.
   */
  readonly showFPLDetails = computed(() => this.showFPLLegend() && new Date().getDate() >= FPL_ACTIVE_DATE);
  readonly spinRefreshButton = signal(false);

  refreshContacts(): void {
    // Taps within two seconds of a refresh do nothing. The lock ends by time, whether or not the
    // contacts have arrived.
    if (!this.spinRefreshButton()) {
      this.contactsFacade.loadLatestContactsOrAll();
      this.spinRefreshButton.set(true);
      setTimeout(() => this.spinRefreshButton.set(false), REFRESH_LOCK_MS);
    }
  }
}
