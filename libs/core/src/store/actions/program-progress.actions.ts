/*
 * Describes the loads of a programme's milestones and rewards, and of an entry's milestone
 * progress, programme progress and goals, together with two writes: choosing a reward and saving
 * goals. Each load is asked for with a key, and both its success and its error repeat that key.
 * Loads for several programmes or entries can therefore overlap and still be told apart when they
 * end. A load's success also holds the time of the request as a number, while the outcomes of the
 * writes carry neither a key nor a time.
 */
import { Action } from '@ngrx/store';
import { ProgramRecordID } from '../../classes/programs/program';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { ProgramReward } from '../../classes/programs/program-reward';

/**
 * One request covers both the latest and the full load, and the success type does not say which of
 * them took place, so a reducer cannot learn from the action whether the list is complete.
 */
export const LOAD_LATEST_PROGRAM_MILESTONES_OR_ALL = '[PROGRAM_MILESTONE] LOAD_LATEST_PROGRAM_MILESTONES_OR_ALL';
export const LOAD_PROGRAM_MILESTONES_SUCCESS = '[PROGRAM_MILESTONE] LOAD_PROGRAM_MILESTONES_SUCCESS';
export const LOAD_PROGRAM_MILESTONES_ERROR = '[PROGRAM_MILESTONE] LOAD_PROGRAM_MILESTONES_ERROR';

export const LOAD_LATEST_PROGRAM_MILESTONE_PROGRESS_OR_ALL =
  '[PROGRAM_MILESTONE_PROGRESS] LOAD_LATEST_PROGRAM_MILESTONE_PROGRESS_OR_ALL';
export const LOAD_PROGRAM_MILESTONE_PROGRESS_SUCCESS =
  '[PROGRAM_MILESTONE_PROGRESS] LOAD_PROGRAM_MILESTONE_PROGRESS_SUCCESS';
export const LOAD_PROGRAM_MILESTONE_PROGRESS_ERROR =
  '[PROGRAM_MILESTONE_PROGRESS] LOAD_PROGRAM_MILESTONE_PROGRESS_ERROR';
export const SELECT_PROGRAM_REWARD = '[PROGRAM_MILESTONE_PROGRESS] SELECT_PROGRAM_REWARD';
export const SELECT_PROGRAM_REWARD_SUCCESS = '[PROGRAM_MILESTONE_PROGRESS] SELECT_PROGRAM_REWARD_SUCCESS';
export const SELECT_PROGRAM_REWARD_ERROR = '[PROGRAM_MILESTONE_PROGRESS] SELECT_PROGRAM_REWARD_ERROR';

export const LOAD_LATEST_PROGRAM_PROGRESS_OR_ALL = '[PROGRAM_PROGRESS] LOAD_LATEST_PROGRAM_PROGRESS_OR_ALL';
export const LOAD_PROGRAM_PROGRESS_SUCCESS = '[PROGRAM_PROGRESS] LOAD_PROGRAM_PROGRESS_SUCCESS';
export const LOAD_PROGRAM_PROGRESS_ERROR = '[PROGRAM_PROGRESS] LOAD_PROGRAM_PROGRESS_ERROR';

export const LOAD_LATEST_PROGRAM_GOALS_OR_ALL = '[PROGRAM_GOAL] LOAD_LATEST_PROGRAM_GOALS_OR_ALL';
export const LOAD_PROGRAM_GOALS_SUCCESS = '[PROGRAM_GOAL] LOAD_PROGRAM_GOALS_SUCCESS';
export const LOAD_PROGRAM_GOALS_ERROR = '[PROGRAM_GOAL] LOAD_PROGRAM_GOALS_ERROR';
export const SAVE_PROGRAM_GOALS = '[PROGRAM_GOAL] SAVE_PROGRAM_GOALS';
export const SAVE_PROGRAM_GOALS_SUCCESS = '[PROGRAM_GOAL] SAVE_PROGRAM_GOALS_SUCCESS';
export const SAVE_PROGRAM_GOALS_ERROR = '[PROGRAM_GOAL] SAVE_PROGRAM_GOALS_ERROR';

export const LOAD_LATEST_PROGRAM_REWARDS_OR_ALL = '[PROGRAM_REWARD] LOAD_LATEST_PROGRAM_REWARDS_OR_ALL';
export const LOAD_PROGRAM_REWARDS_SUCCESS = '[PROGRAM_REWARD] LOAD_PROGRAM_REWARDS_SUCCESS';
export const LOAD_PROGRAM_REWARDS_ERROR = '[PROGRAM_REWARD] LOAD_PROGRAM_REWARDS_ERROR';

/** `key` is a programme's id. */
export class LoadLatestProgramMilestonesOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_MILESTONES_OR_ALL;
  constructor(readonly key: ProgramRecordID) {}
}

export class LoadProgramMilestonesSuccess implements Action {
  readonly type = LOAD_PROGRAM_MILESTONES_SUCCESS;
  /**
   * The key stands beside the list because an empty list could not show where it belongs: with no
   * milestones and the key of programme A, a reducer can still mark A as loaded and leave B alone.
   */
  constructor(
    readonly milestones: ProgramMilestone[],
    readonly key: ProgramRecordID,
    readonly requestedAt: number,
  ) {}
}

export class LoadProgramMilestonesError implements Action {
  readonly type = LOAD_PROGRAM_MILESTONES_ERROR;
  /**
   * Keep the order, error first and key second: the first parameter is unknown and accepts any
   * value, so the compiler would not object to a key in its place.
   */
  constructor(
    readonly error: unknown,
    readonly key: ProgramRecordID,
  ) {}
}

/** `key` is an entry's id. */
export class LoadLatestProgramMilestoneProgressOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_MILESTONE_PROGRESS_OR_ALL;
  /**
   * An entry's id and a programme's id share the type ProgramRecordID, so the compiler does not
   * notice when the wrong one is passed.
   */
  constructor(readonly key: ProgramRecordID) {}
}

export class LoadProgramMilestoneProgressSuccess implements Action {
  readonly type = LOAD_PROGRAM_MILESTONE_PROGRESS_SUCCESS;
  /**
   * If a later load asks for changes since requestedAt, the moment of the request is the one that
   * loses nothing: with a request at 1000, a change at 1200 and an answer at 1400, starting again
   * from 1400 would skip the change.
   */
  constructor(
    readonly milestoneProgress: ProgramMilestoneProgress[],
    readonly key: ProgramRecordID,
    readonly requestedAt: number,
  ) {}
}

export class LoadProgramMilestoneProgressError implements Action {
  readonly type = LOAD_PROGRAM_MILESTONE_PROGRESS_ERROR;
  constructor(
    readonly error: unknown,
    readonly key: ProgramRecordID,
  ) {}
}

export class SelectProgramReward implements Action {
  readonly type = SELECT_PROGRAM_REWARD;
  /**
   * Both ids have the same type, so swapped arguments still compile; the user's milestone comes
   * first, the reward second.
   */
  constructor(
    readonly userMilestoneID: ProgramRecordID,
    readonly rewardID: ProgramRecordID,
  ) {}
}

export class SelectProgramRewardSuccess implements Action {
  readonly type = SELECT_PROGRAM_REWARD_SUCCESS;
  /**
   * Repeats the two ids and brings no updated record, so a handler that wants to show the choice
   * has to find the record by userMilestoneID.
   */
  constructor(
    readonly userMilestoneID: ProgramRecordID,
    readonly rewardID: ProgramRecordID,
  ) {}
}

export class SelectProgramRewardError implements Action {
  readonly type = SELECT_PROGRAM_REWARD_ERROR;
  /**
   * Holds neither of the two ids, so the action alone does not tell which choice failed.
   */
  constructor(readonly error: unknown) {}
}

/** `key` is an entry's id. */
export class LoadLatestProgramProgressOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_PROGRESS_OR_ALL;
  constructor(readonly key: ProgramRecordID) {}
}

export class LoadProgramProgressSuccess implements Action {
  readonly type = LOAD_PROGRAM_PROGRESS_SUCCESS;
  /**
   * A list even though the key names a single entry; the type allows none, one or several records.
   */
  constructor(
    readonly programProgress: ProgramProgress[],
    readonly key: ProgramRecordID,
    readonly requestedAt: number,
  ) {}
}

export class LoadProgramProgressError implements Action {
  readonly type = LOAD_PROGRAM_PROGRESS_ERROR;
  /**
   * With the key, a failure can be noted for one entry without touching what is held for the
   * others.
   */
  constructor(
    readonly error: unknown,
    readonly key: ProgramRecordID,
  ) {}
}

/** `key` is an entry's id. */
export class LoadLatestProgramGoalsOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_GOALS_OR_ALL;
  constructor(readonly key: ProgramRecordID) {}
}

export class LoadProgramGoalsSuccess implements Action {
  readonly type = LOAD_PROGRAM_GOALS_SUCCESS;
  constructor(
    readonly programGoals: ProgramGoal[],
    readonly key: ProgramRecordID,
    readonly requestedAt: number,
  ) {}
}

export class LoadProgramGoalsError implements Action {
  readonly type = LOAD_PROGRAM_GOALS_ERROR;
  constructor(
    readonly error: unknown,
    readonly key: ProgramRecordID,
  ) {}
}

export class SaveProgramGoals implements Action {
  readonly type = SAVE_PROGRAM_GOALS;
  /**
   * The entry is named separately, so that an empty list of goals still says whose goals are
   * meant. All goals travel in one action and share one outcome.
   */
  constructor(
    readonly userProgramEntryID: ProgramRecordID,
    readonly programGoals: ProgramGoal[],
  ) {}
}

export class SaveProgramGoalsSuccess implements Action {
  readonly type = SAVE_PROGRAM_GOALS_SUCCESS;
  /**
   * Unlike the success of the load it has no key, so a handler that files goals by entry has to
   * get the entry's id in another way.
   */
  constructor(readonly programGoals: ProgramGoal[]) {}
}

export class SaveProgramGoalsError implements Action {
  readonly type = SAVE_PROGRAM_GOALS_ERROR;
  /**
   * One error stands for the whole save and does not say which goal caused it.
   */
  constructor(readonly error: unknown) {}
}

/** `key` is a programme's id. */
export class LoadLatestProgramRewardsOrAll implements Action {
  readonly type = LOAD_LATEST_PROGRAM_REWARDS_OR_ALL;
  constructor(readonly key: ProgramRecordID) {}
}

export class LoadProgramRewardsSuccess implements Action {
  readonly type = LOAD_PROGRAM_REWARDS_SUCCESS;
  /**
   * The key is a programme's id here, as in the request, so rewards must not be filed under an
   * entry.
   */
  constructor(
    readonly programRewards: ProgramReward[],
    readonly key: ProgramRecordID,
    readonly requestedAt: number,
  ) {}
}

export class LoadProgramRewardsError implements Action {
  readonly type = LOAD_PROGRAM_REWARDS_ERROR;
  constructor(
    readonly error: unknown,
    readonly key: ProgramRecordID,
  ) {}
}
