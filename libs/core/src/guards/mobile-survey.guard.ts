import { Injectable } from '@angular/core';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { OnboardingStep } from '../constants/user-enums';
import { OnboardingStepGuard } from './onboarding-step.guard';
import { StartupGuard } from './startup-guard';

/** New users answer the survey first. */
@Injectable({ providedIn: 'root' })
export class MobileSurveyGuard extends OnboardingStepGuard implements StartupGuard {
  readonly guardName = 'MobileSurveyGuard';
  protected readonly flag = FeatureFlagType.isOnboardingSurvey_mobile;
  protected readonly step = OnboardingStep.Survey;
  protected readonly page = '/survey';
}
