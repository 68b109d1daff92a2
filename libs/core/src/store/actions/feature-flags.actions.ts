import { Action } from '@ngrx/store';
import { FeatureFlag } from '../../classes/user/feature-flag';

export enum FeatureFlagsActionTypes {
  LOAD_FEATURE_FLAGS = '[FEATUREFLAG] LOAD_FEATURE_FLAGS',
  LOAD_FEATURE_FLAGS_SUCCESS = '[FEATUREFLAG] LOAD_FEATURE_FLAGS_SUCCESS',
  LOAD_FEATURE_FLAGS_ERROR = '[FEATUREFLAG] LOAD_FEATURE_FLAGS_ERROR',
}

export class LoadAllFeatureFlags implements Action {
  readonly type = FeatureFlagsActionTypes.LOAD_FEATURE_FLAGS;
}

export class LoadAllFeatureFlagsSuccess implements Action {
  readonly type = FeatureFlagsActionTypes.LOAD_FEATURE_FLAGS_SUCCESS;
  constructor(
    readonly featureFlags: FeatureFlag[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllFeatureFlagsError implements Action {
  readonly type = FeatureFlagsActionTypes.LOAD_FEATURE_FLAGS_ERROR;
  constructor(readonly error: unknown) {}
}
