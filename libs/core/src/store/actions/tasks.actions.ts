/*
 * Defines the messages for loading, changing and selecting tasks in an NgRx store. Writes exist
 * for one task and for many, and a request is answered by a success with the tasks or by an error.
 * Apart from AddTaskError, the write errors also carry the tasks concerned, always as an array, so
 * one reducer branch can handle single and bulk failures alike. Skipping follow-ups and the
 * selection work with ids and have no answering action.
 */
import { Action } from '@ngrx/store';
import { Task } from '../../classes/tasks/task';

export const LOAD_ALL_TASKS = '[TASK] LOAD_ALL_TASKS';
export const LOAD_ALL_TASKS_SUCCESS = '[TASK] LOAD_ALL_TASKS_SUCCESS';
export const LOAD_ALL_TASKS_ERROR = '[TASK] LOAD_ALL_TASKS_ERROR';
export const LOAD_LATEST_TASKS = '[TASK] LOAD_LATEST_TASKS';
export const LOAD_LATEST_TASKS_SUCCESS = '[TASK] LOAD_LATEST_TASKS_SUCCESS';
/**
 * A type of its own, so that reducers and effects listening for LOAD_LATEST_TASKS_SUCCESS do not
 * react to it.
 */
export const LOAD_LATEST_TASKS_IN_BACKGROUND_SUCCESS = '[TASK] LOAD_LATEST_TASKS_IN_BACKGROUND_SUCCESS';
export const LOAD_LATEST_TASKS_ERROR = '[TASK] LOAD_LATEST_TASKS_ERROR';
export const LOAD_LATEST_TASKS_OR_ALL = '[TASK] LOAD_LATEST_TASKS_OR_ALL';
export const ADD_TASK = '[TASK] ADD_TASK';
export const ADD_TASK_SUCCESS = '[TASK] ADD_TASK_SUCCESS';
export const ADD_TASK_ERROR = '[TASK] ADD_TASK_ERROR';
/**
 * The constants for adding many say TASK while their classes say Tasks. The string is what the
 * store sees, so a search by class name does not find it in a log of actions.
 */
export const ADD_MANY_TASK = '[TASK] ADD_MANY_TASK';
export const ADD_MANY_TASK_SUCCESS = '[TASK] ADD_MANY_TASK_SUCCESS';
export const ADD_MANY_TASK_ERROR = '[TASK] ADD_MANY_TASK_ERROR';
export const UPDATE_TASK = '[TASK] UPDATE_TASK';
export const UPDATE_TASK_SUCCESS = '[TASK] UPDATE_TASK_SUCCESS';
export const UPDATE_TASK_ERROR = '[TASK] UPDATE_TASK_ERROR';
export const UPDATE_MANY_TASK = '[TASK] UPDATE_MANY_TASK';
export const UPDATE_MANY_TASK_SUCCESS = '[TASK] UPDATE_MANY_TASK_SUCCESS';
export const UPDATE_MANY_TASK_ERROR = '[TASK] UPDATE_MANY_TASK_ERROR';
export const BULK_COMPLETE_TASKS = '[TASK] BULK_COMPLETE_TASKS';
export const BULK_COMPLETE_TASKS_SUCCESS = '[TASK] BULK_COMPLETE_TASKS_SUCCESS';
export const BULK_COMPLETE_TASKS_ERROR = '[TASK] BULK_COMPLETE_TASKS_ERROR';
export const DELETE_TASK = '[TASK] DELETE_TASK';
export const DELETE_TASK_SUCCESS = '[TASK] DELETE_TASK_SUCCESS';
export const DELETE_TASK_ERROR = '[TASK] DELETE_TASK_ERROR';
export const DELETE_MANY_TASK = '[TASK] DELETE_MANY_TASK';
export const DELETE_MANY_TASK_SUCCESS = '[TASK] DELETE_MANY_TASK_SUCCESS';
export const DELETE_MANY_TASK_ERROR = '[TASK] DELETE_MANY_TASK_ERROR';
export const SKIP_FUTURE_FOLLOWUPS = '[TASK] SKIP_FUTURE_FOLLOWUPS';
export const SET_SELECTED_TASK_IDS = '[TASK] SET_SELECTED_TASK_IDS';
export const TOGGLE_SELECTED_TASK_ID = '[TASK] TOGGLE_SELECTED_TASK_ID';

export class LoadAllTasks implements Action {
  readonly type = LOAD_ALL_TASKS;
}

export class LoadAllTasksSuccess implements Action {
  readonly type = LOAD_ALL_TASKS_SUCCESS;
  constructor(
    readonly tasks: Task[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllTasksError implements Action {
  readonly type = LOAD_ALL_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * `origin` is optional and free text, so `new LoadLatestTasks()` is valid and leaves it undefined.
 */
export class LoadLatestTasks implements Action {
  readonly type = LOAD_LATEST_TASKS;
  constructor(readonly origin?: string) {}
}

/** Without `requestedAt` it carries tasks that another call brought, such as a merge of two contacts. */
export class LoadLatestTasksSuccess implements Action {
  readonly type = LOAD_LATEST_TASKS_SUCCESS;
  constructor(
    readonly tasks: Task[],
    readonly requestedAt?: string,
  ) {}
}

/**
 * Has no `requestedAt`, so it can't move a stored load time forward the way LoadLatestTasksSuccess
 * can.
 */
export class LoadLatestTasksInBackgroundSuccess implements Action {
  readonly type = LOAD_LATEST_TASKS_IN_BACKGROUND_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

export class LoadLatestTasksError implements Action {
  readonly type = LOAD_LATEST_TASKS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestTasksOrAll implements Action {
  readonly type = LOAD_LATEST_TASKS_OR_ALL;
}

export class AddTask implements Action {
  readonly type = ADD_TASK;
  constructor(readonly task: Task) {}
}

export class AddTaskSuccess implements Action {
  readonly type = ADD_TASK_SUCCESS;
  constructor(readonly task: Task) {}
}

/**
 * The one write error here without tasks: it takes the error alone, so code shared with the other
 * write errors cannot read `tasks` from it.
 */
export class AddTaskError implements Action {
  readonly type = ADD_TASK_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * `readonly` protects the field, not the array. The constructor keeps the reference it is given,
 * so a later push by the caller would also change what the action holds.
 */
export class AddManyTasks implements Action {
  readonly type = ADD_MANY_TASK;
  constructor(readonly tasks: Task[]) {}
}

export class AddManyTasksSuccess implements Action {
  readonly type = ADD_MANY_TASK_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

/** Some of the tasks may have been created. */
export class AddManyTasksError implements Action {
  /**
   * The error comes first and the tasks second. As `error` is unknown it accepts anything, even an
   * array of tasks, so only the second argument is checked in earnest.
   */
  readonly type = ADD_MANY_TASK_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

export class UpdateTask implements Action {
  readonly type = UPDATE_TASK;
  constructor(readonly task: Task) {}
}

export class UpdateTaskSuccess implements Action {
  readonly type = UPDATE_TASK_SUCCESS;
  constructor(readonly task: Task) {}
}

/** Names the task, so that the slice can show again what the back end holds. */
export class UpdateTaskError implements Action {
  /**
   * Although the request takes one task, this takes an array: a failed update of task `t` is
   * reported as `new UpdateTaskError(error, [t])`.
   */
  readonly type = UPDATE_TASK_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

export class UpdateManyTask implements Action {
  readonly type = UPDATE_MANY_TASK;
  constructor(readonly tasks: Task[]) {}
}

/**
 * Brings the tasks back so that a reducer can replace its entries from this action alone. An empty
 * array is allowed and then gives it nothing to replace.
 */
export class UpdateManyTaskSuccess implements Action {
  readonly type = UPDATE_MANY_TASK_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

export class UpdateManyTaskError implements Action {
  readonly type = UPDATE_MANY_TASK_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

/**
 * Takes whole tasks, just as UpdateManyTask does, but has a separate type. Code that reacts to
 * updates must therefore list this type too if it is to see completions.
 */
export class BulkCompleteTask implements Action {
  readonly type = BULK_COMPLETE_TASKS;
  constructor(readonly tasks: Task[]) {}
}

export class BulkCompleteTaskSuccess implements Action {
  readonly type = BULK_COMPLETE_TASKS_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

export class BulkCompleteTaskError implements Action {
  readonly type = BULK_COMPLETE_TASKS_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

export class DeleteTask implements Action {
  readonly type = DELETE_TASK;
  constructor(readonly task: Task) {}
}

/**
 * Carries the deleted task, so a reducer can still find out which entry to remove after the
 * request is gone.
 */
export class DeleteTaskSuccess implements Action {
  readonly type = DELETE_TASK_SUCCESS;
  constructor(readonly task: Task) {}
}

/**
 * Wraps the one task in an array like UpdateTaskError, which gives it the same shape as
 * DeleteManyTaskError.
 */
export class DeleteTaskError implements Action {
  readonly type = DELETE_TASK_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

export class DeleteManyTask implements Action {
  readonly type = DELETE_MANY_TASK;
  constructor(readonly tasks: Task[]) {}
}

export class DeleteManyTaskSuccess implements Action {
  readonly type = DELETE_MANY_TASK_SUCCESS;
  constructor(readonly tasks: Task[]) {}
}

/**
 * The tasks tell a reducer which entries to look at again, for instance to bring back those it had
 * hidden when the request went out.
 */
export class DeleteManyTaskError implements Action {
  readonly type = DELETE_MANY_TASK_ERROR;
  constructor(
    readonly error: unknown,
    readonly tasks: Task[],
  ) {}
}

/** These contacts are not to be followed up any more. */
export class SkipFutureFollowups implements Action {
  readonly type = SKIP_FUTURE_FOLLOWUPS;
  /**
   * Declared apart from the constructor because a rest parameter cannot be a parameter property.
   * `readonly string[]` also forbids changing the array through this field.
   */
  readonly contactIds: readonly string[];

  /**
   * Takes ids one by one: `new SkipFutureFollowups('a', 'b')` gives `contactIds` of `['a', 'b']`.
   * An existing array has to be spread, and a call without arguments gives an empty array, not
   * undefined.
   */
  constructor(...contactIds: string[]) {
    this.contactIds = contactIds;
  }
}

export class SetSelectedTaskIds implements Action {
  readonly type = SET_SELECTED_TASK_IDS;
  constructor(readonly ids: string[]) {}
}

/**
 * Carries one id and no target state. Sent twice in a row for the same id, a toggle ends where it
 * began, so it must not be repeated as a retry.
 */
export class ToggleSelectedTaskId implements Action {
  readonly type = TOGGLE_SELECTED_TASK_ID;
  constructor(readonly id: string) {}
}
