import { Action } from '@ngrx/store';
import { Tutorial } from '../../classes/onboarding/tutorial';

export const LOAD_ALL_TUTORIALS = '[TUTORIAL] LOAD_ALL_TUTORIALS';
export const LOAD_ALL_TUTORIALS_SUCCESS = '[TUTORIAL] LOAD_ALL_TUTORIALS_SUCCESS';
export const LOAD_ALL_TUTORIALS_ERROR = '[TUTORIAL] LOAD_ALL_TUTORIALS_ERROR';
export const LOAD_LATEST_TUTORIALS = '[TUTORIAL] LOAD_LATEST_TUTORIALS';
export const LOAD_LATEST_TUTORIALS_SUCCESS = '[TUTORIAL] LOAD_LATEST_TUTORIALS_SUCCESS';
export const LOAD_LATEST_TUTORIALS_ERROR = '[TUTORIAL] LOAD_LATEST_TUTORIALS_ERROR';
export const LOAD_LATEST_TUTORIALS_OR_ALL = '[TUTORIAL] LOAD_LATEST_TUTORIALS_OR_ALL';

export class LoadAllTutorials implements Action {
  readonly type = LOAD_ALL_TUTORIALS;
}

export class LoadAllTutorialsSuccess implements Action {
  readonly type = LOAD_ALL_TUTORIALS_SUCCESS;
  constructor(
    readonly tutorials: Tutorial[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllTutorialsError implements Action {
  readonly type = LOAD_ALL_TUTORIALS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestTutorials implements Action {
  readonly type = LOAD_LATEST_TUTORIALS;
}

export class LoadLatestTutorialsSuccess implements Action {
  readonly type = LOAD_LATEST_TUTORIALS_SUCCESS;
  constructor(
    readonly tutorials: Tutorial[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadLatestTutorialsError implements Action {
  readonly type = LOAD_LATEST_TUTORIALS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestTutorialsOrAll implements Action {
  readonly type = LOAD_LATEST_TUTORIALS_OR_ALL;
}
