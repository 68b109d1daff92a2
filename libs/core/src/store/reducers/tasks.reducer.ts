import { createEntityAdapter } from '@ngrx/entity';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { arrivedOf } from '../../services/rest/bulk-write';
import { isTaskStillMeant } from '../../services/common/picked-records';
import { completeTask } from '../../services/tasks/task-rules';
import { DeleteContactSuccess, DeleteManyContactError, DeleteManyContactSuccess } from '../actions/contacts.actions';
import * as actions from '../actions/tasks.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import {
  confirmChange,
  confirmRemoval,
  confirmedOf,
  showChange,
  showRemoval,
  undoChange,
} from '../changes/record-changes';
import { SelectionState, selectionHandlers, withSelection } from '../selection';
import { createSliceReducer, on } from '../slice-reducer';

export type TasksState = LoadState<Task> & SelectionState<Task>;

export const taskAdapter = createEntityAdapter<Task>();

export const initialTasksState: TasksState = taskAdapter.getInitialState({ ...initialLoadState, selectedIds: [] });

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

const reducer = createSliceReducer(
  initialTasksState,
  loadHandlers(taskLoads, taskAdapter),
  followMerges(taskAdapter, Task, 'contact_id'),
  on(actions.UpdateTask, (state: TasksState, { task }) => showChange(taskAdapter, [task], state)),
  on(actions.UpdateManyTask, (state: TasksState, { tasks }) => showChange(taskAdapter, tasks, state)),
  on(actions.BulkCompleteTask, (state: TasksState, { tasks }) =>
    showChange(taskAdapter, tasks.map(completeTask), state),
  ),
  on([actions.AddTaskSuccess, actions.UpdateTaskSuccess], (state: TasksState, { task }) =>
    confirmChange(taskAdapter, [task], state),
  ),
  on(
    [actions.AddManyTasksSuccess, actions.UpdateManyTaskSuccess, actions.BulkCompleteTaskSuccess],
    (state: TasksState, { tasks }) => confirmChange(taskAdapter, tasks, state),
  ),
  on(actions.DeleteTask, (state: TasksState, { task }) => showRemoval(taskAdapter, [task], state)),
  on(actions.DeleteManyTask, (state: TasksState, { tasks }) => showRemoval(taskAdapter, tasks, state)),
  on(actions.DeleteTaskSuccess, (state: TasksState, { task }) => confirmRemoval(taskAdapter, [task], state)),
  on(actions.DeleteManyTaskSuccess, (state: TasksState, { tasks }) => confirmRemoval(taskAdapter, tasks, state)),
  on(
    [actions.AddManyTasksError, actions.UpdateManyTaskError, actions.BulkCompleteTaskError],
    (state: TasksState, { error }) => confirmChange(taskAdapter, arrivedOf<Task>(error), state),
  ),
  on(actions.DeleteManyTaskError, (state: TasksState, { error }) =>
    confirmRemoval(taskAdapter, arrivedOf<Task>(error), state),
  ),
  on(
    [
      actions.UpdateTaskError,
      actions.UpdateManyTaskError,
      actions.BulkCompleteTaskError,
      actions.DeleteTaskError,
      actions.DeleteManyTaskError,
    ],
    (state: TasksState, { tasks, error }) => undoChange(taskAdapter, tasks, { ...state, error }),
  ),
  on([actions.AddTaskError, actions.AddManyTasksError], (state: TasksState, { error }) => ({ ...state, error })),
  on(DeleteManyContactError, (state: TasksState, { error }) => withoutContacts(arrivedOf<Contact>(error), state)),
  on(DeleteContactSuccess, (state: TasksState, { contact }) => withoutContacts([contact], state)),
  on(DeleteManyContactSuccess, (state: TasksState, { contacts }) => withoutContacts(contacts, state)),
  selectionHandlers(actions.SetSelectedTaskIds, actions.ToggleSelectedTaskId),
);

export const tasksReducer = withSelection(reducer, isTaskStillMeant);

/** There is nobody left whom these tasks could be done for. */
function withoutContacts(contacts: readonly Contact[], state: TasksState): TasksState {
  const gone = new Set<string | undefined>(contacts.map(({ id }) => id));
  const tasks = Object.values(confirmedOf(state).entities).flatMap(task =>
    task && gone.has(task.contact_id) ? task : [],
  );
  return confirmRemoval(taskAdapter, tasks, state);
}
