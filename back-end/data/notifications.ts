/*
 * Fills a collection with sample notifications that fit the account, and builds the list of
 * notification settings. addNotifications picks one contact of each type and a campaign, has the
 * messages written around them, and turns each age into a send date. An account without contacts
 * gets a single welcome instead. The settings are built apart from this and need no account.
 */
import type { Account } from '../accounts.ts';
import type { Collection, Fields, Stored } from '../collection.ts';

const HOUR_MS = 3_600_000;

/** How long ago each was sent, and how far the user has come with it. */
interface Message extends Fields {
  /**
   * Serves only to work out send_date_utc; it is taken off before the message is stored.
   */
  daysAgo: number;
  seen: boolean;
  viewed: boolean;
}

const UNREAD = { seen: false, viewed: false };
const SEEN = { seen: true, viewed: false };
const READ = { seen: true, viewed: true };

export function addNotifications(account: Account, notifications: Collection): void {
  const contacts = account.contacts.list();
  // Compares the type exactly, so a contact typed non_integrated_customer or
  // non_integrated_downline is not found and its message drops out.
  const first = (type: string): Stored | undefined => contacts.find(({ contact_type }) => contact_type === type);
  const messages = contacts.length
    ? workingMessages(
        first('prospect'),
        first('customer'),
        first('downline'),
        account.collection('campaigns').list()[0],
      )
    : [welcome(account)];
  // Read once, so that the gaps between messages are exact.
  const now = Date.now();
  for (const { daysAgo, ...message } of messages) {
    // The additional hour puts even a message of day 0 in the past: 0 gives one hour ago, 3 gives
    // 73 hours.
    notifications.add({ ...message, send_date_utc: new Date(now - (daysAgo * 24 + 1) * HOUR_MS).toISOString() });
  }
}

function welcome(account: Account): Message {
  return {
    notification_type: 'welcome_notification',
    title: `Good to have you, ${account.user['first_name']}!`,
    subtitle: 'Three small steps for today',
    message_body: 'Add five people you know, sort them, and say hello to the first one.',
    daysAgo: 0,
    ...UNREAD,
  };
}

/**
 * Written from newest to oldest, with ages 0, 0, 1, 3, 4, 6 and 12, and added in that order; a new
 * message should keep to it. The four people in the summary are fixed text and echo the four
 * follow_up tasks in DAY.
 */
function workingMessages(prospect?: Stored, customer?: Stored, member?: Stored, list?: Stored): Message[] {
  return [
    {
      notification_type: 'daily_summary',
      title: 'Your list for today is ready',
      subtitle: 'A good day to follow up',
      message_body: 'Four people wait to hear from you again. Start with the one you like most.',
      daysAgo: 0,
      ...UNREAD,
    },
    ...about(prospect, name => ({
      notification_type: 'click_event',
      title: `${name} opened what you sent`,
      message_body: `${name} looked at your link this morning. Ask what caught the eye.`,
      daysAgo: 0,
      ...UNREAD,
    })),
    ...about(customer, name => ({
      notification_type: 'partner_event',
      title: `${name}’s subscription was declined`,
      subtitle: 'A card may have expired',
      message_body: `A short message helps ${name} to get the next box on time.`,
      daysAgo: 1,
      ...SEEN,
    })),
    ...about(member, name => ({
      notification_type: 'new_associate_enrollment',
      title: `${name} has joined your team`,
      message_body: 'The first two days count most. Say welcome today.',
      daysAgo: 3,
      ...READ,
    })),
    ...(list ? [newList(list)] : []),
    {
      notification_type: 'tuesday_encouragement',
      title: 'Small steps, every day',
      message_body: 'Two messages a day are more than five hundred a year.',
      daysAgo: 6,
      ...READ,
    },
    {
      notification_type: 'announcement',
      title: 'The spring range is here',
      subtitle: 'Six new products',
      message_body: 'Pictures and texts to share are waiting in your library. Who would like to hear of them first?',
      image_url: '/media/content/2.svg',
      link_url: 'https://news.marlo.example/spring',
      daysAgo: 12,
      ...READ,
    },
  ];
}

function newList({ id, name }: Stored): Message {
  return {
    notification_type: 'new_campaign_created_from_template',
    title: `A new list: ${name}`,
    message_body: 'Your firm has put together people who may like to hear from you.',
    related_id: id,
    daysAgo: 4,
    ...READ,
  };
}

/**
 * Returns a list of one or none, so the caller can spread it and a missing contact leaves no gap.
 * The contact's id is set after the written fields.
 */
function about(contact: Stored | undefined, write: (name: string) => Message): Message[] {
  return contact ? [{ ...write(String(contact['first_name'])), related_id: contact.id }] : [];
}

const CATEGORIES = ['Daily summary', 'News about your contacts', 'New customers and team members', 'Encouragement'];

/** One setting for each kind and channel. */
export function createNotificationSettings(): Fields[] {
  // Ids run on across the channels: email has 1 to 4, push_notification 5 to 8, so the third push
  // category is 1 * 4 + 2 + 1 = 7. A new category shifts the push ids. Push is on throughout,
  // email only for the first category.
  return ['email', 'push_notification'].flatMap((notification_type, channel) =>
    CATEGORIES.map((category_display, index) => ({
      id: channel * CATEGORIES.length + index + 1,
      notification_type,
      category_display,
      receive_notification: notification_type === 'push_notification' || index === 0,
    })),
  );
}
