import { MarloBaseClass } from '../marlo-base-class';
import { Values, recordsFrom } from '../record';

/** News that the back end has for the user. */
export class Notification extends MarloBaseClass {
  id!: string | number;
  /** Decides where the notification leads. */
  notification_type!: string;
  title!: string;
  subtitle?: string;
  message_body?: string;
  image_url?: string;
  link_url?: string;
  /** The contact or the custom list that it is about. */
  related_id?: string;
  send_date_utc!: string;
  /** The user has opened it. */
  viewed?: boolean;
  /** It was in a list that the user has looked at. */
  seen?: boolean;
  /** The user has done what it suggests. */
  actioned?: boolean;

  constructor(values: Values<Notification> = {}) {
    super(values);
  }

  static newArrayFromObjects(objs: readonly Values<Notification>[]): Notification[] {
    return recordsFrom(Notification, objs);
  }
}

/** Whether the user wants one kind of notification over one channel. */
export interface NotificationPreference {
  notification_setting: number;
  notification_type: 'email' | 'push_notification';
  receive_notification: boolean;
  /** The kind's name, as it is shown. */
  category_display: string;
}

export type NotificationPreferenceChange = Pick<
  NotificationPreference,
  'notification_setting' | 'receive_notification'
>;
