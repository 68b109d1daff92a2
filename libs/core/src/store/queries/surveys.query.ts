import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable } from 'rxjs';
import { SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { getSurveyResponseByType } from '../selectors/survey-responses.selectors';

@Injectable({ providedIn: 'root' })
export class SurveysQuery {
  private readonly store = inject(Store);

  /** Null while there is no such survey, undefined while the user has not begun it. */
  getSurveyResponseBySurveyType(surveyType: SurveyType): Observable<SurveyResponse | null | undefined> {
    return this.store.select(getSurveyResponseByType(surveyType));
  }
}
