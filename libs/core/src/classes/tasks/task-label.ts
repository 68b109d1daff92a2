/*
 * Finds the icon and the translated title of a task kind. Both look first for an entry of the
 * user's firm and then fall back to what holds for everyone. Upcoming orders go their own way,
 * since their name depends on the firm's word for such an order.
 */
import { translate } from '@jsverse/transloco';
import { findMLM } from '../../constants/firms/mlms';
import { TaskType, TaskTypeGroupingName } from '../../constants/task-types';

/**
 * The template form also admits a group's plain string value, not just the enum member.
 */
type TaskKind = TaskType | TaskTypeGroupingName | `${TaskTypeGroupingName}`;

const DEFAULT_ICON = 'connect';

/**
 * Keyed by plain strings so that kinds and groups share one table. A kind without a row gets
 * `DEFAULT_ICON`.
 */
const ICONS: Partial<Record<string, string>> = {
  [TaskType.Followup]: 'delivery-followup',
  [TaskType.MonthlySipclubReminder]: 'delivery-followup',
  [TaskType.ReturnProduct]: 'delivery-followup',
  [TaskType.Reachout]: 'reachout',
  [TaskType.TeamCareCheckin]: 'messaged',
  [TaskType.Checkin]: 'checkins',
  [TaskType.GracePeriod]: 'checkins',
  [TaskType.Reconnect]: 'reconnect',
  [TaskType.Reconnect35NoUpcoming]: 'reconnect',
  [TaskType.Reconnect50NoUpcoming]: 'reconnect',
  [TaskType.Reconnect60]: 'reconnect',
  [TaskType.Reconnect120]: 'reconnect',
  [TaskType.Reconnect180NoUpcoming]: 'reconnect',
  [TaskType.Reorder]: 'orders',
  [TaskType.UpcomingOrder]: 'orders',
  [TaskType.BoxOpening]: 'box-opening',
  [TaskType.FirstWeek]: 'first-month',
  [TaskType.SecondWeek]: 'first-month',
  [TaskType.ThirdWeek]: 'first-month',
  [TaskTypeGroupingName.FirstMonth]: 'first-month',
  [TaskTypeGroupingName.Orvbody]: 'bicep',
  [TaskType.EmergingLeaders]: 'emerging',
  [TaskType.DecliningPerformers]: 'declining',
  [TaskType.MonthlySipclubLastChance]: 'snoozed',
  [TaskType.MileAchieved]: 'mile-achieved-fill',
  [TaskType.MilestoneAchieved]: 'milestone-achieved-fill',
  [TaskType.CloseToMilestone]: 'close-to-milestone-fill',
  [TaskType.CustomerReferral]: 'customer-referral-2',
  [TaskType.BrightquizReachout]: 'pending',
};

/** The words and icons of task kinds, as the user's firm has them. */
export class TaskLabel {
  static getTaskIcon(taskType: TaskKind, mlmID?: string | null): string {
    const mapping = findMLM(mlmID)?.taskTypeIconMappings?.find(entry => entry.taskType === taskType);
    // The order decides: the firm's icon, then the `orvbody_` prefix, then the table, then the
    // default. `||` lets an empty icon fall through as well.
    return mapping?.icon || (taskType.startsWith('orvbody_') ? 'bicep' : ICONS[taskType]) || DEFAULT_ICON;
  }

  static getUpcomingOrderTitle(mlmID?: string | null, plural = false): string {
    const name = findMLM(mlmID)?.upcomingOrderName;
    // The count only selects the singular or plural form; 2 stands for any number above one.
    return translate(name ? `upcoming_order_next.${name}` : 'upcoming_order_next', { count: plural ? 2 : 1 });
  }

  /** The title of a kind, translated; empty for what is no kind. */
  static getTaskActivityTitle(taskType: string, mlmID?: string | null, plural = false): string {
    // Has to come before the label lookup, because this title is built from the firm's
    // `upcomingOrderName`.
    if (taskType === TaskType.UpcomingOrder) {
      return TaskLabel.getUpcomingOrderTitle(mlmID, plural);
    }
    const mapping = findMLM(mlmID)?.taskTypeLabelMappings?.find(entry => entry.taskType === taskType);
    const key = `task_type.${mapping?.label ?? taskType}`;
    const title: string = translate(key, { count: plural ? 2 : 1 });
    // Transloco returns the key itself when it has no text for it, so `task_type.no_such_kind`
    // coming back unchanged means there is no title.
    return title === key ? '' : title;
  }
}
