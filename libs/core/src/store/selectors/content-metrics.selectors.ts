/*
 * Publishes the record and load selectors of the content metrics slice, which loadSelectors builds
 * on a single state selector.
 */
import { loadSelectors } from '../loads/load-family';
import {
  ContentMetricsState,
  contentMetricsAdapter,
  initialContentMetricsState,
} from '../reducers/content-metrics.reducer';
import { sliceState } from '../slice-state';

export const getContentMetricsState = sliceState<ContentMetricsState>('contentMetrics', initialContentMetricsState);

/**
 * The selectors below are taken from this one result, so they share its memoized parts; calling
 * loadSelectors again would build a second set.
 */
const selectors = loadSelectors(getContentMetricsState, contentMetricsAdapter, initialContentMetricsState);
export const selectContentMetricsIds = selectors.selectIds;
export const selectEntitiesContentMetrics = selectors.selectEntities;
export const selectAllContentMetrics = selectors.selectAll;
export const selectTotalContentMetrics = selectors.selectTotal;
export const getContentMetricsLoaded = selectors.getLoaded;
export const getContentMetricsLoading = selectors.getLoading;
export const getContentMetricsLastLoaded = selectors.getLastLoaded;
