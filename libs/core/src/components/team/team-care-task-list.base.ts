/*
 * Narrows the user's tasks to one type and splits them into open and completed. While the search
 * holds a chip, shownTasks gives the tasks stored by onFiltered; otherwise showCompleted picks one
 * of the two halves. The other handlers store the offered results and the searched contact, and
 * selectSearchResult passes a picked item on to the search component.
 */
import { Directive, Signal, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, Observable } from 'rxjs';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskLabel } from '../../classes/tasks/task-label';
import { MLM } from '../../constants/firms/mlm';
import { TaskType } from '../../constants/task-types';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { earliestFirst } from '../../utils/date-order';
import { follow } from '../../utils/follow';
import { holdUnderFinger } from '../../utils/hold-under-finger';
import { sameItems } from '../../utils/same-items';
import { TaskSearchBaseComponent } from '../search/task-search.base';

/** The team-care tasks of one type: the open ones, the completed ones, or those that the search finds. */
@Directive()
export abstract class TeamCareTaskListBaseComponent {
  private readonly tasksFacade = inject(TasksFacade);

  readonly taskType = input.required<TaskType>();
  readonly mlm = input<MLM | null>();
  /** Whom the search offers by name. */
  readonly contacts$ = input<Observable<readonly Contact[]>>(EMPTY);

  /**
   * May be undefined, so each reader allows for that: without a search component nothing counts as
   * searching.
   */
  protected abstract readonly searchComponent: Signal<TaskSearchBaseComponent | undefined>;

  readonly title = computed(() => TaskLabel.getTaskActivityTitle(this.taskType(), this.mlm()?.id));
  protected readonly contacts = follow(this.contacts$, contacts$ => contacts$);
  protected readonly tasksLoaded = toSignal(this.tasksFacade.tasksLoaded$);
  private readonly tasksForUser = toSignal(this.tasksFacade.tasksForUser$.pipe(holdUnderFinger()), {
    initialValue: [],
  });

  /**
   * Skipped tasks and those with removed_completed set are dropped here, before the split, so they
   * appear in neither half and do not keep showCompleted on. When the store sends an equal list,
   * the old array stays and the signals below are not worked out again.
   */
  protected readonly allTasks = computed(
    () =>
      this.tasksForUser().filter(
        task => task.task_type === this.taskType() && !task.skipped && !task.removed_completed,
      ),
    { equal: sameItems },
  );
  readonly tasks = computed(() => this.allTasks().filter(task => !task.completed));
  readonly completedTasks = computed(() => this.allTasks().filter(task => task.completed));
  readonly completedTasksData = computed(() => ({ completedTasks: this.completedTasks(), tasks: this.tasks() }));
  /** With no completed task left, the open ones show again. */
  readonly showCompleted = linkedSignal<Task[], boolean>({
    source: this.completedTasks,
    // It starts as false. With one completed task on show, reopening that task leaves a length of
    // 0 and gives false, and completing another one later does not switch it back.
    computation: (completed, previous) => !!previous?.value && completed.length > 0,
  });

  readonly filteredTasks$ = signal<readonly Task[]>([]);
  readonly searchResults = signal<readonly AutoCompleteItem[]>([]);
  readonly searchedContact = signal<Contact | undefined>(undefined);
  /** The search holds a chip. */
  readonly isSearching = computed(() => !!this.searchComponent()?.searchPieces().length);
  /**
   * Focus or unfinished text is enough here, whereas isSearching waits for a chip; typing alone
   * therefore leaves the shown list as it is.
   */
  readonly isUserSearching = computed(
    () => !!this.searchComponent()?.hasFocus() || !!this.searchComponent()?.searchPiece(),
  );

  protected readonly shownTasks = computed(() => {
    // The search comes first even when it finds nothing: the list is then empty and does not fall
    // back to the open tasks.
    if (this.isSearching()) {
      return this.filteredTasks$();
    }
    return this.showCompleted() ? this.completedTasks() : this.tasks();
  });

  updateResults(items: readonly AutoCompleteItem[]): void {
    this.searchResults.set(items);
  }

  onFiltered(tasks: readonly Task[]): void {
    // Ordered by assigned date before it is stored, because shownTasks hands this list on as it
    // stands.
    this.filteredTasks$.set(earliestFirst(tasks, task => task.dateAssigned));
  }

  onSingleContactsSearched(contact: Contact): void {
    this.searchedContact.set(contact);
  }

  onSingleContactsSearchedRemoved(): void {
    this.searchedContact.set(undefined);
  }

  selectSearchResult(item: AutoCompleteItem): void {
    // Does nothing while there is no search component. The chip that results, not this call, is
    // what makes isSearching true.
    this.searchComponent()?.searchTermAdded(item);
  }
}
