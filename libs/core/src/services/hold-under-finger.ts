import {
  MonoTypeOperatorFunction,
  Observable,
  combineLatest,
  distinctUntilChanged,
  filter,
  fromEvent,
  map,
  merge,
  of,
  share,
  startWith,
  switchMap,
  timer,
} from 'rxjs';
import { runOutsideZone } from './run-outside-zone';

/** A tap's click follows the end of its touch within this time. */
const CLICK_DELAY_MS = 100;

const touches$ = merge(
  ...['touchstart', 'touchend', 'touchcancel'].map(name =>
    fromEvent<TouchEvent>(document, name, { capture: true, passive: true }),
  ),
).pipe(switchMap(event => (event.touches.length ? of(true) : timer(CLICK_DELAY_MS).pipe(map(() => false)))));
const clicks$ = fromEvent(document, 'click', { capture: true }).pipe(map(() => false));

const isTouched$ = new Observable<boolean>(subscriber =>
  runOutsideZone(() => merge(touches$, clicks$).subscribe(subscriber)),
).pipe(share());

/** Keeps new values back while a finger is on the screen: what it is about to tap must not move away. */
export function holdUnderFinger<T>(): MonoTypeOperatorFunction<T> {
  return source =>
    combineLatest([source, isTouched$.pipe(startWith(false), distinctUntilChanged())]).pipe(
      filter(([, isTouched]) => !isTouched),
      map(([value]) => value),
      distinctUntilChanged(),
    );
}
