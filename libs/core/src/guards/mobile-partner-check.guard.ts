/*
 * Takes the first loaded user and refuses the route to whoever has a firm or back office still to
 * settle, sending them to connectPage. A stream that fails refuses too, but without a navigation.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate, Router } from '@angular/router';
import { Observable, catchError, filter, first, map, of } from 'rxjs';
import { MarloUser } from '../classes/user/marlo-user';
import { MarloUserService } from '../services/session/marlo-user.service';
import { UserFacade } from '../store/facades/user.facade';

/** Users choose their firm, and connect its back office where it has one. */
@Injectable({ providedIn: 'root' })
export class MobilePartnerCheckGuard implements CanActivate {
  private readonly router = inject(Router);
  private readonly userFacade = inject(UserFacade);
  private readonly marloUserService = inject(MarloUserService);

  /**
   * Typed as string because a subclass puts in its own path; the literal type '/connect' would
   * forbid that.
   */
  protected readonly connectPage: string = '/connect';

  canActivate(): Observable<boolean> {
    return this.userFacade.marloUser$.pipe(
      filter(user => !!user),
      first(),
      map(user => {
        // Without a pk or a token the user goes on, connected or not.
        const mustConnect = !!user.pk && !!this.marloUserService.getToken() && !isConnected(user);
        if (mustConnect) {
          void this.router.navigate([this.connectPage]);
        }
        return !mustConnect;
      }),
      catchError(() => of(false)),
    );
  }
}

function isConnected(user: MarloUser): boolean {
  // The firm is tested first, so getPartnerMLM is not asked without one. A firm without an
  // integration needs no username.
  return !!user.partner_mlm && (!user.getPartnerMLM().integration || !!user.partner_system_username);
}
