/*
 * Reads the tasks and the user's selection among them. The slice name comes from the demo-mode
 * module, and the ids selected in the slice are joined with the task list by selectionSelectors.
 */
import { createFeatureSelector, createSelector } from '@ngrx/store';
import { tasksTarget } from '../demo-mode';
import { loadSelectors } from '../loads/load-family';
import { TasksState, initialTasksState, taskAdapter } from '../reducers/tasks.reducer';
import { selectionSelectors } from '../selection';

/**
 * Unlike sliceState this has no initial state to give, so the state is undefined until the feature
 * is registered.
 */
export const getTasksState = createFeatureSelector<TasksState>(tasksTarget);

const selectors = loadSelectors(getTasksState, taskAdapter, initialTasksState);
export const selectTaskIds = selectors.selectIds;
export const selectEntitiesTask = selectors.selectEntities;
export const selectAllTasks = selectors.selectAll;
/**
 * The same selector under a second name.
 */
export const selectAllTasksRaw = selectAllTasks;
export const selectTotalTasks = selectors.selectTotal;
export const getTasksLoaded = selectors.getLoaded;
export const getTasksStatus = selectors.getStatus;
/** The day's own tasks are all in before the others are. */
export const getDayStatus = createSelector(getTasksStatus, getTasksLoaded, (status, isLoaded) =>
  isLoaded ? 'loaded' : status,
);
export const getTasksLoading = selectors.getLoading;
export const getTasksLastLoaded = selectors.getLastLoaded;
export const getTasksError = selectors.getError;

/**
 * Covers a slice that is not registered yet as well as one without a selection.
 */
export const getSelectedTaskIds = createSelector(getTasksState, state => state?.selectedIds ?? []);
const selection = selectionSelectors(selectAllTasks, getSelectedTaskIds);
export const getSelectedTaskIdSet = selection.getIdSet;
export const getSelectedTasks = selection.getSelected;
export const getSelectedTask = selection.getFirstSelected;
/**
 * Wraps the bare id, because getIsSelected expects an object that carries it.
 */
export const getIsTaskSelected = (id: string) => selection.getIsSelected({ id });
