/*
 * Passes the sent samples slice through loadSelectors and exports the results under names of their
 * own. Nothing is derived here: the list comes out as the adapter holds it, and any filtering is
 * left to the callers.
 */
import { loadSelectors } from '../loads/load-family';
import { SentSamplesState, initialSentSamplesState, sentSamplesAdapter } from '../reducers/sent-samples.reducer';
import { sliceState } from '../slice-state';

export const getSentSamplesState = sliceState<SentSamplesState>('sentSamples', initialSentSamplesState);

const selectors = loadSelectors(getSentSamplesState, sentSamplesAdapter, initialSentSamplesState);
export const selectSentSampleIds = selectors.selectIds;
export const selectEntitiesSentSamples = selectors.selectEntities;
export const selectAllSentSamplesRaw = selectors.selectAll;
export const selectTotalSentSamples = selectors.selectTotal;
export const getSentSamplesLoading = selectors.getLoading;
export const getSentSamplesLoaded = selectors.getLoaded;
export const getSentSamplesLastLoaded = selectors.getLastLoaded;
