/*
 * Loads programmes, the user's entries and the details that hang on either, and sends the user's
 * writes: starting a programme, saving goals and choosing a reward. Programmes and entries are
 * loaded as whole lists; milestones and rewards are loaded by programme ID, and progress and goals
 * by entry ID. Loads and writes that touch the same records are tied together by a shared string,
 * so that they don't overtake one another. Refusals end in a notice to the user.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map } from 'rxjs';
import { ProgramRecordID } from '../../classes/programs/program';
import { ProgramsService } from '../../services/programs/programs.service';
import { ofAction } from '../actions/action';
import * as progressActions from '../actions/program-progress.actions';
import * as actions from '../actions/programs.actions';
import { errorNotice } from '../error-notice';
import { keyedLoadEffect } from '../loads/keyed-loads';
import { loadEffects } from '../loads/load-effects';
import * as progressSlices from '../reducers/program-progress.reducer';
import { programEntryLoads, programLoads } from '../reducers/programs.reducer';
import * as progressSelectors from '../selectors/program-progress.selectors';
import * as selectors from '../selectors/programs.selectors';
import { writeEffect } from '../changes/write-effects';

/** A choice names only the milestone, while the progress on milestones is loaded for a whole run. */
const REWARD_CHOICES = 'program-reward-choices';

/**
 * Entry 1 gives `program-goals-1`. The load and the save of goals must both use this function:
 * with differing strings, a load begun before a save could bring back the old goals.
 */
const goalsOf = (entryID: ProgramRecordID) => `program-goals-${entryID}`;

@Injectable()
export class ProgramsEffect {
  private readonly actions$ = inject(Actions);
  private readonly service = inject(ProgramsService);

  private readonly programs = loadEffects(programLoads, {
    all: user => this.service.listPrograms(user),
    latest: (user, since) => this.service.listProgramsSinceDate(user, since),
    getLoaded: selectors.getProgramsLoaded,
    getLastLoaded: selectors.getProgramsLastLoaded,
  });
  /**
   * The three public fields read `programs` during construction and so must come after it.
   */
  readonly loadAllPrograms$ = this.programs.all$;
  readonly loadLatestPrograms$ = this.programs.latest$;
  readonly loadLatestProgramsOrAll$ = this.programs.latestOrAll$;

  private readonly entries = loadEffects(programEntryLoads, {
    all: user => this.service.listProgramEntries(user),
    latest: (user, since) => this.service.listProgramEntriesSinceDate(user, since),
    getLoaded: selectors.getProgramEntriesLoaded,
    getLastLoaded: selectors.getProgramEntriesLastLoaded,
  });
  readonly loadAllProgramEntries$ = this.entries.all$;
  readonly loadLatestProgramEntries$ = this.entries.latest$;
  readonly loadLatestProgramEntriesOrAll$ = this.entries.latestOrAll$;

  readonly loadProgramMilestones$ = keyedLoadEffect(progressSlices.programMilestoneLoads, {
    all: (user, programID) => this.service.listMilestones(user, programID),
    latest: (user, programID, since) => this.service.listMilestonesSinceDate(user, programID, since),
    getLastLoaded: progressSelectors.getProgramMilestonesLastLoaded,
  });

  readonly loadProgramMilestoneProgress$ = keyedLoadEffect(progressSlices.programMilestoneProgressLoads, {
    all: (user, entryID) => this.service.listProgramMilestoneProgress(user, entryID),
    latest: (user, entryID, since) => this.service.listProgramMilestoneProgressSinceDate(user, entryID, since),
    getLastLoaded: progressSelectors.getProgramMilestoneProgressLastLoaded,
    // Has to be the same constant as the `recordId` of `selectProgramReward$`, as that is what
    // links this load to the choices.
    writtenAs: () => REWARD_CHOICES,
  });

  readonly loadProgramProgress$ = keyedLoadEffect(progressSlices.programProgressLoads, {
    all: (user, entryID) => this.service.listProgramProgress(user, entryID),
    latest: (user, entryID, since) => this.service.listProgramProgressSinceDate(user, entryID, since),
    getLastLoaded: progressSelectors.getProgramProgressLastLoaded,
  });

  readonly loadProgramGoals$ = keyedLoadEffect(progressSlices.programGoalsLoads, {
    all: (user, entryID) => this.service.listProgramGoals(user, entryID),
    latest: (user, entryID, since) => this.service.listProgramGoalsSinceDate(user, entryID, since),
    getLastLoaded: progressSelectors.getProgramGoalsLastLoaded,
    writtenAs: goalsOf,
  });

  readonly loadProgramRewards$ = keyedLoadEffect(progressSlices.programRewardsLoads, {
    all: (user, programID) => this.service.listProgramRewards(user, programID),
    latest: (user, programID, since) => this.service.listProgramRewardsSinceDate(user, programID, since),
    getLastLoaded: progressSelectors.getProgramRewardsLastLoaded,
  });

  /**
   * Undefined until the first start. It holds the action object and is compared by identity, so
   * two starts of the same programme still count as different.
   */
  private newestStart?: actions.StartProgram;

  /** Only the newest start reports its outcome. An overtaken one may have made an entry all the same, which is kept. */
  readonly startProgram = writeEffect(actions.StartProgram, {
    call: (start, user) => {
      // Set before the request is made, so an answer to an earlier start already finds itself
      // overtaken.
      this.newestStart = start;
      return this.service.startProgram(user, start.programID);
    },
    // With starts of programmes 10 and 20 in quick succession, the answer for 10 no longer matches
    // `newestStart`. Its entry is then added as if a load had brought it, and the last created ID
    // is not touched.
    success: (entry, start) =>
      start === this.newestStart
        ? new actions.StartProgramSuccess(entry)
        : new actions.LoadLatestProgramEntriesSuccess([entry]),
    // An overtaken start must not put its error in the place of the newest one's outcome, so it
    // gives the notice directly. The newest gets its notice from `notifyOfRefusal$`, which makes
    // one notice for either case.
    error: (error, start) => (start === this.newestStart ? new actions.StartProgramError(error) : errorNotice()),
  });

  readonly saveProgramGoals$ = writeEffect(progressActions.SaveProgramGoals, {
    call: ({ userProgramEntryID, programGoals }, user) =>
      this.service.updateProgramGoals(user, userProgramEntryID, programGoals),
    success: goals => new progressActions.SaveProgramGoalsSuccess(goals),
    error: error => new progressActions.SaveProgramGoalsError(error),
    // Takes the entry's ID from the action, so saves for different entries have different record
    // IDs.
    recordId: ({ userProgramEntryID }) => goalsOf(userProgramEntryID),
  });

  readonly selectProgramReward$ = writeEffect(progressActions.SelectProgramReward, {
    call: ({ userMilestoneID, rewardID }, user) => this.service.selectReward(user, userMilestoneID, rewardID),
    // The back end's choice goes first. If its answer leaves `reward_selection_id` null or
    // undefined, the reward that was asked for is stored: a choice of 21 stays 21.
    success: (selection, { userMilestoneID, rewardID }) =>
      new progressActions.SelectProgramRewardSuccess(userMilestoneID, selection.reward_selection_id ?? rewardID),
    error: error => new progressActions.SelectProgramRewardError(error),
    // One constant for every milestone, because the load that it is tied to covers the milestones
    // of a whole run.
    recordId: () => REWARD_CHOICES,
  });

  /** The goals' editor has closed by now, and the other screens just look as before. */
  readonly notifyOfRefusal$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(
        actions.StartProgramError,
        progressActions.SaveProgramGoalsError,
        progressActions.SelectProgramRewardError,
      ),
      map(() => errorNotice()),
    ),
  );
}
