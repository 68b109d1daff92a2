import { Action } from '@ngrx/store';
import { Notification } from '../../classes/user/notification';

export const LOAD_ALL_NOTIFICATIONS = '[NOTIFICATION] LOAD_ALL_NOTIFICATIONS';
export const LOAD_ALL_NOTIFICATIONS_SUCCESS = '[NOTIFICATION] LOAD_ALL_NOTIFICATIONS_SUCCESS';
export const LOAD_ALL_NOTIFICATIONS_ERROR = '[NOTIFICATION] LOAD_ALL_NOTIFICATIONS_ERROR';
export const LOAD_LATEST_NOTIFICATIONS = '[NOTIFICATION] LOAD_LATEST_NOTIFICATIONS';
export const LOAD_LATEST_NOTIFICATIONS_SUCCESS = '[NOTIFICATION] LOAD_LATEST_NOTIFICATIONS_SUCCESS';
export const LOAD_LATEST_NOTIFICATIONS_ERROR = '[NOTIFICATION] LOAD_LATEST_NOTIFICATIONS_ERROR';
export const LOAD_LATEST_NOTIFICATIONS_OR_ALL = '[NOTIFICATION] LOAD_LATEST_NOTIFICATIONS_OR_ALL';
export const POLL_NOTIFICATIONS = '[NOTIFICATION] POLL_NOTIFICATIONS';
export const SET_SEEN_NOTIFICATIONS = '[NOTIFICATION] SET_SEEN_NOTIFICATIONS';
export const SET_SEEN_NOTIFICATIONS_SUCCESS = '[NOTIFICATION] SET_SEEN_NOTIFICATIONS_SUCCESS';
export const SET_SEEN_NOTIFICATIONS_ERROR = '[NOTIFICATION] SET_SEEN_NOTIFICATIONS_ERROR';
export const NOTIFICATION_VIEWED = '[NOTIFICATION] NOTIFICATION_VIEWED';
export const NOTIFICATION_VIEWED_SUCCESS = '[NOTIFICATION] NOTIFICATION_VIEWED_SUCCESS';
export const NOTIFICATION_VIEWED_ERROR = '[NOTIFICATION] NOTIFICATION_VIEWED_ERROR';
export const NOTIFICATION_ACTIONED = '[NOTIFICATION] NOTIFICATION_ACTIONED';
export const NOTIFICATION_ACTIONED_SUCCESS = '[NOTIFICATION] NOTIFICATION_ACTIONED_SUCCESS';
export const NOTIFICATION_ACTIONED_ERROR = '[NOTIFICATION] NOTIFICATION_ACTIONED_ERROR';

export class LoadAllNotifications implements Action {
  readonly type = LOAD_ALL_NOTIFICATIONS;
}

export class LoadAllNotificationsSuccess implements Action {
  readonly type = LOAD_ALL_NOTIFICATIONS_SUCCESS;
  constructor(
    readonly notifications: Notification[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllNotificationsError implements Action {
  readonly type = LOAD_ALL_NOTIFICATIONS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestNotifications implements Action {
  readonly type = LOAD_LATEST_NOTIFICATIONS;
}

export class LoadLatestNotificationsSuccess implements Action {
  readonly type = LOAD_LATEST_NOTIFICATIONS_SUCCESS;
  constructor(
    readonly notifications: Notification[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestNotificationsError implements Action {
  readonly type = LOAD_LATEST_NOTIFICATIONS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestNotificationsOrAll implements Action {
  readonly type = LOAD_LATEST_NOTIFICATIONS_OR_ALL;
}

export class PollNotifications implements Action {
  readonly type = POLL_NOTIFICATIONS;
}

export class SetSeenNotifications implements Action {
  readonly type = SET_SEEN_NOTIFICATIONS;
  constructor(readonly ids: readonly Notification['id'][]) {}
}

export class SetSeenNotificationsSuccess implements Action {
  readonly type = SET_SEEN_NOTIFICATIONS_SUCCESS;
  constructor(
    readonly notifications: Notification[],
    readonly ids: readonly Notification['id'][],
  ) {}
}

export class SetSeenNotificationsError implements Action {
  readonly type = SET_SEEN_NOTIFICATIONS_ERROR;
  constructor(
    readonly error: unknown,
    readonly ids: readonly Notification['id'][],
  ) {}
}

export class NotificationViewed implements Action {
  readonly type = NOTIFICATION_VIEWED;
  constructor(readonly notification: Notification) {}
}

export class NotificationViewedSuccess implements Action {
  readonly type = NOTIFICATION_VIEWED_SUCCESS;
  constructor(readonly notification: Notification) {}
}

export class NotificationViewedError implements Action {
  readonly type = NOTIFICATION_VIEWED_ERROR;
  constructor(
    readonly error: unknown,
    readonly notification: Notification,
  ) {}
}

export class NotificationActioned implements Action {
  readonly type = NOTIFICATION_ACTIONED;
  constructor(readonly notification: Notification) {}
}

export class NotificationActionedSuccess implements Action {
  readonly type = NOTIFICATION_ACTIONED_SUCCESS;
  constructor(readonly notification: Notification) {}
}

export class NotificationActionedError implements Action {
  readonly type = NOTIFICATION_ACTIONED_ERROR;
  constructor(readonly error: unknown) {}
}
