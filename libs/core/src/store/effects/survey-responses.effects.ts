import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { exhaustMap, of, switchMap, take, throwError } from 'rxjs';
import { SurveyAnswer, SurveyResponse } from '../../classes/onboarding/survey';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { OnboardingStep } from '../../constants/user-enums';
import { SurveyService } from '../../services/onboarding/survey.service';
import { dayjs } from '../../utils/dates';
import { stepByStep } from '../../utils/outcome';
import { ofAction } from '../actions/action';
import { SaveOnboardingStep } from '../actions/onboarding.actions';
import * as actions from '../actions/survey-response.actions';
import { selectAllSurveys } from '../selectors/surveys.selectors';
import { getOnboardingSurveyResponse, getUnsavedSurveyAnswers } from '../selectors/survey-responses.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { writeEffect } from '../changes/write-effects';
import { WriteQueue } from '../changes/write-queue';
import { Writes } from '../changes/writes';

const SURVEY_START = 'survey start';

/** Takes the user's answers to the back end. */
@Injectable()
export class SurveyResponseEffect {
  private readonly surveyService = inject(SurveyService);
  private readonly actions$ = inject(Actions);
  private readonly store = inject(Store);
  private readonly marloUser = this.store.selectSignal(getMarloUser);
  private readonly surveys = this.store.selectSignal(selectAllSurveys);
  private readonly response = this.store.selectSignal(getOnboardingSurveyResponse);
  private readonly unsavedAnswers = this.store.selectSignal(getUnsavedSurveyAnswers);
  private readonly writeQueue = inject(WriteQueue);
  private readonly writes = inject(Writes);

  /** A survey that was begun before goes on. */
  readonly startSurvey$ = writeEffect(actions.StartSurvey, {
    call: ({ survey_type }, user) => {
      const begun = this.response();
      if (begun) {
        return of(begun);
      }
      const survey = this.surveys().find(one => one.survey_type === survey_type);
      return survey
        ? this.surveyService.startSurvey(user, survey.id)
        : throwError(() => new Error(`There is no survey "${survey_type}".`));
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
          switchMap(answer =>
            this.response()
              ? this.surveyService.saveSurveyAnswer(user, this.withIds(answer))
              : throwError(() => new Error('The survey has not begun.')),
          ),
        ),
    success: surveyAnswer => new actions.SaveSurveyAnswerSuccess(surveyAnswer),
    error: error => new actions.SaveSurveyAnswerError(error),
    recordId: ({ surveyAnswer }) => `question ${surveyAnswer.survey_question_id}`,
  });

  /**
   * Whoever is through with the survey waits for no answer of the back end. What it lacks then is sent in order, and
   * after a refusal, or the app's end, with the next load.
   */
  readonly finishSurvey$ = createEffect(
    () =>
      this.actions$.pipe(
        ofAction(SaveOnboardingStep, actions.LoadSurveyResponseSuccess),
        exhaustMap(() =>
          this.writeQueue.idle$.pipe(
            take(1),
            switchMap(() => this.sendMissing()),
          ),
        ),
      ),
    { dispatch: false },
  );

  private async sendMissing(): Promise<void> {
    const [response, answers] = [this.response(), this.unsavedAnswers()];
    const isThrough = this.marloUser()?.onboarding_steps_complete.includes(OnboardingStep.Survey);
    if (!isThrough || response?.date_complete || !(response || answers.length)) {
      return;
    }
    await stepByStep(
      () => this.writes.send(new actions.StartSurvey(SurveyType.Onboarding), actions.StartSurveySuccess),
      ...answers.map(
        answer => () => this.writes.send(new actions.SaveSurveyAnswer(answer), actions.SaveSurveyAnswerSuccess),
      ),
      () => {
        const completed = new SurveyResponse({ ...this.response(), date_complete: dayjs().format() });
        return this.writes.send(new actions.UpdateSurvey(completed), actions.UpdateSurveySuccess);
      },
    );
  }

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
