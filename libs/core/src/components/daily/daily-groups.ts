import { Task } from '../../classes/task';
import { CampaignTaskTypes, TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { isToday } from '../../services/calendar-day';
import { keepLast } from '../../services/keep-last';
import { groupBy } from '../../services/group-by';
import { getTaskTypesFromTasks, getTodayScreenTasks } from '../../services/task-days';
import { DailyTaskGroup } from './daily-task-group';

const isCampaignType = (taskType: TaskType): boolean => CampaignTaskTypes.includes(taskType);

/** What the user, not the system, has completed today. */
export function getCompletedToday(tasks: readonly Task[]): Task[] {
  return tasks.filter(task => task.completed && !task.completed_by_marlo && isToday(task.dateCompleted));
}

/**
 * The day's groups: one per kind of task in the fixed order of kinds, then one per campaign.
 * Several screens show the same day at once, so the last answer is kept.
 */
export const getDailyGroups = keepLast((tasks: Task[], dailyType: DailyType | undefined, _today: number) => {
  const selection = getTodayScreenTasks(tasks, dailyType);
  const completedToday = getCompletedToday(tasks);
  const selected = groupBy(selection, task => task.task_type);
  const completed = groupBy(completedToday, task => task.task_type);
  const taskTypes = getTaskTypesFromTasks(selection);

  const typeGroups = taskTypes
    .filter(taskType => !isCampaignType(taskType))
    .map(taskType => toGroup({ id: taskType, taskType }, selected.get(taskType), completed.get(taskType)));
  return taskTypes.some(isCampaignType) ? [...typeGroups, ...getCampaignGroups(selected, completed)] : typeGroups;
});

/** What has been completed today, campaigns first. */
export const getCompletedGroups = keepLast((tasks: Task[], _today: number) => {
  const completedToday = getCompletedToday(tasks);
  const completed = groupBy(completedToday, task => task.task_type);
  const typeGroups = getTaskTypesFromTasks(completedToday)
    .filter(taskType => !isCampaignType(taskType))
    .map(taskType => toGroup({ id: taskType, taskType }, undefined, completed.get(taskType)));
  return [...getCampaignGroups(new Map(), completed), ...typeGroups];
});

type ByType = ReadonlyMap<TaskType, Task[]>;

/** Campaigns stand in the order in which their tasks first name them, open ones before those done. */
function getCampaignGroups(selected: ByType, completed: ByType): DailyTaskGroup[] {
  const ofCampaigns = (tasks: ByType) =>
    groupBy(
      CampaignTaskTypes.flatMap(taskType => tasks.get(taskType) ?? []),
      task => task.campaign_id ?? '',
    );
  const selectedByCampaign = ofCampaigns(selected);
  const completedByCampaign = ofCampaigns(completed);
  const campaignIds = new Set([...selectedByCampaign.keys(), ...completedByCampaign.keys()]);
  return [...campaignIds].map(id =>
    toGroup(
      { id, campaignID: id, taskType: TaskType.CampaignReachout },
      selectedByCampaign.get(id),
      completedByCampaign.get(id),
    ),
  );
}

function toGroup(
  group: Pick<DailyTaskGroup, 'id' | 'taskType' | 'campaignID'>,
  selected: Task[] = [],
  completedTasks: Task[] = [],
): DailyTaskGroup {
  return {
    ...group,
    tasks: selected.filter(task => !task.completed),
    completedTasks,
    todaysTaskCount: selected.length,
  };
}
