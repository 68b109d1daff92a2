import { Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { Actions, createEffect, ofType } from '@ngrx/effects';
import { delay, filter, merge, switchMap, take } from 'rxjs';
import { SlicesService } from '../slices/slices.service';
import { StorageSyncActions } from '../storage/storage-sync';

/** Time for a page that has been reached to draw itself. */
const FIRST_SCREEN_MS = 600;

/** A start that takes longer is waiting: for the network, or for a late slice. */
const LONGEST_WAIT_MS = 2000;

@Injectable()
export class LateSlicesEffects {
  private readonly actions$ = inject(Actions);
  private readonly router = inject(Router);
  private readonly slices = inject(SlicesService);

  readonly loadAfterFirstScreen$ = createEffect(
    () =>
      merge(
        this.router.events.pipe(
          filter(event => event instanceof NavigationEnd),
          delay(FIRST_SCREEN_MS),
        ),
        this.actions$.pipe(ofType(StorageSyncActions.HYDRATED), delay(LONGEST_WAIT_MS)),
      ).pipe(
        take(1),
        switchMap(() => this.slices.loadLate()),
      ),
    { dispatch: false },
  );
}
