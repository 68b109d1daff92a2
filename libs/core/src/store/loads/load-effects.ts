import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import {
  MonoTypeOperatorFunction,
  Observable,
  catchError,
  concat,
  defer,
  filter,
  first,
  map,
  merge,
  mergeMap,
  of,
  switchMap,
  takeUntil,
  tap,
  timer,
} from 'rxjs';
import { MarloUser } from '../../classes/user/marlo-user';
import { retryDelay } from '../../services/rest/ask-again';
import { ActionClass, ofAction } from '../actions/action';
import { BACKGROUND_LOAD_DATA_ORIGIN } from '../actions/marlo.actions';
import { LoginSuccess, LogoutSuccess, SignupSuccess } from '../actions/user.actions';
import { asAnswers, nextMoment } from '../changes/answers';
import { catchUpLoads } from './catch-up-loads';
import { LoadFamily, LoadSuccess } from './load-family';
import { getMarloUser } from '../selectors/user.selectors';

/** Now, in the form that the back end takes for "changes since". */
export function secondsNow(): string {
  return String(Math.floor(Date.now() / 1000));
}

/** Emits when another user's data, or nobody's, takes the place of what is in the store. */
export function sessionEnd$(actions$: Actions): Observable<Action> {
  return actions$.pipe(ofAction(LogoutSuccess, LoginSuccess, SignupSuccess));
}

/** The signed-in user, as soon as there is one. */
export function signedInUser$(store: Store): Observable<MarloUser> {
  return store.select(getMarloUser).pipe(first(user => !!user));
}

/** For a load that is sent now: marks its actions, so that they undo nothing that the slice learns meanwhile. */
export function answersTo(request: Action): (actions: Action[]) => Action[] {
  const sentAt = nextMoment();
  return actions => asAnswers(actions, { request, sentAt, asOf: sentAt });
}

/** Fails a load whose answer is no list: in a reducer, it would end the whole store. */
export function listsOnly<T>(): MonoTypeOperatorFunction<T[]> {
  return tap(answer => {
    if (!Array.isArray(answer)) {
      throw new TypeError('The back end has answered without a list.');
    }
  });
}

export interface LoadCalls<T> {
  all: (user: MarloUser) => Observable<T[]>;
  latest?: (user: MarloUser, since: string) => Observable<T[]>;
  getLoaded: (root: object) => boolean;
  getLastLoaded?: (root: object) => string | null;
  /** Requests of other slices with which the back end changes these records too. */
  changedWith?: readonly ActionClass[];
}

/**
 * The effects of a load family. A load waits for a signed-in user, and a newer one replaces it.
 */
export function loadEffects<T, Success extends LoadSuccess>(family: LoadFamily<T, Success>, calls: LoadCalls<T>) {
  const actions$ = inject(Actions);
  const store = inject(Store);
  const isLoaded = store.selectSignal(calls.getLoaded);
  const lastLoaded = store.selectSignal(calls.getLastLoaded ?? (() => null));
  /** Once the phone's clock has been set back, "changes since" would leave out all until it is that time again. */
  const isSetBack = () => Number(lastLoaded()) > Number(secondsNow());

  const load$ = loadEffect({
    load: family.all,
    call: calls.all,
    success: (records, requestedAt) => new family.allSuccess(records, requestedAt),
    error: error => new family.allError(error),
    getLoaded: calls.getLoaded,
  });
  const all$ = createEffect(() =>
    merge(load$, catchUpLoads(family, actions$, sessionEnd$(actions$), isLoaded, calls.changedWith)),
  );

  const latest$ = createEffect(() => {
    const { latest, latestSuccess, latestInBackgroundSuccess, latestError } = family;
    if (!latest || !latestSuccess || !latestError || !calls.latest) {
      return of();
    }
    const list = calls.latest;
    return actions$.pipe(
      ofAction(latest as ActionClass<Action & { origin?: string }>),
      switchMap(request => {
        const requestedAt = secondsNow();
        const answer = answersTo(request);
        return signedInUser$(store).pipe(
          switchMap(user => list(user, lastLoaded() ?? '0')),
          listsOnly(),
          mergeMap(records =>
            answer([
              new latestSuccess(records, requestedAt),
              ...(latestInBackgroundSuccess && request.origin === BACKGROUND_LOAD_DATA_ORIGIN
                ? [new latestInBackgroundSuccess(records)]
                : []),
            ]),
          ),
          catchError(error => of(new latestError(error))),
          takeUntil(sessionEnd$(actions$)),
        );
      }),
    );
  });

  const latestOrAll$ = createEffect(() => {
    const { latestOrAll, latest } = family;
    return latestOrAll && latest
      ? actions$.pipe(
          ofAction(latestOrAll),
          map(() => (isLoaded() && !isSetBack() ? new latest() : new family.all())),
        )
      : of();
  });

  return { all$, latest$, latestOrAll$ };
}

export interface FullLoad<T> {
  load: ActionClass;
  call: (user: MarloUser) => Observable<T[]>;
  success: (records: T[], requestedAt: string) => Action;
  error: (error: unknown) => Action;
  getLoaded: (root: object) => boolean;
}

/** A full load, and one that does nothing once the records are in. */
export function loadOnceEffects<T>(fullLoad: FullLoad<T> & { ifNotLoaded: ActionClass }) {
  const actions$ = inject(Actions);
  const isLoaded = inject(Store).selectSignal(fullLoad.getLoaded);
  return {
    load$: loadEffect(fullLoad),
    ifNotLoaded$: createEffect(() =>
      actions$.pipe(
        ofAction(fullLoad.ifNotLoaded),
        filter(() => !isLoaded()),
        map(() => new fullLoad.load()),
      ),
    ),
  };
}

/** A first load that fails is asked for again until it is in: no start ends on a loader. */
function loadEffect<T>({ load, call, success, error, getLoaded }: FullLoad<T>): Observable<Action> {
  const actions$ = inject(Actions);
  const store = inject(Store);
  const isLoaded = store.selectSignal(getLoaded);
  let failures = 0;

  const askAgain$ = defer(() =>
    timer(retryDelay(failures++)).pipe(
      filter(() => !isLoaded()),
      map(() => new load()),
    ),
  );

  return createEffect(() =>
    actions$.pipe(
      ofAction(load),
      switchMap(request => {
        const requestedAt = secondsNow();
        const answer = answersTo(request);
        return signedInUser$(store).pipe(
          switchMap(user => call(user)),
          listsOnly(),
          tap(() => (failures = 0)),
          mergeMap(records => answer([success(records, requestedAt)])),
          catchError(failure => concat(of(error(failure)), askAgain$)),
          takeUntil(sessionEnd$(actions$)),
        );
      }),
    ),
  );
}
