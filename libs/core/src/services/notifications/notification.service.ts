/*
 * Reads and changes a user's notifications and notification settings over the REST API. Each
 * method fills the placeholders of an endpoint, sends one request through the base class or its
 * HTTP client, and maps the answer. Notifications come back as new Notification instances, so the
 * ones passed in keep their old values and callers must take over the result. Preferences are
 * passed on as the plain objects received.
 */
import { Injectable } from '@angular/core';
import { Observable, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Notification, NotificationPreference, NotificationPreferenceChange } from '../../classes/user/notification';
import { Values } from '../../classes/record';
import { MarloBaseService } from '../rest/marlo-base.service';

/**
 * Both lists must be present in the answer, as getNotificationPreferences spreads them without a
 * fallback.
 */
interface NotificationSettings {
  email_notifications: NotificationPreference[];
  push_notifications: NotificationPreference[];
}

/**
 * The list is optional, so callers must cope with an answer that lacks it.
 */
export interface SavedNotificationPreferences {
  result_notification_preferences?: NotificationPreference[];
}

/** News for the user, and which of it the user wants. Polls may fail unnoticed, so failures are not logged here. */
@Injectable({ providedIn: 'root' })
export class NotificationService extends MarloBaseService {
  /**
   * The names in braces must match the keys of the values that the methods hand to url().
   */
  readonly endPoints = {
    notifications: '/api/v1/{user_pk}/user-notifications',
    notificationsSinceDate: '/api/v1/{user_pk}/user-notifications?since_date_timestamp={since_date_timestamp}',
    notificationsById: '/api/v1/{user_pk}/user-notifications/{notification_id}',
    notificationsBulkUpdate: '/api/v1/{user_pk}/user-notifications/bulk',
    notificationPreferences: '/api/v1/{user_pk}/user-notification-settings',
    updateNotificationPreferences: '/api/v1/{user_pk}/user-notification-preferences',
  };

  listNotifications(user: MarloUser): Observable<Notification[]> {
    // The mapping function below is passed unbound, so it must work without this; map also hands
    // it an index as second argument.
    return this.http
      .get<Values<Notification>[]>(this.url(this.endPoints.notifications, { user_pk: user.pk }))
      .pipe(map(Notification.newArrayFromObjects));
  }

  /**
   * The date goes into the query as given, so the caller must supply it in the form the server
   * expects.
   */
  listNotificationsSinceDate(user: MarloUser, sinceDate: string): Observable<Notification[]> {
    const values = { user_pk: user.pk, since_date_timestamp: sinceDate };
    return this.http
      .get<Values<Notification>[]>(this.url(this.endPoints.notificationsSinceDate, values))
      .pipe(map(Notification.newArrayFromObjects));
  }

  /**
   * The id selects the notification in the address, so one that has not been saved can't be
   * updated.
   */
  updateNotification(notification: Notification, user: MarloUser): Observable<Notification> {
    const url = this.url(this.endPoints.notificationsById, { user_pk: user.pk, notification_id: notification.id });
    return this.patch<Values<Notification>>(url, notification).pipe(map(values => new Notification(values)));
  }

  /**
   * Sends only the ids, in one request for all of them.
   */
  seenNotifications(seen_ids: readonly Notification['id'][], user: MarloUser): Observable<Notification[]> {
    return this.postRepeatable<Values<Notification>[]>(
      this.url(this.endPoints.notificationsBulkUpdate, { user_pk: user.pk }),
      {
        seen_ids,
      },
    ).pipe(map(Notification.newArrayFromObjects));
  }

  /** Those for e-mail first, then those for push messages. */
  getNotificationPreferences(user: MarloUser): Observable<NotificationPreference[]> {
    return this.http
      .get<NotificationSettings>(this.url(this.endPoints.notificationPreferences, { user_pk: user.pk }))
      .pipe(map(({ email_notifications, push_notifications }) => [...email_notifications, ...push_notifications]));
  }

  /**
   * Takes the user's key rather than the user, and posts the given changes as the whole body.
   */
  updateNotificationPreferences(
    userPk: number,
    preferences: readonly NotificationPreferenceChange[],
  ): Observable<SavedNotificationPreferences> {
    const url = this.url(this.endPoints.updateNotificationPreferences, { user_pk: userPk });
    return this.postRepeatable<SavedNotificationPreferences>(url, preferences);
  }
}
