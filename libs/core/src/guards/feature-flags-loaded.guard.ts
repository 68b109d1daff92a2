import { Injectable, inject } from '@angular/core';
import { Observable, combineLatest, first, map, tap } from 'rxjs';
import { FeatureFlagsFacade } from '../store/facades/feature-flags.facade';
import { StartupGuard } from './startup-guard';

/** Waits for the user's feature flags, and asks for them where nobody has. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagsLoadedGuard implements StartupGuard {
  readonly guardName = 'FeatureFlagsLoadedGuard';
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);

  canActivate(): Observable<boolean> {
    const { featureFlagsLoaded$, featureFlagsLoading$ } = this.featureFlagsFacade;
    let isFirstLook = true;
    return combineLatest([featureFlagsLoaded$, featureFlagsLoading$]).pipe(
      tap(([loaded, loading]) => {
        // a load that fails is asked for again by its own effect
        if (isFirstLook && !loaded && !loading) {
          this.featureFlagsFacade.loadFeatureFlags();
        }
        isFirstLook = false;
      }),
      map(([loaded]) => loaded),
      first(loaded => loaded),
    );
  }
}
