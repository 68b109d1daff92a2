import { createEntityAdapter } from '@ngrx/entity';
import { FeatureFlag } from '../../classes/feature-flag';
import * as actions from '../actions/feature-flags.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../load-family';
import { createSliceReducer } from '../slice-reducer';

export type FeatureFlagsState = LoadState<FeatureFlag>;

/** Of two flags with one key, the one with the lower id counts. */
export const featureFlagAdapter = createEntityAdapter<FeatureFlag>({ sortComparer: (a, b) => a.id - b.id });

export const initialFeatureFlagsState: FeatureFlagsState = featureFlagAdapter.getInitialState(initialLoadState);

export const featureFlagLoads = loadFamily({
  all: actions.LoadAllFeatureFlags,
  allSuccess: actions.LoadAllFeatureFlagsSuccess,
  allError: actions.LoadAllFeatureFlagsError,
  records: ({ featureFlags }) => featureFlags,
});

export const featureFlagsReducer = createSliceReducer(
  initialFeatureFlagsState,
  loadHandlers(featureFlagLoads, featureFlagAdapter),
);
