/*
 * Reads the tutorial entries slice: loadSelectors supplies the list, count and load state, and a
 * last selector reads what the slice records about a started entry.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import {
  TutorialEntriesState,
  tutorialEntryAdapter,
  initialTutorialEntriesState,
} from '../reducers/tutorial-entries.reducer';
import { sliceState } from '../slice-state';

export const getTutorialEntriesState = sliceState<TutorialEntriesState>('tutorialEntries', initialTutorialEntriesState);

const selectors = loadSelectors(getTutorialEntriesState, tutorialEntryAdapter, initialTutorialEntriesState);
export const selectTutorialEntriesIds = selectors.selectIds;
export const selectEntitiesTutorialEntries = selectors.selectEntities;
export const selectAllTutorialEntries = selectors.selectAll;
export const selectTotalTutorialEntries = selectors.selectTotal;
export const getTutorialEntriesLoaded = selectors.getLoaded;
export const getTutorialEntriesLoading = selectors.getLoading;
export const getTutorialEntriesLastLoaded = selectors.getLastLoaded;

/**
 * Passed on as stored, without a default, so its value before any start is whatever the initial
 * state holds.
 */
export const getTutorialEntryStarted = createSelector(getTutorialEntriesState, state => state.tutorialEntryStarted);
