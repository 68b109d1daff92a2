/*
 * Reads the tutorials slice and splits it by type and platform. The list comes from loadSelectors,
 * and both exported factories go through one shared filter.
 */
import { createSelector } from '@ngrx/store';
import { TutorialType } from '../../constants/onboarding/tutorials';
import { loadSelectors } from '../loads/load-family';
import { TutorialsState, tutorialAdapter, initialTutorialsState } from '../reducers/tutorials.reducer';
import { sliceState } from '../slice-state';

export const getTutorialsState = sliceState<TutorialsState>('tutorials', initialTutorialsState);

const selectors = loadSelectors(getTutorialsState, tutorialAdapter, initialTutorialsState);
export const selectTutorialIds = selectors.selectIds;
export const selectEntitiesTutorials = selectors.selectEntities;
export const selectAllTutorials = selectors.selectAll;
export const selectTotalTutorials = selectors.selectTotal;
export const getTutorialsLoaded = selectors.getLoaded;
export const getTutorialsLoading = selectors.getLoading;
export const getTutorialsLastLoaded = selectors.getLastLoaded;

/**
 * Both conditions must hold, and the platform must match exactly, including case. With no match
 * the result is an empty array.
 */
const getTutorialsOf = (type: TutorialType, platform: string) =>
  createSelector(selectAllTutorials, tutorials =>
    tutorials.filter(tutorial => tutorial.tutorial_type === type && tutorial.platform === platform),
  );

/**
 * Makes a new selector on each call, even for the same platform, so hold on to it to profit from
 * its memory.
 */
export const getHelpTutorials = (platform: string) => getTutorialsOf(TutorialType.Help, platform);
export const getWalkthroughTutorials = (platform: string) => getTutorialsOf(TutorialType.Walkthrough, platform);
