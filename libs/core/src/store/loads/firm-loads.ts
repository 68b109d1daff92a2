import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, mergeMap } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { ofAction } from '../actions/action';
import { IdentifyUser } from '../actions/user.actions';
import { getMarloUser } from '../selectors/user.selectors';

/**
 * Loads that depend on the user's firm and features, and so follow the user's record. The home page identifies the user
 * each time that record arrives; listening to that keeps these slices out of the first load.
 */
export function firmLoadsEffect(loadsFor: (user: MarloUser) => Action[]): Observable<Action> {
  const actions$ = inject(Actions);
  const marloUser = inject(Store).selectSignal(getMarloUser);
  return createEffect(() =>
    actions$.pipe(
      ofAction(IdentifyUser),
      mergeMap(() => {
        const user = marloUser();
        return user?.pk ? loadsFor(user) : [];
      }),
    ),
  );
}
