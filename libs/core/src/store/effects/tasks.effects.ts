import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { filter, map } from 'rxjs';
import { TaskType } from '../../constants/task-types';
import { dayStart, timeOf } from '../../services/calendar-day';
import { joinLists } from '../../services/paged-list';
import { TasksService } from '../../services/tasks.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/tasks.actions';
import { errorNotice } from '../error-notice';
import { loadEffects } from '../load-effects';
import { taskLoads } from '../reducers/tasks.reducer';
import { getTasksLastLoaded, getTasksLoaded, selectAllTasks } from '../selectors/tasks.selectors';
import { writeEffect } from '../write-effects';

const FOLLOWUP_TYPES: readonly TaskType[] = [TaskType.Followup, TaskType.CampaignFollowup];

@Injectable()
export class TasksEffect {
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly tasksService = inject(TasksService);
  private readonly allTasks = this.store.selectSignal(selectAllTasks);

  private readonly loads = loadEffects(taskLoads, {
    all: user => this.tasksService.listTasks(user),
    latest: (user, since) => this.tasksService.listTasksSinceDate(user, since),
    getLoaded: getTasksLoaded,
    getLastLoaded: getTasksLastLoaded,
  });
  readonly loadAllTasks$ = this.loads.all$;
  readonly loadLatestTasks$ = this.loads.latest$;
  readonly loadLatestTasksOrAll$ = this.loads.latestOrAll$;

  readonly addTask$ = writeEffect(actions.AddTask, {
    call: ({ task }, user) => this.tasksService.createTask(task, user),
    success: task => new actions.AddTaskSuccess(task),
    error: error => new actions.AddTaskError(error),
  });

  readonly addManyTasks$ = writeEffect(actions.AddManyTasks, {
    call: ({ tasks }, user) => this.tasksService.bulkCreateTasks(tasks, user).pipe(joinLists()),
    success: tasks => new actions.AddManyTasksSuccess(tasks),
    error: error => new actions.AddManyTasksError(error),
  });

  readonly updateTask$ = writeEffect(actions.UpdateTask, {
    call: ({ task }, user) => this.tasksService.updateTask(task, user),
    success: task => new actions.UpdateTaskSuccess(task),
    error: (error, { task }) => new actions.UpdateTaskError(error, [task]),
    recordId: ({ task }) => task.id,
  });

  readonly updateManyTasks$ = writeEffect(actions.UpdateManyTask, {
    call: ({ tasks }, user) => this.tasksService.bulkUpdateTasks(tasks, user).pipe(joinLists()),
    success: tasks => new actions.UpdateManyTaskSuccess(tasks),
    error: (error, { tasks }) => new actions.UpdateManyTaskError(error, tasks),
  });

  readonly bulkCompleteTasks$ = writeEffect(actions.BulkCompleteTask, {
    call: ({ tasks }, user) =>
      this.tasksService
        .bulkUpdateTasks(
          tasks.map(task => this.tasksService.completeTask(task)),
          user,
        )
        .pipe(joinLists()),
    success: tasks => new actions.BulkCompleteTaskSuccess(tasks),
    error: (error, { tasks }) => new actions.BulkCompleteTaskError(error, tasks),
  });

  readonly deleteTask$ = writeEffect(actions.DeleteTask, {
    call: ({ task }, user) => this.tasksService.deleteTask(task, user),
    success: task => new actions.DeleteTaskSuccess(task),
    error: error => new actions.DeleteTaskError(error),
  });

  readonly deleteManyTasks$ = writeEffect(actions.DeleteManyTask, {
    call: ({ tasks }, user) => this.tasksService.bulkDeleteTasks(tasks, user).pipe(joinLists()),
    success: tasks => new actions.DeleteManyTaskSuccess(tasks),
    error: error => new actions.DeleteManyTaskError(error),
  });

  /** The screen that asked may have closed since. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.UpdateTaskError, actions.UpdateManyTaskError, actions.DeleteTaskError),
      map(() => errorNotice()),
    ),
  );

  /** Takes back the contact's open follow-ups of today and later. */
  readonly skipFutureFollowups$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.SkipFutureFollowups),
      map(({ contactId }) =>
        this.allTasks().filter(
          task =>
            task.contact_id === contactId &&
            FOLLOWUP_TYPES.includes(task.task_type) &&
            !task.completed &&
            !task.skipped &&
            timeOf(task.dateAssigned) >= dayStart(),
        ),
      ),
      filter(tasks => tasks.length > 0),
      map(tasks => new actions.UpdateManyTask(tasks.map(task => this.tasksService.skipTask(task)))),
    ),
  );
}
