/*
 * Models a dated action on a contact's history, from its assignment to its completion, skipping or
 * removal. Many dates come twice, as text and as a timestamp in seconds; the camel-case getters
 * choose between the two, while the raw fields stay as they were given. `historyDate` picks the
 * one date that places the task in a history.
 */
import { TaskType } from '../../constants/task-types';
import { Contact } from '../contacts/contact';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from '../contacts/contact-history-item';
import { Values, recordsFrom } from '../record';

/** Seconds since 1970 win over the text beside them. */
function preferTimestamp(timestamp: number | null | undefined, text: DateValue): DateValue {
  // `Date` takes milliseconds, hence the factor: 1704067200 becomes midnight UTC on 1 January
  // 2024. Null, undefined and 0 all fall back to the text.
  return timestamp ? new Date(timestamp * 1000) : text;
}

/** One dated action that the user is asked to take. */
export class Task extends ContactHistoryItem {
  id!: string;
  task_type!: TaskType;
  contact_id?: string;
  /** Set by screens on a task that they create; the REST client sends its id instead. */
  contact?: Contact;
  campaign_id?: string | null;
  partner_order_id?: string;
  partner_order_date?: string;
  user_order_id?: string;
  user_order_date?: string;

  date_assigned?: DateValue;
  /**
   * In seconds, not milliseconds. When set, it decides what `dateAssigned` returns, so changing
   * `date_assigned` alone has no effect there.
   */
  date_assigned_timestamp?: number | null;
  date_expired?: DateValue;
  date_expired_timestamp?: number | null;
  completed?: boolean;
  date_completed?: string | null;
  date_completed_timestamp?: number | null;
  completed_by_marlo?: boolean;
  skipped?: boolean;
  date_skipped?: string | null;
  date_skipped_timestamp?: number | null;
  skipped_by_marlo?: boolean;
  removed_completed?: boolean;
  date_removed_completed?: string | null;
  date_removed_completed_timestamp?: number | null;

  status?: string;
  date_status_changed?: string | null;
  date_status_changed_timestamp?: number | null;
  is_pending?: boolean;
  last_communication_method?: string;
  last_content_shared_id?: string;
  notes?: string;
  message?: string;
  message_type?: string;
  messaged?: boolean;
  created_by_marlo?: boolean;
  rank?: number;
  created?: string;
  modified?: string;
  is_demo_data!: boolean;

  // learning tasks only
  title?: string;
  description?: string;
  icon_override?: string;
  image_url?: string;
  image_title?: string;
  video_url?: string;
  video_title?: string;
  pdf_url?: string;
  pdf_title?: string;
  external_url?: string;
  external_url_title?: string;
  learning_actions?: string[];
  learning_milestone_task?: boolean;

  constructor(values: Values<Task> = {}) {
    super(values);
    // Turns a missing or null flag into false, so the field is a real boolean on every new task.
    this.is_demo_data = !!values.is_demo_data;
  }

  static newArrayFromObjects(objs: readonly Values<Task>[]): Task[] {
    return recordsFrom(Task, objs);
  }

  /**
   * Gives a `Date` when there is a timestamp and otherwise the text field as it stands, so callers
   * must handle both forms. The getters below work the same way.
   */
  get dateAssigned(): DateValue {
    return preferTimestamp(this.date_assigned_timestamp, this.date_assigned);
  }

  get dateExpired(): DateValue {
    return preferTimestamp(this.date_expired_timestamp, this.date_expired);
  }

  get dateCompleted(): DateValue {
    return preferTimestamp(this.date_completed_timestamp, this.date_completed);
  }

  get dateStatusChanged(): DateValue {
    return preferTimestamp(this.date_status_changed_timestamp, this.date_status_changed);
  }

  get dateSkipped(): DateValue {
    return preferTimestamp(this.date_skipped_timestamp, this.date_skipped);
  }

  get dateRemovedCompleted(): DateValue {
    return preferTimestamp(this.date_removed_completed_timestamp, this.date_removed_completed);
  }

  /**
   * Completion wins over skipping, and skipping over assignment. A skipped task without
   * `date_skipped` falls back to the day it was assigned, but a completed one returns
   * `date_completed` even if that is empty. It reads the text fields, not the timestamps.
   */
  historyDate(): DateValue {
    return this.completed ? this.date_completed : (this.skipped && this.date_skipped) || this.date_assigned;
  }

  /**
   * A fixed selection: the contact appears by its id alone, and the notes are left out. A new
   * field is not reported until it is added here.
   */
  override analyticsData(): Record<string, unknown> {
    const { id, task_type, message, completed, created, modified, is_pending, contact_id } = this;
    return { id, task_type, message, completed, created, modified, is_pending, contact_id };
  }
}
