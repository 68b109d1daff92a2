/*
 * Publishes the record, loaded and status selectors of the notification preferences slice, which
 * loadSelectors derives from one state selector.
 */
import { loadSelectors } from '../loads/load-family';
import {
  NotificationPreferencesState,
  notificationPreferenceAdapter,
  initialNotificationPreferencesState,
} from '../reducers/notification-preferences.reducer';
import { sliceState } from '../slice-state';

export const getNotifcationPreferencesState = sliceState<NotificationPreferencesState>(
  'notificationPreferences',
  initialNotificationPreferencesState,
);

/**
 * State selector, adapter and initial state must all be those of this slice.
 */
const selectors = loadSelectors(
  getNotifcationPreferencesState,
  notificationPreferenceAdapter,
  initialNotificationPreferencesState,
);
export const selectNotificationPreferencesIds = selectors.selectIds;
export const selectEntitiesNotificationPreferences = selectors.selectEntities;
/**
 * The same selector as the one above under a second name, so both share one memo and return the
 * same object.
 */
export const selectNotificationPreferencesEntities = selectors.selectEntities;
export const selectAllNotificationPreferences = selectors.selectAll;
/** How many there are. */
export const selectNotificationPreferences = selectors.selectTotal;
export const getNotificationPreferencesLoaded = selectors.getLoaded;
export const getNotificationPreferencesStatus = selectors.getStatus;
