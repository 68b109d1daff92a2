import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { defer, map, tap } from 'rxjs';
import { ofAction } from '../actions/action';
import { LoginSuccess, SignupSuccess } from '../actions/user.actions';
import { getMarloUser } from '../selectors/user.selectors';
import { STATE_READ_MARK, StorageSyncActions, fetchState } from './storage-sync';

@Injectable()
export class StorageSyncEffects {
  private readonly actions$ = inject(Actions);
  private readonly marloUser = inject(Store).selectSignal(getMarloUser);

  /** Brings back, once, what the phone holds; to somebody who has just signed in it does not belong. */
  readonly hydrate$ = createEffect(() =>
    defer(fetchState).pipe(
      map(payload => ({ type: StorageSyncActions.HYDRATED, payload: this.marloUser() ? {} : payload })),
      tap({ complete: () => performance.measure('restore the state', STATE_READ_MARK) }),
    ),
  );

  /** Whoever was here before must not come back with the next start, even if saving is paused by then. */
  readonly replaceStoredUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(LoginSuccess, SignupSuccess),
      map(() => ({ type: StorageSyncActions.MANUAL_SAVE_STATE })),
    ),
  );
}
