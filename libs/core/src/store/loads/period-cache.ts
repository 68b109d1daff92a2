import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { Observable, catchError, map, mergeMap, of, switchMap, takeUntil } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { MonthFields, Months, monthsOf } from '../../classes/reports/months';
import { ActionClass, ofAction } from '../actions/action';
import { sessionEnd$, signedInUser$ } from './load-effects';

// What reports and widgets share: a record for each type and run of months, answered from the store while it is fresh.

export const REPORT_CACHE_DURATION_MINUTES = 15;

/** The state holds plain objects, which can be stored as they are. */
export type Table<V> = Readonly<Record<string, V>> | ReadonlyMap<string, V>;

export function toMap<V>(table: Table<V> | null | undefined): ReadonlyMap<string, V> {
  return table instanceof Map ? table : new Map(table && typeof table === 'object' ? Object.entries(table) : []);
}

/** A new table in which all these keys have the value. */
export function withEntries<V>(table: Table<V>, keys: readonly string[], value: V): Table<V> {
  return Object.fromEntries([...toMap(table), ...keys.map(key => [key, value])]);
}

export function buildCacheKey(type: string, ...months: Months): string {
  return [type, ...months].join('-');
}

export function isStale(stamps: ReadonlyMap<string, number>, key: string): boolean {
  return (Date.now() - (stamps.get(key) ?? 0)) / (1000 * 60) > REPORT_CACHE_DURATION_MINUTES;
}

export function hasMonths(record: MonthFields, months: Partial<Months>): boolean {
  return monthsOf(record).every((value, index) => Number(value || 0) === Number(months[index] || 0));
}

/** The first of one type's records for these months; without all four values, the first of all. */
export function findByMonths<T extends MonthFields>(records: readonly T[], months: Partial<Months>): T | undefined {
  const isComplete = months.filter(Boolean).length === 4;
  return records.find(record => !isComplete || hasMonths(record, months));
}

/** One load: what of it has to be fetched, and what the store answers. */
export interface CachedLoad<T> {
  /** None when all is fresh. */
  fetch?: Observable<T[]>;
  cached: T[];
  success: (records: T[]) => Action;
  error: (error: unknown) => Action;
}

/** Loads run side by side, each to its own outcome: the fetched records first, then the stored ones. */
export function cachedLoadEffect<A extends Action, T>(
  request: ActionClass<A>,
  plan: (action: A, user: MarloUser) => CachedLoad<T>,
): Observable<Action> {
  const actions$ = inject(Actions);
  const store = inject(Store);

  const load = ({ fetch = of([]), cached, success, error }: CachedLoad<T>): Observable<Action> =>
    fetch.pipe(
      map(fetched => success([...fetched, ...cached])),
      catchError(failure => of(error(failure))),
    );

  return createEffect(() =>
    actions$.pipe(
      ofAction(request),
      mergeMap(action =>
        signedInUser$(store).pipe(
          switchMap(user => load(plan(action, user))),
          takeUntil(sessionEnd$(actions$)),
        ),
      ),
    ),
  );
}
