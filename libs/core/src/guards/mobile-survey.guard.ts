import { Injectable } from '@angular/core';
import { MarloUser } from '../classes/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { OnboardingStep } from '../constants/user-enums';
import { FlagDrivenGuard } from './flag-driven.guard';
import { StartupGuard } from './startup-guard';

/** New users answer the survey first. */
@Injectable({ providedIn: 'root' })
export class MobileSurveyGuard extends FlagDrivenGuard implements StartupGuard {
  readonly guardName = 'MobileSurveyGuard';
  protected readonly flag = FeatureFlagType.isOnboardingSurvey_mobile;

  protected concerns(user: MarloUser): boolean {
    return !this.isInFrame() && !user.onboarding_steps_complete.includes(OnboardingStep.Survey);
  }

  protected sendElsewhere(): void {
    void this.router.navigate(['/survey']);
  }
}
