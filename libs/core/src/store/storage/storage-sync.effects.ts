import { Injectable, inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { defer, filter, fromEvent, map, merge, share, takeUntil, tap, timer } from 'rxjs';
import { ofAction } from '../actions/action';
import { LoginSuccess, SignupSuccess } from '../actions/user.actions';
import { getMarloUser } from '../selectors/user.selectors';
import { FIRST_SLICES } from '../slices/slices.service';
import { asOfToday, withStoredPart } from './persisted-state';
import {
  STATE_READ_MARK,
  STORAGE_PATIENCE_MS,
  StorageSyncActions,
  Tree,
  fetchState,
  getHydrated,
} from './storage-sync';

@Injectable()
export class StorageSyncEffects {
  private readonly actions$ = inject(Actions);
  private readonly marloUser = inject(Store).selectSignal(getMarloUser);
  private readonly isHydrated = inject(Store).selectSignal(getHydrated);
  private readonly userSlice = inject(FIRST_SLICES).find(({ key }) => key === 'user');

  /**
   * Brings back what the phone holds; to somebody who has just signed in it does not belong. A storage that hangs
   * does not hold the start, and if it answers after all while the user is still unknown, that is welcome.
   */
  readonly hydrate$ = createEffect(() => {
    const stored$ = defer(fetchState).pipe(share());
    const givenUp$ = timer(STORAGE_PATIENCE_MS).pipe(
      takeUntil(stored$),
      map((): Tree => ({})),
    );
    return merge(givenUp$, stored$).pipe(
      map(stored => (!this.marloUser() && this.namesUser(stored) ? stored : {})),
      filter(payload => !this.isHydrated() || Object.keys(payload).length > 0),
      map(stored => hydration(asOfToday(stored))),
      tap({ complete: () => performance.measure('restore the state', STATE_READ_MARK) }),
    );
  });

  /** A tab may be closed without any further sign. */
  readonly saveWhenHidden$ = createEffect(() =>
    merge(
      fromEvent(document, 'visibilitychange').pipe(filter(() => document.visibilityState === 'hidden')),
      fromEvent(window, 'pagehide'),
    ).pipe(
      filter(() => !!this.marloUser()),
      map(() => ({ type: StorageSyncActions.MANUAL_SAVE_STATE })),
    ),
  );

  /** Whoever was here before must not come back with the next start, even if saving is paused by then. */
  readonly replaceStoredUser$ = createEffect(() =>
    this.actions$.pipe(
      ofAction(LoginSuccess, SignupSuccess),
      map(() => ({ type: StorageSyncActions.MANUAL_SAVE_STATE })),
    ),
  );

  /** Without their user, nobody can tell whose the records are. */
  private namesUser(stored: Tree): boolean {
    const restoreUser = this.userSlice && withStoredPart(this.userSlice);
    return !restoreUser || !!restoreUser(undefined, hydration(stored))['marloUser'];
  }
}

function hydration(payload: Tree) {
  return { type: StorageSyncActions.HYDRATED, payload };
}
