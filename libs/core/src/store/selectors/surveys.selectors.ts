/*
 * Reads the surveys slice and finds surveys by type. The lookups search the list that
 * loadSelectors supplies, and the survey response selectors build on them.
 */
import { createSelector } from '@ngrx/store';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { loadSelectors } from '../loads/load-family';
import { SurveysState, surveyAdapter, initialSurveysState } from '../reducers/surveys.reducer';
import { sliceState } from '../slice-state';

export const getSurveysState = sliceState<SurveysState>('surveys', initialSurveysState);

const selectors = loadSelectors(getSurveysState, surveyAdapter, initialSurveysState);
export const selectSurveysIds = selectors.selectIds;
export const selectEntitiesSurveys = selectors.selectEntities;
export const selectAllSurveys = selectors.selectAll;
export const selectTotalSurveys = selectors.selectTotal;
export const getSurveysLoaded = selectors.getLoaded;
export const getSurveysLoading = selectors.getLoading;
export const getSurveysLastLoaded = selectors.getLastLoaded;
export const getSurveysStatus = selectors.getStatus;

/**
 * Gives the first survey of that type in the adapter's order, or undefined when there is none. A
 * call makes a new selector with its own memory, so keep the result instead of calling again on
 * each read.
 */
export const getSurveyByType = (surveyType: SurveyType) =>
  createSelector(selectAllSurveys, surveys => surveys.find(({ survey_type }) => survey_type === surveyType));

export const getOnboardingSurvey = getSurveyByType(SurveyType.Onboarding);
