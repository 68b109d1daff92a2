import {
  MonoTypeOperatorFunction,
  Observable,
  combineLatest,
  distinctUntilChanged,
  filter,
  fromEvent,
  map,
  merge,
  mergeMap,
  of,
  share,
  startWith,
  switchMap,
  takeWhile,
  timer,
} from 'rxjs';
import { runOutsideZone } from './run-outside-zone';

/** A tap's click follows the end of its touch within this time. */
const CLICK_DELAY_MS = 100;

/** The end of a touch is told to the element where it began, even if that has left the page since. */
const touches$ = fromEvent<TouchEvent>(document, 'touchstart', { capture: true, passive: true }).pipe(
  mergeMap(start =>
    merge(of(start), ...['touchend', 'touchcancel'].map(name => fromEvent<TouchEvent>(start.target!, name))).pipe(
      takeWhile(event => event.touches.length > 0, true),
    ),
  ),
  switchMap(event => (event.touches.length ? of(true) : timer(CLICK_DELAY_MS).pipe(map(() => false)))),
);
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
