/*
 * Gives screens the status of the surveys and the response to a survey of a given type, and
 * dispatches the load of surveys.
 */
import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { LoadLatestSurveysOrAll } from '../actions/survey.actions';
import { SurveysQuery } from '../queries/surveys.query';
import { getSurveysStatus } from '../selectors/surveys.selectors';

@Injectable({ providedIn: 'root' })
export class SurveysFacade {
  private readonly surveysQuery = inject(SurveysQuery);
  private readonly store = inject(Store);

  readonly surveysStatus$ = this.store.select(getSurveysStatus);

  getSurveyResponse$(surveyType: SurveyType): Observable<SurveyResponse | null | undefined> {
    // The response may be `null` or `undefined`, so a strict check for one lets the other through;
    // `== null` catches both.
    return this.surveysQuery.getSurveyResponseBySurveyType(surveyType);
  }

  loadLatestSurveysOrAll(): void {
    this.store.dispatch(new LoadLatestSurveysOrAll());
  }
}
