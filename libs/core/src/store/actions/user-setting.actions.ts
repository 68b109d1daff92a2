import { Action } from '@ngrx/store';
import { Values } from '../../classes/record';
import { RecognitionProfile } from '../../classes/user/recognition-profile';

export const LOAD_ALL_RECOGNITION_PROFILES = '[RECOGNITION_PROFILE] LOAD_ALL_RECOGNITION_PROFILES';
export const LOAD_ALL_RECOGNITION_PROFILES_SUCCESS = '[RECOGNITION_PROFILE] LOAD_ALL_RECOGNITION_PROFILES_SUCCESS';
export const LOAD_ALL_RECOGNITION_PROFILES_ERROR = '[RECOGNITION_PROFILE] LOAD_ALL_RECOGNITION_PROFILES_ERROR';
export const ADD_RECOGNITION_PROFILE = '[RECOGNITION_PROFILE] ADD_RECOGNITION_PROFILE';
export const ADD_RECOGNITION_PROFILE_SUCCESS = '[RECOGNITION_PROFILE] ADD_RECOGNITION_PROFILE_SUCCESS';
export const ADD_RECOGNITION_PROFILE_ERROR = '[RECOGNITION_PROFILE] ADD_RECOGNITION_PROFILE_ERROR';
export const UPDATE_RECOGNITION_PROFILE = '[RECOGNITION_PROFILE] UPDATE_RECOGNITION_PROFILE';
export const UPDATE_RECOGNITION_PROFILE_SUCCESS = '[RECOGNITION_PROFILE] UPDATE_RECOGNITION_PROFILE_SUCCESS';
export const UPDATE_RECOGNITION_PROFILE_ERROR = '[RECOGNITION_PROFILE] UPDATE_RECOGNITION_PROFILE_ERROR';

/** Loads the user's one profile. */
export class LoadAllRecognitionProfiles implements Action {
  readonly type = LOAD_ALL_RECOGNITION_PROFILES;
}

export class LoadAllRecognitionProfilesSuccess implements Action {
  readonly type = LOAD_ALL_RECOGNITION_PROFILES_SUCCESS;
  constructor(readonly recognitionProfile: RecognitionProfile) {}
}

export class LoadAllRecognitionProfilesError implements Action {
  readonly type = LOAD_ALL_RECOGNITION_PROFILES_ERROR;
  constructor(readonly error: unknown) {}
}

export class AddRecognitionProfile implements Action {
  readonly type = ADD_RECOGNITION_PROFILE;
  constructor(readonly recognitionProfile: RecognitionProfile) {}
}

export class AddRecognitionProfileSuccess implements Action {
  readonly type = ADD_RECOGNITION_PROFILE_SUCCESS;
  constructor(readonly recognitionProfile: RecognitionProfile) {}
}

export class AddRecognitionProfileError implements Action {
  readonly type = ADD_RECOGNITION_PROFILE_ERROR;
  constructor(readonly error: unknown) {}
}

/** Fields that are left out stay as they are. */
export class UpdateRecognitionProfile implements Action {
  readonly type = UPDATE_RECOGNITION_PROFILE;
  constructor(readonly recognitionProfile: Values<RecognitionProfile>) {}
}

export class UpdateRecognitionProfileSuccess implements Action {
  readonly type = UPDATE_RECOGNITION_PROFILE_SUCCESS;
  constructor(readonly recognitionProfile: RecognitionProfile) {}
}

export class UpdateRecognitionProfileError implements Action {
  readonly type = UPDATE_RECOGNITION_PROFILE_ERROR;
  constructor(readonly error: unknown) {}
}
