/*
 * Answers questions about programmes by filtering and joining slices of the store as live streams.
 * Milestones, progress, goals and a programme's rewards pass through whereKnown, which stays
 * silent until their key has been loaded; rewards looked up by milestone do not wait. Entries are
 * found by firstEntry, which adds the programme's config that the reward texts are built from.
 * Joins use combineLatest, so they first emit when each part has a value and again whenever one
 * changes. Counting and wording are left to the milestone rules.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { EMPTY, Observable, combineLatest, filter, map, of, switchMap } from 'rxjs';
import { Program, ProgramRecordID } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { ProgramRequirement } from '../../classes/programs/program-requirement';
import { ProgramReward } from '../../classes/programs/program-reward';
import { REWARD_IMAGE } from '../../constants/programs/reward-image';
import * as rules from '../../services/programs/milestone-rules';
import { isRunning } from '../../services/programs/program-dates';
import { withConfig } from '../../services/programs/program-rules';
import { groupBy } from '../../utils/group-by';
import { KnownRecords } from '../loads/keyed-loads';
import * as progressSelectors from '../selectors/program-progress.selectors';
import * as selectors from '../selectors/programs.selectors';

const ACHIEVED_REWARD_IMAGE = '/assets/img/programs/rewards-achieved.svg';

/**
 * One item per milestone; a milestone without progress stays in the list with an empty array.
 */
export interface MilestoneWithProgress {
  milestone: ProgramMilestone;
  milestoneProgress: ProgramMilestoneProgress[];
}

/**
 * One item per progress record, not per milestone, so a milestone with two records has its rewards
 * listed twice.
 */
export interface MilestoneProgressWithRewards {
  milestoneProgress: ProgramMilestoneProgress;
  rewards: ProgramReward[];
}

/** `title` and `name` are text keys. */
export interface VQxRewardTile {
  title: string;
  name: string;
  isAchieved: boolean;
  imgSrc: string;
}

export interface ProgramRewardWithDetails extends ProgramReward {
  /** All but the numbers are text keys. */
  details: { name: string; title: string; total: number; done: number; status: 'achieved' | 'not_achieved' };
}

/** What the programme screens ask across the slices of programmes. */
@Injectable({ providedIn: 'root' })
export class ProgramsQuery {
  private readonly store = inject(Store);

  private readonly entries$ = this.store.select(selectors.selectAllProgramEntriesRaw);
  /**
   * The known streams carry the loaded keys beside the records, which is how whereKnown tells
   * "none" from "not loaded yet".
   */
  private readonly milestones$ = this.store.select(progressSelectors.getKnownProgramMilestones);
  private readonly milestoneProgress$ = this.store.select(progressSelectors.getKnownProgramMilestoneProgress);
  private readonly progress$ = this.store.select(progressSelectors.getKnownProgramProgress);
  private readonly goals$ = this.store.select(progressSelectors.getKnownProgramGoals);
  private readonly rewards$ = this.store.select(progressSelectors.getKnownProgramRewards);
  /**
   * A plain list without keys. Rewards are loaded by programme, so a question by milestone has no
   * key to wait for and works with whatever is there.
   */
  private readonly rewardsSoFar$ = this.store.select(progressSelectors.selectAllProgramRewardsRaw);

  getProgram(programID: ProgramRecordID): Observable<Program | undefined> {
    return this.store.select(selectors.selectEntitiesProgram).pipe(map(programs => programs[programID]));
  }

  /**
   * Needs the exact name, letter case included, and emits undefined while no programme has it.
   */
  getProgramByName(name: string): Observable<Program | undefined> {
    return this.store
      .select(selectors.selectAllProgramsRaw)
      .pipe(map(programs => programs.find(program => program.name === name)));
  }

  getProgramEntryByID(entryID: ProgramRecordID): Observable<ProgramEntry | undefined> {
    return this.firstEntry(({ id }) => id === entryID);
  }

  /** The run that the user is in now. */
  getProgramEntryByProgramID(programID: ProgramRecordID): Observable<ProgramEntry | undefined> {
    // Of several matching entries the first in the store's order wins. An entry without a
    // programme is passed over.
    return this.firstEntry(entry => entry.program?.id === programID && !!entry.is_eligible && isRunning(entry));
  }

  getProgramMilestones(programID: ProgramRecordID): Observable<ProgramMilestone[]> {
    return whereKnown(this.milestones$, 'program_id', programID);
  }

  getProgramMilestoneProgress(entryID: ProgramRecordID): Observable<ProgramMilestoneProgress[]> {
    return whereKnown(this.milestoneProgress$, 'user_program_entry_id', entryID);
  }

  getProgramProgress(entryID: ProgramRecordID): Observable<ProgramProgress[]> {
    return whereKnown(this.progress$, 'user_program_entry_id', entryID);
  }

  /** The earliest month first: the editor numbers them by their place. */
  getProgramGoals(entryID: ProgramRecordID): Observable<ProgramGoal[]> {
    // Sorting in place is harmless here, because the filter in where has already made a new array
    // and the store's own list keeps its order.
    return whereKnown(this.goals$, 'user_program_entry_id', entryID).pipe(
      map(goals => goals.sort((a, b) => a.period - b.period)),
    );
  }

  /**
   * May emit an empty list before the rewards are loaded, so empty does not prove that the
   * milestone has none.
   */
  getProgramRewards(milestoneID: ProgramRecordID): Observable<ProgramReward[]> {
    return where(this.rewardsSoFar$, 'milestone_id', milestoneID);
  }

  getAllProgramRewards(programID: ProgramRecordID): Observable<ProgramReward[]> {
    return whereKnown(this.rewards$, 'program_id', programID);
  }

  /**
   * Without ids the list is empty, not the full set of rewards.
   */
  getMilestonesRewards(milestoneIDs: readonly ProgramRecordID[]): Observable<ProgramReward[]> {
    return where(this.rewardsSoFar$, 'milestone_id', ...milestoneIDs);
  }

  getMilestonesWithProgress({ id, program }: ProgramEntry): Observable<MilestoneWithProgress[]> {
    return combineLatest([this.getProgramMilestones(program.id), this.getProgramMilestoneProgress(id)]).pipe(
      map(([milestones, progress]) => {
        // Progress without a milestone is grouped under undefined and so reaches none of the
        // milestones below.
        const byMilestone = groupBy(progress, ({ milestone }) => milestone?.id);
        return milestones.map(milestone => ({ milestone, milestoneProgress: byMilestone.get(milestone.id) ?? [] }));
      }),
    );
  }

  getProgramMilestonesProgressWithRewards(entryID: ProgramRecordID): Observable<MilestoneProgressWithRewards[]> {
    // EMPTY ends only the inner stream: the outer one keeps listening, and the join starts once
    // the entry arrives in the store.
    const rewards$ = this.getProgramEntryByID(entryID).pipe(
      switchMap(entry => (entry ? this.getAllProgramRewards(entry.program.id) : EMPTY)),
    );
    return combineLatest([this.getProgramMilestoneProgress(entryID), rewards$]).pipe(
      map(([progress, rewards]) => {
        const byMilestone = groupBy(rewards, ({ milestone_id }) => milestone_id);
        // Keeps the order of the progress records. A record without a milestone, or whose
        // milestone has no rewards, gets an empty array.
        return progress.map(record => ({
          milestoneProgress: record,
          rewards: (record.milestone && byMilestone.get(record.milestone.id)) ?? [],
        }));
      }),
    );
  }

  /**
   * Without an entry it answers with an empty list at once and completes, so a screen need not
   * wait. With one, the entry stays as passed, while milestones and progress are followed live.
   */
  getProgramRequirements(entry?: ProgramEntry): Observable<ProgramRequirement[]> {
    if (!entry) {
      return of([]);
    }
    return combineLatest([
      this.getProgramMilestones(entry.program.id),
      this.getProgramMilestoneProgress(entry.id),
    ]).pipe(map(([milestones, progress]) => rules.buildProgramRequirements(entry, milestones, progress)));
  }

  getIsOptionBasedProgramAchieved(entryID: ProgramRecordID): Observable<boolean> {
    // The rule is passed to map directly, and map also hands over the index as a second argument;
    // a second parameter added to the rule would receive that number.
    return this.getProgramMilestoneProgress(entryID).pipe(map(rules.isOptionBasedProgramAchieved));
  }

  /**
   * Uses the config of the entry as passed, so hand in one that came from this query or went
   * through withConfig. A reward's own picture wins; an empty image_url counts as none, and the
   * picture then depends on whether the programme is achieved.
   */
  getProgramVQxRewards({ id, program, config }: ProgramEntry): Observable<VQxRewardTile[]> {
    return combineLatest([this.getAllProgramRewards(program.id), this.getIsOptionBasedProgramAchieved(id)]).pipe(
      map(([rewards, isAchieved]) =>
        rules.getDistinctRewards(rewards).map(reward => ({
          title: rules.getRewardTitle(config),
          name: rules.getRewardName(reward, config),
          isAchieved,
          imgSrc: reward.image_url || (isAchieved ? ACHIEVED_REWARD_IMAGE : REWARD_IMAGE),
        })),
      ),
    );
  }

  /** Silent while the store does not hold the entry. */
  getProgramRewardsWithDetails(entryID: ProgramRecordID): Observable<ProgramRewardWithDetails[]> {
    return this.getProgramEntryByID(entryID).pipe(switchMap(entry => (entry ? this.rewardsWithDetails(entry) : EMPTY)));
  }

  /**
   * These fields offer the plain rules to callers that already have the records. They read nothing
   * from the store, answer at once and do not depend on this.
   */
  readonly buildProgramRequirements = rules.buildProgramRequirements;
  readonly buildProgramRequirementItems = rules.buildProgramRequirementItems;
  readonly getCurrentRequirementsMilestones = rules.getCurrentRequirementsMilestones;
  readonly isOptionBasedProgramAchieved = rules.isOptionBasedProgramAchieved;
  readonly isMonthlyProgramOptionAchieved = rules.isMonthlyProgramOptionAchieved;
  readonly isYearlyProgramOptionAchieved = rules.isYearlyProgramOptionAchieved;
  readonly getMaxProgressOption = rules.getMaxProgressOption;
  readonly getTotalMilestonesDone = rules.getTotalMilestonesDone;
  readonly getTotalMilestones = rules.getTotalMilestones;

  /**
   * Emits again with each change of the list of entries, even if the wanted one stayed the same,
   * because nothing here compares it with the last. A missing entry passes through as undefined
   * without a config.
   */
  private firstEntry(isWanted: (entry: ProgramEntry) => boolean): Observable<ProgramEntry | undefined> {
    return this.entries$.pipe(
      map(entries => entries.find(isWanted)),
      map(entry => entry && withConfig(entry)),
    );
  }

  private rewardsWithDetails({ id, program, config }: ProgramEntry): Observable<ProgramRewardWithDetails[]> {
    return combineLatest([this.getAllProgramRewards(program.id), this.getProgramMilestoneProgress(id)]).pipe(
      map(([rewards, progress]) => {
        // Both numbers come from the progress alone, not from the milestones or rewards: two
        // achieved months of three give a total of 3 and 2 done.
        const total = rules.getTotalMilestones(progress);
        const done = rules.getTotalMilestonesDone(progress);
        // Relies on the total being at least 1: with no progress the rules count 0 of 1, which
        // stays not_achieved, whereas 0 of 0 would read as achieved.
        const status = done === total ? 'achieved' : 'not_achieved';
        const title = rules.getRewardTitle(config);
        // Spreads each reward into a new object, so the details never end up on the store's
        // record. The same details apply to every reward of the entry, apart from the name.
        return rules.getDistinctRewards(rewards).map(reward => ({
          ...reward,
          details: { name: rules.getRewardName(reward, config), title, total, done, status },
        }));
      }),
    );
  }
}

/** The records whose field holds one of the values. */
function where<T, K extends keyof T>(records$: Observable<T[]>, field: K, ...values: T[K][]): Observable<T[]> {
  // Compares without conversion, so 3 does not match '3'. The filter returns a new array in the
  // store's order, which callers may change.
  return records$.pipe(map(records => records.filter(record => values.includes(record[field]))));
}

/** The records of one key. Silent until they have been in once: before that, an empty list would pass for an answer. */
function whereKnown<T, K extends keyof T>(
  known$: Observable<KnownRecords<T>>,
  field: K,
  key: T[K] & ProgramRecordID,
): Observable<T[]> {
  // A key that was loaded without records passes and gives an empty list; a key not loaded yet
  // gives no value at all.
  const records$ = known$.pipe(
    filter(({ keys }) => !!keys[key]),
    map(({ records }) => records),
  );
  // The known records may span several keys, so they still have to be narrowed to this one.
  return where(records$, field, key);
}
