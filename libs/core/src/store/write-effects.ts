import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import {
  Observable,
  catchError,
  debounceTime,
  filter,
  groupBy,
  map,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
} from 'rxjs';
import { MarloUser } from '../classes/marlo-user';
import { ActionClass, ofAction } from './actions/action';
import { sessionEnd$, signedInUser$ } from './load-effects';

/** Long enough for any save to end; afterwards the record's group is forgotten. */
const GROUP_LIFETIME_MS = 60_000;

export interface Write<A extends Action, R> {
  call: (action: A, user: MarloUser) => Observable<R>;
  /** Several actions are dispatched in their order. */
  success: (result: R, action: A) => Action | Action[];
  error: (error: unknown, action: A) => Action;
  /** For saves of one record: of repeated ones, only the newest one's outcome counts. */
  recordId?: (action: A) => string;
  /** Each write arrives, but of those under way at the same time only the newest one's outcome counts. */
  newestOnly?: boolean;
}

/** Sends the writes that a class of actions asks for, side by side and each to its end. */
export function writeEffect<A extends Action, R>(
  request: ActionClass<A>,
  { call, success, error, recordId, newestOnly }: Write<A, R>,
): Observable<Action> {
  const actions$ = inject(Actions);
  const store = inject(Store);

  const send = (action: A): Observable<Action> =>
    signedInUser$(store).pipe(
      switchMap(user => call(action, user)),
      map(result => success(result, action)),
      catchError(failure => of(error(failure, action))),
      mergeMap(outcome => [outcome].flat()),
      takeUntil(sessionEnd$(actions$)),
    );

  return createEffect(() => {
    const requests$ = actions$.pipe(ofAction(request));
    if (recordId) {
      return requests$.pipe(
        groupBy(recordId, { duration: group => group.pipe(debounceTime(GROUP_LIFETIME_MS)) }),
        mergeMap(saves => saves.pipe(switchMap(send))),
      );
    }
    let newest: A;
    return requests$.pipe(
      tap(action => (newest = action)),
      mergeMap(action => send(action).pipe(filter(() => !newestOnly || action === newest))),
    );
  });
}
