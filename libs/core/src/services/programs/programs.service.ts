import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Program, ProgramRecordID } from '../../classes/programs/program';
import { ProgramEntry } from '../../classes/programs/program-entry';
import { ProgramGoal } from '../../classes/programs/program-goal';
import { ProgramMilestone, ProgramMilestoneProgress } from '../../classes/programs/program-milestone';
import { ProgramProgress } from '../../classes/programs/program-progress';
import { ProgramReward, ProgramRewardSelection } from '../../classes/programs/program-reward';
import { Values, recordsFrom } from '../../classes/record';
import { MarloBaseService, PathValues } from '../rest/marlo-base.service';
import * as milestones from './milestone-rules';
import * as dates from './program-dates';
import * as eligibility from './program-eligibility';
import * as rules from './program-rules';

/** The firm's incentive programmes and the user's part in them, and the rules that go with them. */
@Injectable({ providedIn: 'root' })
export class ProgramsService extends MarloBaseService {
  readonly endPoints = {
    programs: '/api/v1/{user_pk}/programs',
    programsSinceDate: '/api/v1/{user_pk}/programs?since_date_timestamp={since_date_timestamp}',
    programEntries: '/api/v1/{user_pk}/program-entries',
    programEntriesSinceDate: '/api/v1/{user_pk}/program-entries?since_date_timestamp={since_date_timestamp}',
    programMilestones: '/api/v1/{user_pk}/milestones?program_id={program_id}',
    programMilestonesSinceDate:
      '/api/v1/{user_pk}/milestones?program_id={program_id}&since_date_timestamp={since_date_timestamp}',
    programMilestoneProgress: '/api/v1/{user_pk}/milestone-progress?user_program_entry_id={user_program_entry_id}',
    programMilestoneProgressSinceDate:
      '/api/v1/{user_pk}/milestone-progress?user_program_entry_id={user_program_entry_id}&since_date_timestamp={since_date_timestamp}',
    programProgress: '/api/v1/{user_pk}/total-progress?user_program_entry_id={user_program_entry_id}',
    programProgressSinceDate:
      '/api/v1/{user_pk}/total-progress?user_program_entry_id={user_program_entry_id}&since_date_timestamp={since_date_timestamp}',
    programGoals: '/api/v1/{user_pk}/program-goals?user_program_entry_id={user_program_entry_id}',
    programGoalsSinceDate:
      '/api/v1/{user_pk}/program-goals?user_program_entry_id={user_program_entry_id}&since_date_timestamp={since_date_timestamp}',
    programRewards: '/api/v1/{user_pk}/program-rewards?program_id={program_id}',
    programRewardsSinceDate:
      '/api/v1/{user_pk}/program-rewards?program_id={program_id}&since_date_timestamp={since_date_timestamp}',
    selectReward: '/api/v1/{user_pk}/milestone-progress/{user_milestone_id}',
    startProgram: '/api/v1/{user_pk}/start-program',
  };

  listPrograms(user: MarloUser): Observable<Program[]> {
    return this.records(Program, this.userUrl(this.endPoints.programs, user));
  }

  listProgramsSinceDate(user: MarloUser, sinceDate: string): Observable<Program[]> {
    const url = this.userUrl(this.endPoints.programsSinceDate, user, { since_date_timestamp: sinceDate });
    return this.records(Program, url);
  }

  listProgramEntries(user: MarloUser): Observable<ProgramEntry[]> {
    return this.records(ProgramEntry, this.userUrl(this.endPoints.programEntries, user));
  }

  listProgramEntriesSinceDate(user: MarloUser, sinceDate: string): Observable<ProgramEntry[]> {
    const url = this.userUrl(this.endPoints.programEntriesSinceDate, user, { since_date_timestamp: sinceDate });
    return this.records(ProgramEntry, url);
  }

  listMilestones(user: MarloUser, programID: ProgramRecordID): Observable<ProgramMilestone[]> {
    const url = this.userUrl(this.endPoints.programMilestones, user, { program_id: programID });
    return this.records(ProgramMilestone, url);
  }

  listMilestonesSinceDate(
    user: MarloUser,
    programID: ProgramRecordID,
    sinceDate: string,
  ): Observable<ProgramMilestone[]> {
    const url = this.userUrl(this.endPoints.programMilestonesSinceDate, user, {
      program_id: programID,
      since_date_timestamp: sinceDate,
    });
    return this.records(ProgramMilestone, url);
  }

  listProgramMilestoneProgress(user: MarloUser, entryID: ProgramRecordID): Observable<ProgramMilestoneProgress[]> {
    const url = this.userUrl(this.endPoints.programMilestoneProgress, user, { user_program_entry_id: entryID });
    return this.records(ProgramMilestoneProgress, url);
  }

  listProgramMilestoneProgressSinceDate(
    user: MarloUser,
    entryID: ProgramRecordID,
    sinceDate: string,
  ): Observable<ProgramMilestoneProgress[]> {
    const url = this.userUrl(this.endPoints.programMilestoneProgressSinceDate, user, {
      user_program_entry_id: entryID,
      since_date_timestamp: sinceDate,
    });
    return this.records(ProgramMilestoneProgress, url);
  }

  listProgramProgress(user: MarloUser, entryID: ProgramRecordID): Observable<ProgramProgress[]> {
    const url = this.userUrl(this.endPoints.programProgress, user, { user_program_entry_id: entryID });
    return this.records(ProgramProgress, url, { user_program_entry_id: entryID });
  }

  listProgramProgressSinceDate(
    user: MarloUser,
    entryID: ProgramRecordID,
    sinceDate: string,
  ): Observable<ProgramProgress[]> {
    const url = this.userUrl(this.endPoints.programProgressSinceDate, user, {
      user_program_entry_id: entryID,
      since_date_timestamp: sinceDate,
    });
    return this.records(ProgramProgress, url, { user_program_entry_id: entryID });
  }

  listProgramGoals(user: MarloUser, entryID: ProgramRecordID): Observable<ProgramGoal[]> {
    const url = this.userUrl(this.endPoints.programGoals, user, { user_program_entry_id: entryID });
    return this.records(ProgramGoal, url);
  }

  listProgramGoalsSinceDate(user: MarloUser, entryID: ProgramRecordID, sinceDate: string): Observable<ProgramGoal[]> {
    const url = this.userUrl(this.endPoints.programGoalsSinceDate, user, {
      user_program_entry_id: entryID,
      since_date_timestamp: sinceDate,
    });
    return this.records(ProgramGoal, url);
  }

  listProgramRewards(user: MarloUser, programID: ProgramRecordID): Observable<ProgramReward[]> {
    const url = this.userUrl(this.endPoints.programRewards, user, { program_id: programID });
    return this.records(ProgramReward, url, { program_id: programID });
  }

  listProgramRewardsSinceDate(
    user: MarloUser,
    programID: ProgramRecordID,
    sinceDate: string,
  ): Observable<ProgramReward[]> {
    const url = this.userUrl(this.endPoints.programRewardsSinceDate, user, {
      program_id: programID,
      since_date_timestamp: sinceDate,
    });
    return this.records(ProgramReward, url, { program_id: programID });
  }

  updateProgramGoals(
    user: MarloUser,
    entryID: ProgramRecordID,
    goals: readonly ProgramGoal[],
  ): Observable<ProgramGoal[]> {
    const url = this.userUrl(this.endPoints.programGoals, user, { user_program_entry_id: entryID });
    return this.postRepeatable<Values<ProgramGoal>[]>(url, goals).pipe(map(saved => recordsFrom(ProgramGoal, saved)));
  }

  selectReward(
    user: MarloUser,
    userMilestoneID: ProgramRecordID,
    rewardID: ProgramRecordID,
  ): Observable<ProgramRewardSelection> {
    const url = this.userUrl(this.endPoints.selectReward, user, { user_milestone_id: userMilestoneID });
    return this.patch<Values<ProgramRewardSelection>>(url, { reward_selection_id: rewardID }).pipe(
      map(values => new ProgramRewardSelection(values)),
    );
  }

  startProgram(user: MarloUser, programID: ProgramRecordID): Observable<ProgramEntry> {
    return this.postRepeatable<Values<ProgramEntry>>(this.userUrl(this.endPoints.startProgram, user), {
      program_id: programID,
    }).pipe(map(values => new ProgramEntry(values)));
  }

  readonly getProgramConfig = rules.getProgramConfig;
  readonly getTitleFromProgramName = rules.getTitleFromProgramName;
  readonly getProgramMonthDuration = rules.getProgramMonthDuration;
  readonly getProgramPeriodType = rules.getProgramPeriodType;
  readonly isRepeatingMilestonesProgram = rules.isRepeatingMilestonesProgram;
  readonly getProgramPointsUnits = rules.getProgramPointsUnits;
  readonly getProgramPointsUnitDisplayValue = rules.getProgramPointsUnitDisplayValue;
  readonly getProgramPointsBreakdownUnitDisplayValue = rules.getProgramPointsBreakdownUnitDisplayValue;
  readonly isProgramPointsPlural = rules.isProgramPointsPlural;

  readonly getCurrentPeriod = dates.getCurrentPeriod;
  readonly getProgramPeriods = dates.getProgramPeriods;
  readonly getCurrentProgramPeriod = dates.getCurrentProgramPeriod;
  readonly getProgramStartDate = dates.getProgramStartDate;
  readonly getProgramEndDate = dates.getProgramEndDate;
  readonly getProgramLongDateFormat = dates.getProgramLongDateFormat;
  readonly isPastEndDate = dates.isPastEndDate;

  readonly filterMilestoneProgress = milestones.filterMilestoneProgress;
  readonly isMilestoneAchieved = milestones.isMilestoneAchieved;
  readonly isRewardRecentlyAchieved = milestones.isRewardRecentlyAchieved;
  readonly canChooseMilestoneReward = milestones.canChooseMilestoneReward;
  readonly getDistinctRewards = milestones.getDistinctRewards;
  readonly getRewardTitle = milestones.getRewardTitle;
  readonly getRewardName = milestones.getRewardName;

  readonly isSameCountry = eligibility.isSameCountry;
  readonly getCutoffTimezoneByCountry = eligibility.getCutoffTimezoneByCountry;
  readonly isTitleEligible = eligibility.isTitleEligible;
  readonly isEligibleForProgramByHighestTitle = eligibility.isEligibleForProgramByHighestTitle;
  readonly isEligibleForProgram = eligibility.isEligibleForProgram;
  readonly programHasTitleRequirement = eligibility.programHasTitleRequirement;
  readonly isCompleteProgram = eligibility.isCompleteProgram;
  readonly buildEligiblePrograms = eligibility.buildEligiblePrograms;
  readonly buildCompletePrograms = eligibility.buildCompletePrograms;
  readonly buildAllPrograms = eligibility.buildAllPrograms;

  /** `owner` is for records that do not say themselves what they belong to. */
  private records<T>(record: new (values: Values<T>) => T, url: string, owner?: NoInfer<Values<T>>): Observable<T[]> {
    return this.http
      .get<{ results: Values<T>[] }>(url)
      .pipe(map(({ results }) => results.map(values => new record({ ...values, ...owner }))));
  }

  private userUrl(path: string, user: MarloUser, values?: PathValues): string {
    return this.url(path, { user_pk: user.pk, ...values });
  }
}
