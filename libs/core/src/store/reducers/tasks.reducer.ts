/*
 * Holds the tasks, the changes to them and the ids of those selected. Loads, merges of contacts,
 * writes and selection come from shared handlers; completing many tasks and the deletion of
 * contacts are handled here. The inner reducer does all this work, and the exported one wraps it
 * in withSelection together with isTaskStillMeant.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { isTaskStillMeant } from '../../services/common/picked-records';
import { completeTask } from '../../services/tasks/task-rules';
import { DeleteContactSuccess, DeleteManyContactError, DeleteManyContactSuccess } from '../actions/contacts.actions';
import * as actions from '../actions/tasks.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmRemoval, confirmedOf, showChange } from '../changes/record-changes';
import { recordsIn, writeHandlers } from '../changes/write-handlers';
import { SelectionState, selectionHandlers, withSelection } from '../selection';
import { createSliceReducer, on } from '../slice-reducer';

export type TasksState = LoadState<Task> & SelectionState<Task>;

export const taskAdapter = createEntityAdapter<Task>();

export const initialTasksState: TasksState = taskAdapter.getInitialState({ ...initialLoadState, selectedIds: [] });

/**
 * Besides the usual actions, tasks name a success for a latest load in the background.
 */
export const taskLoads = loadFamily({
  all: actions.LoadAllTasks,
  allSuccess: actions.LoadAllTasksSuccess,
  allError: actions.LoadAllTasksError,
  latest: actions.LoadLatestTasks,
  latestSuccess: actions.LoadLatestTasksSuccess,
  latestInBackgroundSuccess: actions.LoadLatestTasksInBackgroundSuccess,
  latestError: actions.LoadLatestTasksError,
  latestOrAll: actions.LoadLatestTasksOrAll,
  records: ({ tasks }) => tasks,
});

/**
 * BulkCompleteTask stands apart from the other saves because its tasks still have to go through
 * completeTask before they are shown; its success and error are listed with the rest.
 * DeleteManyContactError is handled like the two successes: the contacts that recordsIn finds in
 * it count as deleted, and their tasks go too.
 */
const reducer = createSliceReducer(
  initialTasksState,
  loadHandlers(taskLoads, taskAdapter),
  followMerges(taskAdapter, Task, 'contact_id'),
  writeHandlers(taskAdapter, Task, {
    save: [actions.UpdateTask, actions.UpdateManyTask],
    saveSuccess: [
      actions.AddTaskSuccess,
      actions.AddManyTasksSuccess,
      actions.UpdateTaskSuccess,
      actions.UpdateManyTaskSuccess,
      actions.BulkCompleteTaskSuccess,
    ],
    saveError: [
      actions.AddTaskError,
      actions.AddManyTasksError,
      actions.UpdateTaskError,
      actions.UpdateManyTaskError,
      actions.BulkCompleteTaskError,
    ],
    delete: [actions.DeleteTask, actions.DeleteManyTask],
    deleteSuccess: [actions.DeleteTaskSuccess, actions.DeleteManyTaskSuccess],
    deleteError: [actions.DeleteTaskError, actions.DeleteManyTaskError],
  }),
  on(actions.BulkCompleteTask, (state: TasksState, { tasks }) =>
    showChange(taskAdapter, tasks.map(completeTask), state),
  ),
  on([DeleteContactSuccess, DeleteManyContactSuccess, DeleteManyContactError], (state: TasksState, action) =>
    withoutContacts(recordsIn(action, Contact), state),
  ),
  selectionHandlers(actions.SetSelectedTaskIds, actions.ToggleSelectedTaskId),
);

/**
 * This is the reducer to register, since the inner one lacks what withSelection adds.
 */
export const tasksReducer = withSelection(reducer, isTaskStillMeant);

/** There is nobody left whom these tasks could be done for. */
function withoutContacts(contacts: readonly Contact[], state: TasksState): TasksState {
  // A set keeps the test for each task cheap when many contacts go at once.
  const gone = new Set<string | undefined>(contacts.map(({ id }) => id));
  // The search runs over the entities from confirmedOf instead of those in state. With contacts 3
  // and 8 gone, tasks for 3, 5 and 8 leave the first and the last to be removed. Entries without a
  // task are dropped, since an entity dictionary may hold undefined.
  const tasks = Object.values(confirmedOf(state).entities).flatMap(task =>
    task && gone.has(task.contact_id) ? task : [],
  );
  return confirmRemoval(taskAdapter, tasks, state);
}
