/*
 * Defines the messages that carry a user's answers to a survey through an NgRx store. Loading and
 * starting both go by survey type; the load may find nothing, while a successful start always
 * brings a response. After that, changes travel either as the whole response or as a single
 * answer. Each of these four requests has its own success and error.
 */
import { Action } from '@ngrx/store';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';

/**
 * The values are spelled out because a bare enum member would become a number, and numbers from
 * several enums would collide in one store.
 */
export enum SurveyResponseActionTypes {
  LOAD_SURVEY_RESPONSE = '[SURVEY-RESPONSE] LOAD_SURVEY_RESPONSE',
  LOAD_SURVEY_RESPONSE_SUCCESS = '[SURVEY-RESPONSE] LOAD_SURVEY_RESPONSE_SUCCESS',
  LOAD_SURVEY_RESPONSE_ERROR = '[SURVEY-RESPONSE] LOAD_SURVEY_RESPONSE_ERROR',
  START_SURVEY = '[SURVEY-RESPONSE] START_SURVEY',
  START_SURVEY_SUCCESS = '[SURVEY-RESPONSE] START_SURVEY_SUCCESS',
  START_SURVEY_ERROR = '[SURVEY-RESPONSE] START_SURVEY_ERROR',
  UPDATE_SURVEY = '[SURVEY-RESPONSE] UPDATE_SURVEY',
  UPDATE_SURVEY_SUCCESS = '[SURVEY-RESPONSE] UPDATE_SURVEY_SUCCESS',
  UPDATE_SURVEY_ERROR = '[SURVEY-RESPONSE] UPDATE_SURVEY_ERROR',
  SAVE_SURVEY_ANSWER = '[SURVEY-RESPONSE] SAVE_SURVEY_ANSWER',
  SAVE_SURVEY_ANSWER_SUCCESS = '[SURVEY-RESPONSE] SAVE_SURVEY_ANSWER_SUCCESS',
  SAVE_SURVEY_ANSWER_ERROR = '[SURVEY-RESPONSE] SAVE_SURVEY_ANSWER_ERROR',
}

export class LoadSurveyResponse implements Action {
  /**
   * `readonly` fixes the type to this one member. Without it the field would widen to the whole
   * enum and no longer tell the classes of a union apart.
   */
  readonly type = SurveyResponseActionTypes.LOAD_SURVEY_RESPONSE;
  constructor(readonly survey_type: SurveyType) {}
}

/**
 * Null is a successful result here, not a failure, so a reader must test for it before touching
 * `survey`.
 */
export class LoadSurveyResponseSuccess implements Action {
  readonly type = SurveyResponseActionTypes.LOAD_SURVEY_RESPONSE_SUCCESS;
  /** Null for a user who has not begun. */
  constructor(readonly survey: SurveyResponse | null) {}
}

export class LoadSurveyResponseError implements Action {
  readonly type = SurveyResponseActionTypes.LOAD_SURVEY_RESPONSE_ERROR;
  constructor(readonly error: unknown) {}
}

export class StartSurvey implements Action {
  readonly type = SurveyResponseActionTypes.START_SURVEY;
  constructor(readonly survey_type: SurveyType) {}
}

export class StartSurveySuccess implements Action {
  readonly type = SurveyResponseActionTypes.START_SURVEY_SUCCESS;
  constructor(readonly survey: SurveyResponse) {}
}

export class StartSurveyError implements Action {
  readonly type = SurveyResponseActionTypes.START_SURVEY_ERROR;
  constructor(readonly error: unknown) {}
}

/**
 * Carries the complete response, whereas SaveSurveyAnswer carries one answer only.
 */
export class UpdateSurvey implements Action {
  readonly type = SurveyResponseActionTypes.UPDATE_SURVEY;
  constructor(readonly survey: SurveyResponse) {}
}

export class UpdateSurveySuccess implements Action {
  readonly type = SurveyResponseActionTypes.UPDATE_SURVEY_SUCCESS;
  constructor(readonly survey: SurveyResponse) {}
}

export class UpdateSurveyError implements Action {
  readonly type = SurveyResponseActionTypes.UPDATE_SURVEY_ERROR;
  constructor(readonly error: unknown) {}
}

export class SaveSurveyAnswer implements Action {
  readonly type = SurveyResponseActionTypes.SAVE_SURVEY_ANSWER;
  constructor(readonly surveyAnswer: SurveyAnswer) {}
}

/**
 * Brings back the answer, not the response around it. A reducer that keeps a SurveyResponse has to
 * merge the answer into it.
 */
export class SaveSurveyAnswerSuccess implements Action {
  readonly type = SurveyResponseActionTypes.SAVE_SURVEY_ANSWER_SUCCESS;
  constructor(readonly surveyAnswer: SurveyAnswer) {}
}

export class SaveSurveyAnswerError implements Action {
  readonly type = SurveyResponseActionTypes.SAVE_SURVEY_ANSWER_ERROR;
  constructor(readonly error: unknown) {}
}
