/*
 * Declares the slices of notifications and notification preferences for the late slices, each with
 * its reducer, its effects and the action that brings it up to date. The notifications keep stored
 * records; the preferences do not.
 */
import { Notification } from '../../classes/user/notification';
import { LoadAllNotificationPreferences } from '../actions/notification-preferences.actions';
import { PollNotifications } from '../actions/notifications.actions';
import { NotificationPreferencesEffects } from '../effects/notification-preferences.effects';
import { NotificationEffects } from '../effects/notifications.effects';
import { notificationPreferencesReducer } from '../reducers/notification-preferences.reducer';
import { notificationAdapter, notificationsReducer } from '../reducers/notifications.reducer';
import { Slice, storedRecords } from './slice';

/**
 * Both have only a `latest` load. For notifications that action is `PollNotifications`, so the
 * refresh goes the same way as a poll. The preferences are asked for in full, there being no
 * stored part to build on.
 */
export const notificationsSlices: readonly Slice[] = [
  {
    key: 'notificationPreferences',
    reducer: notificationPreferencesReducer,
    effects: [NotificationPreferencesEffects],
    loads: { latest: () => [new LoadAllNotificationPreferences()] },
  },
  {
    key: 'notifications',
    reducer: notificationsReducer,
    stored: storedRecords(Notification, notificationAdapter),
    effects: [NotificationEffects],
    loads: { latest: () => [new PollNotifications()] },
  },
];
