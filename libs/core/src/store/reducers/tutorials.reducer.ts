/*
 * Holds the tutorials themselves, as they are loaded. The reducer consists of the load handlers
 * alone, so starting a tutorial or moving through it changes nothing here.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Tutorial } from '../../classes/onboarding/tutorial';
import * as actions from '../actions/tutorials.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export type TutorialsState = LoadState<Tutorial>;

export const tutorialAdapter = createEntityAdapter<Tutorial>();

export const initialTutorialsState: TutorialsState = tutorialAdapter.getInitialState(initialLoadState);

export const tutorialLoads = loadFamily({
  all: actions.LoadAllTutorials,
  allSuccess: actions.LoadAllTutorialsSuccess,
  allError: actions.LoadAllTutorialsError,
  latest: actions.LoadLatestTutorials,
  latestSuccess: actions.LoadLatestTutorialsSuccess,
  latestError: actions.LoadLatestTutorialsError,
  latestOrAll: actions.LoadLatestTutorialsOrAll,
  // Used for the complete and the latest load alike, so both successes must carry the list under
  // tutorials.
  records: ({ tutorials }) => tutorials,
});

export const tutorialsReducer = createSliceReducer(initialTutorialsState, loadHandlers(tutorialLoads, tutorialAdapter));
