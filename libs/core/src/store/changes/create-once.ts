import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { inject } from '@angular/core';
import { EntityState } from '@ngrx/entity';
import { Store } from '@ngrx/store';
import { Observable, catchError, defer, map, of, switchMap, tap, throwError, timeout } from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';

/** The user is waiting for the notice meanwhile. */
const LOOK_UP_LIMIT_MS = 5_000;
/** By then, the same text is meant as a second record. Also covers a phone's clock that is a little off. */
const DOUBT_LIMIT_MS = 10 * 60_000;

/** Of these, nobody knows whether the request has arrived. */
const LOST_ANSWERS = [0, HttpStatusCode.BadGateway, HttpStatusCode.GatewayTimeout];

interface Attempt {
  sentAt: number;
  /** The records that the slice held then. */
  known: Partial<Record<string, unknown>>;
}

export interface Creation<T, Answer> {
  create: (record: T, user: MarloUser) => Observable<Answer>;
  latest: (user: MarloUser, since: string) => Observable<T[]>;
  slice: (root: object) => EntityState<T>;
  /** By which the back end's record is known as the one that was sent. */
  traits: (record: T) => unknown[];
}

/**
 * Creates a record once, although the answer may get lost on the way: before the user is told of a failure, and before
 * the same record is sent again, the back end is asked whether it has arrived. Yields the answer, or the record found.
 */
export function createOnce<T extends { id: string | number }, Answer = T>({
  create,
  latest,
  slice,
  traits,
}: Creation<T, Answer>) {
  const state = inject(Store).selectSignal(slice);
  /** Attempts whose end is not known, by what was sent. */
  const doubtful = new Map<string, Attempt>();

  const nameOf = (record: T) => JSON.stringify(traits(record).map(trait => String(trait ?? '').trim()));
  const findArrived = (record: T, user: MarloUser, { sentAt, known }: Attempt) =>
    latest(user, String(Math.floor((sentAt - DOUBT_LIMIT_MS) / 1000))).pipe(
      timeout(LOOK_UP_LIMIT_MS),
      map(records => records.find(found => !known[found.id] && nameOf(found) === nameOf(record))),
    );

  return (record: T, user: MarloUser): Observable<Answer | T> =>
    defer(() => {
      const key = JSON.stringify([user.pk, record]);
      const earlier = doubtful.get(key);
      const isAgain = !!earlier && Date.now() - earlier.sentAt < DOUBT_LIMIT_MS;
      const attempt = isAgain ? earlier : { sentAt: Date.now(), known: state().entities };

      const send$ = create(record, user).pipe(
        catchError((error: HttpErrorResponse) => {
          doubtful.delete(key);
          if (!LOST_ANSWERS.includes(error.status)) {
            return throwError(() => error);
          }
          doubtful.set(key, attempt);
          // without a network, the next try asks
          const found$ = navigator.onLine ? findArrived(record, user, attempt) : of(undefined);
          return found$.pipe(
            catchError(() => of(undefined)),
            switchMap(found => (found ? of(found) : throwError(() => error))),
          );
        }),
      );
      const answer$ = isAgain
        ? findArrived(record, user, attempt).pipe(switchMap(found => (found ? of(found) : send$)))
        : send$;
      return answer$.pipe(tap(() => doubtful.delete(key)));
    });
}
