/*
 * Turns the list of unsigned agreements into an answer for the router. A null list keeps the guard
 * waiting, an empty one admits at once, and a list with entries counts when neither load is
 * running or the patience of `firstSure` is over. An error refuses without a redirect.
 */
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { Observable, catchError, combineLatest, filter, map, of } from 'rxjs';
import { AgreementsFacade } from '../store/facades/agreements.facade';
import { firstSure } from './first-sure';
import { StartupGuard } from './startup-guard';

/** Sends users to the firm's agreements that they have not accepted yet. */
@Injectable({ providedIn: 'root' })
export class AgreementsGuard implements StartupGuard {
  readonly guardName = 'AgreementsGuard';
  private readonly router = inject(Router);
  private readonly agreementsFacade = inject(AgreementsFacade);

  canActivate(): Observable<boolean> {
    const { unsignedAgreements$, loading$, partnerAgreementsLoading$ } = this.agreementsFacade;
    const isAsked$ = combineLatest([loading$, partnerAgreementsLoading$]).pipe(map(loads => loads.some(Boolean)));
    return unsignedAgreements$.pipe(
      filter(agreements => agreements !== null),
      firstSure(isAsked$, agreements => agreements.length > 0),
      map(agreements => {
        if (agreements.length) {
          // Not awaited: the false returned below ends the navigation that asked.
          void this.router.navigate(['/agreements']);
        }
        return !agreements.length;
      }),
      catchError(() => of(false)),
    );
  }
}
