/*
 * Waits for a user, then sends one without a push_notification_status to the notifications page
 * and refuses the route. A user who has a status, whatever it says, goes on.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Observable, filter, map } from 'rxjs';
import { UserFacade } from '../store/facades/user.facade';
import { firstSure } from './first-sure';
import { StartupGuard } from './startup-guard';

/** Asks users, once, whether they want push notifications. */
@Injectable({ providedIn: 'root' })
export class MobileNotificationsGuard implements StartupGuard {
  readonly guardName = 'MobileNotificationsGuard';
  private readonly router = inject(Router);
  private readonly userFacade = inject(UserFacade);

  canActivate(): Observable<boolean> {
    // A missing user is dropped first, as the steps below read its status; until a user comes
    // there is no answer.
    return this.userFacade.marloUser$.pipe(
      filter(user => !!user),
      firstSure(this.userFacade.loading$, user => !user.push_notification_status),
      map(user => {
        if (!user.push_notification_status) {
          void this.router.navigateByUrl('notifications');
          return false;
        }
        return true;
      }),
    );
  }
}
