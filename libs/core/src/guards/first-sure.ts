import { Observable, OperatorFunction, combineLatest, endWith, filter, first, map, takeUntil, timer } from 'rxjs';

/** Without an answer by then, what the last run has stored decides. */
const ANSWER_PATIENCE_MS = 5_000;

/**
 * The first value by which a guard can decide. What the last run has stored lets the user in at once; before it sends
 * them elsewhere, this run's own answer is awaited, for they may have done on another phone what they are sent for.
 */
export function firstSure<T>(isAsked$: Observable<boolean>, refuses: (value: T) => boolean): OperatorFunction<T, T> {
  const isPending$ = isAsked$.pipe(takeUntil(timer(ANSWER_PATIENCE_MS)), endWith(false));
  return value$ =>
    // the value first: an answer brings it together with the end of the load
    combineLatest([value$, isPending$]).pipe(
      filter(([value, isPending]) => !isPending || !refuses(value)),
      map(([value]) => value),
      first(),
    );
}
