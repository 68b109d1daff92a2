import { TaskType } from './task-types';
import { DailyType } from './user-enums';

/** The most reach-outs that the app puts into a day, by the user's daily intensity. */
export const DAILY_MAXES: Readonly<Record<DailyType, Record<TaskType.Reachout, number>>> = {
  [DailyType.EasyDoesIt]: { [TaskType.Reachout]: 5 },
  [DailyType.CrankItUp]: { [TaskType.Reachout]: 10 },
  [DailyType.FreightTrain]: { [TaskType.Reachout]: 20 },
};

/** An upcoming order joins the day this many days before it expires. */
export const TODAY_AUTOSHIP_DAYS_BACK = 7;
