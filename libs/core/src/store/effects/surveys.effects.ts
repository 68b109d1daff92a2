import { Injectable, inject } from '@angular/core';
import { SurveyService } from '../../services/onboarding/survey.service';
import { loadEffects } from '../loads/load-effects';
import { surveyLoads } from '../reducers/surveys.reducer';
import { getSurveysLastLoaded, getSurveysLoaded } from '../selectors/surveys.selectors';

@Injectable()
export class SurveyEffect {
  private readonly surveyService = inject(SurveyService);

  private readonly loads = loadEffects(surveyLoads, {
    all: user => this.surveyService.loadAllSurveys(user),
    latest: (user, since) => this.surveyService.loadAllSurveysSinceDate(user, since),
    getLoaded: getSurveysLoaded,
    getLastLoaded: getSurveysLastLoaded,
  });
  readonly loadAllSurveys$ = this.loads.all$;
  readonly loadLatestSurveys$ = this.loads.latest$;
  readonly loadLatestSurveysOrAll = this.loads.latestOrAll$;
}
