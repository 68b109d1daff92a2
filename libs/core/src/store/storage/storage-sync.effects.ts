import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { defer, map, tap } from 'rxjs';
import { STATE_READ_MARK, StorageSyncActions, fetchState } from './storage-sync';

@Injectable()
export class StorageSyncEffects {
  /** Brings back, once, what the phone holds. */
  readonly hydrate$ = createEffect(() =>
    defer(fetchState).pipe(
      map(payload => ({ type: StorageSyncActions.HYDRATED, payload })),
      tap({ complete: () => performance.measure('restore the state', STATE_READ_MARK) }),
    ),
  );
}
