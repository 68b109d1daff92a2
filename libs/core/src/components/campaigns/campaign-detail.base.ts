import { Directive, OnInit, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { filter } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TodayService } from '../../services/common/today.service';
import { getFutureTasks, getTodaysAndBeforeTasks } from '../../services/tasks/task-days';
import { CustomListsFacade } from '../../store/facades/custom-lists.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { getContactsStatus, selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { earliestFirst } from '../../utils/date-order';
import { follow } from '../../utils/follow';
import { holdUnderFinger } from '../../utils/hold-under-finger';
import { Recipients } from '../sharing/recipients';
import { TabTasks, byState, mapTabs } from '../tasks/task-tabs.base';
import { campaignEnd } from './campaign-end';
import { getTasksState, getTasksStatus } from '../../store/selectors/tasks.selectors';
import { getCampaignsState, getCampaignsStatus } from '../../store/selectors/campaigns.selectors';
import { LoadStatus, statusOfAll } from '../../store/loads/load-family';
import { TabType } from './campaign-tabs';

type TaskTab = TabType.TODAY | TabType.LATER;

const getListStatus = createSelector(getCampaignsStatus, getTasksStatus, getContactsStatus, statusOfAll);
const getRefreshStatus = createSelector(getCampaignsState, getTasksState, (...slices): LoadStatus => {
  const hasFailed = slices.some(({ error }) => !!error);
  return slices.some(({ loading }) => loading) ? 'loading' : hasFailed ? 'failed' : 'loaded';
});

/** One campaign's work by day, its members, and who of them is marked to get content. */
@Directive()
export abstract class CampaignDetailBaseComponent implements OnInit {
  private readonly customListsFacade = inject(CustomListsFacade);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly today = inject(TodayService).today;
  private readonly storedContacts = inject(Store).selectSignal(selectEntitiesContact);

  readonly customListId = input.required<string>();
  private readonly listStatus = inject(Store).selectSignal(getListStatus);
  private readonly refreshStatus = inject(Store).selectSignal(getRefreshStatus);
  /** The list was not here when the screen opened: it and its tasks are being fetched. */
  private readonly isNew = signal(false);
  /** Once the list is on show, no later refresh hides it. */
  protected readonly status = linkedSignal<LoadStatus, LoadStatus>({
    source: () => (this.isNew() ? this.refreshStatus() : this.listStatus()),
    computation: (status, previous) => (this.campaign() && previous?.value === 'loaded' ? 'loaded' : status),
  });

  /** A deleted one stays while the screen closes. */
  readonly campaign = follow(this.customListId, id =>
    this.tasksQuery.getCampaignByCampaignID(id).pipe(filter(Boolean)),
  );
  readonly end = campaignEnd(this.campaign);
  readonly campaignContacts = follow(this.customListId, id => this.tasksQuery.getContactsForCampaign(id));
  private readonly tasks = follow(this.customListId, id =>
    this.tasksQuery.getNonSkippedTasksForCampaign(id).pipe(holdUnderFinger()),
  );

  readonly activeTab = signal(TabType.TODAY);

  readonly completedTasksData = computed((): Record<TaskTab, TabTasks> => {
    this.today();
    const tasks = this.tasks() ?? [];
    return {
      [TabType.TODAY]: byState(getTodaysAndBeforeTasks(tasks, false)),
      [TabType.LATER]: byState(earliestFirst(getFutureTasks(tasks, true), task => task.dateAssigned)),
    };
  });
  /** A tab that has no completed task left shows its open ones again. */
  readonly showCompleted = linkedSignal<Record<TaskTab, TabTasks>, Record<TaskTab, boolean>>({
    source: this.completedTasksData,
    computation: (data, previous) =>
      mapTabs(data, ({ completedTasks }, tab) => !!previous?.value[tab] && completedTasks.length > 0),
  });
  readonly todaysTasks = computed(() => this.tasksOf(TabType.TODAY));
  readonly futureTasks = computed(() => this.tasksOf(TabType.LATER));

  /** What each tab lists. */
  protected readonly items = computed(() => ({
    [TabType.TODAY]: this.todaysTasks(),
    [TabType.LATER]: this.futureTasks(),
    [TabType.INCLUDED]: this.campaignContacts() ?? [],
  }));
  /** None while the members are on show. */
  protected readonly taskTab = computed(() => {
    const tab = this.activeTab();
    return tab === TabType.INCLUDED ? undefined : tab;
  });
  protected readonly showsCompleted = computed(() => {
    const tab = this.taskTab();
    return !!tab && this.showCompleted()[tab];
  });

  readonly contentSenderActive = signal(false);
  /** Of those on show in each tab. */
  readonly selectedContacts = {
    [TabType.TODAY]: new Recipients(() => this.contactsOf(this.todaysTasks())),
    [TabType.LATER]: new Recipients(() => this.contactsOf(this.futureTasks())),
    [TabType.INCLUDED]: new Recipients(() => this.campaignContacts() ?? []),
  };

  /** A notice may be quicker than the next refresh. */
  ngOnInit(): void {
    if (!this.campaign() && this.listStatus() === 'loaded') {
      this.isNew.set(true);
      this.customListsFacade.loadLatestCampaignsOrAll();
      this.tasksFacade.loadLatestTasksOrAll();
    }
  }

  setTab(tab: TabType): void {
    this.activeTab.set(tab);
  }

  toggleCompleted(): void {
    const tab = this.taskTab();
    if (tab) {
      this.showCompleted.set({ ...this.showCompleted(), [tab]: !this.showCompleted()[tab] });
    }
  }

  toggleContentSending(): void {
    this.contentSenderActive.update(isActive => !isActive);
  }

  protected leaveSendingMode(): void {
    this.contentSenderActive.set(false);
    Object.values(this.selectedContacts).forEach(recipients => recipients.pick([]));
  }

  private contactsOf(tasks: readonly Task[]): Contact[] {
    const contacts = this.storedContacts();
    return tasks.flatMap(task => contacts[task.contact_id ?? ''] ?? []);
  }

  private tasksOf(tab: TaskTab): readonly Task[] {
    const { tasks, completedTasks } = this.completedTasksData()[tab];
    return this.showCompleted()[tab] ? completedTasks : tasks;
  }
}
