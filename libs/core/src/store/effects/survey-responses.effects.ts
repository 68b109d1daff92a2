import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { throwError } from 'rxjs';
import { SurveyService } from '../../services/onboarding/survey.service';
import * as actions from '../actions/survey-response.actions';
import { selectAllSurveys } from '../selectors/surveys.selectors';
import { writeEffect } from '../changes/write-effects';

/** Takes the user's answers to the back end. */
@Injectable()
export class SurveyResponseEffect {
  private readonly surveyService = inject(SurveyService);
  private readonly surveys = inject(Store).selectSignal(selectAllSurveys);

  readonly startSurvey$ = writeEffect(actions.StartSurvey, {
    call: ({ survey_type }, user) => {
      const survey = this.surveys().find(one => one.survey_type === survey_type);
      return survey
        ? this.surveyService.startSurvey(user, survey.id)
        : throwError(() => new Error(`There is no survey "${survey_type}".`));
    },
    success: survey => new actions.StartSurveySuccess(survey),
    error: error => new actions.StartSurveyError(error),
  });

  readonly loadSurvey$ = writeEffect(actions.LoadSurveyResponse, {
    call: ({ survey_type }, user) => this.surveyService.loadSurveyResponse(user, survey_type),
    success: survey => new actions.LoadSurveyResponseSuccess(survey),
    error: error => new actions.LoadSurveyResponseError(error),
    newestOnly: true,
  });

  readonly updateSurvey$ = writeEffect(actions.UpdateSurvey, {
    call: ({ survey }, user) => this.surveyService.updateSurvey(user, survey),
    success: survey => new actions.UpdateSurveySuccess(survey),
    error: error => new actions.UpdateSurveyError(error),
  });

  readonly saveSurveyAnswer$ = writeEffect(actions.SaveSurveyAnswer, {
    call: ({ surveyAnswer }, user) => this.surveyService.saveSurveyAnswer(user, surveyAnswer),
    success: surveyAnswer => new actions.SaveSurveyAnswerSuccess(surveyAnswer),
    error: error => new actions.SaveSurveyAnswerError(error),
    recordId: ({ surveyAnswer }) => `question ${surveyAnswer.survey_question_id}`,
  });
}
