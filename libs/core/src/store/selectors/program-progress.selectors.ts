/*
 * Reads the five slices that describe a program and a user's run through it: milestones, milestone
 * progress, overall progress, goals and rewards. Each slice goes through keyedLoadSelectors, which
 * keeps load statuses by key instead of one for the whole slice. Milestones and rewards are looked
 * up by program id, the other three by the id of the program entry. The function at the end brings
 * the five statuses for one entry together into a single one.
 */
import { ProgramEntry } from '../../classes/programs/program-entry';
import { keyedLoadSelectors } from '../loads/keyed-loads';
import { LoadStatus, statusOfAll } from '../loads/load-family';
import * as slices from '../reducers/program-progress.reducer';
import { sliceState } from '../slice-state';

export const getProgramMilestonesState = sliceState('programMilestones', slices.initialProgramMilestonesState);
/**
 * Statuses here are looked up by program id, so two entries of the same program share one
 * milestone load.
 */
const milestones = keyedLoadSelectors(getProgramMilestonesState, slices.programMilestoneAdapter);
export const selectProgramMilestoneIds = milestones.selectIds;
export const selectEntitiesProgramMilestone = milestones.selectEntities;
export const selectAllProgramMilestonesRaw = milestones.selectAll;
export const selectTotalProgramMilestones = milestones.selectTotal;
export const getProgramMilestonesLoaded = milestones.getLoaded;
export const getProgramMilestonesLoading = milestones.getLoading;
export const getProgramMilestonesLastLoaded = milestones.getLastLoaded;
export const getKnownProgramMilestones = milestones.getKnown;

export const getProgramMilestoneProgressState = sliceState(
  'programMilestoneProgress',
  slices.initialProgramMilestoneProgressState,
);
/**
 * Statuses here are looked up by the id of the program entry: two runs of the same program have a
 * progress load each.
 */
const milestoneProgress = keyedLoadSelectors(getProgramMilestoneProgressState, slices.programMilestoneProgressAdapter);
export const selectProgramMilestoneProgressIds = milestoneProgress.selectIds;
export const selectEntitiesProgramMilestoneProgress = milestoneProgress.selectEntities;
export const selectAllProgramMilestoneProgressRaw = milestoneProgress.selectAll;
export const selectTotalProgramMilestoneProgress = milestoneProgress.selectTotal;
export const getProgramMilestoneProgressLoaded = milestoneProgress.getLoaded;
export const getProgramMilestoneProgressLoading = milestoneProgress.getLoading;
export const getProgramMilestoneProgressLastLoaded = milestoneProgress.getLastLoaded;
export const getKnownProgramMilestoneProgress = milestoneProgress.getKnown;
/**
 * The whole map of statuses, not the status of one entry. A caller picks its own with the entry
 * id, as getProgramRunStatus does.
 */
export const getProgramMilestoneProgressStatuses = milestoneProgress.getStatuses;

export const getProgramProgressState = sliceState('programProgress', slices.initialProgramProgressState);
/**
 * Looked up by entry id, like the milestone progress. No selector for its statuses is exported, so
 * outside this module they show only through getProgramRunStatus.
 */
const programProgress = keyedLoadSelectors(getProgramProgressState, slices.programProgressAdapter);
export const selectProgramProgressIds = programProgress.selectIds;
export const selectEntitiesProgramProgress = programProgress.selectEntities;
export const selectAllProgramProgressRaw = programProgress.selectAll;
export const selectTotalProgramProgress = programProgress.selectTotal;
export const getProgramProgressLoaded = programProgress.getLoaded;
export const getProgramProgressLoading = programProgress.getLoading;
export const getProgramProgressLastLoaded = programProgress.getLastLoaded;
export const getKnownProgramProgress = programProgress.getKnown;

export const getProgramGoalsState = sliceState('programGoals', slices.initialProgramGoalsState);
/**
 * Goals belong to the run and not to the program, so their statuses too are looked up by entry id.
 */
const programGoals = keyedLoadSelectors(getProgramGoalsState, slices.programGoalsAdapter);
export const selectProgramGoalsIds = programGoals.selectIds;
export const selectEntitiesProgramGoals = programGoals.selectEntities;
export const selectAllProgramGoalsRaw = programGoals.selectAll;
export const selectTotalProgramGoals = programGoals.selectTotal;
export const getProgramGoalsLoaded = programGoals.getLoaded;
export const getProgramGoalsLoading = programGoals.getLoading;
export const getProgramGoalsLastLoaded = programGoals.getLastLoaded;
export const getKnownProgramGoals = programGoals.getKnown;
export const getProgramGoalsStatuses = programGoals.getStatuses;

export const getProgramRewardsState = sliceState('programRewards', slices.initialProgramRewardsState);
/**
 * Rewards follow the program, as milestones do. Looking them up by an entry id would miss the
 * load.
 */
const programRewards = keyedLoadSelectors(getProgramRewardsState, slices.programRewardsAdapter);
export const selectProgramRewardsIds = programRewards.selectIds;
export const selectEntitiesProgramRewards = programRewards.selectEntities;
export const selectAllProgramRewardsRaw = programRewards.selectAll;
export const selectTotalProgramRewards = programRewards.selectTotal;
export const getProgramRewardsLoaded = programRewards.getLoaded;
export const getProgramRewardsLoading = programRewards.getLoading;
export const getProgramRewardsLastLoaded = programRewards.getLastLoaded;
export const getKnownProgramRewards = programRewards.getKnown;

/** Of all that a run's figures are made of. */
export function getProgramRunStatus(root: object, { id, program }: ProgramEntry): LoadStatus {
  // For an entry with id e1 of program p1, milestones and rewards are read at p1, and milestone
  // progress, program progress and goals at e1, which makes five arguments. A key that has no
  // status yet is passed on as undefined. A new slice must join the group that matches its key.
  // Nothing is memoized at this level: the function takes the root state and combines the statuses
  // again on each call.
  return statusOfAll(
    ...[milestones, programRewards].map(slice => slice.getStatuses(root)[program.id]),
    ...[milestoneProgress, programProgress, programGoals].map(slice => slice.getStatuses(root)[id]),
  );
}
