/*
 * Publishes the feature flags, as a list and by id, with their load flags.
 */
import { createFeatureSelector } from '@ngrx/store';
import { loadSelectors } from '../loads/load-family';
import { FeatureFlagsState, featureFlagAdapter, initialFeatureFlagsState } from '../reducers/feature-flags.reducer';

/**
 * A plain feature selector: it yields undefined while the slice isn't registered under this key.
 */
export const getFeatureFlagsState = createFeatureSelector<FeatureFlagsState>('featureFlags');

const selectors = loadSelectors(getFeatureFlagsState, featureFlagAdapter, initialFeatureFlagsState);
export const selectFeatureFlagsEntities = selectors.selectEntities;
export const selectAllFeatureFlags = selectors.selectAll;
export const getFeatureFlagsLoaded = selectors.getLoaded;
export const getFeatureFlagsLoading = selectors.getLoading;
