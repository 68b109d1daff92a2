import { TaskType } from './task-types';
import { DailyType } from './user-enums';

type Maxes = Partial<Record<TaskType, number>> & Record<TaskType.Reachout, number>;

/** The most tasks of a kind that a day shows, by the user's daily intensity; other kinds show up to 100. */
export const DAILY_MAXES: Readonly<Record<DailyType, Maxes>> = {
  [DailyType.EasyDoesIt]: {
    [TaskType.Reachout]: 5,
    [TaskType.Followup]: 10,
    [TaskType.CampaignReachout]: 10,
    [TaskType.CampaignFollowup]: 10,
  },
  [DailyType.CrankItUp]: {
    [TaskType.Reachout]: 10,
    [TaskType.Followup]: 20,
    [TaskType.CampaignReachout]: 20,
    [TaskType.CampaignFollowup]: 20,
  },
  [DailyType.FreightTrain]: {
    [TaskType.Reachout]: 20,
    [TaskType.Followup]: 40,
    [TaskType.CampaignReachout]: 40,
    [TaskType.CampaignFollowup]: 40,
  },
};

export const DEFAULT_DAILY_MAX = 100;

/** An upcoming order joins the day this many days before it expires. */
export const TODAY_AUTOSHIP_DAYS_BACK = 7;
