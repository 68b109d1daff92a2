/*
 * Supplies the web's flag and page for the tutorial step, and tightens the base's test of the
 * flag.
 */
import { Injectable } from '@angular/core';
import { MarloUser } from '../../classes/user/marlo-user';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { OnboardingStep } from '../../constants/user-enums';
import { OnboardingStepGuard } from '../onboarding-step.guard';

@Injectable({ providedIn: 'root' })
export class WebTutorialGuard extends OnboardingStepGuard {
  protected readonly flag = FeatureFlagType.isFirstRunTutorial_web;
  protected readonly step = OnboardingStep.FirstRun;
  protected readonly page = '/app/tutorial';

  /** Here a flag is on only when it says so exactly. */
  protected override refuses(flag: boolean | undefined, user: MarloUser): boolean {
    // The base takes any truthy flag; this test comes before it, and the checks for the frame and
    // the completed step still apply.
    return flag === true && super.refuses(flag, user);
  }
}
