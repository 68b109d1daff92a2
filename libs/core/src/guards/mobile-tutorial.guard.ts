import { Injectable } from '@angular/core';
import { MarloUser } from '../classes/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { OnboardingStep } from '../constants/user-enums';
import { FlagDrivenGuard } from './flag-driven.guard';
import { StartupGuard } from './startup-guard';

/** New users take the first-run tutorial. */
@Injectable({ providedIn: 'root' })
export class MobileTutorialGuard extends FlagDrivenGuard implements StartupGuard {
  readonly guardName = 'MobileTutorialGuard';
  protected readonly flag = FeatureFlagType.isFirstRunTutorial_mobile;

  protected concerns(user: MarloUser): boolean {
    return !this.isInFrame() && !user.onboarding_steps_complete.includes(OnboardingStep.FirstRun);
  }

  /** Only a fresh start at the tutorial's address shows the demo data. */
  protected sendElsewhere(): void {
    void this.router.navigate(['/tutorial']).then(() => location.reload());
  }
}
