import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  afterRenderEffect,
  computed,
  inject,
  viewChild,
} from '@angular/core';
import { SurveyBaseComponent } from '@marlo/core/components/onboarding/survey.base';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { PrimaryButtonComponent } from '@marlo/shared/common/primary-button/primary-button.component';
import { ProgressDotsComponent } from '@marlo/shared/onboarding/progress-dots/progress-dots.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';

/** By the answer's title; `tools/survey-pictures.mjs` draws them. */
const PICTURES: Partial<Record<string, string>> = {
  'onboarding.answer.beginner': 'survey-beginner',
  'onboarding.answer.builder': 'survey-builder',
  'onboarding.answer.leader': 'survey-leader',
  'onboarding.answer.grow-sales': 'survey-grow-sales',
  'onboarding.answer.grow-team': 'survey-grow-team',
  'onboarding.answer.what-to-do': 'survey-what-to-do',
  'onboarding.answer.side-hustle': 'survey-side-hustle',
  'onboarding.answer.growth-mode': 'survey-growth',
  'onboarding.answer.full-time-job': 'survey-full-time',
  'onboarding.answer.mornings': 'survey-early-bird',
  'onboarding.answer.afternoons': 'survey-midday',
  'onboarding.answer.evenings': 'survey-night',
};

/** The onboarding survey, one screen at a time. */
@Component({
  selector: 'survey-page',
  imports: [PrimaryButtonComponent, ProgressDotsComponent, TrackEventDirective, TranslationRootModule],
  templateUrl: './survey.component.html',
  styleUrl: './survey.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: { class: 'ion-page', role: 'main' },
})
export class SurveyComponent extends SurveyBaseComponent {
  private readonly darkModeService = inject(DarkModeService);
  protected readonly contactService = inject(ContactService);
  private readonly heading = viewChild<ElementRef<HTMLElement>>('heading');

  protected readonly eventName = EventNames.Survey;
  protected readonly question = computed(() => this.surveyQuestions().at(this.currentStep()));
  protected readonly logo = computed(() => (this.isIntegratedPartner() ? this.mlm()?.logoSquare : undefined));
  protected readonly welcomeTitleSide = computed(() =>
    this.isWhitelabelPartner() ? 'welcome_to_app_name' : 'get_to_know_marlo',
  );
  protected readonly welcomeDescriptionSide = computed(() =>
    this.isWhitelabelPartner() ? 'onboarding.survey.waiting-whitelabel' : 'onboarding.survey.waiting',
  );

  constructor() {
    super();
    // screen readers begin each screen at its top
    afterRenderEffect(() => this.heading()?.nativeElement.focus());
  }

  getSelectedAnswerImageSrc(answerTitle: string | null = null): string {
    const name = PICTURES[answerTitle ?? ''] ?? 'survey-outtro';
    return this.darkModeService.picture(name, 'png');
  }
}
