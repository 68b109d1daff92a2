import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import {
  BehaviorSubject,
  EMPTY,
  Observable,
  defer,
  distinctUntilChanged,
  finalize,
  first,
  map,
  switchMap,
  take,
  takeUntil,
} from 'rxjs';
import { MarloUser } from '../classes/marlo-user';
import { ofAction } from './actions/action';
import { LoginSuccess, LogoutSuccess } from './actions/user.actions';
import { getUserToSave } from './selectors/user.selectors';

/** Keeps the requests for the user's record apart. A save sends all of it, so two that crossed would undo each other. */
@Injectable({ providedIn: 'root' })
export class UserRequests {
  private readonly store = inject(Store);
  private readonly saves$ = new BehaviorSubject<readonly symbol[]>([]);

  /** Not a sign-up: the new account's first save is asked for before it. */
  private readonly userLeaves$ = inject(Actions).pipe(ofAction(LogoutSuccess, LoginSuccess));

  constructor() {
    this.userLeaves$.subscribe(() => this.saves$.next([]));
  }

  /** Sends a save once those before it have ended, with the record as they have left it. */
  save<T>(send: (user: MarloUser) => Observable<T>): Observable<T> {
    return defer(() => {
      const turn = Symbol();
      this.saves$.next([...this.saves$.value, turn]);
      return this.saves$.pipe(
        first(([current]) => current === turn),
        switchMap(() => this.store.select(getUserToSave).pipe(first(user => !!user))),
        switchMap(send),
        takeUntil(this.userLeaves$),
        finalize(() => this.saves$.next(this.saves$.value.filter(other => other !== turn))),
      );
    });
  }

  /** Asks while no save is under way, and again after one that came between: the answer may be from before it. */
  read<T>(ask: () => Observable<T>): Observable<T> {
    return this.saves$.pipe(
      map(saves => saves.length > 0),
      distinctUntilChanged(),
      switchMap(isSaving => (isSaving ? EMPTY : ask())),
      take(1),
      takeUntil(this.userLeaves$),
    );
  }
}
