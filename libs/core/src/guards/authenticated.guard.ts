import { Injectable, inject } from '@angular/core';
import { ActivatedRouteSnapshot, Router, RouterStateSnapshot } from '@angular/router';
import { Store } from '@ngrx/store';
import { Observable, of } from 'rxjs';
import { MarloUser } from '../classes/marlo-user';
import { MarloUserService } from '../services/session/marlo-user.service';
import { GetUserSuccess, LoginSuccess } from '../store/actions/user.actions';
import { getMarloUser } from '../store/selectors/user.selectors';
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
      this.signInByLink(jwt, this.withoutJwt(state.url));
      return of(false);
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

  private signInByLink(jwt: string, target: string): void {
    this.marloUserService.saveToken(jwt);
    if (this.marloUserService.tokenExpired()) {
      this.leaveTo('/login', target);
      return;
    }
    this.marloUserService.getUser().subscribe({
      next: user => {
        if (user) {
          this.takeUser(user);
          void this.router.navigateByUrl(target);
        } else {
          // a user who may no longer use the app is led out by this
          this.store.dispatch(new GetUserSuccess(null));
        }
      },
      error: () => this.leaveTo('/logout', target),
    });
  }

  /** Another user's link must not show the data of whoever was here before. */
  private takeUser(user: MarloUser): void {
    const isSameUser = this.storedUser()?.pk === user.pk;
    this.store.dispatch(isSameUser ? new GetUserSuccess(user) : new LoginSuccess(user));
  }

  private leaveTo(page: string, returnUrl: string): void {
    void this.router.navigate([page], { queryParams: { returnUrl } });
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
