import { Injectable, inject } from '@angular/core';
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

  readonly updateNotificationPreferences$ = writeEffect(actions.UpdateNotificationPreferences, {
    call: ({ marloUserPk, updatedNotificationPreferences }) =>
      this.notificationService.updateNotificationPreferences(marloUserPk, updatedNotificationPreferences),
    success: ({ result_notification_preferences }) =>
      new actions.UpdateNotificationPreferencesSuccess(result_notification_preferences ?? []),
    error: error => new actions.UpdateNotificationPreferencesError(error),
    recordId: ({ marloUserPk }) => `preferences of ${marloUserPk}`,
    expectsRecord: false,
  });
}
