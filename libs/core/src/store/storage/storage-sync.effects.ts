import { Injectable } from '@angular/core';
import { createEffect } from '@ngrx/effects';
import { defer, map } from 'rxjs';
import { StorageSyncActions, fetchState } from './storage-sync';

@Injectable()
export class StorageSyncEffects {
  /** Brings back, once, what the phone holds. */
  readonly hydrate$ = createEffect(() =>
    defer(fetchState).pipe(map(payload => ({ type: StorageSyncActions.HYDRATED, payload }))),
  );
}
