/*
 * Loads the notification preferences and saves changes to them. A save reads the current settings
 * first, lays the user's choices over them in withChoices and sends the whole list. A failure in
 * either request ends in the same error action.
 */
import { Injectable, inject } from '@angular/core';
import { switchMap } from 'rxjs';
import { NotificationPreference, NotificationPreferenceChange } from '../../classes/user/notification';
import { NotificationService } from '../../services/notifications/notification.service';
import * as actions from '../actions/notification-preferences.actions';
import { loadEffects } from '../loads/load-effects';
import { notificationPreferenceLoads } from '../reducers/notification-preferences.reducer';
import { getNotificationPreferencesLoaded } from '../selectors/notification-preferences.selectors';
import { writeEffect } from '../changes/write-effects';

@Injectable()
export class NotificationPreferencesEffects {
  private readonly notificationService = inject(NotificationService);

  readonly loadNotificationPreferences$ = loadEffects(notificationPreferenceLoads, {
    all: user => this.notificationService.getNotificationPreferences(user),
    getLoaded: getNotificationPreferencesLoaded,
  }).all$;

  /** The back end takes them all at once, and another device may have changed some since they were loaded. */
  readonly updateNotificationPreferences$ = writeEffect(actions.UpdateNotificationPreferences, {
    // The second request starts only when the first has answered, and a failed read skips it, so
    // no incomplete list is sent.
    call: ({ marloUserPk, updatedNotificationPreferences }, user) =>
      this.notificationService
        .getNotificationPreferences(user)
        .pipe(
          switchMap(newest =>
            this.notificationService.updateNotificationPreferences(
              marloUserPk,
              withChoices(newest, updatedNotificationPreferences),
            ),
          ),
        ),
    // An answer without the list is stored as an empty one.
    success: ({ result_notification_preferences }) =>
      new actions.UpdateNotificationPreferencesSuccess(result_notification_preferences ?? []),
    error: error => new actions.UpdateNotificationPreferencesError(error),
    // The write concerns the whole set, so its id is made from the user, for example "preferences
    // of 7".
    recordId: ({ marloUserPk }) => `preferences of ${marloUserPk}`,
    expectsRecord: false,
  });
}

/** Those for push messages first. */
function withChoices(
  newest: readonly NotificationPreference[],
  choices: readonly NotificationPreferenceChange[],
): NotificationPreferenceChange[] {
  // If a setting is chosen twice, the last choice counts. A choice for a setting that newest lacks
  // is dropped, because the result is built from newest.
  const wanted = new Map(choices.map(choice => [choice.notification_setting, choice.receive_notification]));
  const order = ({ notification_type }: NotificationPreference) => (notification_type === 'push_notification' ? 0 : 1);
  // Copied first, because sort works in place. Sorting is stable, so the order within each group
  // stays: email 1, email 2 and push 3 become 3, 1, 2. A choice of false holds, as ?? falls back
  // only on null or undefined.
  return [...newest]
    .sort((a, b) => order(a) - order(b))
    .map(({ notification_setting, receive_notification }) => ({
      notification_setting,
      receive_notification: wanted.get(notification_setting) ?? receive_notification,
    }));
}
