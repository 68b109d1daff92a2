import { createEntityAdapter } from '@ngrx/entity';
import { ContactContent } from '../../classes/contact-content';
import { ContentMetrics } from '../../classes/content-metrics';
import * as actions from '../actions/content-metrics.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer, on } from '../slice-reducer';

export type ContentMetricsState = LoadState<ContentMetrics>;

export const contentMetricsAdapter = createEntityAdapter<ContentMetrics>({
  selectId: ({ content_id }) => String(content_id),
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
  on(actions.AddContentShare, (state: ContentMetricsState, { contactContent }) => {
    const content_id = contactContent.getContentId();
    const metrics = metricsOf(state, contactContent) ?? new ContentMetrics({ content_id });
    return content_id ? setTotal(state, metrics, metrics.total_shares + 1) : state;
  }),
  on(actions.DeleteContentShare, (state: ContentMetricsState, { contactContent }) => {
    const metrics = metricsOf(state, contactContent);
    return metrics ? setTotal(state, metrics, Math.max(metrics.total_shares - 1, 0)) : state;
  }),
);

function metricsOf(state: ContentMetricsState, contactContent: ContactContent): ContentMetrics | undefined {
  return state.entities[String(contactContent.getContentId())];
}

function setTotal(state: ContentMetricsState, metrics: ContentMetrics, total_shares: number): ContentMetricsState {
  return contentMetricsAdapter.setOne(new ContentMetrics({ ...metrics, total_shares }), state);
}
