import { Injectable, inject } from '@angular/core';
import { toObservable } from '@angular/core/rxjs-interop';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { combineLatest, distinctUntilChanged, filter, map, tap } from 'rxjs';
import { Task } from '../../classes/tasks/task';
import { ContactType, mayChangeType } from '../../constants/contacts/contact-types';
import { CampaignTaskTypes, ProspectTaskTypes, TaskType } from '../../constants/task-types';
import { refusedOf } from '../../services/rest/bulk-write';
import { NUM_TASKS_IN_BULK_GROUP, TasksService } from '../../services/tasks/tasks.service';
import { TodayService } from '../../services/common/today.service';
import { ofAction } from '../actions/action';
import { CreateCampaignAndTasks } from '../actions/campaigns.actions';
import { BulkCategorizeContacts, DeleteContact, DeleteManyContact, MergeContact } from '../actions/contacts.actions';
import { AddAssignOrder } from '../actions/inventory-products.actions';
import * as actions from '../actions/tasks.actions';
import { AddUserOrder, UpdateUserOrder } from '../actions/user-orders.actions';
import { refusalNotice } from '../error-notice';
import { keepUnchanged } from '../loads/keep-unchanged';
import { loadEffects, secondsNow } from '../loads/load-effects';
import { FillFunnelQuery } from '../queries/fill-funnel.query';
import { selectTasksByContact } from '../queries/task-joins';
import { taskLoads } from '../reducers/tasks.reducer';
import { getContactsLastLoaded, selectEntitiesContact } from '../selectors/contacts.selectors';
import { getTasksLastLoaded, getTasksLoaded, getTasksState, selectEntitiesTask } from '../selectors/tasks.selectors';
import { isTold } from '../changes/own-notices';
import { writeEffect } from '../changes/write-effects';

const FOLLOWUP_TYPES: readonly TaskType[] = [TaskType.Followup, TaskType.CampaignFollowup];

@Injectable()
export class TasksEffect {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly tasksService = inject(TasksService);
  private readonly fillFunnelQuery = inject(FillFunnelQuery);
  private readonly tasksByContact = this.store.selectSignal(selectTasksByContact);
  private readonly contacts = this.store.selectSignal(selectEntitiesContact);
  private readonly keepUnchanged = keepUnchanged(selectEntitiesTask);

  private readonly loads = loadEffects(taskLoads, {
    all: user => this.tasksService.listTasks(user).pipe(this.keepUnchanged),
    latest: (user, since) => this.tasksService.listTasksSinceDate(user, since),
    getLoaded: getTasksLoaded,
    getLastLoaded: getTasksLastLoaded,
    changedWith: [
      DeleteContact,
      DeleteManyContact,
      MergeContact,
      BulkCategorizeContacts,
      CreateCampaignAndTasks,
      AddUserOrder,
      UpdateUserOrder,
      AddAssignOrder,
    ],
  });
  readonly loadAllTasks$ = this.loads.all$;
  readonly loadLatestTasks$ = this.loads.latest$;
  readonly loadLatestTasksOrAll$ = this.loads.latestOrAll$;

  readonly addTask$ = writeEffect(actions.AddTask, {
    call: ({ task }, user) => this.tasksService.createTask(task, user),
    success: task => new actions.AddTaskSuccess(task),
    error: error => new actions.AddTaskError(error),
    recordId: ({ task }) => listsOf([task]),
  });

  readonly addManyTasks$ = writeEffect(actions.AddManyTasks, {
    call: ({ tasks }, user) => this.tasksService.createMultipleTasks(tasks, user, NUM_TASKS_IN_BULK_GROUP),
    success: tasks => new actions.AddManyTasksSuccess(tasks),
    error: (error, { tasks }) => new actions.AddManyTasksError(error, refusedOf(error, tasks)),
    recordId: ({ tasks }) => listsOf(tasks),
  });

  readonly updateTask$ = writeEffect(actions.UpdateTask, {
    call: ({ task }, user) => this.tasksService.updateTask(task, user),
    success: task => new actions.UpdateTaskSuccess(task),
    error: (error, { task }) => new actions.UpdateTaskError(error, [task]),
    slice: getTasksState,
  });

  readonly updateManyTasks$ = writeEffect(actions.UpdateManyTask, {
    call: ({ tasks }, user) => this.tasksService.updateMultipleTasks(tasks, user, NUM_TASKS_IN_BULK_GROUP),
    success: tasks => new actions.UpdateManyTaskSuccess(tasks),
    error: (error, { tasks }) => new actions.UpdateManyTaskError(error, refusedOf(error, tasks)),
  });

  readonly bulkCompleteTasks$ = writeEffect(actions.BulkCompleteTask, {
    call: ({ tasks }, user) =>
      this.tasksService.updateMultipleTasks(
        tasks.map(task => this.tasksService.completeTask(task)),
        user,
        NUM_TASKS_IN_BULK_GROUP,
      ),
    success: tasks => new actions.BulkCompleteTaskSuccess(tasks),
    error: (error, { tasks }) => new actions.BulkCompleteTaskError(error, refusedOf(error, tasks)),
  });

  readonly deleteTask$ = writeEffect(actions.DeleteTask, {
    call: ({ task }, user) => this.tasksService.deleteTask(task, user),
    success: task => new actions.DeleteTaskSuccess(task),
    error: (error, { task }) => new actions.DeleteTaskError(error, [task]),
  });

  readonly deleteManyTasks$ = writeEffect(actions.DeleteManyTask, {
    call: ({ tasks }, user) => this.tasksService.deleteMultipleTasks(tasks, user, NUM_TASKS_IN_BULK_GROUP),
    success: tasks => new actions.DeleteManyTaskSuccess(tasks),
    error: (error, { tasks }) => new actions.DeleteManyTaskError(error, refusedOf(error, tasks)),
  });

  /** The screen that asked may have closed since. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.AddTaskError,
        actions.AddManyTasksError,
        actions.UpdateTaskError,
        actions.UpdateManyTaskError,
        actions.BulkCompleteTaskError,
        actions.DeleteTaskError,
        actions.DeleteManyTaskError,
      ),
      filter(refusal => !isTold(refusal)),
      map(refusal => refusalNotice(refusal)),
    ),
  );

  private readonly startedAt = Number(secondsNow());

  /** The day, once its data has been loaded since the app started; what the phone kept may be out of date. */
  private readonly loadedDay$ = combineLatest([
    this.store.select(getTasksLastLoaded),
    this.store.select(getContactsLastLoaded),
    toObservable(inject(TodayService).today),
  ]).pipe(
    map(([tasks, contacts, today]) => {
      const loadedAt = Math.min(Number(tasks), Number(contacts));
      return loadedAt >= Math.max(this.startedAt, today / 1000) ? today : null;
    }),
    distinctUntilChanged(),
    filter(day => day !== null),
  );

  /** Not of those who have become prospects again before the answer came. */
  readonly skipFutureFollowups$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.SkipFutureFollowups),
      map(({ contactIds }) => contactIds.filter(id => !this.isProspect(id)).flatMap(id => this.unwantedTasksOf(id))),
      filter(tasks => tasks.length > 0),
      map(tasks => new actions.UpdateManyTask(tasks.map(task => this.tasksService.skipTask(task)))),
    ),
  );

  /** Once a day: a refresh must not move what the user is looking at. */
  readonly refillFunnel$ = createEffect(
    () => this.loadedDay$.pipe(tap(() => this.fillFunnelQuery.fillFunnelWithReachoutsForUserIfSet())),
    { dispatch: false },
  );

  private isProspect(id: string): boolean {
    const contact = this.contacts()[id];
    return contact?.contact_type === ContactType.Prospect && !contact.do_not_contact;
  }

  /** Whoever stays a customer or in the team has only said no to what was asked. */
  private unwantedTasksOf(contactId: string): Task[] {
    const contact = this.contacts()[contactId];
    const types = contact && mayChangeType(contact) ? [...ProspectTaskTypes, ...CampaignTaskTypes] : FOLLOWUP_TYPES;
    const tasks = this.tasksByContact().get(contactId) ?? [];
    return tasks.filter(task => types.includes(task.task_type) && !task.completed && !task.skipped);
  }
}

/** A custom list is not deleted while tasks are on their way to it: nobody could open them. */
function listsOf(tasks: readonly Task[]): string[] {
  return [...new Set(tasks.flatMap(({ campaign_id }) => campaign_id ?? []))];
}
