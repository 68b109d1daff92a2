import { Directive, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { ListSort } from '../../classes/list-sort';
import { MLM } from '../../constants/firms/mlm';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { ContactListBase } from '../contacts/contact-list.base';
import { Recipients } from '../sharing/recipients';
import { contactSortOptions } from '../contacts/contact-sort';
import { TeamMembersTabType } from './team-members-tab-type';

/** The team's members, or those of the team who can still be invited. The search finds both. */
@Directive()
export abstract class TeamMembersBaseComponent extends ContactListBase {
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly marloFacade = inject(MarloFacade);

  /** It stays while the list is open, so one selection serves. */
  readonly activeTab = input(TeamMembersTabType.Team);
  readonly mlm = input<MLM | null>();

  readonly contactsLoaded = toSignal(this.contactsFacade.contactsLoaded$);
  readonly activeSort = toSignal(this.marloFacade.teamMembersActiveSort$);
  readonly teamContacts = toSignal(this.contactsFacade.teamMembers$, { initialValue: [] });
  readonly inviteeContacts = toSignal(this.contactsFacade.teamCareInvitees$, { initialValue: [] });
  protected readonly wholeTeam = toSignal(this.contactsFacade.allTeamCareContacts$, { initialValue: [] });
  protected readonly userMLM = toSignal(inject(UserFacade).marloUserMLM$);

  protected readonly isInviteTab = computed(() => this.activeTab() === TeamMembersTabType.Invite);
  protected readonly listed = computed(() => (this.isInviteTab() ? this.inviteeContacts() : this.teamContacts()));
  /** Matches come from the whole team, and the sort doesn't apply to them. */
  override readonly filteredContacts$ = computed(() => {
    const ids = this.matchingIds();
    return ids && this.isFiltering() ? this.wholeTeam().filter(({ id }) => ids.has(id)) : this.sorted();
  });
  /** Who has no level stands beyond the deepest one. */
  private readonly sorted = computed(() => {
    const sort = this.activeSort();
    if (sort?.name !== 'level') {
      return this.contacts();
    }
    const placed = this.contacts().filter(({ level }) => (level ?? null) !== null);
    const unplaced = this.contacts().filter(({ level }) => (level ?? null) === null);
    return sort.order === 'desc' ? [...unplaced, ...placed] : [...placed, ...unplaced];
  });

  override readonly suggestions = computed(() =>
    this.isTypingInSearch() ? this.searchResults() : this.popularSearches(),
  );

  readonly contentSenderActive = signal(false);
  readonly selectedContacts = new Recipients(this.wholeTeam, this.filteredContacts$);

  constructor() {
    super();
    const [byName, byDate] = contactSortOptions();
    this.sortOptions.set([byName, { label: translate('level'), name: 'level', order: 'asc' }, byDate]);
  }

  reset(): void {
    this.selectedContacts.pick([]);
  }

  protected storeSort(sort: ListSort): void {
    this.marloFacade.setInviteesActiveSort(sort);
    this.marloFacade.setTeamMembersActiveSort(sort);
  }
}
