import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { defer, map, of, switchMap, throwError } from 'rxjs';
import { SurveyAnswer } from '../../classes/onboarding/survey';
import { SurveyService } from '../../services/onboarding/survey.service';
import * as actions from '../actions/survey-response.actions';
import { selectAllSurveys } from '../selectors/surveys.selectors';
import { getOnboardingSurveyResponse, getSurveyResponsesLoading } from '../selectors/survey-responses.selectors';
import { writeEffect } from '../changes/write-effects';
import { WriteQueue } from '../changes/write-queue';

const SURVEY_START = 'survey start';

/** Takes the user's answers to the back end. */
@Injectable()
export class SurveyResponseEffect {
  private readonly surveyService = inject(SurveyService);
  private readonly surveys = inject(Store).selectSignal(selectAllSurveys);
  private readonly response = inject(Store).selectSignal(getOnboardingSurveyResponse);
  private readonly isLoading = inject(Store).selectSignal(getSurveyResponsesLoading);
  private readonly writeQueue = inject(WriteQueue);

  /** One that has been begun is gone on with. */
  readonly startSurvey$ = writeEffect(actions.StartSurvey, {
    call: ({ survey_type }, user) => {
      const survey = this.surveys().find(one => one.survey_type === survey_type);
      if (!survey) {
        return throwError(() => new Error(`There is no survey "${survey_type}".`));
      }
      const held = this.response();
      // right after a reload, it may still be on its way
      const isComing = !held && this.isLoading();
      return defer(() => (isComing ? this.surveyService.loadSurveyResponse(user, survey_type) : of(held))).pipe(
        switchMap(begun => (begun ? of(begun) : this.surveyService.startSurvey(user, survey.id))),
      );
    },
    success: survey => new actions.StartSurveySuccess(survey),
    error: error => new actions.StartSurveyError(error),
    recordId: () => SURVEY_START,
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
    call: ({ surveyAnswer }, user) =>
      this.writeQueue
        .betweenWrites(SURVEY_START, () => of(surveyAnswer))
        .pipe(
          map(answer => this.withIds(answer)),
          switchMap(answer =>
            answer.survey_response_id
              ? this.surveyService.saveSurveyAnswer(user, answer)
              : throwError(() => new Error('There is no response for this answer.')),
          ),
        ),
    success: surveyAnswer => new actions.SaveSurveyAnswerSuccess(surveyAnswer),
    error: error => new actions.SaveSurveyAnswerError(error),
    recordId: ({ surveyAnswer }) => `question ${surveyAnswer.survey_question_id}`,
  });

  /** On a slow network, an answer is given before its response, or the earlier answer that it changes, has an id. */
  private withIds(answer: SurveyAnswer): SurveyAnswer {
    const response = this.response();
    const question = String(answer.survey_question_id);
    const earlier = response?.surveyanswers.find(({ survey_question_id }) => String(survey_question_id) === question);
    return new SurveyAnswer({
      ...answer,
      id: answer.id ?? earlier?.id,
      survey_response_id: answer.survey_response_id ?? response?.id,
    });
  }
}
