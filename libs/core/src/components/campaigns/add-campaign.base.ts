import { Directive, OnInit, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Campaign } from '../../classes/tasks/campaign';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { Values, changesOf, withNewestLists } from '../../classes/record';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { ORVITTA_V2 } from '../../constants/firms/integrated-mlms';
import { CampaignTasks } from '../../services/campaigns/campaign-rules';
import { CampaignsService } from '../../services/campaigns/campaigns.service';
import { ReachOutsUnderWay } from '../../services/campaigns/reach-outs-under-way';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { CustomListsFacade } from '../../store/facades/custom-lists.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';
import { TasksQuery } from '../../store/queries/tasks.query';
import { follow } from '../../utils/follow';
import { Outcome } from '../../utils/outcome';

export const ACCOUNT_STATUSES: readonly string[] = ['active', 'inactive'];

/** Edits one campaign on a working copy, counts whom it takes, and saves it with the tasks that follow. */
@Directive()
export abstract class AddCampaignBaseComponent implements OnInit {
  private readonly campaignsService = inject(CampaignsService);
  private readonly reachOutsUnderWay = inject(ReachOutsUnderWay);
  private readonly contactsFacade = inject(ContactsFacade);
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly marloFacade = inject(MarloFacade);

  /** The form is filled once: a refresh of the store leaves it as it is, and a save starts from the newest. */
  readonly campaign = input<Campaign>();
  readonly editing = input(false);

  private readonly isSaved = signal(false);
  readonly editingCampaign = signal(new Campaign({ contact_account_status_include: [...ACCOUNT_STATUSES] }));

  readonly mlm = toSignal(inject(MarloUserQuery).getMarloUserMLM());
  readonly currentContacts = toSignal(this.contactsFacade.allContacts$, { initialValue: [] });
  private readonly currentTasks = follow(
    () => this.editingCampaign().id,
    id => this.tasksQuery.getTasksForCampaign(id),
  );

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
    return !name?.trim() || !date_expired || !this.contactsLoaded() || !this.getContactsForCampaignFilters().length;
  });

  /** The list holds other people than its filters take: the user is asked who is to join or leave it. */
  readonly showFiltersUpdate = signal(false);
  /** As it is by now: others may join or leave while the user is being asked. */
  private readonly people = linkedSignal<CampaignTasks | undefined, CampaignTasks>({
    source: () => (this.isSaved() ? undefined : this.comparePeople()),
    computation: (now, sent) => now ?? sent!.value,
  });
  /** Skipped reach-outs come back, and so count as added. */
  readonly filterChangedNewTasksWithSkipped = computed(
    () => this.people().created.length + this.people().kept.filter(task => task.skipped).length,
  );
  readonly filterChangedDeletedTasksNotSkipped = computed(
    () => this.people().removed.filter(task => !task.skipped).length,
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
      this.editingCampaign.set(new Campaign(this.campaign()));
    }
  }

  change(values: Values<Campaign>): void {
    this.editingCampaign.update(campaign => new Campaign({ ...campaign, ...values }));
  }

  containsContactType(contactType: ContactType): boolean {
    return this.editingCampaign().contact_types_include.includes(contactType);
  }

  containsContactAccountStatus(accountStatus: string): boolean {
    return this.editingCampaign().contact_account_status_include.includes(accountStatus);
  }

  containsProspectStatus(prospectStatus: ProspectStatus): boolean {
    return this.editingCampaign().prospect_status_include.includes(prospectStatus);
  }

  toggleContactType(contactType: ContactType): void {
    this.change({ contact_types_include: toggled(this.editingCampaign().contact_types_include, contactType) });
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
    const stored = this.editing() && this.campaign();
    if (!stored) {
      this.save('item_name_has_been_created', () =>
        this.customListsFacade.createCustomListAndTasks(this.editingCampaign()),
      );
      return;
    }
    // the people follow from all filters, also from those that another device has changed meanwhile
    this.editingCampaign.update(edited => new Campaign({ ...stored, ...changesOf(withNewestLists(edited, stored)) }));
    this.showFiltersUpdate.set(
      !!(this.filterChangedNewTasksWithSkipped() || this.filterChangedDeletedTasksNotSkipped()),
    );
    if (!this.showFiltersUpdate()) {
      this.keepPeople();
    }
  }

  addOnly(): void {
    this.update({ ...this.people(), removed: [] });
  }

  addRemove(): void {
    this.update(this.people());
  }

  keepPeople(): void {
    this.update({});
  }

  private haveFiltersChanged(base: Campaign, campaign: Campaign): boolean {
    return (
      this.campaignsService.hasCampaignUpdatedFilters(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactTypes(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactAccountStatus(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedProspectStatus(base, campaign)
    );
  }

  /**
   * Every time: an earlier save may have reached the list, but not all of its people. Who was taken off the list by hand
   * comes back only with new filters.
   */
  private comparePeople(): CampaignTasks {
    const [stored, campaign, tasks] = [this.campaign(), this.editingCampaign(), this.currentTasks() ?? []];
    const { created, kept, removed } = this.campaignsService.compareTasks(campaign, this.currentContacts(), tasks);
    const joining = this.reachOutsUnderWay.contactIdsFor(campaign.id);
    return {
      created: created.filter(task => !joining.has(task.contact_id)),
      kept: stored && this.haveFiltersChanged(stored, campaign) ? kept : [],
      removed,
    };
  }

  private update(people: Partial<CampaignTasks>): void {
    this.save('item_name_has_been_updated', () =>
      this.customListsFacade.updateCustomListAndTasks(this.editingCampaign(), people),
    );
  }

  /** Once only, since a closing modal can still be tapped. The store tells of refusals. */
  private save(noticeKey: string, send: () => Promise<Outcome<unknown>>): void {
    if (this.isSaved()) {
      return;
    }
    this.isSaved.set(true);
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
