/*
 * Keeps two entity collections, the programmes and the user's entries in them, each with its own
 * load family. Programmes change through loads alone. Entries also follow the start of a
 * programme: the request clears what the last start left, then the answer sets either the new
 * entry's id or an error. The id stays until it is cleared by an action of its own or by the next
 * start.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Program, ProgramRecordID } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import * as actions from '../actions/programs.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export type ProgramsState = LoadState<Program>;

export interface ProgramEntriesState extends LoadState<ProgramEntry> {
  /** Until the row that waits for it has taken it. */
  lastCreatedProgramEntryID?: ProgramRecordID;
  /**
   * Whatever the failed start reported. It stays until the next `StartProgram`; clearing the last
   * created id doesn't touch it.
   */
  startProgramError?: unknown;
}

export const programAdapter = createEntityAdapter<Program>();
export const programEntriesAdapter = createEntityAdapter<ProgramEntry>();

export const initialProgramsState: ProgramsState = programAdapter.getInitialState(initialLoadState);
/**
 * The two optional fields are left out: undefined already means that no start has been answered.
 */
export const initialProgramEntriesState: ProgramEntriesState = programEntriesAdapter.getInitialState(initialLoadState);

export const programLoads = loadFamily({
  all: actions.LoadAllPrograms,
  allSuccess: actions.LoadAllProgramsSuccess,
  allError: actions.LoadAllProgramsError,
  latest: actions.LoadLatestPrograms,
  latestSuccess: actions.LoadLatestProgramsSuccess,
  latestError: actions.LoadLatestProgramsError,
  latestOrAll: actions.LoadLatestProgramsOrAll,
  records: ({ programs }) => programs,
});

/**
 * `StartProgramSuccess` isn't part of the family: it brings a single entry and is handled apart,
 * in the reducer.
 */
export const programEntryLoads = loadFamily({
  all: actions.LoadAllProgramEntries,
  allSuccess: actions.LoadAllProgramEntriesSuccess,
  allError: actions.LoadAllProgramEntriesError,
  latest: actions.LoadLatestProgramEntries,
  latestSuccess: actions.LoadLatestProgramEntriesSuccess,
  latestError: actions.LoadLatestProgramEntriesError,
  latestOrAll: actions.LoadLatestProgramEntriesOrAll,
  records: ({ programEntries }) => programEntries,
});

export const programsReducer = createSliceReducer(initialProgramsState, loadHandlers(programLoads, programAdapter));

/**
 * If a first start gives entry 5 and a second one fails, the request has already removed the 5, so
 * the error stands alone. On success the entry is confirmed in the same step that sets its id, so
 * no state in between has the id without that change.
 */
export const programEntriesReducer = createSliceReducer<ProgramEntriesState>(
  initialProgramEntriesState,
  loadHandlers(programEntryLoads, programEntriesAdapter),
  // what an earlier start has left would end the wait for this one
  on(actions.StartProgram, (state: ProgramEntriesState) => ({
    ...state,
    lastCreatedProgramEntryID: undefined,
    startProgramError: undefined,
  })),
  on(actions.StartProgramSuccess, (state: ProgramEntriesState, { programEntry }) => ({
    ...confirmChange(programEntriesAdapter, [programEntry], state),
    lastCreatedProgramEntryID: programEntry.id,
  })),
  on(actions.StartProgramError, (state: ProgramEntriesState, { error }) => ({ ...state, startProgramError: error })),
  on(actions.ClearLastCreatedProgramEntryID, (state: ProgramEntriesState) => ({
    ...state,
    lastCreatedProgramEntryID: undefined,
  })),
);
