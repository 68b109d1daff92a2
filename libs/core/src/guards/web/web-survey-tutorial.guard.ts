/*
 * Runs two onboarding guards one after the other and answers true when both let the user through.
 * The flags are asked for first, since the guards decide by them.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { FeatureFlagsFacade } from '../../store/facades/feature-flags.facade';
import { OnboardingStepGuard } from '../onboarding-step.guard';
import { WebSurveyGuard } from './web-survey.guard';
import { WebTutorialGuard } from './web-tutorial.guard';

/** First the survey, then the tutorial. */
@Injectable({ providedIn: 'root' })
export class WebSurveyTutorialGuard implements CanActivate {
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);
  private readonly webSurveyGuard = inject(WebSurveyGuard);
  private readonly webTutorialGuard = inject(WebTutorialGuard);

  getOrderedGuards(): OnboardingStepGuard[] {
    return [this.webSurveyGuard, this.webTutorialGuard];
  }

  async canActivate(): Promise<boolean> {
    // Loads when the first value says that the flags are not there yet; the load is started, not
    // awaited.
    if (!(await firstValueFrom(this.featureFlagsFacade.featureFlagsLoaded$))) {
      this.featureFlagsFacade.loadFeatureFlags();
    }
    for (const guard of this.getOrderedGuards()) {
      // The first refusal ends the loop, so the tutorial guard is not asked while the survey is
      // due.
      if (!(await firstValueFrom(guard.canActivate()))) {
        return false;
      }
    }
    return true;
  }
}
