/*
 * Reads the survey responses and matches them to surveys by type. A response knows its survey's id
 * and not its type, so the survey is found first in the surveys slice and its id is then looked
 * for among the responses. Ids are compared as strings: a survey_id of 7 matches a survey with id
 * '7'.
 */
import { createSelector } from '@ngrx/store';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { loadSelectors } from '../loads/load-family';
import {
  SurveyResponsesState,
  surveyResponseAdapter,
  initialSurveyResponsesState,
} from '../reducers/survey-responses.reducer';
import { sliceState } from '../slice-state';
import { getSurveyByType } from './surveys.selectors';

export const getSurveyResponseState = sliceState<SurveyResponsesState>('surveyResponses', initialSurveyResponsesState);

const selectors = loadSelectors(getSurveyResponseState, surveyResponseAdapter, initialSurveyResponsesState);
export const selectSurveyResponseIds = selectors.selectIds;
export const selectEntitiesSurveyResponses = selectors.selectEntities;
export const selectAllSurveyResponses = selectors.selectAll;
export const selectTotalSurveyResponses = selectors.selectTotal;
export const getSurveyResponsesLoaded = selectors.getLoaded;
export const getSurveyResponsesLoading = selectors.getLoading;
export const getSurveyResponsesLastLoaded = selectors.getLastLoaded;

/** The user's answers to the survey of a kind; null when there is no such survey. */
export const getSurveyResponseByType = (surveyType: SurveyType) =>
  createSelector(getSurveyByType(surveyType), selectAllSurveyResponses, (survey, responses) =>
    survey ? responses.find(({ survey_id }) => String(survey_id) === String(survey.id)) : null,
  );

/**
 * Turns the null of a missing survey into undefined, so callers can't tell a missing survey from
 * one without an answer.
 */
export const getOnboardingSurveyResponse = createSelector(
  getSurveyResponseByType(SurveyType.Onboarding),
  response => response ?? undefined,
);
