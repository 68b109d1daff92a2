/*
 * Holds five entity collections for programmes: milestones, the progress on them, monthly
 * progress, goals and rewards. Each has a keyed family that names the request, its two outcomes
 * and the key a load belongs to. What describes the programme itself is keyed by `program_id`,
 * what belongs to one user's run by `user_program_entry_id`. Two slices also take changes from
 * outside their loads: a chosen reward and saved goals.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { ProgramReward } from '../../classes/programs/program-reward';
import * as actions from '../actions/program-progress.actions';
import { KeyedLoadState, initialKeyedLoadState, keyedLoadFamily, keyedLoadHandlers } from '../loads/keyed-loads';
import { confirmChange } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

// The five slices that are loaded when the overview of a programme opens.

export type ProgramMilestonesState = KeyedLoadState<ProgramMilestone>;
/**
 * Keyed by the record's own `id`, so milestones of several programmes lie side by side in one
 * collection.
 */
export const programMilestoneAdapter = createEntityAdapter<ProgramMilestone>();
export const initialProgramMilestonesState: ProgramMilestonesState =
  programMilestoneAdapter.getInitialState(initialKeyedLoadState);
/** @public Part of what each keyed slice offers. */
export const getProgramMilestonesError = (state: ProgramMilestonesState) => state.error;

/**
 * There is a single request action, `latestOrAll`; no separate actions for a full load and a
 * refresh as in `loadFamily`.
 */
export const programMilestoneLoads = keyedLoadFamily({
  latestOrAll: actions.LoadLatestProgramMilestonesOrAll,
  success: actions.LoadProgramMilestonesSuccess,
  error: actions.LoadProgramMilestonesError,
  records: ({ milestones }) => milestones,
  // The programme, not the run: two runs of the same programme share this key and its milestones.
  keyOf: ({ program_id }) => program_id,
});

/**
 * The keyed load handlers are the whole reducer; milestones aren't edited here.
 */
const updateProgramMilestones = keyedLoadHandlers(programMilestoneLoads, programMilestoneAdapter);
export const programMilestoneReducer = createSliceReducer(initialProgramMilestonesState, updateProgramMilestones);

export type ProgramMilestoneProgressState = KeyedLoadState<ProgramMilestoneProgress>;
/**
 * Keyed by `id`, which the handler for a chosen reward relies on when it looks a record up by
 * `userMilestoneID`.
 */
export const programMilestoneProgressAdapter = createEntityAdapter<ProgramMilestoneProgress>();
export const initialProgramMilestoneProgressState: ProgramMilestoneProgressState =
  programMilestoneProgressAdapter.getInitialState(initialKeyedLoadState);

export const programMilestoneProgressLoads = keyedLoadFamily({
  latestOrAll: actions.LoadLatestProgramMilestoneProgressOrAll,
  success: actions.LoadProgramMilestoneProgressSuccess,
  error: actions.LoadProgramMilestoneProgressError,
  records: ({ milestoneProgress }) => milestoneProgress,
  // The run, not the programme: progress in a second run has a key of its own and isn't mixed up
  // with the first.
  keyOf: ({ user_program_entry_id }) => user_program_entry_id,
});

export const programMilestoneProgressReducer = createSliceReducer(
  initialProgramMilestoneProgressState,
  keyedLoadHandlers(programMilestoneProgressLoads, programMilestoneProgressAdapter),
  on(actions.SelectProgramRewardSuccess, (state: ProgramMilestoneProgressState, { userMilestoneID, rewardID }) => {
    // Undefined if this progress hasn't been loaded; the answer has only two ids, too little to
    // build a record from.
    const progress = state.entities[userMilestoneID];
    // Builds a new record instead of changing the stored one, since state must not be mutated. For
    // unknown progress the list is empty, and there is no record to confirm.
    const chosen = progress ? [new ProgramMilestoneProgress({ ...progress, reward_selection_id: rewardID })] : [];
    return confirmChange(programMilestoneProgressAdapter, chosen, state);
  }),
);

export type ProgramProgressState = KeyedLoadState<ProgramProgress>;
/** Two runs of a programme may share a month, and the records' own ids with it. */
export const programProgressAdapter = createEntityAdapter<ProgramProgress>({
  // Record 3 of run 7 is stored as `7/3` and record 3 of run 8 as `8/3`; with the plain id one
  // would replace the other. A lookup in `entities` needs this joined text, as the bare id finds
  // nothing.
  selectId: ({ user_program_entry_id, id }) => `${user_program_entry_id}/${id}`,
});
export const initialProgramProgressState: ProgramProgressState =
  programProgressAdapter.getInitialState(initialKeyedLoadState);
/** @public Part of what each keyed slice offers. */
export const getProgramProgressError = (state: ProgramProgressState) => state.error;

/**
 * The load key is the run alone, while a record's key is the run and the id: one load brings in
 * many records.
 */
export const programProgressLoads = keyedLoadFamily({
  latestOrAll: actions.LoadLatestProgramProgressOrAll,
  success: actions.LoadProgramProgressSuccess,
  error: actions.LoadProgramProgressError,
  records: ({ programProgress }) => programProgress,
  keyOf: ({ user_program_entry_id }) => user_program_entry_id,
});

/**
 * Nothing but loads changes this slice, so the joined key is made in one place, the adapter.
 */
const updateProgramProgress = keyedLoadHandlers(programProgressLoads, programProgressAdapter);
export const programProgressReducer = createSliceReducer(initialProgramProgressState, updateProgramProgress);

export type ProgramGoalsState = KeyedLoadState<ProgramGoal>;
/**
 * Goals have the default key, their `id`, and don't need the joined one of the monthly progress.
 */
export const programGoalsAdapter = createEntityAdapter<ProgramGoal>();
export const initialProgramGoalsState: ProgramGoalsState = programGoalsAdapter.getInitialState(initialKeyedLoadState);

export const programGoalsLoads = keyedLoadFamily({
  latestOrAll: actions.LoadLatestProgramGoalsOrAll,
  success: actions.LoadProgramGoalsSuccess,
  error: actions.LoadProgramGoalsError,
  records: ({ programGoals }) => programGoals,
  // Goals belong to a run, so a user who starts the programme again has a separate load for the
  // new run.
  keyOf: ({ user_program_entry_id }) => user_program_entry_id,
});

/**
 * Only the success of a save is listed, not the request: goals on screen keep their old values
 * until the server has answered.
 */
export const programGoalsReducer = createSliceReducer(
  initialProgramGoalsState,
  keyedLoadHandlers(programGoalsLoads, programGoalsAdapter),
  writeHandlers(programGoalsAdapter, ProgramGoal, { saveSuccess: [actions.SaveProgramGoalsSuccess] }),
);

export type ProgramRewardsState = KeyedLoadState<ProgramReward>;
export const programRewardsAdapter = createEntityAdapter<ProgramReward>();
export const initialProgramRewardsState: ProgramRewardsState =
  programRewardsAdapter.getInitialState(initialKeyedLoadState);
/** @public Part of what each keyed slice offers. */
export const getProgramRewardsError = (state: ProgramRewardsState) => state.error;

/**
 * Same shape as the milestones' family, as rewards too are described per programme.
 */
export const programRewardsLoads = keyedLoadFamily({
  latestOrAll: actions.LoadLatestProgramRewardsOrAll,
  success: actions.LoadProgramRewardsSuccess,
  error: actions.LoadProgramRewardsError,
  records: ({ programRewards }) => programRewards,
  // What a user has chosen isn't here: it is kept as `reward_selection_id` in the milestone
  // progress.
  keyOf: ({ program_id }) => program_id,
});

/**
 * Choosing a reward leaves this slice as it is; the handlers for loads are all it has.
 */
const updateProgramRewards = keyedLoadHandlers(programRewardsLoads, programRewardsAdapter);
export const programRewardsReducer = createSliceReducer(initialProgramRewardsState, updateProgramRewards);
