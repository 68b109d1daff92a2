import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { defer, from, map, tap } from 'rxjs';
import { StorageSyncActions, fetchState } from './storage-sync';

@Injectable()
export class StorageSyncEffects {
  /** Brings back, once, what the phone holds. */
  readonly hydrate$ = createEffect(() =>
    defer(() => {
      const start = performance.now();
      return from(fetchState()).pipe(
        map(payload => ({ type: StorageSyncActions.HYDRATED, payload })),
        // for the browser's profiler, and the bench
        tap({ complete: () => performance.measure('restore the state', { start }) }),
      );
    }),
  );
}
