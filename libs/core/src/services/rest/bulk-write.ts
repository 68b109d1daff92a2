import { EMPTY, Observable, catchError, defer, map, of } from 'rxjs';
import { Outcome } from '../../utils/outcome';
import { inOrder } from './paged-list';

/** Of many writes, some have arrived. `cause` is the first failure. */
export class PartlyRefused<T = unknown> extends Error {
  constructor(
    cause: unknown,
    /** The records that the back end has written. */
    readonly done: readonly T[],
    /** The items that it has not. */
    readonly refused: readonly T[] = [],
  ) {
    super('Only some of the writes have arrived.', { cause });
  }
}

/** What a failed bulk write has written all the same. */
export function arrivedOf<T>(error: unknown): readonly T[] {
  return error instanceof PartlyRefused ? (error as PartlyRefused<T>).done : [];
}

/** Those of a failed bulk write's items that were not written. */
export function refusedOf<T>(error: unknown, items: T[]): T[] {
  return error instanceof PartlyRefused ? [...(error as PartlyRefused<T>).refused] : items;
}

/** Several bulk writes of one act, as if they were one. */
export async function allWritten<T>(writes: readonly Promise<Outcome<T[]>>[]): Promise<Outcome<T[]>> {
  const outcomes = await Promise.all(writes);
  const value = outcomes.flatMap(outcome => (outcome.ok ? outcome.value : arrivedOf<T>(outcome.error)));
  const failure = outcomes.find(outcome => !outcome.ok);
  if (!failure) {
    return { ok: true, value };
  }
  return value.length ? { ok: false, error: new PartlyRefused(failure.error, value) } : failure;
}

/** A request that ends well either way, so that it takes no other one down with it. */
export function settled<T>(request: Observable<T>): Observable<Outcome<T>> {
  return request.pipe(
    map(value => ({ ok: true as const, value })),
    catchError((error: unknown) => of({ ok: false as const, error })),
  );
}

/**
 * One write per item, at most `atOnce` at a time, each to its end whatever becomes of the others.
 * Yields the results in the items' order, or fails: with `PartlyRefused` if some have arrived.
 */
export function writeEach<A, R>(
  items: readonly A[],
  write: (item: A) => Observable<R>,
  atOnce = Infinity,
): Observable<R[]> {
  return inOrder(items, item => settled(defer(() => write(item))), atOnce).pipe(
    map(outcomes => {
      const done = outcomes.flatMap(outcome => (outcome.ok ? [outcome.value] : (arrivedOf(outcome.error) as R[])));
      const failure = outcomes.find(outcome => !outcome.ok);
      if (!failure) {
        return done;
      }
      const refused = items.filter((_, index) => !outcomes[index].ok);
      throw done.length ? new PartlyRefused<unknown>(failure.error, done.flat(), refused.flat()) : failure.error;
    }),
  );
}

/** `writeEach`, all at once; with no items it ends without a value. */
export function writeEachIfAny<A, R>(items: readonly A[], write: (item: A) => Observable<R>): Observable<R[]> {
  return items.length ? writeEach(items, write) : EMPTY;
}
