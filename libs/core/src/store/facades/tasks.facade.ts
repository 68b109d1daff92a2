import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { Contact } from '../../classes/contact';
import { Task } from '../../classes/task';
import { ofAction, resultOf } from '../actions/action';
import * as actions from '../actions/tasks.actions';
import { TasksQuery } from '../queries/tasks.query';
import * as selectors from '../selectors/tasks.selectors';

/** The one door through which screens read and change tasks. */
@Injectable({ providedIn: 'root' })
export class TasksFacade {
  private readonly store = inject(Store);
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

  readonly bulkCompleteTasksSuccess$ = this.actions$.pipe(resultOf(actions.BulkCompleteTaskSuccess, 'tasks'));
  readonly deleteManyTasksSuccess$ = this.actions$.pipe(ofAction(actions.DeleteManyTaskSuccess));
  readonly updateManyTasksSuccess$ = this.actions$.pipe(resultOf(actions.UpdateManyTaskSuccess, 'tasks'));
  readonly addTaskSuccess$ = this.actions$.pipe(resultOf(actions.AddTaskSuccess, 'task'));
  readonly addTaskError$ = this.actions$.pipe(resultOf(actions.AddTaskError, 'error'));
  readonly addManyTasksSuccess$ = this.actions$.pipe(resultOf(actions.AddManyTasksSuccess, 'tasks'));
  readonly loadLatestTasksSuccess$ = this.actions$.pipe(resultOf(actions.LoadLatestTasksSuccess, 'tasks'));

  getContactById$(id: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContact(id);
  }

  isTaskSelected$(id: string): Observable<boolean> {
    return this.store.select(selectors.getIsTaskSelected(id));
  }

  getLearningTasksForUser$(): Observable<Task[]> {
    return this.tasksQuery.getLearningTasksForUser();
  }

  getContactForTask(contactId: string | undefined): Observable<Contact | undefined> {
    return this.tasksQuery.getContactForTask(contactId);
  }

  addTask(task: Task): void {
    this.store.dispatch(new actions.AddTask(task));
  }

  updateTask(task: Task): void {
    this.store.dispatch(new actions.UpdateTask(task));
  }

  updateManyTasks(tasks: Task[]): void {
    this.store.dispatch(new actions.UpdateManyTask(tasks));
  }

  bulkCompleteTasks(tasks: Task[]): void {
    this.store.dispatch(new actions.BulkCompleteTask(tasks));
  }

  bulkRemoveTasks(tasks: Task[]): void {
    this.store.dispatch(new actions.DeleteManyTask(tasks));
  }

  bulkAddTasks(tasks: Task[]): void {
    this.store.dispatch(new actions.AddManyTasks(tasks));
  }

  setSelectedTasks(tasks: readonly Task[]): void {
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

  skipFutureFollowups(contactId: string): void {
    this.store.dispatch(new actions.SkipFutureFollowups(contactId));
  }
}
