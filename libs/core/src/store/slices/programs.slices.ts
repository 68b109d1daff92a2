/*
 * Describes the slices for programmes, their entries and what is loaded for an entry, each with
 * its reducer and the way its records are stored. Programmes and entries are stored with the time
 * of their last load and name a latest load of their own. The others go through
 * storedKeyedRecords, which stores 'known' in place of 'lastLoaded', and they name no load, so
 * they stay as stored until something asks for them.
 */
import { Program } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { ProgramReward } from '../../classes/programs/program-reward';
import { LoadLatestProgramEntriesOrAll, LoadLatestProgramsOrAll } from '../actions/programs.actions';
import { ProgramsEffect } from '../effects/programs.effects';
import * as progress from '../reducers/program-progress.reducer';
import {
  programAdapter,
  programEntriesAdapter,
  programEntriesReducer,
  programsReducer,
} from '../reducers/programs.reducer';
import { Slice, storedKeyedRecords, storedRecords } from './slice';

/**
 * A key is also the name in the stored copy, so a renamed slice no longer finds what was stored
 * under its old key. ProgramsEffect stands with the first slice alone, as effectsOf joins the
 * effects of the whole list.
 */
export const programsSlices: readonly Slice[] = [
  {
    key: 'programs',
    reducer: programsReducer,
    stored: storedRecords(Program, programAdapter),
    effects: [ProgramsEffect],
    loads: { latest: () => [new LoadLatestProgramsOrAll()] },
  },
  {
    key: 'programEntries',
    reducer: programEntriesReducer,
    stored: storedRecords(ProgramEntry, programEntriesAdapter),
    loads: { latest: () => [new LoadLatestProgramEntriesOrAll()] },
  },
  // the overview of a programme loads these when it opens
  {
    key: 'programMilestones',
    reducer: progress.programMilestoneReducer,
    stored: storedKeyedRecords(ProgramMilestone, progress.programMilestoneAdapter),
  },
  {
    key: 'programMilestoneProgress',
    reducer: progress.programMilestoneProgressReducer,
    stored: storedKeyedRecords(ProgramMilestoneProgress, progress.programMilestoneProgressAdapter),
  },
  {
    key: 'programProgress',
    reducer: progress.programProgressReducer,
    stored: storedKeyedRecords(ProgramProgress, progress.programProgressAdapter),
  },
  {
    key: 'programGoals',
    reducer: progress.programGoalsReducer,
    stored: storedKeyedRecords(ProgramGoal, progress.programGoalsAdapter),
  },
  {
    key: 'programRewards',
    reducer: progress.programRewardsReducer,
    stored: storedKeyedRecords(ProgramReward, progress.programRewardsAdapter),
  },
];
