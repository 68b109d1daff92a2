import { Notification } from '../../classes/user/notification';

/** What a notification is about, which decides where it leads. */
export enum NotificationSubject {
  Day = 'day',
  Contact = 'contact',
  /** The firm asks the user to get in touch with a contact, and wants to know when they did. */
  PartnerEvent = 'partner-event',
  Campaign = 'campaign',
  Other = 'other',
}

const SUBJECTS = new Map<string, NotificationSubject>([
  ['daily_summary', NotificationSubject.Day],
  ['daily_summary_7_days', NotificationSubject.Day],
  ['daily_summary_14_days', NotificationSubject.Day],
  ['daily_summary_30_days', NotificationSubject.Day],
  ['daily_summary_45_days', NotificationSubject.Day],
  ['tuesday_encouragement', NotificationSubject.Day],
  ['daily_encouragement', NotificationSubject.Day],
  ['welcome_notification', NotificationSubject.Day],
  ['week_over_week_lower', NotificationSubject.Day],
  ['month_over_month_orders_lower', NotificationSubject.Day],
  ['click_event', NotificationSubject.Contact],
  ['new_customer_enrollment', NotificationSubject.Contact],
  ['new_associate_enrollment', NotificationSubject.Contact],
  ['partner_event', NotificationSubject.PartnerEvent],
  ['new_campaign_created_from_template', NotificationSubject.Campaign],
]);

/** One that should name a record and doesn't can only be read. */
export function subjectOf({ notification_type, related_id }: Notification): NotificationSubject {
  const subject = SUBJECTS.get(notification_type) ?? NotificationSubject.Other;
  return related_id || subject === NotificationSubject.Day ? subject : NotificationSubject.Other;
}

export function contactIdOf(notification: Notification): string | undefined {
  const isAboutContact = [NotificationSubject.Contact, NotificationSubject.PartnerEvent].includes(
    subjectOf(notification),
  );
  return isAboutContact ? notification.related_id : undefined;
}
