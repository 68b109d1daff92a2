import { Injectable, inject } from '@angular/core';
import { ActivatedRouteSnapshot, Router, RouterStateSnapshot } from '@angular/router';
import { Store } from '@ngrx/store';
import { Observable, catchError, map, of, tap } from 'rxjs';
import { AuthenticationMethod } from '../constants/authentication';
import { MarloUserService } from '../services/session/marlo-user.service';
import { LinkSignIn } from '../store/link-sign-in';
import { withoutToken } from '../utils/app-address';

/** Any address may bring a token in `jwt`. It signs in, and stays neither in the address nor in the history. */
@Injectable({ providedIn: 'root' })
export class LinkTokenGuard {
  private readonly router = inject(Router);
  private readonly store = inject(Store);
  private readonly marloUserService = inject(MarloUserService);
  private readonly linkSignIn = inject(LinkSignIn);

  /** Answers once it is clear who goes on; until then the start's loader shows. */
  canActivate(route: ActivatedRouteSnapshot, { url }: RouterStateSnapshot): Observable<boolean> {
    const jwt = route.queryParamMap.get('jwt');
    return jwt ? this.followLink(jwt, withoutToken(this.router, url)).pipe(map(() => false)) : of(true);
  }

  private followLink(jwt: string, target: string): Observable<unknown> {
    const goOn = () => void this.router.navigateByUrl(target, { replaceUrl: true });
    if (this.marloUserService.takeOwnLink(jwt)) {
      return of(goOn());
    }
    return this.linkSignIn.follow(jwt).pipe(
      tap(action => {
        // who has declined while signed out has no user to refresh
        if (this.marloUserService.getToken()) {
          this.store.dispatch(action);
        }
        goOn();
      }),
      catchError(() => {
        // the sign-in page says so, and lets whoever is signed in go on
        const queryParams = { method: AuthenticationMethod.JWT, returnUrl: target };
        return of(void this.router.navigate(['/login'], { queryParams, replaceUrl: true }));
      }),
    );
  }
}
