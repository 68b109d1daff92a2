/*
 * Puts a postponement in front of the base's test for the survey step. It is held in this one root
 * instance, so a restart forgets it.
 */
import { Injectable } from '@angular/core';
import { MarloUser } from '../classes/user/marlo-user';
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
  private postponedFor?: MarloUser['pk'];

  /** Until the next start. */
  postpone(user: MarloUser | null | undefined): void {
    // Null or undefined clears an earlier postponement.
    this.postponedFor = user?.pk;
  }

  protected override refuses(flag: boolean | undefined, user: MarloUser): boolean {
    // After user 7 has postponed, 7 passes whatever the flag says, while 8 still gets the base's
    // test.
    return user.pk !== this.postponedFor && super.refuses(flag, user);
  }
}
