import { Action } from '@ngrx/store';
import { NotificationPreference, NotificationPreferenceChange } from '../../classes/user/notification';

export enum NotificationPreferencesActionTypes {
  LOAD_NOTIFICATION_PREFERENCES = '[NOTIFICATIONPREFERENCE] LOAD_NOTIFICATION_PREFERENCES',
  LOAD_NOTIFICATION_PREFERENCES_SUCCESS = '[NOTIFICATIONPREFERENCE] LOAD_NOTIFICATION_PREFERENCES_SUCCESS',
  LOAD_NOTIFICATION_PREFERENCES_ERROR = '[NOTIFICATIONPREFERENCE] LOAD_NOTIFICATION_PREFERENCES_ERROR',
  UPDATE_NOTIFICATION_PREFERENCES = '[NOTIFICATIONPREFERENCE] UPDATE_NOTIFICATION_PREFERENCES',
  UPDATE_NOTIFICATION_PREFERENCES_SUCCESS = '[NOTIFICATIONPREFERENCE] UPDATE_NOTIFICATION_PREFERENCES_SUCCESS',
  UPDATE_NOTIFICATION_PREFERENCES_ERROR = '[NOTIFICATIONPREFERENCE] UPDATE_NOTIFICATION_PREFERENCES_ERROR',
}

export class LoadAllNotificationPreferences implements Action {
  readonly type = NotificationPreferencesActionTypes.LOAD_NOTIFICATION_PREFERENCES;
}

export class LoadAllNotificationPreferencesSuccess implements Action {
  readonly type = NotificationPreferencesActionTypes.LOAD_NOTIFICATION_PREFERENCES_SUCCESS;
  constructor(
    readonly notificationPreferences: NotificationPreference[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllNotificationPreferencesError implements Action {
  readonly type = NotificationPreferencesActionTypes.LOAD_NOTIFICATION_PREFERENCES_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateNotificationPreferences implements Action {
  readonly type = NotificationPreferencesActionTypes.UPDATE_NOTIFICATION_PREFERENCES;
  constructor(
    readonly marloUserPk: number,
    readonly updatedNotificationPreferences: NotificationPreferenceChange[],
  ) {}
}

export class UpdateNotificationPreferencesSuccess implements Action {
  readonly type = NotificationPreferencesActionTypes.UPDATE_NOTIFICATION_PREFERENCES_SUCCESS;
  /** As the back end has saved them. */
  constructor(readonly updatedNotificationPreferences: NotificationPreference[]) {}
}

export class UpdateNotificationPreferencesError implements Action {
  readonly type = NotificationPreferencesActionTypes.UPDATE_NOTIFICATION_PREFERENCES_ERROR;
  constructor(readonly error: unknown) {}
}
