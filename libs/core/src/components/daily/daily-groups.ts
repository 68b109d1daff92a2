import { Task } from '../../classes/tasks/task';
import { CampaignTaskTypes, TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { isToday } from '../../utils/calendar-day';
import { keepLast } from '../../utils/keep-last';
import { groupBy } from '../../utils/group-by';
import { sameItems } from '../../utils/same-items';
import { getCurrentTasks, getTaskTypesFromTasks, getTodayScreenTasks } from '../../services/tasks/task-days';
import { DailyTaskGroup } from './daily-task-group';

const isCampaignType = (taskType: TaskType): boolean => CampaignTaskTypes.includes(taskType);

/** What the user, not the system, has completed today, and not removed since. */
const getCompletedToday = keepLast((tasks: readonly Task[], today: number) =>
  getCurrentTasks(tasks, today).filter(
    task => task.completed && !task.completed_by_marlo && !task.removed_completed && isToday(task.dateCompleted),
  ),
);

const keepDailyGroups = keepGroups();
const keepCompletedGroups = keepGroups();

/**
 * The day's groups: one per kind of task in the fixed order of kinds, then one per campaign.
 * Several screens show the same day at once, so the last answer is kept.
 */
export const getDailyGroups = keepLast((tasks: Task[], dailyType: DailyType | undefined, today: number) => {
  const selection = getTodayScreenTasks(getCurrentTasks(tasks, today), dailyType);
  const completedToday = getCompletedToday(tasks, today);
  const selected = groupBy(selection, task => task.task_type);
  const completed = groupBy(completedToday, task => task.task_type);
  const taskTypes = getTaskTypesFromTasks(selection);

  const typeGroups = taskTypes
    .filter(taskType => !isCampaignType(taskType))
    .map(taskType => toGroup({ id: taskType, taskType }, selected.get(taskType), completed.get(taskType)));
  const campaignGroups = taskTypes.some(isCampaignType) ? getCampaignGroups(selected, completed) : [];
  return keepDailyGroups([...typeGroups, ...campaignGroups]);
});

/** What has been completed today, campaigns first. */
export const getCompletedGroups = keepLast((tasks: Task[], today: number) => {
  const completedToday = getCompletedToday(tasks, today);
  const completed = groupBy(completedToday, task => task.task_type);
  const typeGroups = getTaskTypesFromTasks(completedToday)
    .filter(taskType => !isCampaignType(taskType))
    .map(taskType => toGroup({ id: taskType, taskType }, undefined, completed.get(taskType)));
  return keepCompletedGroups([...getCampaignGroups(new Map(), completed), ...typeGroups]);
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

/** Groups without a change stay the same objects, so that only the others are drawn again. */
function keepGroups(): (groups: DailyTaskGroup[]) => DailyTaskGroup[] {
  let last = new Map<string, DailyTaskGroup>();
  return groups => {
    const kept = groups.map(group => {
      const before = last.get(group.id);
      return before && isSameGroup(before, group) ? before : group;
    });
    last = new Map(kept.map(group => [group.id, group]));
    return kept;
  };
}

function isSameGroup(a: DailyTaskGroup, b: DailyTaskGroup): boolean {
  return (
    a.todaysTaskCount === b.todaysTaskCount &&
    sameItems(a.tasks, b.tasks) &&
    sameItems(a.completedTasks, b.completedTasks)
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
