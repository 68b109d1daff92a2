/*
 * Serves an account's notifications and its choice of channels. Both live in collections of the
 * account, which the helpers look up by name and give a function to fill them with. The settings
 * are stored as plain records and pass through toPreference on their way out, both when listed and
 * when changed, so a client sees one shape.
 */
import { counter } from '../accounts.ts';
import type { Account } from '../accounts.ts';
import type { BackEnd } from '../app.ts';
import { addCollectionRoutes } from '../collection-routes.ts';
import type { Collection, Fields, Id, Stored } from '../collection.ts';
import { addNotifications, createNotificationSettings } from '../data/notifications.ts';

export const notificationsOf = (account: Account): Collection =>
  account.collection('notifications', notifications => addNotifications(account, notifications), counter());

const settingsOf = (account: Account): Collection =>
  account.collection('notification-settings', settings =>
    createNotificationSettings().forEach(setting => settings.add(setting)),
  );

/**
 * The record's id leaves as notification_setting, the name under which the client sends it back to
 * change the preference.
 */
const toPreference = ({ id, notification_type, category_display, receive_notification }: Stored): Fields => ({
  notification_setting: id,
  notification_type,
  category_display,
  receive_notification,
});

/** News for the user, and over which channel the user wants it. */
export function addRoutes(backEnd: BackEnd): void {
  const { app } = backEnd;

  addCollectionRoutes(backEnd, 'user-notifications', notificationsOf);
  // An id for which change returns nothing becomes an empty array, which flatMap drops, so the
  // answer holds just the records that were marked as seen.
  app.post<{ Body: { seen_ids: Id[] } }>('/api/v1/:user_pk/user-notifications/bulk', async ({ account, body }) =>
    body.seen_ids.flatMap(id => notificationsOf(account).change(id, { seen: true }) ?? []),
  );

  app.get('/api/v1/:user_pk/user-notification-settings', async ({ account }) => {
    const preferences = settingsOf(account).list().map(toPreference);
    // A setting of any other type than the two asked for below appears in neither list.
    const of = (type: string): Fields[] => preferences.filter(({ notification_type }) => notification_type === type);
    return { email_notifications: of('email'), push_notifications: of('push_notification') };
  });
  // Only receive_notification is taken from each entry, so a client cannot alter the type or
  // category of a setting here.
  app.post<{ Body: { notification_setting: Id; receive_notification: boolean }[] }>(
    '/api/v1/:user_pk/user-notification-preferences',
    async ({ account, body }) => ({
      result_notification_preferences: body
        .flatMap(
          ({ notification_setting, receive_notification }) =>
            settingsOf(account).change(notification_setting, { receive_notification }) ?? [],
        )
        .map(toPreference),
    }),
  );
}
