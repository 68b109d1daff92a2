/*
 * Joins a flag and the user into one decision, for which a subclass names the flag, judges the
 * pair in `refuses` and navigates in `sendElsewhere`. A pair that is not refused admits at once; a
 * refusal waits until both loads have ended or `firstSure` runs out of patience.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router } from '@angular/router';
import { Observable, combineLatest, filter, map } from 'rxjs';
import { MarloUser } from '../classes/user/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { FeatureFlagsFacade } from '../store/facades/feature-flags.facade';
import { UserFacade } from '../store/facades/user.facade';
import { firstSure } from './first-sure';

/** Base of the guards that send a user elsewhere because of a feature flag. */
@Injectable()
export abstract class FlagDrivenGuard implements CanActivate {
  protected readonly router = inject(Router);
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);
  private readonly userFacade = inject(UserFacade);

  protected abstract readonly flag: FeatureFlagType;

  /** Takes the flag as the server has it, and no value where it has none. */
  protected abstract refuses(flag: boolean | undefined, user: MarloUser): boolean;

  /**
   * Called once per refusal, just before the guard answers false.
   */
  protected abstract sendElsewhere(): void;

  canActivate(): Observable<boolean> {
    const isAsked$ = combineLatest([this.featureFlagsFacade.featureFlagsLoading$, this.userFacade.loading$]).pipe(
      map(loads => loads.some(Boolean)),
    );
    // Null means that the flags are not known yet and holds the guard back; undefined gets
    // through, so `refuses` has to handle it.
    return combineLatest([
      this.featureFlagsFacade.getFeatureFlag$(this.flag).pipe(filter(flag => flag !== null)),
      this.userFacade.marloUser$.pipe(filter(user => !!user)),
    ]).pipe(
      firstSure(isAsked$, ([flag, user]) => this.refuses(flag, user)),
      map(([flag, user]) => {
        // The same test has already run inside `firstSure`, perhaps for several pairs, so
        // `refuses` must be free of side effects.
        const isRefused = this.refuses(flag, user);
        if (isRefused) {
          this.sendElsewhere();
        }
        return !isRefused;
      }),
    );
  }
}
