import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import {
  AsyncSubject,
  BehaviorSubject,
  EMPTY,
  Observable,
  Subject,
  concat,
  defer,
  filter,
  finalize,
  merge,
  repeat,
  take,
  takeUntil,
  tap,
} from 'rxjs';
import { sessionEnd$ } from '../loads/load-effects';

/** Lets the writes of one record reach the back end in their order. */
@Injectable({ providedIn: 'root' })
export class WriteQueue {
  /** By record id, the end of its newest write. */
  private readonly newest = new Map<string, Observable<never>>();

  private readonly queued$ = new Subject<readonly string[]>();
  private readonly sessionEnd$ = sessionEnd$(inject(Actions));

  private readonly openWrites$ = new BehaviorSubject(0);
  /** Emits whenever no write is under way or waiting. */
  readonly idle$ = this.openWrites$.pipe(filter(count => !count));

  constructor() {
    this.sessionEnd$.subscribe(() => this.newest.clear());
  }

  /**
   * Starts the write when all earlier ones of these records have ended; without any, at once.
   * What still waits when the user leaves is never sent.
   */
  inTurn<T>(ids: readonly string[], write: () => Observable<T>): Observable<T> {
    const earlier = new Set(ids.flatMap(id => this.newest.get(id) ?? []));
    const end = new AsyncSubject<never>();
    ids.forEach(id => this.newest.set(id, end));
    this.queued$.next(ids);
    const complete = () => {
      ids.filter(id => this.newest.get(id) === end).forEach(id => this.newest.delete(id));
      end.complete();
    };
    const count = (change: number) => this.openWrites$.next(this.openWrites$.value + change);
    return concat(merge(...earlier), defer(write)).pipe(
      tap({ subscribe: () => count(1), complete }),
      takeUntil(this.sessionEnd$),
      finalize(() => count(-1)),
    );
  }

  /** Reads a record while no write of it is under way, and again after one that came between. It holds up no write. */
  betweenWrites<T>(id: string, read: () => Observable<T>): Observable<T> {
    return defer(() => concat(this.newest.get(id) ?? EMPTY, defer(read))).pipe(
      takeUntil(this.queued$.pipe(filter(ids => ids.includes(id)))),
      repeat(),
      take(1),
      takeUntil(this.sessionEnd$),
    );
  }
}
