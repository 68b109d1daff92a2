/*
 * Gives the base guard the web's flag and page for the survey step; unlike the phone's guard it
 * knows no postponement.
 */
import { Injectable } from '@angular/core';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { OnboardingStep } from '../../constants/user-enums';
import { OnboardingStepGuard } from '../onboarding-step.guard';

@Injectable({ providedIn: 'root' })
export class WebSurveyGuard extends OnboardingStepGuard {
  protected readonly flag = FeatureFlagType.isOnboardingSurvey_web;
  protected readonly step = OnboardingStep.Survey;
  protected readonly page = '/app/survey';
}
