/*
 * Keeps the notification preferences as an entity collection keyed by the setting they belong to.
 * Full loads fill it through the family; there are no `latest` actions. A saved update is laid
 * over the stored preference first and then confirmed, so both ways end in the same records.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { NotificationPreference } from '../../classes/user/notification';
import * as actions from '../actions/notification-preferences.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { confirmChange } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export type NotificationPreferencesState = LoadState<NotificationPreference>;

export const notificationPreferenceAdapter = createEntityAdapter<NotificationPreference>({
  // The lookup in the update handler uses this same key, so the two must change together. Two
  // preferences with the same setting can't both be stored.
  selectId: preference => preference.notification_setting,
});

export const initialNotificationPreferencesState: NotificationPreferencesState =
  notificationPreferenceAdapter.getInitialState(initialLoadState);

export const notificationPreferenceLoads = loadFamily({
  all: actions.LoadAllNotificationPreferences,
  allSuccess: actions.LoadAllNotificationPreferencesSuccess,
  allError: actions.LoadAllNotificationPreferencesError,
  records: ({ notificationPreferences }) => notificationPreferences,
});

/**
 * If the store has a setting with a label and the answer holds just the setting and a new value,
 * the result has the label and the new value. For a setting not yet stored, the spread adds
 * nothing and the answer stands alone.
 */
export const notificationPreferencesReducer = createSliceReducer(
  initialNotificationPreferencesState,
  loadHandlers(notificationPreferenceLoads, notificationPreferenceAdapter),
  // the answer may hold only what was sent: labels and channels stay
  on(
    actions.UpdateNotificationPreferencesSuccess,
    (state: NotificationPreferencesState, { updatedNotificationPreferences }) =>
      confirmChange(
        notificationPreferenceAdapter,
        updatedNotificationPreferences.map(saved => ({ ...state.entities[saved.notification_setting], ...saved })),
        state,
      ),
  ),
);
