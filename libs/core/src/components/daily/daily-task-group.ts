import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';

/** One tile of the daily list: the day's tasks of one kind, or of one custom list. */
export interface DailyTaskGroup {
  /** The task type, or the campaign's id. */
  id: string;
  /** A campaign's group always has the campaign reach-out. */
  taskType: TaskType;
  campaignID?: string;
  /** Those still open. */
  tasks: Task[];
  /** Those that the user has done today. */
  completedTasks: Task[];
  /** How many the day gave this group, open and done. */
  todaysTaskCount: number;
}

/** The name under which the task screens know the groups. */
export type TasksByTaskType = DailyTaskGroup;
