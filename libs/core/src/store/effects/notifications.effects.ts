/*
 * Polls for notifications and sends three kinds of marks: seen for many at once, viewed and
 * actioned for one at a time. PollNotifications starts a timer whose ticks become load actions,
 * which the load effects of the same class answer through the service. The marks go through
 * writeEffect and end in a success or an error action.
 */
import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { map, switchMap, takeUntil, timer } from 'rxjs';
import { Notification } from '../../classes/user/notification';
import { NotificationService } from '../../services/notifications/notification.service';
import { ofAction } from '../actions/action';
import * as actions from '../actions/notifications.actions';
import { loadEffects, sessionEnd$ } from '../loads/load-effects';
import { notificationLoads } from '../reducers/notifications.reducer';
import { getNotificationsLastLoaded, getNotificationsLoaded } from '../selectors/notifications.selectors';
import { writeEffect } from '../changes/write-effects';

/**
 * The wait between two ticks; the first comes without it. A further PollNotifications restarts the
 * timer instead of adding a second one.
 */
export const POLL_INTERVAL_MS = 60_000;

/** Keeps the notifications up to date, and tells the back end what the user has read. */
@Injectable()
export class NotificationEffects {
  private readonly actions$ = inject(Actions);
  private readonly notificationService = inject(NotificationService);

  private readonly loads = loadEffects(notificationLoads, {
    all: user => this.notificationService.listNotifications(user),
    latest: (user, since) => this.notificationService.listNotificationsSinceDate(user, since),
    getLoaded: getNotificationsLoaded,
    getLastLoaded: getNotificationsLastLoaded,
  });
  readonly loadAllNotifications$ = this.loads.all$;
  readonly loadLatestNotifications$ = this.loads.latest$;
  readonly loadLatestNotificationsOrAll$ = this.loads.latestOrAll$;

  /** Until the user signs out; a load that fails only skips a turn. */
  readonly pollNotifications$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(actions.PollNotifications),
      switchMap(() => timer(0, POLL_INTERVAL_MS).pipe(takeUntil(sessionEnd$(this.actions$)))),
      map(() => new actions.LoadLatestNotificationsOrAll()),
    ),
  );

  readonly setSeenNotifications$ = writeEffect(actions.SetSeenNotifications, {
    call: ({ ids }, user) => this.notificationService.seenNotifications(ids, user),
    // The ids go along because the answer may leave some of them out.
    success: (notifications, { ids }) => new actions.SetSeenNotificationsSuccess(notifications, ids),
    // An error does not say which notifications it concerns, so the ids from the action are passed
    // on.
    error: (error, { ids }) => new actions.SetSeenNotificationsError(error, ids),
    // One write covers several records and names each of them, as strings: [1, 2] becomes ['1',
    // '2'].
    recordId: ({ ids }) => ids.map(String),
  });

  readonly notificationViewed$ = writeEffect(actions.NotificationViewed, {
    // Works on a copy, so the notification in the action stays as it was. The flag comes after the
    // spread, or an old viewed: false would win over it.
    call: ({ notification }, user) =>
      this.notificationService.updateNotification(new Notification({ ...notification, viewed: true }), user),
    success: notification => new actions.NotificationViewedSuccess(notification),
    error: (error, { notification }) => new actions.NotificationViewedError(error, notification),
  });

  readonly notificationActioned$ = writeEffect(actions.NotificationActioned, {
    call: ({ notification }, user) =>
      this.notificationService.updateNotification(new Notification({ ...notification, actioned: true }), user),
    success: notification => new actions.NotificationActionedSuccess(notification),
    // Only the error is passed on here, without the notification that a failed viewed mark hands
    // back.
    error: error => new actions.NotificationActionedError(error),
  });
}
