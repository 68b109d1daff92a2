import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../load-family';
import {
  NotificationPreferencesState,
  notificationPreferenceAdapter,
  initialNotificationPreferencesState,
} from '../reducers/notification-preferences.reducer';

export const getNotifcationPreferencesState =
  createFeatureSelector<NotificationPreferencesState>('notificationPreferences');

const selectors = loadSelectors(
  getNotifcationPreferencesState,
  notificationPreferenceAdapter,
  initialNotificationPreferencesState,
);
export const selectNotificationPreferencesIds = selectors.selectIds;
export const selectEntitiesNotificationPreferences = selectors.selectEntities;
export const selectNotificationPreferencesEntities = selectors.selectEntities;
export const selectAllNotificationPreferences = selectors.selectAll;
/** How many there are. */
export const selectNotificationPreferences = selectors.selectTotal;
export const getNotificationPreferencesLoaded = selectors.getLoaded;
