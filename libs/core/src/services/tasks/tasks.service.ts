/*
 * Reads and writes the user's tasks over HTTP and hands out the shared task rules as fields.
 * Single writes build their address from the user's pk, and the multiple and bulk forms are built
 * on the same steps: a bulk call splits its tasks into groups and runs them one after the other.
 * The rules work on tasks in memory and send nothing, so a changed copy has to be passed to one of
 * the update methods to be stored.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, concatMap, from, map, of } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';
import { withContactId } from '../rest/attached-contact';
import { writeEach } from '../rest/bulk-write';
import { Creation } from '../rest/creations';
import { MarloBaseService } from '../rest/marlo-base.service';
import { Page, loadEveryPage, pageOf } from '../rest/paged-list';
import { splitArrays } from '../../utils/split-arrays';
import * as days from './task-days';
import * as nextTasks from './next-tasks';
import * as rules from './task-rules';

/** Pages that a full load fetches at the same time. */
export const NUM_TASKS_IN_LOAD_PAGINATED_GROUP = 6;

/** Requests that a bulk operation has under way at the same time. */
export const NUM_TASKS_IN_BULK_GROUP = 10;

/** The user's tasks in the back end, and the rules that all screens share about them. */
@Injectable({ providedIn: 'root' })
export class TasksService extends MarloBaseService {
  /**
   * The names in braces match the keys that the methods below pass to url(), so the two have to be
   * renamed together.
   */
  readonly endPoints = {
    tasks: '/api/v1/{user_pk}/tasks',
    tasksPaginated: '/api/v1/{user_pk}/tasks-paginated',
    tasksPaginatedByPage: '/api/v1/{user_pk}/tasks-paginated?page={pageNum}',
    tasksSinceDate: '/api/v1/{user_pk}/tasks?since_date_timestamp={since_date_timestamp}',
    tasksByID: '/api/v1/{user_pk}/tasks/{task_id}',
    tasksByTaskType: '/api/v1/{user_pk}/tasks?task_type={task_type}',
  };

  /**
   * Gives the page as raw values, not as Task objects. Without a page number, or with 0, it asks
   * the address that has no page parameter, which answers with the first page.
   */
  listTasksByPage(user: MarloUser, pageNum?: number): Observable<Page<Values<Task>>> {
    const path = pageNum ? this.endPoints.tasksPaginatedByPage : this.endPoints.tasksPaginated;
    return this.http
      .get<Page<Values<Task>>>(this.url(path, { user_pk: user.pk, pageNum }))
      .pipe(catchError(this.handleError));
  }

  /**
   * Emits once, with the tasks in page order even if a later page arrives first. For 250 tasks at
   * 100 a page, that is one request followed by two at the same time.
   */
  listTasks(user: MarloUser): Observable<Task[]> {
    return loadEveryPage(
      page => this.listTasksByPage(user, page).pipe(pageOf(Task)),
      NUM_TASKS_IN_LOAD_PAGINATED_GROUP,
    );
  }

  /**
   * The date goes into the address as it is given. Creating tasks relies on this request too,
   * through newTask.
   */
  listTasksSinceDate(user: MarloUser, sinceDate: string): Observable<Task[]> {
    return this.list(
      Task,
      this.url(this.endPoints.tasksSinceDate, { user_pk: user.pk, since_date_timestamp: sinceDate }),
    );
  }

  listTasksByType(taskType: TaskType, user: MarloUser): Observable<Task[]> {
    return this.list(Task, this.url(this.endPoints.tasksByTaskType, { user_pk: user.pk, task_type: taskType }));
  }

  createTask(task: Task, user: MarloUser): Observable<Task> {
    return this.create(task, this.newTask(user));
  }

  /**
   * The contact's id is put into the body and not into the task passed in. What comes out is a new
   * Task made from the answer, so a caller that goes on with its old object misses what the back
   * end changed.
   */
  updateTask(task: Task, user: MarloUser): Observable<Task> {
    return this.patch<Values<Task>>(this.taskUrl(task, user), withContactId(task)).pipe(
      map(values => new Task(values)),
    );
  }

  /**
   * Emits the task that was passed in. A 404 counts as success, since the task is gone either way;
   * other failures reach the caller as errors.
   */
  deleteTask(task: Task, user: MarloUser): Observable<Task> {
    return this.http.delete(this.taskUrl(task, user)).pipe(this.answerDeleted(task));
  }

  /**
   * Gives one list when the whole set is done, and an empty one without any request if there are
   * no tasks. The optional atOnce is handed on as the limit for simultaneous requests.
   */
  createMultipleTasks(tasks: readonly Task[], user: MarloUser, atOnce?: number): Observable<Task[]> {
    return this.createEach(tasks, this.newTask(user), atOnce);
  }

  updateMultipleTasks(tasks: readonly Task[], user: MarloUser, atOnce?: number): Observable<Task[]> {
    return writeEach(tasks, task => this.updateTask(task, user), atOnce);
  }

  deleteMultipleTasks(tasks: readonly Task[], user: MarloUser, atOnce?: number): Observable<Task[]> {
    return writeEach(tasks, task => this.deleteTask(task, user), atOnce);
  }

  /** One list per group, as each group is done. */
  bulkCreateTasks(tasks: readonly Task[], user: MarloUser): Observable<Task[]> {
    // concatMap subscribes to a group only when the one before has completed, which keeps the
    // number of open requests to one group's. An error ends the stream: later groups are not sent,
    // while what earlier groups stored remains.
    return from(this.splitBulkCreateTasks(tasks)).pipe(concatMap(group => this.createMultipleTasks(group, user)));
  }

  /**
   * Emits one empty list when there is nothing to update, whereas the bulk forms of create and
   * delete then complete without emitting.
   */
  bulkUpdateTasks(tasks: readonly Task[], user: MarloUser): Observable<Task[]> {
    return tasks.length
      ? from(this.splitBulkUpdateTasks(tasks)).pipe(concatMap(group => this.updateMultipleTasks(group, user)))
      : of([]);
  }

  bulkDeleteTasks(tasks: readonly Task[], user: MarloUser): Observable<Task[]> {
    return from(this.splitBulkDeleteTasks(tasks)).pipe(concatMap(group => this.deleteMultipleTasks(group, user)));
  }

  /**
   * 25 tasks become groups of 10, 10 and 5. Fields are initialised from top to bottom, so this one
   * has to stand before the two that reuse it.
   */
  readonly splitBulkCreateTasks = (tasks: readonly Task[]) => splitArrays(tasks, NUM_TASKS_IN_BULK_GROUP);
  readonly splitBulkUpdateTasks = this.splitBulkCreateTasks;
  readonly splitBulkDeleteTasks = this.splitBulkCreateTasks;

  // Which tasks belong to a day
  readonly getTodaysTasks = days.getTodaysTasks;
  readonly getTodaysAndBeforeTasks = days.getTodaysAndBeforeTasks;
  readonly getTomorrowsTasks = days.getTomorrowsTasks;
  /**
   * Starts with the day after tomorrow unless its second argument includes tomorrow.
   */
  readonly getFutureTasks = days.getFutureTasks;
  /**
   * Covers today and later by the due date and doesn't look at the expiry; overdue tasks are left
   * out.
   */
  readonly getUpcomingTasks = days.getUpcomingTasks;
  readonly getTodayScreenTasks = days.getTodayScreenTasks;
  /**
   * Sends upcoming orders to getTodayScreenAutoships, which sorts by order date and has no
   * maximum, and other kinds to getTodayScreenTaskByTaskType.
   */
  readonly getTodayScreenTasksByTaskType = days.getTodayScreenTasksByTaskType;
  readonly getTodayScreenTaskByTaskType = days.getTodayScreenTaskByTaskType;
  readonly getTodayScreenAutoships = days.getTodayScreenAutoships;
  readonly getTodayCompletedTaskByTaskType = days.getTodayCompletedTaskByTaskType;
  /**
   * The same function as the field above, under a second name.
   */
  readonly getTodayCompletedTasksByTaskType = days.getTodayCompletedTaskByTaskType;
  readonly getTaskTypesFromTasks = days.getTaskTypesFromTasks;
  readonly getTaskTypesNotInGroupedTaskTypes = days.getTaskTypesNotInGroupedTaskTypes;
  readonly getTasksByTaskType = days.getTasksByTaskType;
  readonly lastEngaged = days.lastEngaged;

  // What comes after a task, and how its state changes
  readonly createFollowupFromTask = nextTasks.createFollowupFromTask;
  readonly createReconnectFromTask = nextTasks.createReconnectFromTask;
  readonly createCheckinFromTask = nextTasks.createCheckinFromTask;
  readonly createCampaignFollowupFromTask = nextTasks.createCampaignFollowupFromTask;
  readonly createReachoutFromTask = nextTasks.createReachoutFromTask;
  readonly bulkCreateFollowupTasks = nextTasks.bulkCreateFollowupTasks;
  readonly getFollowupDateForProspectStatus = nextTasks.getFollowupDateForProspectStatus;
  readonly getFollowupTaskTypeForContact = nextTasks.getFollowupTaskTypeForContact;
  readonly createTasksMultipleContacts = nextTasks.createTasksMultipleContacts;
  /**
   * This and the other state changes below return a new Task, so the result has to be used in
   * place of the argument.
   */
  readonly completeTask = rules.completeTask;
  readonly unCompleteTask = rules.unCompleteTask;
  /**
   * 'ordering' and 'delayed' also complete the task, and an empty status reopens it.
   */
  readonly setTaskStatus = rules.setTaskStatus;
  readonly skipTask = rules.skipTask;
  readonly unskipTask = rules.unskipTask;
  readonly removeCompleteTask = rules.removeCompleteTask;
  /**
   * Goes by the expiry date: on 10 May, an open task counts if it expires from the start of that
   * day until just before 14 May.
   */
  readonly isTaskExpiringDateAssigned = rules.isTaskExpiringDateAssigned;
  readonly getMarloSkippedTasks = rules.getMarloSkippedTasks;

  /**
   * Tells the inherited create and createEach where to post a task, how to read the answer and how
   * to list what was stored since a given moment. latest is a function, so building this sends no
   * request.
   */
  private newTask(user: MarloUser): Creation<Task> {
    return {
      url: this.url(this.endPoints.tasks, { user_pk: user.pk }),
      read: values => new Task(values),
      latest: since => this.listTasksSinceDate(user, since),
    };
  }

  /**
   * Shared by update and delete; the task needs the id under which the back end knows it.
   */
  private taskUrl(task: Task, user: MarloUser): string {
    return this.url(this.endPoints.tasksByID, { user_pk: user.pk, task_id: task.id });
  }
}
