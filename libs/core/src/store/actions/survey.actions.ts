/*
 * Defines the messages for loading the surveys themselves, not a user's answers, into an NgRx
 * store. They only read, and the full load and the latest load have separate requests, successes
 * and errors.
 */
import { Action } from '@ngrx/store';
import { Survey } from '../../classes/onboarding/survey';

export enum SurveyActionTypes {
  LOAD_ALL_SURVEYS = '[SURVEY] LOAD_ALL_SURVEYS',
  LOAD_ALL_SURVEYS_SUCCESS = '[SURVEY] LOAD_ALL_SURVEYS_SUCCESS',
  LOAD_ALL_SURVEYS_ERROR = '[SURVEY] LOAD_ALL_SURVEYS_ERROR',
  LOAD_LATEST_SURVEYS = '[SURVEY] LOAD_LATEST_SURVEYS',
  LOAD_LATEST_SURVEYS_SUCCESS = '[SURVEY] LOAD_LATEST_SURVEYS_SUCCESS',
  LOAD_LATEST_SURVEYS_ERROR = '[SURVEY] LOAD_LATEST_SURVEYS_ERROR',
  /**
   * Stands alone: there is no success or error member to match it.
   */
  LOAD_LATEST_SURVEYS_OR_ALL = '[SURVEY] LOAD_LATEST_SURVEYS_OR_ALL',
}

export class LoadAllSurveys implements Action {
  readonly type = SurveyActionTypes.LOAD_ALL_SURVEYS;
}

export class LoadAllSurveysSuccess implements Action {
  readonly type = SurveyActionTypes.LOAD_ALL_SURVEYS_SUCCESS;
  constructor(
    readonly surveys: Survey[],
    readonly requestedAt?: string,
  ) {}
}

export class LoadAllSurveysError implements Action {
  readonly type = SurveyActionTypes.LOAD_ALL_SURVEYS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSurveys implements Action {
  readonly type = SurveyActionTypes.LOAD_LATEST_SURVEYS;
}

/**
 * Its fields equal those of LoadAllSurveysSuccess, so TypeScript accepts the payload of either; a
 * reducer must go by `type` to know which load has finished.
 */
export class LoadLatestSurveysSuccess implements Action {
  readonly type = SurveyActionTypes.LOAD_LATEST_SURVEYS_SUCCESS;
  constructor(
    readonly surveys: Survey[],
    readonly requestedAt?: string,
  ) {}
}

/**
 * Brings no surveys, so a reducer has nothing here to replace its list with.
 */
export class LoadLatestSurveysError implements Action {
  readonly type = SurveyActionTypes.LOAD_LATEST_SURVEYS_ERROR;
  constructor(readonly error: unknown) {}
}

export class LoadLatestSurveysOrAll implements Action {
  readonly type = SurveyActionTypes.LOAD_LATEST_SURVEYS_OR_ALL;
}
