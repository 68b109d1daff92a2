/*
 * Looks once at whether a collision is known and, if so, refuses the route and opens the account
 * reset page.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router } from '@angular/router';
import { Observable, first, map } from 'rxjs';
import { OnboardingFacade } from '../../store/facades/onboarding.facade';

/** Whoever signed up with the address of an existing account settles that first. */
@Injectable({ providedIn: 'root' })
export class WebAccountCollisionGuard implements CanActivate {
  private readonly router = inject(Router);
  private readonly onboardingFacade = inject(OnboardingFacade);

  canActivate(): Observable<boolean> {
    // The first value decides, even when it is empty: null or undefined means no collision. Later
    // changes are not followed.
    return this.onboardingFacade.accountCollision$.pipe(
      first(),
      map(collision => {
        if (collision) {
          void this.router.navigate(['/onboarding/account-reset']);
        }
        return !collision;
      }),
    );
  }
}
