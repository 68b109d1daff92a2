import { TaskType } from './task-types';
import { DailyType } from './user-enums';

type Maxes = Partial<Record<TaskType, number>> & Record<TaskType.Reachout, number>;

/** The most tasks of a kind that a day shows, by the user's daily intensity. */
export const DAILY_MAXES: Readonly<Record<DailyType, Maxes>> = {
  [DailyType.EasyDoesIt]: { [TaskType.Reachout]: 5 },
  [DailyType.CrankItUp]: { [TaskType.Reachout]: 10 },
  [DailyType.FreightTrain]: { [TaskType.Reachout]: 20 },
};

export const DEFAULT_DAILY_MAX = 100;

/** An upcoming order joins the day this many days before it expires. */
export const TODAY_AUTOSHIP_DAYS_BACK = 7;
