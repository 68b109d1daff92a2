/*
 * Routes what screens do with tasks: selections and `TasksQuery` lookups for reading, plain
 * dispatches for loads and for the selection, and `Writes` for changes that promise an `Outcome`.
 * Beside the promises, streams made from the actions let a screen hear of writes that another one
 * began. The selection is kept in the store as task IDs, so screens share it. `endTasks` builds on
 * the bulk removal and the bulk update and joins their answers into one.
 */
import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { Task } from '../../classes/tasks/task';
import { UserOrder } from '../../classes/orders/user-order';
import { allWritten } from '../../services/rest/bulk-write';
import { endedTasks } from '../../services/tasks/task-rules';
import { Outcome } from '../../utils/outcome';
import { ofAction, resultOf } from '../actions/action';
import * as actions from '../actions/tasks.actions';
import { asRecord } from '../error-notice';
import { TasksQuery } from '../queries/tasks.query';
import * as selectors from '../selectors/tasks.selectors';
import { Writes } from '../changes/writes';

/** The one door through which screens read and change tasks. It dispatches copies: what screens edit stays theirs. */
@Injectable({ providedIn: 'root' })
export class TasksFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  private readonly tasksQuery = inject(TasksQuery);
  private readonly actions$ = inject(Actions);

  readonly allTasks$ = this.store.select(selectors.selectAllTasks);
  readonly tasksLoading$ = this.store.select(selectors.getTasksLoading);
  readonly tasksLoaded$ = this.store.select(selectors.getTasksLoaded);
  readonly tasksError$ = this.store.select(selectors.getTasksError);
  readonly selectedTasks$ = this.store.select(selectors.getSelectedTasks);
  readonly selectedTask$ = this.store.select(selectors.getSelectedTask);
  readonly tasksForUser$ = this.tasksQuery.getTasksForUser();
  readonly getUncompletedLearningTasksForUser$ = this.tasksQuery.getUncompletedLearningTasksForUser();

  /**
   * This and the streams below report events, not state: a subscriber gets nothing for an action
   * dispatched before it subscribed.
   */
  readonly bulkCompleteTasksSuccess$ = this.actions$.pipe(resultOf(actions.BulkCompleteTaskSuccess, 'tasks'));
  /**
   * No field is picked here, so subscribers get the action itself, where the neighbouring streams
   * give one field of theirs.
   */
  readonly deleteManyTasksSuccess$ = this.actions$.pipe(ofAction(actions.DeleteManyTaskSuccess));
  readonly updateManyTasksSuccess$ = this.actions$.pipe(resultOf(actions.UpdateManyTaskSuccess, 'tasks'));
  readonly addTaskSuccess$ = this.actions$.pipe(resultOf(actions.AddTaskSuccess, 'task'));
  /**
   * The one stream here that tells of a failed action; `tasksError$` is state and gives its
   * present value on subscription.
   */
  readonly addTaskError$ = this.actions$.pipe(resultOf(actions.AddTaskError, 'error'));
  readonly addManyTasksSuccess$ = this.actions$.pipe(resultOf(actions.AddManyTasksSuccess, 'tasks'));
  readonly loadLatestTasksSuccess$ = this.actions$.pipe(resultOf(actions.LoadLatestTasksSuccess, 'tasks'));

  /**
   * `undefined` is accepted, so a screen can pass an optional field of a task unchecked; the
   * result may be `undefined` too and has to be handled.
   */
  getContactById$(id: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContact(id);
  }

  getContactByPartnerSystemId$(partnerSystemId: string | number | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContactByPartnerSystemId(partnerSystemId);
  }

  getContactByEmail$(email: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContactByEmail(email);
  }

  isTaskSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsTaskSelected(id));
  }

  getLastUserOrderForContact$(contact: Contact): Observable<UserOrder | undefined> {
    return this.tasksQuery.getLastUserOrderForContact(contact);
  }

  getTasksForUserOrderID$(id: string | undefined): Observable<Task[]> {
    return this.tasksQuery.getTasksForUserOrderID(id);
  }

  getPartnerOrderByPartnerOrderId$(id: string | undefined): Observable<PartnerOrder | undefined> {
    return this.tasksQuery.getPartnerOrder(id);
  }

  getLearningTasksForUser$(): Observable<Task[]> {
    return this.tasksQuery.getLearningTasksForUser();
  }

  getLastCreatedTaskForContact(contactId: string | undefined): Observable<Task | undefined> {
    return this.tasksQuery.getLastCreatedTaskForContact(contactId);
  }

  getContactForTask(contactId: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContactForTask(contactId);
  }

  addTask(task: Task): Promise<Outcome<Task>> {
    // NgRx can freeze a dispatched action together with what it holds, so without the new `Task`
    // the object that a screen is still editing could become read-only.
    return this.writes.send(new actions.AddTask(new Task(task)), actions.AddTaskSuccess, 'task');
  }

  updateTask(task: Task): Promise<Outcome<Task>> {
    return this.writes.send(new actions.UpdateTask(new Task(task)), actions.UpdateTaskSuccess, 'task');
  }

  /** Notes how the contact has been reached, which another app does. */
  recordReachOut(task: Task): Promise<Outcome<Task>> {
    // Sends the same action as `updateTask` and waits for the same success action; the mark from
    // `asRecord` is the sole difference. Both therefore show up alike to whoever listens for the
    // success of an update.
    return this.writes.send(asRecord(new actions.UpdateTask(new Task(task))), actions.UpdateTaskSuccess, 'task');
  }

  updateManyTasks(tasks: Task[]): Promise<Outcome<Task[]>> {
    return this.writes.send(
      new actions.UpdateManyTask(Task.newArrayFromObjects(tasks)),
      actions.UpdateManyTaskSuccess,
      'tasks',
    );
  }

  bulkCompleteTasks(tasks: Task[]): Promise<Outcome<Task[]>> {
    return this.writes.send(new actions.BulkCompleteTask(tasks), actions.BulkCompleteTaskSuccess, 'tasks');
  }

  bulkRemoveTasks(tasks: Task[]): Promise<Outcome<Task[]>> {
    return this.writes.send(new actions.DeleteManyTask(tasks), actions.DeleteManyTaskSuccess, 'tasks');
  }

  /** Takes open tasks off all lists. One on which the user has written stays in the contact's history. */
  endTasks(tasks: readonly Task[]): Promise<Outcome<Task[]>> {
    // Sorts the tasks into those to remove and those to keep as skipped; the latter are sent as
    // updates, not removals.
    const { deleted, skipped } = endedTasks(tasks);
    // The removal is sent even for an empty list, so `allWritten` has at least one answer to join,
    // while the update is left out when nothing was skipped. With two tasks to delete and one to
    // skip, two writes go out; with none to skip, just the removal. Neither waits for the other,
    // so one can succeed where the other fails, and a caller should not take a failed outcome to
    // mean that nothing was changed.
    return allWritten([this.bulkRemoveTasks(deleted), ...(skipped.length ? [this.updateManyTasks(skipped)] : [])]);
  }

  bulkAddTasks(tasks: Task[]): Promise<Outcome<Task[]>> {
    return this.writes.send(
      new actions.AddManyTasks(Task.newArrayFromObjects(tasks)),
      actions.AddManyTasksSuccess,
      'tasks',
    );
  }

  setSelectedTasks(tasks: readonly Task[]): void {
    // Sets the selection as a whole, where `toggleSelectedTask` sends a single ID. Just the IDs go
    // into the action, in the order of the tasks given.
    this.store.dispatch(new actions.SetSelectedTaskIds(tasks.map(task => task.id)));
  }

  clearSelectedTasks(): void {
    this.store.dispatch(new actions.SetSelectedTaskIds([]));
  }

  toggleSelectedTask(taskId: string): void {
    this.store.dispatch(new actions.ToggleSelectedTaskId(taskId));
  }

  loadLatestTasksOrAll(): void {
    this.store.dispatch(new actions.LoadLatestTasksOrAll());
  }

  /**
   * Takes the ID of a contact, not of a task. Unlike the writes above it returns nothing, so the
   * caller has no outcome to wait for.
   */
  skipFutureFollowups(contactId: string): void {
    this.store.dispatch(new actions.SkipFutureFollowups(contactId));
  }
}
