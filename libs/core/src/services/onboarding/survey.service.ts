/*
 * Loads surveys and saves a user's progress through them over the REST API. A survey is started by
 * creating a response; answers are then saved one by one, and the response itself can be updated.
 * Answers from the server become new instances, and the service keeps none of them. The base class
 * performs creations, given the address, a reader and a way to list existing records.
 */
import { Injectable } from '@angular/core';
import { Observable, catchError, map } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values, filledIn, recordsFrom } from '../../classes/record';
import { Survey, SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { MarloBaseService } from '../rest/marlo-base.service';

/** Surveys, and what the user has answered. */
@Injectable({ providedIn: 'root' })
export class SurveyService extends MarloBaseService {
  /**
   * The placeholder is called user_id here, but it is filled with the user's pk.
   */
  readonly endPoints = {
    survey: '/api/v1/{user_id}/surveys',
    surveyByType: '/api/v1/{user_id}/surveys/{survey_type}',
    surveySinceDate: '/api/v1/{user_id}/surveys?since_date_timestamp={since_date_timestamp}',
    surveyResponses: '/api/v1/{user_id}/survey-responses',
    surveyAnswers: '/api/v1/{user_id}/survey-answers',
  };

  loadAllSurveys(user: MarloUser): Observable<Survey[]> {
    return this.list(Survey, this.url(this.endPoints.survey, { user_id: user.pk }));
  }

  loadAllSurveysSinceDate(user: MarloUser, sinceDate: string): Observable<Survey[]> {
    const values = { user_id: user.pk, since_date_timestamp: sinceDate };
    return this.list(Survey, this.url(this.endPoints.surveySinceDate, values));
  }

  startSurvey(user: MarloUser, surveyID: Survey['id']): Observable<SurveyResponse> {
    return this.create(filledIn(this, { survey_id: surveyID }), {
      url: this.url(this.endPoints.surveyResponses, { user_id: user.pk }),
      read: values => new SurveyResponse(values),
      latest: () => this.listResponses(user, SurveyType.Onboarding),
    });
  }

  /**
   * The address names no response, so the one to change is told only by what the body carries.
   */
  updateSurvey(user: MarloUser, survey: SurveyResponse): Observable<SurveyResponse> {
    const url = this.url(this.endPoints.surveyResponses, { user_id: user.pk });
    return this.patch<Values<SurveyResponse>>(url, survey).pipe(map(values => new SurveyResponse(values)));
  }

  /** Null when the user has not begun. */
  loadSurveyResponse(user: MarloUser, survey_type: SurveyType): Observable<SurveyResponse | null> {
    // Takes the first of the responses; an empty list makes it undefined, which becomes null.
    return this.listResponses(user, survey_type).pipe(map(([response]) => response ?? null));
  }

  /**
   * The server may answer null instead of a list, which counts as no responses, so callers always
   * get an array.
   */
  private listResponses(user: MarloUser, survey_type: SurveyType): Observable<SurveyResponse[]> {
    const url = this.url(this.endPoints.surveyByType, { user_id: user.pk, survey_type });
    return this.http.get<Values<SurveyResponse>[] | null>(url).pipe(
      map(responses => recordsFrom(SurveyResponse, responses ?? [])),
      catchError(this.handleError),
    );
  }

  /**
   * An answer with an id is patched, one without is created. Callers should go on with the
   * returned answer, as saving the old one again would take the creation path once more.
   */
  saveSurveyAnswer(user: MarloUser, answer: SurveyAnswer): Observable<SurveyAnswer> {
    const url = this.url(this.endPoints.surveyAnswers, { user_id: user.pk });
    return answer.id
      ? this.patch<Values<SurveyAnswer>>(url, answer).pipe(map(values => new SurveyAnswer(values)))
      : this.create(answer, {
          url,
          read: values => new SurveyAnswer(values),
          // Answers come nested in responses, so they are flattened: responses with two answers
          // and one answer give a list of three.
          latest: () =>
            this.listResponses(user, SurveyType.Onboarding).pipe(
              map(responses => responses.flatMap(response => response.surveyanswers)),
            ),
        });
  }
}
