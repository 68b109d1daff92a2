import { DestroyRef, Directive, computed, inject, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Task } from '../../classes/task';
import { TodayService } from '../../services/common/today.service';
import { getFutureTasks, getTodaysAndBeforeTasks, getTomorrowsTasks } from '../../services/tasks/task-days';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { PartnerFacade } from '../../store/facades/partner.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { earliestFirst } from '../../utils/date-order';
import { holdUnderFinger } from '../../utils/hold-under-finger';
import { sameItems } from '../../utils/same-items';
import { customerCareTaskTypesOf } from '../search/task-items';
import { TabType } from './tab-type';

/** The behaviour behind customer care: the tasks of its three tabs, and the selection among them. */
@Directive()
export abstract class CustomerCareBaseComponent {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly partnerFacade = inject(PartnerFacade);
  private readonly today = inject(TodayService).today;

  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });
  readonly selectedTasks = toSignal(this.tasksFacade.selectedTasks$, { initialValue: [] });
  private readonly tasksForUser = toSignal(this.tasksFacade.tasksForUser$.pipe(holdUnderFinger()), {
    initialValue: [],
  });
  private readonly partnerAsyncTaskID = toSignal(this.partnerFacade.partnerAsyncTaskID$);
  private readonly partnerSyncComplete = toSignal(this.partnerFacade.partnerSyncComplete$);

  readonly isSyncing = computed(
    () => !!this.mlm()?.integration && !!this.partnerAsyncTaskID() && !this.partnerSyncComplete(),
  );

  readonly customerCareTaskTypes = computed(() => customerCareTaskTypesOf(this.mlm()));
  /** Whatever their day or state. */
  readonly allTasks = computed(
    () => {
      const types = new Set(this.mlm() ? this.customerCareTaskTypes() : []);
      return this.tasksForUser().filter(task => types.has(task.task_type));
    },
    { equal: sameItems },
  );

  readonly completedTasksData = computed(() => {
    this.today();
    return {
      [TabType.TODAY]: byState(getTodaysAndBeforeTasks(this.allTasks())),
      [TabType.TOMORROW]: byState(getTomorrowsTasks(this.allTasks())),
      [TabType.LATER]: byState(getFutureTasks(this.allTasks())),
    };
  });

  readonly activeTab = signal(TabType.TODAY);
  /** A tab that has no completed task left shows its open ones again. */
  readonly showCompleted = linkedSignal<Record<TabType, TabTasks>, Record<TabType, boolean>>({
    source: this.completedTasksData,
    computation: (data, previous) => {
      const stays = (tab: TabType) => !!previous?.value[tab] && data[tab].completedTasks.length > 0;
      return {
        [TabType.TODAY]: stays(TabType.TODAY),
        [TabType.TOMORROW]: stays(TabType.TOMORROW),
        [TabType.LATER]: stays(TabType.LATER),
      };
    },
  });

  readonly filteredTasks = signal<readonly Task[]>([]);
  /** The list on show. */
  readonly currentTasks = computed(() =>
    this.hasFilters() ? this.filteredTasks() : earliestFirst(this.tasksOf(this.activeTab()), task => task.dateAssigned),
  );

  readonly multiSelect = signal(false);

  constructor() {
    inject(DestroyRef).onDestroy(() => this.tasksFacade.clearSelectedTasks());
  }

  /** Whether the search holds a chip. */
  abstract hasFilters(): boolean;

  /** Tells the frame whether completed tasks are on show. */
  abstract outputInfo(showsCompleted: boolean): void;

  /** What a tab lists, not yet in order. */
  tasksOf(tab: TabType): readonly Task[] {
    const { tasks, completedTasks } = this.completedTasksData()[tab];
    return this.showCompleted()[tab] ? completedTasks : tasks;
  }

  setActiveTab(tab: TabType): void {
    this.activeTab.set(tab);
    this.outputInfo(this.showCompleted()[tab]);
  }

  toggleCompleted(): void {
    const tab = this.activeTab();
    this.showCompleted.set({ ...this.showCompleted(), [tab]: !this.showCompleted()[tab] });
    this.outputInfo(this.showCompleted()[tab]);
  }

  toggleSelectionType(multiSelect: boolean): void {
    this.multiSelect.set(multiSelect);
    this.tasksFacade.clearSelectedTasks();
  }

  selectAll(value: boolean): void {
    this.tasksFacade.setSelectedTasks(value ? this.currentTasks() : []);
  }
}

interface TabTasks {
  tasks: Task[];
  completedTasks: Task[];
}

function byState(tasks: readonly Task[]): TabTasks {
  return { tasks: tasks.filter(task => !task.completed), completedTasks: tasks.filter(task => task.completed) };
}
