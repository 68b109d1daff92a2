import { Directive, input } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { TaskType } from '../../constants/task-types';

const ICONS: Partial<Record<TaskType, string>> = {
  [TaskType.Checkin]: 'icon-checkins',
  [TaskType.Connect]: 'icon-connect',
  [TaskType.Connect45NoUpcoming]: 'icon-connect',
  [TaskType.WellnessConsult]: 'icon-connect',
  [TaskType.FourteenDaySponsorChange]: 'icon-connect',
  [TaskType.NinetyDay]: 'icon-connect',
  [TaskType.UpcomingOrder]: 'icon-orders',
  [TaskType.Reachout]: 'icon-reachout',
  [TaskType.Reconnect]: 'icon-reconnect',
  [TaskType.CampaignReachout]: 'icon-campaign',
  [TaskType.CampaignFollowup]: 'icon-campaign',
  [TaskType.BoxOpening]: 'icon-box-opening',
};

/** A customer's tasks, to be read only. */
@Directive()
export abstract class CustomerTaskListBaseComponent {
  readonly contact = input<Contact>();
  readonly tasks = input<readonly Task[] | null>();
  /** Markup, above the rows. */
  readonly message = input<string>();
  /** Markup, under the panel. */
  readonly subHeadline = input<string>();

  getIcon(task: Task): string {
    return ICONS[task.task_type] ?? 'icon-delivery-followup';
  }
}
