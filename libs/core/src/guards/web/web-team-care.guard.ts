/*
 * Answers by the first loaded user's has_team_care_feature; a missing value or a failing stream
 * refuses. It sends nobody to another page.
 */
import { Injectable, inject } from '@angular/core';
import { CanActivate } from '@angular/router';
import { Observable, catchError, filter, first, map, of } from 'rxjs';
import { UserFacade } from '../../store/facades/user.facade';

@Injectable({ providedIn: 'root' })
export class WebTeamCareGuard implements CanActivate {
  private readonly userFacade = inject(UserFacade);

  canActivate(): Observable<boolean> {
    return this.userFacade.marloUser$.pipe(
      filter(user => !!user),
      first(),
      map(user => !!user.has_team_care_feature),
      catchError(() => of(false)),
    );
  }
}
