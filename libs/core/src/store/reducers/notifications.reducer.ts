import { EntityState, createEntityAdapter } from '@ngrx/entity';
import { Notification } from '../../classes/notification';
import * as actions from '../actions/notifications.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange, confirmedOf, showChange, undoChange } from '../changes/record-changes';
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

const storedOnes = (ids: readonly Notification['id'][], state: EntityState<Notification>): Notification[] =>
  ids.flatMap(id => state.entities[id] ?? []);

const asSeen = (notification: Notification) => new Notification({ ...notification, seen: true });

export const notificationsReducer = createSliceReducer(
  initialNotificationsState,
  loadHandlers(notificationLoads, notificationAdapter),
  followMerges(notificationAdapter, Notification, 'related_id'),
  on(actions.SetSeenNotifications, (state: NotificationsState, { ids }) => {
    const seen = storedOnes(ids, state).map(asSeen);
    return showChange(notificationAdapter, seen, state);
  }),
  on(actions.SetSeenNotificationsSuccess, (state: NotificationsState, { notifications, ids }) => {
    // the answer may leave out those that were seen before
    const asked = storedOnes(ids, confirmedOf(state)).map(asSeen);
    return confirmChange(notificationAdapter, [...asked, ...notifications], state);
  }),
  on(actions.SetSeenNotificationsError, (state: NotificationsState, { ids }) =>
    undoChange(notificationAdapter, storedOnes(ids, state), state),
  ),
  on(actions.NotificationViewed, (state: NotificationsState, { notification }) =>
    showChange(notificationAdapter, [new Notification({ ...notification, viewed: true })], state),
  ),
  on(
    [actions.NotificationViewedSuccess, actions.NotificationActionedSuccess],
    (state: NotificationsState, { notification }) => confirmChange(notificationAdapter, [notification], state),
  ),
  on(actions.NotificationViewedError, (state: NotificationsState, { notification }) =>
    undoChange(notificationAdapter, [notification], state),
  ),
);
