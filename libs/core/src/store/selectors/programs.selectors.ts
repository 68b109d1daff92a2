/*
 * Reads two slices side by side: the programs on offer and the entries that tie a user to them.
 * Both go through loadSelectors, and their statuses are merged into one for a list that needs
 * both. The entries slice also carries the outcome of starting a program, as the last created id
 * and the error.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors, statusOfAll } from '../loads/load-family';
import {
  initialProgramEntriesState,
  initialProgramsState,
  programAdapter,
  programEntriesAdapter,
} from '../reducers/programs.reducer';
import { sliceState } from '../slice-state';

export const getProgramsState = sliceState('programs', initialProgramsState);
const programs = loadSelectors(getProgramsState, programAdapter, initialProgramsState);
export const selectProgramIds = programs.selectIds;
export const selectEntitiesProgram = programs.selectEntities;
export const selectAllProgramsRaw = programs.selectAll;
export const selectTotalPrograms = programs.selectTotal;
export const getProgramsLoaded = programs.getLoaded;
export const getProgramsLoading = programs.getLoading;
export const getProgramsLastLoaded = programs.getLastLoaded;

export const getProgramEntriesState = sliceState('programEntries', initialProgramEntriesState);
const entries = loadSelectors(getProgramEntriesState, programEntriesAdapter, initialProgramEntriesState);
export const selectProgramEntriesIds = entries.selectIds;
export const selectEntitiesProgramEntries = entries.selectEntities;
export const selectAllProgramEntriesRaw = entries.selectAll;
export const selectTotalProgramEntries = entries.selectTotal;
export const getProgramEntriesLoaded = entries.getLoaded;
export const getProgramEntriesLoading = entries.getLoading;
export const getProgramEntriesLastLoaded = entries.getLastLoaded;
/**
 * The two statuses arrive as separate arguments of statusOfAll, so another slice can join by
 * adding its getStatus before it.
 */
export const getProgramListStatus = createSelector(programs.getStatus, entries.getStatus, statusOfAll);
export const getLastCreatedProgramEntryID = createSelector(
  getProgramEntriesState,
  state => state.lastCreatedProgramEntryID,
);
/**
 * Passed on as stored, with no default, so what an absent error looks like is set by the reducer's
 * state.
 */
export const getStartProgramError = createSelector(getProgramEntriesState, state => state.startProgramError);
