/*
 * Reads the notifications slice of the store. The slice selector feeds loadSelectors, which
 * supplies the list, count and load-state selectors, and the two filters at the end work on the
 * full list, so they run again when that list is replaced and not when a load flag changes.
 */
import { createSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { NotificationsState, notificationAdapter, initialNotificationsState } from '../reducers/notifications.reducer';
import { sliceState } from '../slice-state';

export const getNotificationsState = sliceState<NotificationsState>('notifications', initialNotificationsState);

const selectors = loadSelectors(getNotificationsState, notificationAdapter, initialNotificationsState);
export const selectNotificationIds = selectors.selectIds;
export const selectEntitiesNotification = selectors.selectEntities;
export const selectAllNotifications = selectors.selectAll;
/** How many there are. */
export const selectNotifications = selectors.selectTotal;
export const getNotificationsLoaded = selectors.getLoaded;
export const getNotificationsLoading = selectors.getLoading;
export const getNotificationsLastLoaded = selectors.getLastLoaded;
export const getNotificationsStatus = selectors.getStatus;

/** Those that the user has not seen yet: the bell counts them. */
export const getSeenNotifications = createSelector(selectAllNotifications, notifications =>
  notifications.filter(({ seen }) => !seen),
);
/**
 * A notification with no viewed flag counts as unviewed, since the test is for a falsy value. Seen
 * and viewed are separate flags, so one notification can pass both filters.
 */
export const getUnviewedNotifications = createSelector(selectAllNotifications, notifications =>
  notifications.filter(({ viewed }) => !viewed),
);
