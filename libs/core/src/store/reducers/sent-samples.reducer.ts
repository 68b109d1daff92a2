/*
 * Holds the samples that were sent to contacts. Three groups of shared handlers make up the
 * reducer: one for loads, one that follows merges through contact_id, and one for saving and
 * deleting single samples. All three work on the same adapter, so they change the same set of
 * entities.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SentSample } from '../../classes/contacts/sent-sample';
import * as actions from '../actions/sent-samples.actions';
import { followMerges } from '../changes/follow-contacts';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer } from '../slice-reducer';

export type SentSamplesState = LoadState<SentSample>;

export const sentSamplesAdapter = createEntityAdapter<SentSample>();

export const initialSentSamplesState: SentSamplesState = sentSamplesAdapter.getInitialState(initialLoadState);

export const sentSampleLoads = loadFamily({
  all: actions.LoadAllSentSamples,
  allSuccess: actions.LoadAllSentSamplesSuccess,
  allError: actions.LoadAllSentSamplesError,
  latest: actions.LoadLatestSentSamples,
  latestSuccess: actions.LoadLatestSentSamplesSuccess,
  latestError: actions.LoadLatestSentSamplesError,
  latestOrAll: actions.LoadLatestSentSamplesOrAll,
  records: ({ sentSamples }) => sentSamples,
});

/**
 * The start of an update or a delete is listed here, but for an added sample just the success is,
 * so a new sample has no entry in this reducer before it is confirmed.
 */
export const sentSamplesReducer = createSliceReducer(
  initialSentSamplesState,
  loadHandlers(sentSampleLoads, sentSamplesAdapter),
  followMerges(sentSamplesAdapter, SentSample, 'contact_id'),
  writeHandlers(sentSamplesAdapter, SentSample, {
    save: [actions.UpdateSentSample],
    saveSuccess: [actions.AddSentSampleSuccess, actions.UpdateSentSampleSuccess],
    delete: [actions.DeleteSentSample],
    deleteSuccess: [actions.DeleteSentSampleSuccess],
  }),
);
