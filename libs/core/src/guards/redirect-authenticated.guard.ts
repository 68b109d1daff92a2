/*
 * Lets a visitor pass when the token has expired, and sends everybody else to /app.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router } from '@angular/router';
import { MarloUserService } from '../services/session/marlo-user.service';

/** Keeps signed-in users off the pages that are for everybody else. */
@Injectable({ providedIn: 'root' })
export class RedirectAuthenticatedGuard implements CanActivate {
  private readonly router = inject(Router);
  private readonly marloUserService = inject(MarloUserService);

  canActivate(): boolean {
    const isSignedIn = !this.marloUserService.tokenExpired();
    if (isSignedIn) {
      // The query parameters go along, so whatever the address carried is still there in the app.
      void this.router.navigate(['/app'], { queryParamsHandling: 'preserve' });
    }
    return !isSignedIn;
  }
}
