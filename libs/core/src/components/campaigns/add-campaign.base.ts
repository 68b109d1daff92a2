import { Directive, OnInit, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Store } from '@ngrx/store';
import { Campaign } from '../../classes/tasks/campaign';
import { Task } from '../../classes/tasks/task';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { Values, changedValues, sending } from '../../classes/record';
import { ContactType, ProspectStatus, typesOfSameName } from '../../constants/contacts/contact-types';
import { ORVITTA_V2 } from '../../constants/firms/integrated-mlms';
import { CampaignTasks } from '../../services/campaigns/campaign-rules';
import { CampaignsService } from '../../services/campaigns/campaigns.service';
import { confirmedRecord } from '../../store/changes/record-changes';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { CustomListsFacade } from '../../store/facades/custom-lists.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';
import { getCampaignsState } from '../../store/selectors/campaigns.selectors';
import { Outcome } from '../../utils/outcome';
import { ListWrites } from './list-writes';

export const ACCOUNT_STATUSES: readonly string[] = ['active', 'inactive'];
const NOBODY: CampaignTasks = { created: [], kept: [], removed: [] };

/** Edits one campaign on a working copy, counts whom it takes, and saves it with the tasks that follow. */
@Directive()
export abstract class AddCampaignBaseComponent implements OnInit {
  private readonly campaignsService = inject(CampaignsService);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly listWrites = inject(ListWrites);
  private readonly marloFacade = inject(MarloFacade);
  private readonly lists = inject(Store).selectSignal(getCampaignsState);

  /** Read once: a refresh of the store leaves the form as it is. */
  readonly campaign = input<Campaign>();
  readonly editing = input(false);

  private isSaved = false;
  /** The list as it was when the editor opened. None when a new one is made. */
  baseCampaign?: Campaign;
  readonly editingCampaign = signal(new Campaign({ contact_account_status_include: [...ACCOUNT_STATUSES] }));

  readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());
  readonly currentContacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  readonly currentTasks = (): Task[] => this.listWrites.tasksOf(this.editingCampaign().id);

  /** A first start brings the contacts with tasks first: until all are in, the count is too low. */
  protected readonly contactsLoaded = toSignal(this.contactsFacade.contactsLoaded$);

  readonly availableContactTypes = computed(() => {
    const mlm = this.mlm();
    return [
      ContactType.Prospect,
      ...(mlm?.customerContactTypes ?? []),
      ...(mlm?.downlineContactTypes ?? []),
      ...(mlm?.id === ORVITTA_V2.id ? [ContactType.Sideline] : []),
    ];
  });

  /** A hidden block keeps its choices, and they still filter. */
  readonly showAccountStatus = computed(() => {
    const mlm = this.mlm();
    const hasAccounts = this.editingCampaign().contact_types_include.some(type => type !== ContactType.Prospect);
    return !!mlm?.integration && !mlm.skipAccountStatus && hasAccounts;
  });
  readonly showProspectStatus = computed(() => this.containsContactType(ContactType.Prospect));

  /** Typing the name targets nobody anew. */
  private readonly filters = computed(() => this.editingCampaign(), {
    equal: (before, now) => !this.haveFiltersChanged(before, now),
  });
  readonly getContactsForCampaignFilters = computed(() =>
    this.campaignsService.getContactsForCampaignFilters(this.filters(), this.currentContacts()),
  );
  readonly buttonDisabled = computed(() => {
    const { name, date_expired } = this.editingCampaign();
    return !name || !date_expired || !this.contactsLoaded() || !this.getContactsForCampaignFilters().length;
  });

  /** The user is being asked who is to join or leave the list: its new filters take other people than have its tasks. */
  readonly showFiltersUpdate = signal(false);
  private readonly people = signal(NOBODY);
  readonly filterChangedNewTasks = computed(() => this.people().created);
  readonly filterChangedUpdatedTasks = computed(() => this.people().kept);
  readonly filterChangedDeletedTasks = computed(() => this.people().removed);
  /** Skipped reach-outs come back, and so count as added. */
  readonly filterChangedNewTasksWithSkipped = computed(
    () => this.filterChangedNewTasks().length + this.filterChangedUpdatedTasks().filter(task => task.skipped).length,
  );
  readonly filterChangedDeletedTasksNotSkipped = computed(
    () => this.filterChangedDeletedTasks().filter(task => !task.skipped).length,
  );

  /** What the main button says, as a text key, and does. */
  private readonly action = computed(() => {
    if (!this.showFiltersUpdate()) {
      return { key: 'save', run: () => this.saveCampaign() };
    }
    if (!this.filterChangedNewTasksWithSkipped()) {
      return { key: 'remove', run: () => this.addRemove() };
    }
    return { key: this.filterChangedDeletedTasksNotSkipped() ? 'add_only' : 'add', run: () => this.addOnly() };
  });

  get actionText(): string {
    return translate(this.action().key);
  }

  get secondaryActionText(): string | undefined {
    return this.action().key === 'add_only' ? translate('add_remove') : undefined;
  }

  /** Follows every save at once; its notice comes with the answer. */
  abstract close(): void;

  ngOnInit(): void {
    if (this.editing()) {
      const shown = new Campaign(this.campaign());
      this.baseCampaign = shown;
      // an earlier save that is shown may still fail: the next one takes it along
      const confirmed = confirmedRecord(this.lists(), shown.id) ?? shown;
      this.editingCampaign.set(new Campaign(sending(shown, changedValues(shown, confirmed))));
    }
  }

  change(values: Values<Campaign>): void {
    this.editingCampaign.update(campaign => new Campaign({ ...campaign, ...values }));
  }

  containsContactType(contactType: ContactType): boolean {
    const types = this.editingCampaign().contact_types_include;
    return typesOfSameName(contactType).some(type => types.includes(type));
  }

  containsContactAccountStatus(accountStatus: string): boolean {
    return this.editingCampaign().contact_account_status_include.includes(accountStatus);
  }

  containsProspectStatus(prospectStatus: ProspectStatus): boolean {
    return this.editingCampaign().prospect_status_include.includes(prospectStatus);
  }

  toggleContactType(contactType: ContactType): void {
    const types = typesOfSameName(contactType);
    const others = this.editingCampaign().contact_types_include.filter(type => !types.includes(type));
    this.change({ contact_types_include: this.containsContactType(contactType) ? others : [...others, ...types] });
  }

  toggleContactAccountStatus(accountStatus: string): void {
    const statuses = this.editingCampaign().contact_account_status_include;
    this.change({ contact_account_status_include: toggled(statuses, accountStatus) });
  }

  toggleProspectStatus(prospectStatus: ProspectStatus): void {
    this.change({ prospect_status_include: toggled(this.editingCampaign().prospect_status_include, prospectStatus) });
  }

  actionCallback(): void {
    this.action().run();
  }

  secondaryActionCallback(): void {
    if (this.secondaryActionText) {
      this.addRemove();
    }
  }

  saveCampaign(): void {
    const [base, campaign] = [this.baseCampaign, this.editingCampaign()];
    if (!base) {
      this.save('item_name_has_been_created', () => this.customListsFacade.createCustomListAndTasks(campaign));
      return;
    }
    this.people.set(
      this.haveFiltersChanged(base, campaign)
        ? this.campaignsService.compareTasks(campaign, this.currentContacts(), this.currentTasks())
        : NOBODY,
    );
    if (this.filterChangedNewTasksWithSkipped() || this.filterChangedDeletedTasksNotSkipped()) {
      this.showFiltersUpdate.set(true);
    } else {
      this.addOnly();
    }
  }

  addOnly(): void {
    this.update(false);
  }

  addRemove(): void {
    this.update(true);
  }

  private haveFiltersChanged(base: Campaign, campaign: Campaign): boolean {
    return (
      this.campaignsService.hasCampaignUpdatedFilters(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactTypes(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactAccountStatus(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedProspectStatus(base, campaign)
    );
  }

  private update(removes: boolean): void {
    this.save('item_name_has_been_updated', () =>
      this.listWrites.update(this.editingCampaign(), this.people(), removes),
    );
  }

  /** Once only, since a closing modal can still be tapped. The store tells of refusals. */
  private save(noticeKey: string, send: () => Promise<Outcome<unknown>>): void {
    if (this.isSaved) {
      return;
    }
    this.isSaved = true;
    const message = translate(noticeKey, { name: this.editingCampaign().name });
    void send().then(({ ok }) => {
      if (ok) {
        this.marloFacade.sendMarloNotification(new MarloNotification({ message }));
      }
    });
    this.close();
  }
}

function toggled<T>(values: readonly T[], value: T): T[] {
  return values.includes(value) ? values.filter(other => other !== value) : [...values, value];
}
