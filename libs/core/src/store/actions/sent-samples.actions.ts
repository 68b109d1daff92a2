/*
 * Defines the messages for reading and changing sent samples in an NgRx store. A load, an add, an
 * update or a delete is a request that is answered by a success or an error. The write requests
 * carry the whole sample and so do their successes, which lets a reducer work from the success
 * alone. The write errors carry only the error, so the sample concerned has to be known from
 * elsewhere.
 */
import { Action } from '@ngrx/store';
import { SentSample } from '../../classes/contacts/sent-sample';

export const LOAD_ALL_SENT_SAMPLES = '[SENT_SAMPLE] LOAD_ALL_SENT_SAMPLES';
export const LOAD_ALL_SENT_SAMPLES_SUCCESS = '[SENT_SAMPLE] LOAD_ALL_SENT_SAMPLES_SUCCESS';
export const LOAD_ALL_SENT_SAMPLES_ERROR = '[SENT_SAMPLE] LOAD_ALL_SENT_SAMPLES_ERROR';
export const LOAD_LATEST_SENT_SAMPLES = '[SENT_SAMPLE] LOAD_LATEST_SENT_SAMPLES';
export const LOAD_LATEST_SENT_SAMPLES_SUCCESS = '[SENT_SAMPLE] LOAD_LATEST_SENT_SAMPLES_SUCCESS';
export const LOAD_LATEST_SENT_SAMPLES_ERROR = '[SENT_SAMPLE] LOAD_LATEST_SENT_SAMPLES_ERROR';
/**
 * Has no success or error constant of its own, unlike the other requests here.
 */
export const LOAD_LATEST_SENT_SAMPLES_OR_ALL = '[SENT_SAMPLE] LOAD_LATEST_SENT_SAMPLES_OR_ALL';
export const ADD_SENT_SAMPLE = '[SENT_SAMPLE] ADD_SENT_SAMPLE';
export const ADD_SENT_SAMPLE_SUCCESS = '[SENT_SAMPLE] ADD_SENT_SAMPLE_SUCCESS';
export const ADD_SENT_SAMPLE_ERROR = '[SENT_SAMPLE] ADD_SENT_SAMPLE_ERROR';
export const UPDATE_SENT_SAMPLE = '[SENT_SAMPLE] UPDATE_SENT_SAMPLE';
export const UPDATE_SENT_SAMPLE_SUCCESS = '[SENT_SAMPLE] UPDATE_SENT_SAMPLE_SUCCESS';
export const UPDATE_SENT_SAMPLE_ERROR = '[SENT_SAMPLE] UPDATE_SENT_SAMPLE_ERROR';
export const DELETE_SENT_SAMPLE = '[SENT_SAMPLE] DELETE_SENT_SAMPLE';
export const DELETE_SENT_SAMPLE_SUCCESS = '[SENT_SAMPLE] DELETE_SENT_SAMPLE_SUCCESS';
export const DELETE_SENT_SAMPLE_ERROR = '[SENT_SAMPLE] DELETE_SENT_SAMPLE_ERROR';

export class LoadAllSentSamples implements Action {
  readonly type = LOAD_ALL_SENT_SAMPLES;
}

/**
 * Has the same fields as LoadLatestSentSamplesSuccess, so only `type` tells a reducer which of the
 * two loads the array came from.
 */
export class LoadAllSentSamplesSuccess implements Action {
  readonly type = LOAD_ALL_SENT_SAMPLES_SUCCESS;
  constructor(
    readonly sentSamples: SentSample[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSentSamplesError implements Action {
  readonly type = LOAD_ALL_SENT_SAMPLES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSentSamples implements Action {
  readonly type = LOAD_LATEST_SENT_SAMPLES;
}

export class LoadLatestSentSamplesSuccess implements Action {
  readonly type = LOAD_LATEST_SENT_SAMPLES_SUCCESS;
  constructor(
    readonly sentSamples: SentSample[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestSentSamplesError implements Action {
  readonly type = LOAD_LATEST_SENT_SAMPLES_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSentSamplesOrAll implements Action {
  readonly type = LOAD_LATEST_SENT_SAMPLES_OR_ALL;
}

export class AddSentSample implements Action {
  readonly type = ADD_SENT_SAMPLE;
  constructor(readonly sentSample: SentSample) {}
}

export class AddSentSampleSuccess implements Action {
  readonly type = ADD_SENT_SAMPLE_SUCCESS;
  constructor(readonly sentSample: SentSample) {}
}

/**
 * `unknown` makes a reader narrow the value before using it, since a failed observable or promise
 * can hold anything.
 */
export class AddSentSampleError implements Action {
  readonly type = ADD_SENT_SAMPLE_ERROR;
  constructor(readonly error: unknown) {}
}

export class UpdateSentSample implements Action {
  readonly type = UPDATE_SENT_SAMPLE;
  constructor(readonly sentSample: SentSample) {}
}

export class UpdateSentSampleSuccess implements Action {
  readonly type = UPDATE_SENT_SAMPLE_SUCCESS;
  constructor(readonly sentSample: SentSample) {}
}

/**
 * Names no sample: a reducer that had already applied the change could not tell from this action
 * what to undo.
 */
export class UpdateSentSampleError implements Action {
  readonly type = UPDATE_SENT_SAMPLE_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Takes the sample itself, not its id. The success hands over a sample too, so the entry to drop
 * can be found from the payload.
 */
export class DeleteSentSample implements Action {
  readonly type = DELETE_SENT_SAMPLE;
  constructor(readonly sentSample: SentSample) {}
}

export class DeleteSentSampleSuccess implements Action {
  readonly type = DELETE_SENT_SAMPLE_SUCCESS;
  constructor(readonly sentSample: SentSample) {}
}

export class DeleteSentSampleError implements Action {
  readonly type = DELETE_SENT_SAMPLE_ERROR;
  constructor(readonly error: unknown) {}
}
