/*
 * Lets screens read programs, runs and their progress, and ask for loads and writes. Lists and
 * flags are selected straight from the store; lookups with an argument go to `ProgramsQuery`, save
 * for the status lookups, which select for themselves. Load methods dispatch and return nothing,
 * while saving goals, picking a reward and starting a program go through `Writes` and promise an
 * `Outcome`. The one piece of state held here is the map of starts under way.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { ProgramRecordID } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { recordsFrom } from '../../classes/record';
import { Outcome } from '../../utils/outcome';
import * as progressActions from '../actions/program-progress.actions';
import * as actions from '../actions/programs.actions';
import { ProgramsQuery } from '../queries/programs.query';
import * as progressSelectors from '../selectors/program-progress.selectors';
import * as selectors from '../selectors/programs.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class ProgramsFacade {
  private readonly query = inject(ProgramsQuery);
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);
  /**
   * Holds the starts that have no answer yet, by program ID. An entry is set when a start is sent
   * and removed once its promise settles. The facade is provided in root, so the screens that
   * inject it there share this map.
   */
  private readonly startsUnderWay = new Map<ProgramRecordID, Promise<Outcome<ProgramEntry>>>();

  readonly allPrograms$ = this.store.select(selectors.selectAllProgramsRaw);
  readonly allProgramEntries$ = this.store.select(selectors.selectAllProgramEntriesRaw);
  readonly programsLoading$ = this.store.select(selectors.getProgramsLoading);
  readonly programsLoaded$ = this.store.select(selectors.getProgramsLoaded);
  readonly programListStatus$ = this.store.select(selectors.getProgramListStatus);
  readonly programGoalsLoaded$ = this.store.select(progressSelectors.getProgramGoalsLoaded);
  readonly lastCreatedProgramEntryID$ = this.store.select(selectors.getLastCreatedProgramEntryID);
  readonly startProgramError$ = this.store.select(selectors.getStartProgramError);

  /**
   * This and the lookups below are arrow functions in fields, so they keep their `this` when a
   * screen passes them on as plain functions.
   */
  readonly getProgramById$ = (id: ProgramRecordID) => this.query.getProgram(id);
  readonly getProgramByName$ = (name: string) => this.query.getProgramByName(name);
  readonly getProgramEntryById$ = (entryID: ProgramRecordID) => this.query.getProgramEntryByID(entryID);
  readonly getMilestonesByProgramId$ = (programID: ProgramRecordID) => this.query.getProgramMilestones(programID);
  readonly getProgramMilestoneProgress$ = (entryID: ProgramRecordID) => this.query.getProgramMilestoneProgress(entryID);
  readonly getMilestonesWithProgress$ = (entry: ProgramEntry) => this.query.getMilestonesWithProgress(entry);
  readonly getProgramMilestonesProgressWithRewards$ = (entryID: ProgramRecordID) =>
    this.query.getProgramMilestonesProgressWithRewards(entryID);
  readonly getProgramProgress$ = (entryID: ProgramRecordID) => this.query.getProgramProgress(entryID);
  readonly getProgramGoals$ = (entryID: ProgramRecordID) => this.query.getProgramGoals(entryID);
  readonly getProgramRewards$ = (milestoneID: ProgramRecordID) => this.query.getProgramRewards(milestoneID);
  readonly getAllProgramRewards$ = (programID: ProgramRecordID) => this.query.getAllProgramRewards(programID);
  readonly getProgramRewardsWithDetails$ = (entryID: ProgramRecordID) =>
    this.query.getProgramRewardsWithDetails(entryID);
  readonly getProgramVQxRewards$ = (entry: ProgramEntry) => this.query.getProgramVQxRewards(entry);
  readonly getIsOptionBasedProgramAchieved$ = (entryID: ProgramRecordID) =>
    this.query.getIsOptionBasedProgramAchieved(entryID);
  readonly getMilestonesRewards$ = (ids: readonly ProgramRecordID[]) => this.query.getMilestonesRewards(ids);
  /**
   * The entry is optional here, unlike in the other lookups, and `undefined` is passed on to the
   * query as it is.
   */
  readonly getProgramRequirements$ = (entry?: ProgramEntry) => this.query.getProgramRequirements(entry);

  /**
   * An entry without a status gives `undefined`. `select` drops repeats, so a change to another
   * entry's status is not passed on as long as this one's value keeps its reference.
   */
  readonly getProgramGoalsStatus$ = (entryID: ProgramRecordID) =>
    this.store.select(root => progressSelectors.getProgramGoalsStatuses(root)[entryID]);
  readonly getMilestoneProgressStatus$ = (entryID: ProgramRecordID) =>
    this.store.select(root => progressSelectors.getProgramMilestoneProgressStatuses(root)[entryID]);
  /**
   * The selector needs the entry as a second argument, hence the wrapping function. It is run on
   * each state change, and its result is emitted only when it differs from the last one.
   */
  readonly getProgramRunStatus$ = (entry: ProgramEntry) =>
    this.store.select(root => progressSelectors.getProgramRunStatus(root, entry));

  loadLatestProgramsOrAll(): void {
    this.store.dispatch(new actions.LoadLatestProgramsOrAll());
  }

  loadLatestProgramEntriesOrAll(): void {
    this.store.dispatch(new actions.LoadLatestProgramEntriesOrAll());
  }

  loadLatestMilestonesOrAll(programID: ProgramRecordID): void {
    this.store.dispatch(new progressActions.LoadLatestProgramMilestonesOrAll(programID));
  }

  loadLatestMilestoneProgressOrAll(userProgramEntryID: ProgramRecordID): void {
    this.store.dispatch(new progressActions.LoadLatestProgramMilestoneProgressOrAll(userProgramEntryID));
  }

  loadLatestProgramProgressOrAll(userProgramEntryID: ProgramRecordID): void {
    this.store.dispatch(new progressActions.LoadLatestProgramProgressOrAll(userProgramEntryID));
  }

  loadLatestProgramGoalsOrAll(userProgramEntryID: ProgramRecordID): void {
    this.store.dispatch(new progressActions.LoadLatestProgramGoalsOrAll(userProgramEntryID));
  }

  loadLatestProgramRewardsOrAll(programID: ProgramRecordID): void {
    this.store.dispatch(new progressActions.LoadLatestProgramRewardsOrAll(programID));
  }

  /** All that a run's figures are made of, as `getProgramRunStatus$` tells. */
  loadRun({ id, program }: ProgramEntry): void {
    // Two kinds of ID are in play: milestones and rewards are asked for by program, the other
    // three by the user's run. For run 7 of program 3, the first and last calls send 3 and the
    // three between send 7. Both fit `ProgramRecordID`, so the compiler would not notice a swap.
    // The five requests go out without waiting for one another's answers.
    this.loadLatestMilestonesOrAll(program.id);
    this.loadLatestMilestoneProgressOrAll(id);
    this.loadLatestProgramProgressOrAll(id);
    this.loadLatestProgramGoalsOrAll(id);
    this.loadLatestProgramRewardsOrAll(program.id);
  }

  /** Goals that are left out stay as they are. */
  saveProgramGoals(
    userProgramEntryID: ProgramRecordID,
    programGoals: readonly ProgramGoal[],
  ): Promise<Outcome<ProgramGoal[]>> {
    // The promised value is the `programGoals` field of the success action, not the list that was
    // passed in.
    return this.writes.send(
      new progressActions.SaveProgramGoals(userProgramEntryID, recordsFrom(ProgramGoal, programGoals)),
      progressActions.SaveProgramGoalsSuccess,
      'programGoals',
    );
  }

  /**
   * Both arguments have the same type, so their order matters and the compiler does not check it.
   * The outcome carries just the reward's ID.
   */
  selectProgramReward(userMilestoneID: ProgramRecordID, rewardID: ProgramRecordID): Promise<Outcome<ProgramRecordID>> {
    return this.writes.send(
      new progressActions.SelectProgramReward(userMilestoneID, rewardID),
      progressActions.SelectProgramRewardSuccess,
      'rewardID',
    );
  }

  /** Once at a time: its row may be drawn anew, and tapped again, before the answer is there. */
  startProgram(programID: ProgramRecordID): Promise<Outcome<ProgramEntry>> {
    // A second call before the answer gets the promise of the first, so two quick taps on program
    // 5 dispatch one `StartProgram` and both callers see the same outcome.
    const underWay = this.startsUnderWay.get(programID);
    if (underWay) {
      return underWay;
    }
    // `finally` runs on success and on failure, so a failed start does not block the next try. Its
    // callback runs after the current code at the earliest, so the delete cannot come before the
    // `set` below, even where the answer is ready at once.
    const answer = this.writes
      .send(new actions.StartProgram(programID), actions.StartProgramSuccess, 'programEntry')
      .finally(() => this.startsUnderWay.delete(programID));
    // What is kept is the promise that follows `finally`, so by the time a caller sees the outcome
    // the entry is gone and the program can be started again.
    this.startsUnderWay.set(programID, answer);
    return answer;
  }

  /**
   * `lastCreatedProgramEntryID$` gives its present value to each new subscriber, so a screen that
   * has acted on the ID calls this lest it be acted on again.
   */
  clearLastCreatedProgramEntryID(): void {
    this.store.dispatch(new actions.ClearLastCreatedProgramEntryID());
  }

  /** Its configuration stays out of the store. */
  addProgramEntry({ config: _config, ...values }: ProgramEntry): void {
    // The entry goes in through the action that ends a load of the latest entries, as a list of
    // one. Taking the entry apart leaves a plain object, so a new `ProgramEntry` is built from it;
    // the caller's own entry keeps its `config`.
    this.store.dispatch(new actions.LoadLatestProgramEntriesSuccess([new ProgramEntry(values)]));
  }
}
