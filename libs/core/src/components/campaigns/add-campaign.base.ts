import { Directive, OnInit, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Campaign } from '../../classes/tasks/campaign';
import { MarloNotification } from '../../classes/user/marlo-notification';
import { Values, changedValues } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { ORVITTA_V2 } from '../../constants/firms/integrated-mlms';
import { CampaignsService } from '../../services/campaigns/campaigns.service';
import { ReachOutsUnderWay } from '../../services/campaigns/reach-outs-under-way';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { CustomListsFacade } from '../../store/facades/custom-lists.facade';
import { MarloFacade } from '../../store/facades/marlo.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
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
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly marloFacade = inject(MarloFacade);

  /** The form is filled once: a refresh of the store leaves it as it is, and a save starts from the newest. */
  readonly campaign = input<Campaign>();
  readonly editing = input(false);

  private baseCampaign?: Campaign;
  private isSaved = false;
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
    return !name || !date_expired || !this.contactsLoaded() || !this.getContactsForCampaignFilters().length;
  });

  /** The user is asked which of the new filters' consequences they want. */
  readonly showFiltersUpdate = signal(false);
  private readonly filterChangedNewTasks = signal<Task[]>([]);
  private readonly filterChangedUpdatedTasks = signal<Task[]>([]);
  private readonly filterChangedDeletedTasks = signal<Task[]>([]);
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
      this.baseCampaign = new Campaign(this.campaign());
      this.editingCampaign.set(new Campaign(this.baseCampaign));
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
    this.takeNewest();
    const campaign = this.editingCampaign();
    if (!campaign.id || !this.baseCampaign) {
      this.save('item_name_has_been_created', () => [this.customListsFacade.createCustomListAndTasks(campaign)]);
      return;
    }
    const base = this.baseCampaign;
    const tasks = this.currentTasks() ?? [];
    if (this.haveFiltersChanged(base, campaign)) {
      this.compareTasks(campaign, tasks);
    }
    if (this.showFiltersUpdate()) {
      return;
    }
    this.save('item_name_has_been_updated', () => [
      this.campaignsService.hasCampaignUpdated(base, campaign) && this.customListsFacade.updateCustomList(campaign),
      this.campaignsService.hasCampaignUpdatedDate(base, campaign) &&
        this.tasksFacade.updateManyTasks(this.campaignsService.updateTasksForCampaign(campaign, tasks, false)),
    ]);
  }

  addOnly(): void {
    this.saveWithTasks({ removes: false });
  }

  addRemove(): void {
    this.saveWithTasks({ removes: true });
  }

  /** A save sends the whole record: what the user has left alone may have been changed on another device. */
  private takeNewest(): void {
    const [base, newest] = [this.baseCampaign, this.campaign()];
    if (base && newest) {
      this.editingCampaign.set(new Campaign({ ...newest, ...changedValues(this.editingCampaign(), base) }));
      this.baseCampaign = newest;
    }
  }

  private haveFiltersChanged(base: Campaign, campaign: Campaign): boolean {
    return (
      this.campaignsService.hasCampaignUpdatedFilters(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactTypes(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedContactAccountStatus(base, campaign) ||
      this.campaignsService.hasCampaignUpdatedProspectStatus(base, campaign)
    );
  }

  private compareTasks(campaign: Campaign, tasks: readonly Task[]): void {
    const { created, kept, removed } = this.campaignsService.compareTasks(campaign, this.currentContacts(), tasks);
    const joining = this.reachOutsUnderWay.contactIdsFor(campaign.id);
    this.filterChangedNewTasks.set(created.filter(task => !joining.has(task.contact_id)));
    this.filterChangedUpdatedTasks.set(kept);
    this.filterChangedDeletedTasks.set(removed);
    this.showFiltersUpdate.set(
      !!(this.filterChangedNewTasksWithSkipped() || this.filterChangedDeletedTasksNotSkipped()),
    );
  }

  private saveWithTasks({ removes }: { removes: boolean }): void {
    const campaign = this.editingCampaign();
    const created = this.filterChangedNewTasks();
    // somebody may have been reached on another device while the question was open
    const current = new Map(this.currentTasks()?.map(task => [task.id, task]));
    const newest = (tasks: readonly Task[]) => tasks.flatMap(({ id }) => current.get(id) ?? []);
    const changed = this.campaignsService.updateTasksForCampaign(
      campaign,
      newest(this.filterChangedUpdatedTasks()),
      true,
    );
    const removed = newest(this.filterChangedDeletedTasks()).filter(task => !task.completed);
    this.save('item_name_has_been_updated', () => [
      this.customListsFacade.updateCustomList(campaign),
      this.reachOutsUnderWay.during(created, this.tasksFacade.bulkAddTasks(created)),
      removes && this.tasksFacade.bulkRemoveTasks(removed),
      this.tasksFacade.updateManyTasks(changed),
    ]);
  }

  /** Once only, since a closing modal can still be tapped. The store tells of refusals. */
  private save(noticeKey: string, send: () => (Promise<Outcome<unknown>> | false)[]): void {
    if (this.isSaved) {
      return;
    }
    this.isSaved = true;
    const message = translate(noticeKey, { name: this.editingCampaign().name });
    void Promise.all(send()).then(outcomes => {
      if (outcomes.every(outcome => !outcome || outcome.ok)) {
        this.marloFacade.sendMarloNotification(new MarloNotification({ message }));
      }
    });
    this.close();
  }
}

function toggled<T>(values: readonly T[], value: T): T[] {
  return values.includes(value) ? values.filter(other => other !== value) : [...values, value];
}
