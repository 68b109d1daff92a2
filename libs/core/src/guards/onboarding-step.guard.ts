import { Injectable } from '@angular/core';
import { MarloUser } from '../classes/user/marlo-user';
import { OnboardingStep } from '../constants/user-enums';
import { FlagDrivenGuard } from './flag-driven.guard';

/** Base of the guards that send users to a step of the onboarding that they have not been through. */
@Injectable()
export abstract class OnboardingStepGuard extends FlagDrivenGuard {
  protected abstract readonly step: OnboardingStep;
  protected abstract readonly page: string;

  protected refuses(flag: boolean | undefined, user: MarloUser): boolean {
    return !!flag && !isInFrame() && !user.onboarding_steps_complete.includes(this.step);
  }

  protected sendElsewhere(): void {
    void this.router.navigate([this.page]);
  }
}

/** The tutorial shows the app's own screens in a frame; they must not start it again. */
function isInFrame(): boolean {
  return window.self !== window.top;
}
