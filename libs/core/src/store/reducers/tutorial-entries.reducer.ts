/*
 * Holds the user's runs through tutorials and remembers which one was started last. Loads and
 * writes go through shared handlers. The start of a tutorial is used twice: the write handlers
 * store the entry among the entities, and a handler of its own keeps it as tutorialEntryStarted.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { TutorialEntry } from '../../classes/onboarding/tutorial';
import * as actions from '../actions/tutorial-entries.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export interface TutorialEntriesState extends LoadState<TutorialEntry> {
  /** The run that the user began last. */
  tutorialEntryStarted?: TutorialEntry;
}

export const tutorialEntryAdapter = createEntityAdapter<TutorialEntry>();

export const initialTutorialEntriesState: TutorialEntriesState = tutorialEntryAdapter.getInitialState(initialLoadState);

export const tutorialEntryLoads = loadFamily({
  all: actions.LoadAllTutorialEntries,
  allSuccess: actions.LoadAllTutorialEntriesSuccess,
  allError: actions.LoadAllTutorialEntriesError,
  latest: actions.LoadLatestTutorialEntries,
  latestSuccess: actions.LoadLatestTutorialEntriesSuccess,
  latestError: actions.LoadLatestTutorialEntriesError,
  latestOrAll: actions.LoadLatestTutorialEntriesOrAll,
  records: ({ tutorialEntries }) => tutorialEntries,
});

/**
 * The reducer relies on StartTutorialSuccess reaching both of its handlers.
 * UpdateTutorialEntrySuccess sets no tutorialEntryStarted, so that field holds the entry as it was
 * at the start; later progress has to be read from the entities.
 */
export const tutorialEntriesReducer = createSliceReducer(
  initialTutorialEntriesState,
  loadHandlers(tutorialEntryLoads, tutorialEntryAdapter),
  writeHandlers(tutorialEntryAdapter, TutorialEntry, {
    saveSuccess: [actions.StartTutorialSuccess, actions.UpdateTutorialEntrySuccess],
  }),
  on(actions.StartTutorialSuccess, (state: TutorialEntriesState, { tutorialEntry }) => ({
    ...state,
    tutorialEntryStarted: tutorialEntry,
  })),
);
