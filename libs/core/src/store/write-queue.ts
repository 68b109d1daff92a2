import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { AsyncSubject, Observable, concat, defer, merge, takeUntil, tap } from 'rxjs';
import { sessionEnd$ } from './load-effects';

/** Lets the writes of one record reach the back end in their order. */
@Injectable({ providedIn: 'root' })
export class WriteQueue {
  /** By record id, the end of its newest write. */
  private readonly newest = new Map<string, Observable<never>>();

  private readonly sessionEnd$ = sessionEnd$(inject(Actions));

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
    const complete = () => {
      ids.filter(id => this.newest.get(id) === end).forEach(id => this.newest.delete(id));
      end.complete();
    };
    return concat(merge(...earlier), defer(write)).pipe(tap({ complete }), takeUntil(this.sessionEnd$));
  }
}
