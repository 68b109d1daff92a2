/*
 * Defines the messages through which NgRx loads metrics of contents and adjusts them in between. A
 * load is answered by a success with metrics or by an error, whereas the two share actions have no
 * outcome classes and carry the contact's content record that the count is based on.
 */
import { Action } from '@ngrx/store';
import { ContactContent } from '../../classes/contacts/contact-content';
import { ContentMetrics } from '../../classes/content/content-metrics';

export const LOAD_LATEST_CONTENT_METRICS = '[CONTENT-METRICS] LOAD_LATEST_CONTENT_METRICS';
export const LOAD_LATEST_CONTENT_METRICS_SUCCESS = '[CONTENT-METRICS] LOAD_LATEST_CONTENT_METRICS_SUCCESS';
export const LOAD_LATEST_CONTENT_METRICS_ERROR = '[CONTENT-METRICS] LOAD_LATEST_CONTENT_METRICS_ERROR';
export const ADD_CONTENT_SHARE = '[CONTENT-METRICS] ADD_CONTENT_SHARE';
export const DELETE_CONTENT_SHARE = '[CONTENT-METRICS] DELETE_CONTENT_SHARE';

export class LoadLatestContentMetrics implements Action {
  readonly type = LOAD_LATEST_CONTENT_METRICS;
}

/**
 * The metrics come as a list with an optional `requestedAt`, which is undefined if the sender
 * leaves it out.
 */
export class LoadLatestContentMetricsSuccess implements Action {
  readonly type = LOAD_LATEST_CONTENT_METRICS_SUCCESS;
  constructor(
    readonly metrics: ContentMetrics[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestContentMetricsError implements Action {
  readonly type = LOAD_LATEST_CONTENT_METRICS_ERROR;
  constructor(readonly error: unknown) {}
}

/** Counts a share until the next load brings the totals. */
export class AddContentShare implements Action {
  readonly type = ADD_CONTENT_SHARE;
  constructor(readonly contactContent: ContactContent) {}
}

/**
 * The counterpart of `AddContentShare`: it takes the same kind of record, so a share counted ahead
 * of the next load can be taken back.
 */
export class DeleteContentShare implements Action {
  readonly type = DELETE_CONTENT_SHARE;
  constructor(readonly contactContent: ContactContent) {}
}
