/*
 * Holds the share totals of content items. A load brings them from the back end, and between loads
 * AddContentShare and DeleteContentShare move one total up or down by one through count. The
 * result is stored with confirmChange, so it counts as confirmed and leaves nothing to undo.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { ContactContent } from '../../classes/contacts/contact-content';
import { contentKey } from '../../classes/content/content-link';
import { ContentMetrics, totalsOf } from '../../classes/content/content-metrics';
import * as actions from '../actions/content-metrics.actions';
import { confirmChange } from '../changes/record-changes';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer, on } from '../slice-reducer';

export type ContentMetricsState = LoadState<ContentMetrics>;

export const contentMetricsAdapter = createEntityAdapter<ContentMetrics>({
  // Totals are stored under `key`, not under the adapter's default `id`.
  selectId: ({ key }) => key,
});

export const initialContentMetricsState: ContentMetricsState = contentMetricsAdapter.getInitialState(initialLoadState);

/** The back end always answers with the totals of all items. */
export const contentMetricsLoads = loadFamily({
  all: actions.LoadLatestContentMetrics,
  allSuccess: actions.LoadLatestContentMetricsSuccess,
  allError: actions.LoadLatestContentMetricsError,
  records: ({ metrics }) => metrics,
});

export const contentMetricsReducer = createSliceReducer(
  initialContentMetricsState,
  loadHandlers(contentMetricsLoads, contentMetricsAdapter),
  on(actions.AddContentShare, (state: ContentMetricsState, { contactContent }) => count(state, contactContent, 1)),
  on(actions.DeleteContentShare, (state: ContentMetricsState, { contactContent }) => count(state, contactContent, -1)),
);

/**
 * Returns the state untouched when the item has no id or the total would fall below zero: 3 shares
 * and a step of -1 give 2, but 0 shares and -1 give -1, which is dropped.
 */
function count(state: ContentMetricsState, contactContent: ContactContent, step: 1 | -1): ContentMetricsState {
  const { content_type } = contactContent;
  const content_id = contactContent.getContentId();
  // totals that came without a kind stay so: under another key they would count twice
  const known =
    totalsOf(state.entities, contentKey(content_type, content_id)) ?? new ContentMetrics({ content_id, content_type });
  const total_shares = known.total_shares + step;
  // A new object is needed: confirmChange compares by reference, so a stored one changed in place
  // would pass as already confirmed.
  return content_id && total_shares >= 0
    ? confirmChange(contentMetricsAdapter, [new ContentMetrics({ ...known, total_shares })], state)
    : state;
}
