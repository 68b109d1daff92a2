/*
 * Keeps the feature flags as an entity collection with its load state. Requests and answers are
 * tied together in one family, from which the reducer gets its only handlers. The family has no
 * `latest` actions, so `allSuccess` is the one answer named for bringing in records.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { FeatureFlag } from '../../classes/user/feature-flag';
import * as actions from '../actions/feature-flags.actions';
import { GetLatestInformation } from '../actions/marlo.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export type FeatureFlagsState = LoadState<FeatureFlag>;

export const featureFlagAdapter = createEntityAdapter<FeatureFlag>();

export const initialFeatureFlagsState: FeatureFlagsState = featureFlagAdapter.getInitialState(initialLoadState);

/**
 * `GetLatestInformation` comes from the shared marlo actions: this slice has no refresh action of
 * its own.
 */
export const featureFlagLoads = loadFamily({
  all: actions.LoadAllFeatureFlags,
  allSuccess: actions.LoadAllFeatureFlagsSuccess,
  allError: actions.LoadAllFeatureFlagsError,
  // a phone may keep the app open for weeks
  latestOrAll: GetLatestInformation,
  records: ({ featureFlags }) => featureFlags,
});

export const featureFlagsReducer = createSliceReducer(
  initialFeatureFlagsState,
  loadHandlers(featureFlagLoads, featureFlagAdapter),
);
