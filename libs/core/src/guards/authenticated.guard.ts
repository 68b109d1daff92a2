import { Injectable, inject } from '@angular/core';
import { ActivatedRouteSnapshot, Router, RouterStateSnapshot } from '@angular/router';
import { Store } from '@ngrx/store';
import { Observable, catchError, map, of, tap } from 'rxjs';
import { MarloUser } from '../classes/user/marlo-user';
import { AuthenticationMethod } from '../constants/authentication';
import { MarloUserService } from '../services/session/marlo-user.service';
import { GetUserSuccess, LoginSuccess } from '../store/actions/user.actions';
import { getMarloUser } from '../store/selectors/user.selectors';
import { timeUntilExpiry } from '../utils/jwt';
import { StartupGuard } from './startup-guard';

/** Lets signed-in users pass; a link may bring its own token in `jwt`. */
@Injectable({ providedIn: 'root' })
export class AuthenticatedGuard implements StartupGuard {
  readonly guardName = 'AuthenticatedGuard';
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly marloUserService = inject(MarloUserService);
  private readonly storedUser = this.store.selectSignal(getMarloUser);

  canActivate(route: ActivatedRouteSnapshot, state: RouterStateSnapshot): Observable<boolean> {
    const jwt = route.queryParamMap.get('jwt');
    if (jwt) {
      return this.followLink(jwt, this.withoutJwt(state.url)).pipe(map(() => false));
    }
    if (!this.marloUserService.getToken()) {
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

  /** Answers once the link's user is known; until then the start's loader shows. */
  private followLink(jwt: string, target: string): Observable<unknown> {
    // the token stays neither in the address nor in the history
    const goOn = () => void this.router.navigateByUrl(target, { replaceUrl: true });
    if (timeUntilExpiry(jwt) <= 0) {
      // the sign-in page says so, and lets whoever is signed in go on
      const queryParams = { method: AuthenticationMethod.JWT, returnUrl: target };
      return of(this.router.navigate(['/login'], { queryParams, replaceUrl: true }));
    }
    if (this.marloUserService.takeOwnLink(jwt)) {
      return of(goOn());
    }
    return this.marloUserService.signInByLink(jwt).pipe(
      tap(user => {
        if (user) {
          this.takeUser(user);
          goOn();
        } else {
          // a user who may no longer use the app is led out by this
          this.store.dispatch(new GetUserSuccess(null));
        }
      }),
      catchError(() => of(this.leaveTo('/logout', target))),
    );
  }

  /** Another user's link must not show the data of whoever was here before. */
  private takeUser(user: MarloUser): void {
    const isSameUser = this.storedUser()?.pk === user.pk;
    this.store.dispatch(isSameUser ? new GetUserSuccess(user) : new LoginSuccess(user));
  }

  private leaveTo(page: string, returnUrl: string): void {
    void this.router.navigate([page], { queryParams: { returnUrl }, replaceUrl: true });
  }

  private withoutJwt(url: string): string {
    const tree = this.router.parseUrl(url);
    const { jwt: _jwt, ...queryParams } = tree.queryParams;
    tree.queryParams = queryParams;
    return this.router.serializeUrl(tree);
  }

  private isOnSignUpPage(): boolean {
    const { url } = this.router;
    return url.split('?')[0] === '/onboarding' || url === '/signup';
  }
}
