import { createFeatureSelector, createSelector } from '@ngrx/store';
import { tasksTarget } from '../demo-mode';
import { loadSelectors } from '../loads/load-family';
import { TasksState, initialTasksState, taskAdapter } from '../reducers/tasks.reducer';

export const getTasksState = createFeatureSelector<TasksState>(tasksTarget);

const selectors = loadSelectors(getTasksState, taskAdapter, initialTasksState);
export const selectTaskIds = selectors.selectIds;
export const selectEntitiesTask = selectors.selectEntities;
export const selectAllTasks = selectors.selectAll;
export const selectAllTasksRaw = selectAllTasks;
export const selectTotalTasks = selectors.selectTotal;
export const getTasksLoaded = selectors.getLoaded;
export const getTasksLoading = selectors.getLoading;
export const getTasksLastLoaded = selectors.getLastLoaded;
export const getTasksError = selectors.getError;

export const getSelectedTaskIds = createSelector(getTasksState, state => state?.selectedIds ?? []);
export const getSelectedTaskIdSet = createSelector(getSelectedTaskIds, ids => new Set(ids));
/** What has been skipped since stands in no list. */
export const getSelectedTasks = createSelector(selectAllTasks, getSelectedTaskIdSet, (tasks, ids) =>
  ids.size ? tasks.filter(task => ids.has(task.id) && !task.skipped && !task.removed_completed) : [],
);
export const getSelectedTask = createSelector(getSelectedTasks, ([task]) => task);
export const getIsTaskSelected = (id: string) => createSelector(getSelectedTaskIdSet, ids => ids.has(id));
