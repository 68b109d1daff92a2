import { Directive, computed, inject, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { Router } from '@angular/router';
import { filter, take } from 'rxjs';
import { SurveyAnswer, SurveyAnswerOption, SurveyResponse } from '../../classes/onboarding/survey';
import { filledIn } from '../../classes/record';
import { WhiteLabeledMLMS } from '../../constants/firms/white-labeled-mlms';
import { SurveyType } from '../../constants/onboarding/survey-enums';
import { OnboardingStep } from '../../constants/user-enums';
import { MobileSurveyGuard } from '../../guards/mobile-survey.guard';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';
import { SurveysFacade } from '../../store/facades/surveys.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { LoadStatus } from '../../store/loads/load-family';
import { SlicesService } from '../../store/slices/slices.service';
import { dayjs } from '../../utils/dates';
import { Outcome } from '../../utils/outcome';

/** The onboarding survey: a welcome, each question with its confirmation, and an end. It waits for no save. */
@Directive()
export abstract class SurveyBaseComponent {
  private readonly onboardingFacade = inject(OnboardingFacade);
  private readonly router = inject(Router);
  private readonly surveyGuard = inject(MobileSurveyGuard);
  private readonly surveysFacade = inject(SurveysFacade);
  private readonly userFacade = inject(UserFacade);

  readonly marloUser = toSignal(this.userFacade.marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  readonly isIntegratedPartner = computed(() => !!this.mlm()?.integration);
  readonly isWhitelabelPartner = computed(() => WhiteLabeledMLMS.some(({ id }) => id === this.mlm()?.id));

  /** Until the survey is loaded, a start would pass for one without questions. */
  readonly surveyStatus = toSignal(this.surveysFacade.surveysStatus$);
  /** Stays while it is asked for again. */
  readonly hasFailed = linkedSignal<LoadStatus | undefined, boolean>({
    source: this.surveyStatus,
    computation: (status, before) => status === 'failed' || (status === 'loading' && !!before?.value),
  });
  private readonly survey = toSignal(this.onboardingFacade.onboardingSurvey$);
  readonly surveyQuestions = computed(() => this.survey()?.surveyquestions.toSorted((a, b) => a.order - b.order) ?? []);
  readonly surveyResponse = toSignal(this.onboardingFacade.onboardingSurveyResponse$);
  readonly surveyAnswers = computed(() => this.getOrderedAnswers(this.surveyResponse()?.surveyanswers));

  readonly currentStep = signal(0);
  readonly isStarted = signal(false);
  readonly isConfirming = signal(false);
  readonly isFinished = signal(false);
  /** The next page is on its way. */
  readonly isLeaving = computed(() => !!this.router.currentNavigation());
  readonly selectedAnswer = signal<SurveyAnswerOption | null>(null);
  /** By step, what was answered last, and what has become of it. */
  private readonly answers = new Map<number, { id: SurveyAnswerOption['id']; saved: Promise<Outcome<SurveyAnswer>> }>();

  constructor() {
    inject(SlicesService).loadLate();
    // an app that was closed on the last screen does not ask everything again
    this.userFacade.marloUser$
      .pipe(
        filter(user => !!user?.onboarding_steps_complete.includes(OnboardingStep.Survey)),
        take(1),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.isFinished.set(true));
  }

  setSelected(answer?: SurveyAnswerOption | null): void {
    if (answer) {
      this.selectedAnswer.set(answer);
    }
  }

  nextScreen(answer: SurveyAnswerOption | null = null): void {
    if (!answer) {
      return;
    }
    this.isConfirming.update(isConfirming => !isConfirming);
    if (!this.isConfirming()) {
      this.selectedAnswer.set(null);
      this.next(answer.id);
    }
  }

  next(answerId: SurveyAnswerOption['id'] | null = null): void {
    const count = this.surveyQuestions().length;
    if (!this.isStarted()) {
      void this.onboardingFacade.startSurvey(SurveyType.Onboarding);
      this.currentStep.set(0);
      this.isStarted.set(true);
    } else if (answerId === null) {
      // the second of two quick taps on the start
      return;
    } else if (this.currentStep() < count) {
      this.answers.set(this.currentStep(), { id: answerId, saved: this.saveAnswer(this.currentStep(), answerId) });
      this.currentStep.update(step => step + 1);
    }
    if (this.currentStep() >= count) {
      void this.finish();
    }
  }

  prevScreen(): void {
    if (this.isConfirming()) {
      this.isConfirming.set(false);
      this.selectedAnswer.set(null);
    } else if (this.currentStep() < 1) {
      this.isStarted.set(false);
    } else {
      this.selectedAnswer.set(null);
      this.previous();
    }
  }

  previous(): void {
    this.currentStep.update(step => step - 1);
    this.isFinished.set(false);
  }

  /** The answer that the response holds for this question, changed; else a new one. */
  getCurrentAnswer(step: number, answerId: SurveyAnswerOption['id'] | null): SurveyAnswer {
    const { id, answeroptions } = this.surveyQuestions()[step];
    const option = answeroptions.find(one => one.id === answerId);
    const answer = this.surveyAnswers().find(isAnswerTo(id)) ?? {
      survey_response_id: this.surveyResponse()?.id,
      survey_question_id: id,
    };
    return filledIn(option, new SurveyAnswer({ ...answer, survey_answer_option_id: answerId }));
  }

  getOrderedAnswers(surveyAnswers: readonly SurveyAnswer[] = []): SurveyAnswer[] {
    return this.surveyQuestions().flatMap(({ id }) => surveyAnswers.find(isAnswerTo(id)) ?? []);
  }

  loadSurvey(): void {
    this.surveysFacade.loadLatestSurveysOrAll();
  }

  /** For a user who can't be asked now. */
  postpone(): void {
    this.surveyGuard.postpone(this.marloUser());
    this.exitSurvey();
  }

  skipFirstRun(): void {
    void this.onboardingFacade.saveOnboardingStep(OnboardingStep.FirstRun, true);
    this.exitSurvey();
  }

  exitSurvey(): void {
    void this.router.navigate(['/app'], { replaceUrl: true });
  }

  private saveAnswer(step: number, answerId: SurveyAnswerOption['id']): Promise<Outcome<SurveyAnswer>> {
    return this.onboardingFacade.saveOnboardingSurveyAnswer(this.getCurrentAnswer(step, answerId));
  }

  private async finish(): Promise<void> {
    const date_complete = dayjs().format();
    void this.onboardingFacade.saveOnboardingStep(OnboardingStep.Survey, true);
    this.isFinished.set(true);
    // the start and the answers that have failed go out once more
    const started = await this.onboardingFacade.startSurvey(SurveyType.Onboarding);
    if (started.ok) {
      await Promise.all(
        [...this.answers].map(async ([step, { id, saved }]) => (await saved).ok || this.saveAnswer(step, id)),
      );
      void this.onboardingFacade.updateOnboardingSurvey(new SurveyResponse({ ...started.value, date_complete }));
    }
  }
}

const isAnswerTo = (questionId: string | number) => (answer: SurveyAnswer) =>
  String(answer.survey_question_id) === String(questionId);
