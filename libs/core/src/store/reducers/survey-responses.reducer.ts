/*
 * Holds survey responses, which are loaded one at a time and so have handlers written out here
 * instead of a load family. Starting or updating a survey stores the response through the write
 * handlers. A saved answer arrives alone and is worked into the response it belongs to, which must
 * already be in the store.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import * as actions from '../actions/survey-response.actions';
import { secondsNow } from '../loads/load-effects';
import { LoadState, initialLoadState } from '../loads/load-family';
import { confirmChange, mergeLoaded } from '../changes/record-changes';
import { writeHandlers } from '../changes/write-handlers';
import { createSliceReducer, on } from '../slice-reducer';

export type SurveyResponsesState = LoadState<SurveyResponse>;

export const surveyResponseAdapter = createEntityAdapter<SurveyResponse>();

export const initialSurveyResponsesState: SurveyResponsesState =
  surveyResponseAdapter.getInitialState(initialLoadState);

/** The response with the answer in the place of an earlier one to the same question. */
function withAnswer(response: SurveyResponse, answer: SurveyAnswer): SurveyResponse {
  // The question ids are compared as text, so 5 and '5' count as the same question.
  const others = response.surveyanswers.filter(
    ({ survey_question_id }) => String(survey_question_id) !== String(answer.survey_question_id),
  );
  // The new answer goes to the end: with answers to questions 1, 2 and 3, a new one to 2 leaves
  // the order 1, 3, 2.
  return new SurveyResponse({ ...response, surveyanswers: [...others, answer] });
}

/**
 * A load that finds no survey is still a success: the entities stay as they are, but loaded and
 * lastLoaded are set.
 */
export const surveyResponsesReducer = createSliceReducer(
  initialSurveyResponsesState,
  on(actions.LoadSurveyResponse, (state: SurveyResponsesState) => ({ ...state, loading: true })),
  on(actions.LoadSurveyResponseSuccess, (state: SurveyResponsesState, { survey }) => ({
    ...(survey ? mergeLoaded(surveyResponseAdapter, [survey], state, false) : state),
    loading: false,
    loaded: true,
    lastLoaded: secondsNow(),
  })),
  on(actions.LoadSurveyResponseError, (state: SurveyResponsesState, { error }) => ({
    ...state,
    loading: false,
    error,
  })),
  writeHandlers(surveyResponseAdapter, SurveyResponse, {
    saveSuccess: [actions.StartSurveySuccess, actions.UpdateSurveySuccess],
  }),
  on(actions.SaveSurveyAnswerSuccess, (state: SurveyResponsesState, { surveyAnswer }) => {
    const response = state.entities[surveyAnswer.survey_response_id ?? ''];
    // Returning the same state object tells the store's readers that nothing changed.
    return response ? confirmChange(surveyResponseAdapter, [withAnswer(response, surveyAnswer)], state) : state;
  }),
);
