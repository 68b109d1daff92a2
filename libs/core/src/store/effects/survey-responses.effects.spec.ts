import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { ofAction } from '../actions/action';
import * as actions from '../actions/survey-response.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { SurveysFacade } from '../facades/surveys.facade';
import { surveyResponsesReducer } from '../reducers/survey-responses.reducer';
import { surveysReducer } from '../reducers/surveys.reducer';
import { userReducer } from '../reducers/user.reducer';
import { SurveyResponseEffect } from './survey-responses.effects';
import { SurveyEffect } from './surveys.effects';

const API = 'https://api.test/api/v1/7';

describe('the onboarding survey', () => {
  let store: Store;
  let http: HttpTestingController;
  let response: SurveyResponse | null | undefined;

  const save = (values: Partial<SurveyAnswer>) =>
    store.dispatch(new actions.SaveSurveyAnswer(new SurveyAnswer({ survey_response_id: 5, ...values })));
  const answers = () => response?.surveyanswers.map(({ id, survey_answer_option_id }) => [id, survey_answer_option_id]);

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ surveys: surveysReducer, surveyResponses: surveyResponsesReducer, user: userReducer }),
        provideEffects(SurveyEffect, SurveyResponseEffect),
      ],
    });
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    TestBed.inject(SurveysFacade)
      .getSurveyResponse$(SurveyType.Onboarding)
      .subscribe(value => (response = value));
  });

  it('holds answers back until they can name their response, and the answer that they change', () => {
    TestBed.inject(SurveysFacade).loadLatestSurveysOrAll();
    http.expectOne(`${API}/surveys`).flush([{ id: 1, survey_type: 'onboarding' }]);
    store.dispatch(new actions.StartSurvey(SurveyType.Onboarding));
    save({ survey_response_id: undefined, survey_question_id: 1, survey_answer_option_id: 10 });
    save({ survey_response_id: undefined, survey_question_id: 1, survey_answer_option_id: 11 });
    http.expectNone(`${API}/survey-answers`);

    http.expectOne(`${API}/survey-responses`).flush({ id: 5, survey_id: 1 });
    const first = http.expectOne({ method: 'POST', url: `${API}/survey-answers` });
    expect(first.request.body).toMatchObject({ survey_response_id: 5 });
    first.flush({ ...(first.request.body as object), id: 71 });
    const change = http.expectOne({ method: 'PATCH', url: `${API}/survey-answers` });
    expect(change.request.body).toMatchObject({ id: 71, survey_response_id: 5, survey_answer_option_id: 11 });
  });

  it('keeps one answer a question, and changes it under its id', () => {
    expect(response).toBeNull();
    TestBed.inject(SurveysFacade).loadLatestSurveysOrAll();
    http.expectOne(`${API}/surveys`).flush([{ id: 1, survey_type: 'onboarding', surveyquestions: [] }]);
    expect(response).toBeUndefined();

    store.dispatch(new actions.StartSurvey(SurveyType.Onboarding));
    // some answers name the survey by text
    http.expectOne(`${API}/survey-responses`).flush({ id: 5, survey_id: '1' });
    save({ survey_question_id: 1, survey_answer_option_id: 10 });
    save({ survey_question_id: 2, survey_answer_option_id: 20 });
    const [first, second] = http.match({ method: 'POST', url: `${API}/survey-answers` });
    second.flush({ ...(second.request.body as object), id: 72 });
    first.flush({ ...(first.request.body as object), id: 71 });
    save({ id: 72, survey_question_id: 2, survey_answer_option_id: 21 });
    const change = http.expectOne({ method: 'PATCH', url: `${API}/survey-answers` });
    change.flush(change.request.body as object);
    expect(answers()).toEqual([
      [71, 10],
      [72, 21],
    ]);
  });

  it('goes on with a response that is still being loaded, and sends no answer without one', () => {
    TestBed.inject(SurveysFacade).loadLatestSurveysOrAll();
    http.expectOne(`${API}/surveys`).flush([{ id: 1, survey_type: 'onboarding' }]);
    save({ survey_response_id: undefined, survey_question_id: 1, survey_answer_option_id: 10 });
    http.expectNone(`${API}/survey-answers`);
    store.dispatch(new actions.LoadSurveyResponse(SurveyType.Onboarding));
    store.dispatch(new actions.StartSurvey(SurveyType.Onboarding));
    http.match(`${API}/surveys/onboarding`).forEach(call => call.flush([{ id: 5, survey_id: 1 }]));
    store.dispatch(new actions.StartSurvey(SurveyType.Onboarding));
    http.verify();
    expect(response?.id).toBe(5);
  });

  it('reports a start without a survey, and a user without answers', () => {
    const outcomes: string[] = [];
    TestBed.inject(Actions)
      .pipe(ofAction(actions.StartSurveyError, actions.LoadSurveyResponseSuccess))
      .subscribe(({ type }) => outcomes.push(type));
    store.dispatch(new actions.StartSurvey(SurveyType.Onboarding));
    store.dispatch(new actions.LoadSurveyResponse(SurveyType.Onboarding));
    http.expectOne(`${API}/surveys/onboarding`).flush([]);
    expect(outcomes).toEqual([
      actions.SurveyResponseActionTypes.START_SURVEY_ERROR,
      actions.SurveyResponseActionTypes.LOAD_SURVEY_RESPONSE_SUCCESS,
    ]);
  });
});
