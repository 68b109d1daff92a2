import { inject } from '@angular/core';
import { Actions, createEffect } from '@ngrx/effects';
import { Action, Store } from '@ngrx/store';
import { NEVER, Observable, catchError, defaultIfEmpty, defer, map, mergeMap, of, takeUntil, throwError } from 'rxjs';
import { asOriginal, withNewestLists } from '../../classes/record';
import { MarloUser } from '../../classes/user/marlo-user';
import { Abandoned, RecordGone } from '../../utils/outcome';
import { ActionClass, ofAction } from '../actions/action';
import { EMPTY_ACTION } from '../actions/empty.action';
import { asAnswers, isRead, nextMoment } from './answers';
import { ChangeableState, confirmedRecord, isGone } from './record-changes';
import { getMarloUser } from '../selectors/user.selectors';
import { WriteQueue } from './write-queue';

export interface Write<A extends Action, R> {
  call: (action: A, user: MarloUser) => Observable<R>;
  /** Several actions are dispatched in their order. */
  success: (result: R, action: A) => Action | Action[];
  error: (error: unknown, action: A) => Action | Action[];
  /** What is written, where the action doesn't carry the records themselves. */
  recordId?: (action: A) => string | readonly string[];
  /** Keeps the record that it changes: one that has been deleted meanwhile is not asked for. */
  slice?: (root: object) => ChangeableState<unknown>;
  /** For reads: a newer request abandons the one under way. */
  newestOnly?: boolean;
  /** Whether the records in its success must have an id. They must for writes, unless this says otherwise. */
  expectsRecord?: boolean;
}

interface Reply {
  actions: Action[];
  failure?: { error: unknown };
}

/**
 * Sends the requests of a class of actions for the user who is signed in at that moment: side by side and each to its
 * end, but those of one record in their order, whichever effects send them.
 */
export function writeEffect<A extends Action, R>(requestClass: ActionClass<A>, write: Write<A, R>): Observable<Action> {
  const actions$ = inject(Actions);
  const store = inject(Store);
  const marloUser = store.selectSignal(getMarloUser);
  const slice = write.slice && store.selectSignal(write.slice);
  const queue = inject(WriteQueue);
  const requests$ = actions$.pipe(ofAction(requestClass));

  const succeed = (result: R, request: A): Reply => {
    const actions = [write.success(result, request)].flat();
    if ((write.expectsRecord ?? !isRead(request)) && actions.some(lacksRecord)) {
      throw new Error(`The answer to ${request.type} is no record.`);
    }
    // a screen may go on from the answer
    actions.filter(isSuccess).flatMap(payloadOf).forEach(asOriginal);
    return { actions };
  };

  const call = (request: A, user: MarloUser | null): Observable<R> => {
    const isLate = slice && payloadOf(request).some(({ key, id }) => isGone(slice(), key ?? id ?? ''));
    return user && !isLate
      ? write.call(slice ? renewed(request, slice()) : request, user)
      : throwError(() => (user ? new RecordGone() : new Abandoned()));
  };

  const send = (request: A, user: MarloUser | null): Observable<Action> => {
    const sentAt = nextMoment();
    return defer(() => call(request, user)).pipe(
      map(result => succeed(result, request)),
      catchError((error: unknown) => of<Reply>({ actions: [write.error(error, request)].flat(), failure: { error } })),
      takeUntil(write.newestOnly ? requests$ : NEVER),
      defaultIfEmpty<Reply, Reply>({ actions: [] }),
      mergeMap(({ actions, failure }) =>
        // whoever waits for the request hears of its end, even if there is nothing to say
        asAnswers(actions.length ? actions : [EMPTY_ACTION], {
          request,
          sentAt,
          asOf: isRead(request) ? sentAt : nextMoment(),
          failure,
        }),
      ),
    );
  };

  return createEffect(() =>
    requests$.pipe(
      mergeMap(request => {
        const user = marloUser();
        const ids = write.recordId ? [write.recordId(request)].flat() : isRead(request) ? [] : idsIn(request);
        return queue.inTurn(write.newestOnly ? [] : ids, () => send(request, user));
      }),
    ),
  );
}

/** An answer may also bring further requests. */
function isSuccess({ type }: Action): boolean {
  return type.endsWith('SUCCESS');
}

/** The request, with what the slice has learnt of changed lists since its records were copied. */
function renewed<A extends Action>(request: A, state: ChangeableState<unknown>): A {
  const renew = (value: Keyed | null) =>
    value && typeof value === 'object'
      ? withNewestLists(value, confirmedRecord(state, value.key ?? value.id ?? '') as Keyed | undefined)
      : value;
  const fields = Object.entries(request).map(([name, value]) => [name, renew(value as Keyed | null)]);
  return Object.assign(Object.create(Object.getPrototypeOf(request) as object) as A, Object.fromEntries(fields));
}

interface Keyed {
  key?: string;
  id?: string | number;
  pk?: number;
}

function payloadOf(action: Action): Keyed[] {
  return (Object.values(action) as unknown[]).flat().filter(value => typeof value === 'object' && value !== null);
}

function idsIn(request: Action): string[] {
  return payloadOf(request).flatMap(({ id }) => (id ? String(id) : []));
}

/** Clients make a record of whatever is answered, also of `{"detail": "ok"}`. */
function lacksRecord(action: Action): boolean {
  const isRecordClass = (value: object) =>
    ![Object, Array, Date, Blob, File, Map, Set].some(c => c === value.constructor);
  return isSuccess(action) && payloadOf(action).some(value => isRecordClass(value) && !(value.id ?? value.pk));
}
