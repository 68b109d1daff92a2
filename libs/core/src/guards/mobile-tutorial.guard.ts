/*
 * Supplies the flag, step and page for the tutorial on the phone; the base refuses a user while
 * the flag is on, the step is not complete and the app is not in a frame.
 */
import { Injectable } from '@angular/core';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { OnboardingStep } from '../constants/user-enums';
import { OnboardingStepGuard } from './onboarding-step.guard';
import { StartupGuard } from './startup-guard';

/** New users take the first-run tutorial. */
@Injectable({ providedIn: 'root' })
export class MobileTutorialGuard extends OnboardingStepGuard implements StartupGuard {
  readonly guardName = 'MobileTutorialGuard';
  protected readonly flag = FeatureFlagType.isFirstRunTutorial_mobile;
  protected readonly step = OnboardingStep.FirstRun;
  protected readonly page = '/tutorial';
}
