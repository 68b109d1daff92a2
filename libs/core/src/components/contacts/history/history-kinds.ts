import { ContactContent } from '../../../classes/contacts/contact-content';
import { ContactHistoryItem } from '../../../classes/contacts/contact-history-item';
import { ContactNote } from '../../../classes/contacts/contact-note';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { SentSample } from '../../../classes/contacts/sent-sample';
import { SolutionToolResult } from '../../../classes/contacts/solution-tool-result';
import { Task } from '../../../classes/tasks/task';
import { UserOrder } from '../../../classes/orders/user-order';
import { ContentType } from '../../../constants/content-types';
import { TaskType } from '../../../constants/task-types';

export type HistoryKind =
  'task' | 'note' | 'content' | 'cart' | 'partner-order' | 'user-order' | 'sample' | 'solution-tool' | 'other';

/** The fields that records of several kinds have. */
export interface HistoryFields {
  id?: string | number;
  notes?: string;
  is_autoship?: boolean;
  order_date?: string;
  order_number?: string;
  created_by_marlo?: boolean;
  is_pending?: boolean;
  last_communication_method?: string;
}

const CLASSES = [
  [Task, 'task'],
  [ContactNote, 'note'],
  [PartnerOrder, 'partner-order'],
  [UserOrder, 'user-order'],
  [SentSample, 'sample'],
  [SolutionToolResult, 'solution-tool'],
] as const;

const SHARES: Partial<Record<ContentType, HistoryKind>> = {
  [ContentType.PartnerContent]: 'content',
  [ContentType.UserContent]: 'content',
  [ContentType.TeamContent]: 'content',
  [ContentType.SharedCartContent]: 'cart',
};

const DEFAULT_ICON = 'icon-delivery-followup';

const ICONS: Partial<Record<HistoryKind, string>> = {
  note: 'icon-note',
  content: 'icon-content',
  cart: 'icon-cart-outline',
  'solution-tool': 'icon-solution-tool',
  sample: '',
};

const TASK_ICONS: Partial<Record<TaskType, string>> = {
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

/** What the app itself writes on a removed reach-out, in the user's language: " Skipped: not_interested". */
const REMOVAL_WORDS = new RegExp(
  '(^| )(Skipped|Dilangkau|Dilewati|Hoppet over|Ignorés|Ohitettu|Omise|Omitidos|Overgeslagen|Pulados|Přeskočeno|Saltati' +
    '|Överhoppad|Übersprungen|Đã bỏ qua|ข้ามแล้ว|スキップ済み|已略過|건너뜀)' +
    ': (not_interested|maybe_later|another_persons_customer|sideline|upline|non_integrated_\\w+)$',
);

export const fieldsOf = (item: ContactHistoryItem): HistoryFields => item as HistoryFields;

/** What the user has written. */
export function noteOf(item: ContactHistoryItem): string | undefined {
  const { notes } = fieldsOf(item);
  return item instanceof Task && item.skipped ? notes?.replace(REMOVAL_WORDS, '') : notes;
}

export function kindOf(item: ContactHistoryItem): HistoryKind {
  const kind =
    item instanceof ContactContent
      ? item.content_type && SHARES[item.content_type]
      : CLASSES.find(([type]) => item instanceof type)?.[1];
  return kind ?? 'other';
}

/** Stays the same when the store replaces the record. Records of different kinds may share an id. */
export function historyKey(item: ContactHistoryItem): string {
  return `${kindOf(item)} ${fieldsOf(item).id ?? String(item.historyDate())}`;
}

export function taskIcon(task: Task): string {
  return TASK_ICONS[task.task_type] ?? DEFAULT_ICON;
}

export function getIcon(item: ContactHistoryItem): string {
  if (item instanceof Task) {
    return taskIcon(item);
  }
  if (item instanceof PartnerOrder) {
    return item.is_autoship ? 'icon-orders' : 'icon-order';
  }
  return ICONS[kindOf(item)] ?? DEFAULT_ICON;
}

/** Whose doing an entry is; it colours the icon. */
export function getType(item: ContactHistoryItem): 'autoship' | 'sample' | 'marlo' | 'user' | 'note' {
  const kind = kindOf(item);
  if (fieldsOf(item).is_autoship) {
    return 'autoship';
  }
  if (kind === 'sample' || kind === 'note') {
    return kind;
  }
  return kind === 'partner-order' || kind === 'user-order' || (item instanceof Task && !item.completed)
    ? 'marlo'
    : 'user';
}
