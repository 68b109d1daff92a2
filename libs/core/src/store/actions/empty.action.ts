import { Action } from '@ngrx/store';

/** For effects that have nothing to say but must answer. No slice listens. */
export const EMPTY_ACTION: Action = { type: 'EMPTY' };
