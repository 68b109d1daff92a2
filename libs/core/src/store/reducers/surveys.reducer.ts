/*
 * Holds the surveys, which this slice just reads: the load handlers are the whole reducer, and
 * there are none for saving or deleting.
 */
import { createEntityAdapter } from '@ngrx/entity';
import { Survey } from '../../classes/onboarding/survey';
import * as actions from '../actions/survey.actions';
import { LoadState, initialLoadState, loadFamily, loadHandlers } from '../loads/load-family';
import { createSliceReducer } from '../slice-reducer';

export type SurveysState = LoadState<Survey>;

export const surveyAdapter = createEntityAdapter<Survey>();

export const initialSurveysState: SurveysState = surveyAdapter.getInitialState(initialLoadState);

export const surveyLoads = loadFamily({
  all: actions.LoadAllSurveys,
  allSuccess: actions.LoadAllSurveysSuccess,
  allError: actions.LoadAllSurveysError,
  latest: actions.LoadLatestSurveys,
  latestSuccess: actions.LoadLatestSurveysSuccess,
  latestError: actions.LoadLatestSurveysError,
  latestOrAll: actions.LoadLatestSurveysOrAll,
  // The latest and the complete load share this reader, so both successes have to carry their
  // records under surveys.
  records: ({ surveys }) => surveys,
});

export const surveysReducer = createSliceReducer(initialSurveysState, loadHandlers(surveyLoads, surveyAdapter));
