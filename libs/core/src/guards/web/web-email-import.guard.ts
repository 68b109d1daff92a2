/*
 * Waits for the email import flag, then opens the route or sends the user to /app.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router } from '@angular/router';
import { Observable, first, map } from 'rxjs';
import { FeatureFlagType } from '../../constants/feature-flag-types';
import { FeatureFlagsFacade } from '../../store/facades/feature-flags.facade';

@Injectable({ providedIn: 'root' })
export class WebEmailImportGuard implements CanActivate {
  private readonly router = inject(Router);
  private readonly featureFlagsFacade = inject(FeatureFlagsFacade);

  canActivate(): Observable<boolean> {
    // Null means no answer yet and is waited out. Undefined does end the wait, and counts as off
    // like false.
    return this.featureFlagsFacade.getFeatureFlag$(FeatureFlagType.isNylasEmailImport_web).pipe(
      first(flag => flag !== null),
      map(flag => {
        if (!flag) {
          void this.router.navigate(['/app']);
        }
        return !!flag;
      }),
    );
  }
}
