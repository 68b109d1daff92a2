import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Observable, combineLatest, filter, first, map } from 'rxjs';
import { MarloUser } from '../classes/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { FeatureFlagsFacade } from '../store/facades/feature-flags.facade';
import { UserFacade } from '../store/facades/user.facade';

/** Base of the guards that send a user elsewhere while a flag is on. */
@Injectable()
export abstract class FlagDrivenGuard {
  protected readonly router = inject(Router);
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);
  private readonly userFacade = inject(UserFacade);

  protected abstract readonly flag: FeatureFlagType;

  /** Whether the flag, once it is on, concerns this user. */
  protected abstract concerns(user: MarloUser): boolean;

  protected abstract sendElsewhere(): void;

  canActivate(): Observable<boolean> {
    return combineLatest([
      this.featureFlagsFacade.getFeatureFlag$(this.flag).pipe(filter(value => value !== null)),
      this.userFacade.marloUser$.pipe(filter(user => !!user)),
    ]).pipe(
      first(),
      map(([isOn, user]) => {
        if (this.isOn(isOn) && this.concerns(user)) {
          this.sendElsewhere();
          return false;
        }
        return true;
      }),
    );
  }

  protected isOn(value: boolean | undefined): boolean {
    return !!value;
  }

  /** The tutorial shows the app's own screens in a frame; they must not start it again. */
  protected isInFrame(): boolean {
    return window.self !== window.top;
  }
}
