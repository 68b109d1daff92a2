/*
 * Decides by the link's query first and the stored token second. A `jwt` hands the whole decision
 * to LinkTokenGuard, even where a valid token is stored; otherwise a missing token leads to the
 * login and an expired one to the logout, both with the requested address in `returnUrl`.
 */
import { Injectable, inject } from '@angular/core';
import { ActivatedRouteSnapshot, Router, RouterStateSnapshot } from '@angular/router';
import { Observable, of } from 'rxjs';
import { MarloUserService } from '../services/session/marlo-user.service';
import { LinkTokenGuard } from './link-token.guard';
import { StartupGuard } from './startup-guard';

/** Lets signed-in users pass; a link may bring its own token in `jwt`. */
@Injectable({ providedIn: 'root' })
export class AuthenticatedGuard implements StartupGuard {
  readonly guardName = 'AuthenticatedGuard';
  private readonly router = inject(Router);
  private readonly linkTokenGuard = inject(LinkTokenGuard);
  private readonly marloUserService = inject(MarloUserService);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean> {
    if (route.queryParamMap.get('jwt')) {
      return this.linkTokenGuard.canActivate(route, state);
    }
    if (!this.marloUserService.getToken()) {
      // On a sign-up page the user is refused but stays there.
      if (!this.isOnSignUpPage()) {
        this.leaveTo('/login', state.url);
      }
      return of(false);
    }
    if (this.marloUserService.tokenExpired()) {
      this.leaveTo('/logout', state.url);
      return of(false);
    }
    return of(true);
  }

  private leaveTo(page: string, returnUrl: string): void {
    void this.router.navigate([page], { queryParams: { returnUrl }, replaceUrl: true });
  }

  private isOnSignUpPage(): boolean {
    const { url } = this.router;
    // The onboarding page counts with any query, the other one just without: `/signup?from=mail`
    // is no match.
    return url.split('?')[0] === '/onboarding' || url === '/signup';
  }
}
