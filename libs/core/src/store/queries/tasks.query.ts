import { Injectable, inject } from '@angular/core';
import { Store, createSelector } from '@ngrx/store';
import { Observable, distinctUntilChanged, map, of } from 'rxjs';
import { Contact } from '../../classes/contact';
import { Task } from '../../classes/task';
import { LearningTaskType } from '../../constants/task-types';
import { dayStart, isToday, timeOf } from '../../services/calendar-day';
import { selectEntitiesContact } from '../selectors/contacts.selectors';
import { selectAllTasks } from '../selectors/tasks.selectors';

const getTasksOfContacts = createSelector(selectAllTasks, tasks => tasks.filter(task => task.contact_id));

const getLearningTasks = createSelector(selectAllTasks, tasks =>
  tasks.filter(task => LearningTaskType.includes(task.task_type)).sort(byDayThenRank),
);

const getUncompletedLearningTasks = createSelector(getLearningTasks, tasks => tasks.filter(task => !task.completed));

/** Joins the tasks with whom and what they are about. */
@Injectable({ providedIn: 'root' })
export class TasksQuery {
  private readonly store = inject(Store);

  getContact(id: string | undefined): Observable<Contact | undefined> {
    return this.store.select(selectEntitiesContact).pipe(
      map(contacts => (id ? contacts[id] : undefined)),
      distinctUntilChanged(),
    );
  }

  getContactForTask(contactId: string | undefined): Observable<Contact | undefined> {
    return this.getContact(contactId);
  }

  getCampaignByCampaignID(_id: string): Observable<{ name: string } | undefined> {
    return of(undefined);
  }

  /** Every task that has a contact. */
  getTasksForUser(): Observable<Task[]> {
    return this.store.select(getTasksOfContacts);
  }

  getLearningTasksForUser(): Observable<Task[]> {
    return this.store.select(getLearningTasks);
  }

  getTodaysLearningTasksForUser(): Observable<Task[]> {
    return this.store.select(getLearningTasks).pipe(map(tasks => tasks.filter(task => isToday(task.dateAssigned))));
  }

  getUncompletedLearningTasksForUser(): Observable<Task[]> {
    return this.store.select(getUncompletedLearningTasks);
  }
}

function byDayThenRank(a: Task, b: Task): number {
  const [first, second] = [timeOf(a.dateAssigned), timeOf(b.dateAssigned)];
  return dayStart(0, first) === dayStart(0, second) ? (a.rank ?? 0) - (b.rank ?? 0) : first - second;
}
