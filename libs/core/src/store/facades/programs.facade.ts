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
  // what is under way, until it is answered
  private readonly startsByProgram = new Map<ProgramRecordID, Promise<Outcome<ProgramEntry>>>();
  private readonly goalsByEntry = new Map<ProgramRecordID, readonly ProgramGoal[]>();
  private readonly choicesByMilestone = new Map<ProgramRecordID, object>();

  readonly allPrograms$ = this.store.select(selectors.selectAllProgramsRaw);
  readonly allProgramEntries$ = this.store.select(selectors.selectAllProgramEntriesRaw);
  readonly programsLoading$ = this.store.select(selectors.getProgramsLoading);
  readonly programsLoaded$ = this.store.select(selectors.getProgramsLoaded);
  readonly programEntriesLoading$ = this.store.select(selectors.getProgramEntriesLoading);
  readonly programEntriesLoaded$ = this.store.select(selectors.getProgramEntriesLoaded);
  readonly programListFailed$ = this.store.select(selectors.getProgramListFailed);
  readonly programGoalsLoaded$ = this.store.select(progressSelectors.getProgramGoalsLoaded);
  readonly lastCreatedProgramEntryID$ = this.store.select(selectors.getLastCreatedProgramEntryID);
  readonly startProgramError$ = this.store.select(selectors.getStartProgramError);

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
  readonly getProgramRequirements$ = (entry?: ProgramEntry) => this.query.getProgramRequirements(entry);

  /** Until then, an entry without goals may well have some in the back end. */
  readonly getProgramGoalsLoadedFor$ = (entryID: ProgramRecordID) =>
    this.store.select(root => !!progressSelectors.getProgramGoalsAnswered(root)[entryID]);
  readonly getMilestoneProgressUpToDate$ = (entryID: ProgramRecordID) =>
    this.store.select(root => !!progressSelectors.getProgramMilestoneProgressUpToDate(root)[entryID]);
  readonly getEverythingUpToDate$ = (entry: ProgramEntry) =>
    this.store.select(root => progressSelectors.isProgramUpToDate(root, entry));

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

  saveProgramGoals(
    userProgramEntryID: ProgramRecordID,
    programGoals: readonly ProgramGoal[],
  ): Promise<Outcome<ProgramGoal[]>> {
    const save = new progressActions.SaveProgramGoals(userProgramEntryID, recordsFrom(ProgramGoal, programGoals));
    const answer = this.writes.send(save, progressActions.SaveProgramGoalsSuccess, 'programGoals');
    return keepUntilAnswered(this.goalsByEntry, userProgramEntryID, save.programGoals, answer);
  }

  /** The store doesn't hold them yet. */
  getProgramGoalsUnderWay(userProgramEntryID: ProgramRecordID): readonly ProgramGoal[] | undefined {
    return this.goalsByEntry.get(userProgramEntryID);
  }

  selectProgramReward(userMilestoneID: ProgramRecordID, rewardID: ProgramRecordID): Promise<Outcome<ProgramRecordID>> {
    const select = new progressActions.SelectProgramReward(userMilestoneID, rewardID);
    const answer = this.writes.send(select, progressActions.SelectProgramRewardSuccess, 'rewardID');
    return keepUntilAnswered(this.choicesByMilestone, userMilestoneID, select, answer);
  }

  isRewardChoiceUnderWay(userMilestoneID: ProgramRecordID): boolean {
    return this.choicesByMilestone.has(userMilestoneID);
  }

  /** Once at a time: its row may be drawn anew, and tapped again, before the answer is there. */
  startProgram(programID: ProgramRecordID): Promise<Outcome<ProgramEntry>> {
    const underWay = this.startsByProgram.get(programID);
    if (underWay) {
      return underWay;
    }
    const answer = this.writes.send(new actions.StartProgram(programID), actions.StartProgramSuccess, 'programEntry');
    return keepUntilAnswered(this.startsByProgram, programID, answer, answer);
  }

  clearLastCreatedProgramEntryID(): void {
    this.store.dispatch(new actions.ClearLastCreatedProgramEntryID());
  }

  /** Its configuration stays out of the store. */
  addProgramEntry({ config: _config, ...values }: ProgramEntry): void {
    this.store.dispatch(new actions.LoadLatestProgramEntriesSuccess([new ProgramEntry(values)]));
  }
}

/** A newer value of the same key stays. */
function keepUntilAnswered<K, V, T>(kept: Map<K, V>, key: K, value: V, answer: Promise<T>): Promise<T> {
  kept.set(key, value);
  return answer.finally(() => {
    if (kept.get(key) === value) {
      kept.delete(key);
    }
  });
}
