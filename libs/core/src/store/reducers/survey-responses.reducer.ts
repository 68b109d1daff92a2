import { createEntityAdapter } from '@ngrx/entity';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import * as actions from '../actions/survey-response.actions';
import { secondsNow } from '../loads/load-effects';
import { LoadState, initialLoadState } from '../loads/load-family';
import { confirmChange, mergeLoaded } from '../changes/record-changes';
import { createSliceReducer, on } from '../slice-reducer';

export interface SurveyResponsesState extends LoadState<SurveyResponse> {
  /** What the user has answered and the back end hasn't stored: it outlasts a refusal, and the app's end. */
  unsavedAnswers: readonly SurveyAnswer[];
}

export const surveyResponseAdapter = createEntityAdapter<SurveyResponse>();

export const initialSurveyResponsesState: SurveyResponsesState = surveyResponseAdapter.getInitialState({
  ...initialLoadState,
  unsavedAnswers: [],
});

/** The answers with this one in the place of an earlier one to the same question. */
function withAnswer(answers: readonly SurveyAnswer[], answer: SurveyAnswer): SurveyAnswer[] {
  const question = String(answer.survey_question_id);
  return [...answers.filter(({ survey_question_id }) => String(survey_question_id) !== question), answer];
}

const choiceOf = (answer: SurveyAnswer) => `${answer.survey_question_id} ${answer.survey_answer_option_id}`;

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
  on([actions.StartSurveySuccess, actions.UpdateSurveySuccess], (state: SurveyResponsesState, { survey }) =>
    confirmChange(surveyResponseAdapter, [survey], state),
  ),
  on(actions.SaveSurveyAnswer, (state: SurveyResponsesState, { surveyAnswer }) => ({
    ...state,
    unsavedAnswers: withAnswer(state.unsavedAnswers, surveyAnswer),
  })),
  on(actions.SaveSurveyAnswerSuccess, (state: SurveyResponsesState, { surveyAnswer }) => ({
    ...state,
    unsavedAnswers: state.unsavedAnswers.filter(answer => choiceOf(answer) !== choiceOf(surveyAnswer)),
  })),
  on(actions.SaveSurveyAnswerSuccess, (state: SurveyResponsesState, { surveyAnswer }) => {
    const response = state.entities[surveyAnswer.survey_response_id ?? ''];
    const surveyanswers = withAnswer(response?.surveyanswers ?? [], surveyAnswer);
    return response
      ? confirmChange(surveyResponseAdapter, [new SurveyResponse({ ...response, surveyanswers })], state)
      : state;
  }),
);
