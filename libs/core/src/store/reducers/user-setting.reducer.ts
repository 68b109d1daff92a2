/*
 * Holds the user's one recognition profile, so it is a plain object without an entity adapter.
 * Loading, adding and updating share the same three handlers for start, success and error, since
 * each success carries the profile that is to replace the stored one.
 */
import { RecognitionProfile } from '../../classes/user/recognition-profile';
import * as actions from '../actions/user-setting.actions';
import { secondsNow } from '../loads/load-effects';
import { createSliceReducer, on } from '../slice-reducer';

export interface UserSettingState {
  recognitionProfile: RecognitionProfile | null;
  loading: boolean;
  loaded: boolean;
  lastLoaded: string | null;
  /**
   * A success builds the state anew without this field, which clears an earlier error. The start
   * of a request copies the state and so keeps it.
   */
  error?: unknown;
}

export const initialUserSettingState: UserSettingState = {
  recognitionProfile: null,
  loading: false,
  loaded: false,
  lastLoaded: null,
};

export const userSettingReducer = createSliceReducer(
  initialUserSettingState,
  on(
    [actions.LoadAllRecognitionProfiles, actions.AddRecognitionProfile, actions.UpdateRecognitionProfile],
    (state: UserSettingState) => ({ ...state, loading: true }),
  ),
  on(
    [
      actions.LoadAllRecognitionProfilesSuccess,
      actions.AddRecognitionProfileSuccess,
      actions.UpdateRecognitionProfileSuccess,
    ],
    (_state: UserSettingState, { recognitionProfile }) => ({
      recognitionProfile,
      loading: false,
      loaded: true,
      lastLoaded: secondsNow(),
    }),
  ),
  on(
    [
      actions.LoadAllRecognitionProfilesError,
      actions.AddRecognitionProfileError,
      actions.UpdateRecognitionProfileError,
    ],
    (state: UserSettingState, { error }) => ({ ...state, loading: false, error }),
  ),
);
