/*
 * Keeps the notifications as an entity collection and shows changes before the server has
 * answered. Marking as seen or viewed goes through `showChange` at once; the answer then goes
 * through `confirmChange` or the write handlers. Loads come in through the family, and merges of
 * contacts are followed through `related_id`. Which state a step compares with, the shown or the
 * confirmed one, decides what it finds changed.
 */
import { EntityState, createEntityAdapter } from '@ngrx/entity';
import { Notification } from '../../classes/user/notification';
import * as actions from '../actions/notifications.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmedOf, showChange } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { isSame } from '../changes/record-table';
import { createSliceReducer, on } from '../slice-reducer';

export type NotificationsState = LoadState<Notification>;

export const notificationAdapter = createEntityAdapter<Notification>();

export const initialNotificationsState: NotificationsState = notificationAdapter.getInitialState(initialLoadState);

export const notificationLoads = loadFamily({
  all: actions.LoadAllNotifications,
  allSuccess: actions.LoadAllNotificationsSuccess,
  allError: actions.LoadAllNotificationsError,
  latest: actions.LoadLatestNotifications,
  latestSuccess: actions.LoadLatestNotificationsSuccess,
  latestError: actions.LoadLatestNotificationsError,
  latestOrAll: actions.LoadLatestNotificationsOrAll,
  records: ({ notifications }) => notifications,
});

/**
 * Ids without a stored record are skipped: `flatMap` drops the empty array, so of ids 1, 2 and 3
 * with 2 unknown, two notifications come back.
 */
const storedOnes = (ids: readonly Notification['id'][], state: EntityState<Notification>): Notification[] =>
  ids.flatMap(id => state.entities[id] ?? []);

/** All ids are sent, but of thousands only a few change. */
const newlySeen = (ids: readonly Notification['id'][], state: EntityState<Notification>): Notification[] =>
  storedOnes(ids, state)
    .filter(({ seen }) => !seen)
    .map(notification => new Notification({ ...notification, seen: true }));

export const notificationsReducer = createSliceReducer(
  initialNotificationsState,
  loadHandlers(notificationLoads, notificationAdapter),
  followMerges(notificationAdapter, Notification, 'related_id'),
  on(actions.SetSeenNotifications, (state: NotificationsState, { ids }) =>
    showChange(notificationAdapter, newlySeen(ids, state), state),
  ),
  on(actions.SetSeenNotificationsSuccess, (state: NotificationsState, { notifications, ids }) => {
    // Compared with the confirmed records on purpose: in the shown state these notifications may
    // already be seen, and `newlySeen` would then find nothing left to confirm.
    const confirmed = confirmedOf(state);
    // Only answers that are unknown or differ from the confirmed record go on, so an unchanged one
    // causes no write. A notification may be in both lists below; the server's copy comes after
    // the one made here.
    const news = notifications.filter(answered => {
      const known = confirmed.entities[answered.id];
      return !known || !isSame(answered, known);
    });
    // the answer may leave out those that were seen before
    return confirmChange(notificationAdapter, [...newlySeen(ids, confirmed), ...news], state);
  }),
  on(actions.NotificationViewed, (state: NotificationsState, { notification }) =>
    showChange(notificationAdapter, [new Notification({ ...notification, viewed: true })], state),
  ),
  writeHandlers(notificationAdapter, Notification, {
    saveSuccess: [actions.NotificationViewedSuccess, actions.NotificationActionedSuccess],
  }),
);
