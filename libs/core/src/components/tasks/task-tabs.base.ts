/*
 * Narrows the store's tasks to the types a subclass names and keeps the current ones, which
 * periodsOf divides into tabs and byState into open and completed halves. For each tab
 * showCompleted picks the half that tasksOf returns, and currentTasks$ puts the active tab's half
 * in date order, unless a search chip puts filteredTasks$ in its place. The selection lives in the
 * store, not here, so it is cleared on a change of selection mode and when the component is
 * destroyed.
 */
import {
  DestroyRef,
  Directive,
  Signal,
  WritableSignal,
  afterRenderEffect,
  computed,
  inject,
  linkedSignal,
  signal,
  untracked,
} from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { TodayService } from '../../services/common/today.service';
import { getCurrentTasks } from '../../services/tasks/task-days';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { earliestFirst } from '../../utils/date-order';
import { holdUnderFinger } from '../../utils/hold-under-finger';
import { sameItems } from '../../utils/same-items';
import { Store } from '@ngrx/store';
import { getTasksStatus } from '../../store/selectors/tasks.selectors';
import { TaskSearchBaseComponent } from '../search/task-search.base';

export interface TabTasks {
  tasks: Task[];
  completedTasks: Task[];
}

/** A screen whose tabs divide some types of task by day: each tab's open or completed ones, and a selection among them. */
@Directive()
export abstract class TaskTabsBase<Tab extends string> {
  private readonly tasksFacade = inject(TasksFacade);
  private readonly today = inject(TodayService).today;

  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  readonly contacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });
  readonly tasksStatus = inject(Store).selectSignal(getTasksStatus);
  readonly selectedTasks = toSignal(this.tasksFacade.selectedTasks$, { initialValue: [] });
  private readonly tasksForUser = toSignal(this.tasksFacade.tasksForUser$.pipe(holdUnderFinger()), {
    initialValue: [],
  });

  abstract readonly activeTab: WritableSignal<Tab>;
  /** Absent while there is nothing to search. */
  abstract readonly search: Signal<TaskSearchBaseComponent | undefined>;

  readonly searchResults = signal<readonly AutoCompleteItem[]>([]);
  /** Whether the search holds a chip. */
  readonly hasFilters = computed(() => !!this.search()?.searchPieces().length);
  readonly isTypingInSearch = computed(() => !!this.search()?.searchPiece());
  readonly isUserSearching = computed(() => !!this.search()?.hasFocus() || this.isTypingInSearch());

  /** Whatever their day or state. */
  readonly allTasks = this.ofOwnTypes(this.tasksForUser);
  /**
   * today() is read while the signal is computed, so a new day picks the current tasks afresh even
   * if the store sends nothing.
   */
  private readonly tasksInTabs = this.ofOwnTypes(() => getCurrentTasks(this.tasksForUser(), this.today()));

  readonly completedTasksData = computed(() => {
    // Read only to make the day a dependency. The same tasks may be current on the next day, and
    // tasksInTabs then keeps its old array, so without this read the tabs would not be divided
    // anew.
    this.today();
    return mapTabs(this.periodsOf(this.tasksInTabs()), byState);
  });

  /** A tab that has no completed task left shows its open ones again. */
  readonly showCompleted = linkedSignal<Record<Tab, TabTasks>, Record<Tab, boolean>>({
    source: this.completedTasksData,
    // There is no previous value at first, so each tab begins with its open tasks. If a tab shows
    // its one completed task and that task is reopened, the length is 0 and the tab turns to
    // false; a task completed later does not turn it back.
    computation: (data, previous) =>
      mapTabs(data, ({ completedTasks }, tab) => !!previous?.value[tab] && completedTasks.length > 0),
  });

  readonly filteredTasks$ = signal<readonly Task[]>([]);
  /** The list on show. */
  readonly currentTasks$ = computed(() =>
    this.hasFilters()
      ? this.filteredTasks$()
      : earliestFirst(this.tasksOf(this.activeTab()), task => task.dateAssigned),
  );

  /** The list on show holds completed tasks alone; a search may find both. */
  readonly showsCompleted = computed(() =>
    this.hasFilters()
      ? this.filteredTasks$().length > 0 && this.filteredTasks$().every(task => task.completed)
      : !!this.showCompleted()[this.activeTab()],
  );

  readonly multiSelect = signal(false);

  constructor() {
    // The store outlives this component, so a selection left there would still stand on the next
    // screen that reads it.
    inject(DestroyRef).onDestroy(() => this.tasksFacade.clearSelectedTasks());
    afterRenderEffect(() => {
      const showsCompleted = this.showsCompleted();
      // Only showsCompleted may run this effect again; signals that a subclass reads in outputInfo
      // are kept out of its dependencies.
      untracked(() => this.outputInfo(showsCompleted));
    });
  }

  /** Tells the frame whether completed tasks are on show. */
  abstract outputInfo(showsCompleted: boolean): void;

  protected abstract taskTypes(): readonly TaskType[];

  /**
   * Called inside a computed signal. The result needs an entry for each tab that can become
   * active, even an empty list, because tasksOf takes the entry apart without a check.
   */
  protected abstract periodsOf(tasks: Task[]): Record<Tab, Task[]>;

  /** What a tab lists, not yet in order. */
  tasksOf(tab: Tab): readonly Task[] {
    const { tasks, completedTasks } = this.completedTasksData()[tab];
    return this.showCompleted()[tab] ? completedTasks : tasks;
  }

  setActiveTab(tab: Tab): void {
    this.activeTab.set(tab);
  }

  toggleCompleted(): void {
    const tab = this.activeTab();
    // A new object is set, since changing the old one in place would not notify the readers. The
    // other tabs keep their choice.
    this.showCompleted.set({ ...this.showCompleted(), [tab]: !this.showCompleted()[tab] });
  }

  toggleSelectionType(multiSelect: boolean): void {
    this.multiSelect.set(multiSelect);
    this.tasksFacade.clearSelectedTasks();
  }

  selectAll(value: boolean): void {
    this.tasksFacade.setSelectedTasks(value ? this.currentTasks$() : []);
  }

  /**
   * The fields call this before a subclass has set its own fields, so taskTypes() is left until
   * the signal is first read. Where sameItems finds no difference, the old array stays and nothing
   * that depends on it is worked out again.
   */
  private ofOwnTypes(tasks: () => readonly Task[]): Signal<Task[]> {
    return computed(
      () => {
        const types = new Set(this.taskTypes());
        return tasks().filter(task => types.has(task.task_type));
      },
      { equal: sameItems },
    );
  }
}

export function mapTabs<Tab extends string, A, B>(
  tabs: Record<Tab, A>,
  map: (value: A, tab: Tab) => B,
): Record<Tab, B> {
  const entries = (Object.keys(tabs) as Tab[]).map(tab => [tab, map(tabs[tab], tab)]);
  return Object.fromEntries(entries);
}

/**
 * Each task lands in exactly one half, in its former order; one whose completed is undefined
 * counts as open.
 */
export function byState(tasks: readonly Task[]): TabTasks {
  return { tasks: tasks.filter(task => !task.completed), completedTasks: tasks.filter(task => task.completed) };
}
