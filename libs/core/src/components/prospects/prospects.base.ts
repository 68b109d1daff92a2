import { Directive, computed, inject, signal } from '@angular/core';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { ProspectTaskTypes, TaskType } from '../../constants/task-types';
import { byFirstName } from '../../services/contacts/contact-names';
import { getFutureTasks, getTodaysAndBeforeTasks } from '../../services/tasks/task-days';
import { earliestFirst } from '../../utils/date-order';
import { TaskTabsBase } from '../tasks/task-tabs.base';
import { Store } from '@ngrx/store';
import { getContactsStatus } from '../../store/selectors/contacts.selectors';
import { ProspectsTabs } from './prospects-tabs';

/** The behaviour behind the prospects screen: the tasks of today and later, and who is a likely prospect. */
@Directive()
export abstract class ProspectsBaseComponent extends TaskTabsBase<ProspectsTabs> {
  readonly activeTab = signal(ProspectsTabs.TODAY);

  /** Who is a prospect, and who may be one. */
  protected readonly peopleStatus = inject(Store).selectSignal(getContactsStatus);
  readonly recommendedProspects = computed(() =>
    this.contacts()
      .filter(contact => contact.isRecommendedProspect())
      .sort(byFirstName),
  );
  readonly hasProspectData = computed(
    () =>
      this.allTasks().length > 0 ||
      this.contacts().some(contact => contact.contact_type === ContactType.Prospect || contact.isRecommendedProspect()),
  );
  /** What the search works on. */
  readonly visibleTasks = computed(() => [...this.tasksOf(ProspectsTabs.TODAY), ...this.tasksOf(ProspectsTabs.LATER)]);

  onFiltered(tasks: readonly Task[]): void {
    this.filteredTasks$.set(earliestFirst(tasks, task => task.dateAssigned));
  }

  protected taskTypes(): readonly TaskType[] {
    return ProspectTaskTypes;
  }

  protected periodsOf(tasks: Task[]): Record<ProspectsTabs, Task[]> {
    return {
      [ProspectsTabs.TODAY]: getTodaysAndBeforeTasks(tasks),
      [ProspectsTabs.LATER]: getFutureTasks(tasks, true),
      [ProspectsTabs.RECOMMENDED]: [],
    };
  }
}
