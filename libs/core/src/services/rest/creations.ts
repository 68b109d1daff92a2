import { Injectable, InjectionToken, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Observable, catchError, defer, finalize, fromEvent, map, merge, of, switchMap, tap, timeout } from 'rxjs';
import { Values, asOriginal, changedValues, formOf } from '../../classes/record';
import { DateValue, dayStart, timeOf } from '../../utils/calendar-day';
import { groupBy } from '../../utils/group-by';
import { isRefusal } from '../../utils/outcome';
import { splitArrays } from '../../utils/split-arrays';
import { withContactId } from './attached-contact';
import { PartlyRefused } from './bulk-write';
import { inOrder } from './paged-list';
import { StoredDoubt, storeDoubts, takeStoredDoubts } from './stored-doubts';

/** The user is waiting for the notice meanwhile. */
const LOOK_UP_LIMIT_MS = 5_000;
/** By then, the same record is meant as a second one. Until then, the form may have been left open. */
const DOUBT_LIMIT_MS = 60 * 60_000;
/** A phone's clock may be a little off. */
const CLOCK_ERROR_MS = 10 * 60_000;

interface Keyed {
  id?: string | number;
  key?: string;
}

/** The records that the app held at some moment. */
export interface HeldRecords {
  has: (record: object, key: string | number) => boolean;
  /** All of the same kind. */
  like: (record: object) => object[];
}

/** Yields what the app holds when this is called. The store provides it. */
export const HELD_RECORDS = new InjectionToken<() => HeldRecords>('HELD_RECORDS');

/** Where new records go, and how one is found that has arrived although its answer got lost. */
interface Arrival<T> {
  url: string;
  options?: object;
  /** Lists what has come or changed since, in seconds. */
  latest: (since: string) => Observable<T[]>;
  /** What tells a record from all others, alike as it is sent and as it is found. A date counts by its day (`dayOf`). */
  traits: (record: T) => unknown[];
  /** Saves what else the user has changed before a second try. */
  update?: (edited: T) => Observable<T>;
}

/** Records of which each has a request of its own. */
export interface Creation<T, Answer = Values<T>> extends Arrival<T> {
  body?: (record: T) => unknown;
  read: (answer: Answer) => T;
}

/** Records that go out together, at most `size` at a time. */
export interface GroupCreation<T, Answer> extends Arrival<T> {
  size: number;
  body: (records: T[]) => unknown;
  /** The records that the answer names. */
  read: (answer: Answer) => T[];
}

/** What the first try has sent, and when. */
interface Doubt<T> extends Omit<StoredDoubt<T>, 'twins'> {
  /** Whether the app had it before that try: it is another record, however alike. */
  isHeld: (record: Keyed) => boolean;
  /** The keys of those that it had under this name. */
  twins: (name: string) => readonly string[];
}

interface Attempt<T> extends Doubt<T> {
  record: T;
  isAgain: boolean;
  saved?: readonly T[];
  error?: unknown;
}

/**
 * Creates each record once, although answers may get lost on the way: before the user is told of a failure, and before
 * the same record is sent again, the back end is asked whether it has arrived. Of many, a second try sends only those
 * that are missing.
 */
@Injectable({ providedIn: 'root' })
export class Creations {
  private readonly heldRecords = inject(HELD_RECORDS);
  /** By name, the records that may have arrived, and those that have while others of their act have not. */
  private readonly doubts = new Map<string, Doubt<object>>(
    takeStoredDoubts().map(({ twins, ...doubt }) => [
      doubt.name,
      { ...doubt, isHeld: record => twins.includes(keyOf(record)), twins: () => twins },
    ]),
  );
  /** Nobody knows yet what becomes of them. */
  private readonly underWay = new Set<Doubt<object>>();

  constructor() {
    // once it is hidden, a phone may end the app without a word
    merge(fromEvent(document, 'visibilitychange'), fromEvent(window, 'pagehide'))
      .pipe(takeUntilDestroyed())
      .subscribe(({ type }) => storeDoubts(type === 'pagehide' || document.hidden ? this.openDoubts() : []));
  }

  create<T extends object, Answer>(
    records: readonly T[],
    creation: GroupCreation<T, Answer>,
    post: (body: unknown) => Observable<Answer>,
    atOnce?: number,
  ): Observable<T[]> {
    return defer(() => {
      const attempts = this.attemptsFor(records, creation);
      attempts.forEach(attempt => this.underWay.add(attempt));
      const missing = () => attempts.filter(({ saved }) => !saved);
      const start = (attempt: Attempt<T>) => {
        // what was sent before has not arrived
        this.doubts.delete(attempt.name);
        attempt.name = nameOf(attempt.record, creation);
        return (attempt.sent = attempt.record);
      };
      const send = (group: Attempt<T>[]) =>
        defer(() => post(creation.body(group.map(start)))).pipe(
          map(answer => withIds(creation.read(answer))),
          tap(saved => group.forEach((attempt, index) => (attempt.saved = saved.slice(index, index + 1)))),
          catchError((error: unknown) => of(group.forEach(attempt => (attempt.error = error)))),
        );
      const again = attempts.filter(({ isAgain }) => isAgain);
      return find(again, creation).pipe(
        switchMap(() => inOrder(splitArrays(missing(), creation.size), send, atOnce)),
        switchMap(() => {
          // without a network, the next try asks
          const lost = navigator.onLine ? missing().filter(({ error }) => !isRefusal(error)) : [];
          return find(lost, creation).pipe(
            timeout(LOOK_UP_LIMIT_MS),
            catchError(() => of(null)),
          );
        }),
        map(() => this.end(attempts)),
        finalize(() => attempts.forEach(attempt => this.underWay.delete(attempt))),
      );
    });
  }

  private openDoubts(): StoredDoubt[] {
    return [...this.doubts.values(), ...this.underWay].map(({ name, url, sent, sentAt, twins }) => ({
      name,
      url,
      sent: withContactId(sent),
      sentAt,
      twins: twins(name),
    }));
  }

  private attemptsFor<T extends object>(records: readonly T[], creation: Arrival<T>): Attempt<T>[] {
    const { url } = creation;
    const now = { url, sentAt: Date.now(), ...this.heldBefore(records, creation) };
    this.doubts.forEach(({ sentAt }, name) => now.sentAt - sentAt > DOUBT_LIMIT_MS && this.doubts.delete(name));
    return records.map(record => {
      const name = nameOf(record, creation);
      const doubt = (this.doubts.get(name) ?? this.doubtOfForm(record, creation)) as Doubt<T> | undefined;
      return { record, isAgain: !!doubt, ...(doubt ?? { name, sent: record, ...now }) };
    });
  }

  private heldBefore<T extends object>([record]: readonly T[], creation: Arrival<T>) {
    const held = this.heldRecords();
    let byName: Map<string, object[]> | undefined;
    return {
      isHeld: (found: Keyed) => held.has(found, keyOf(found)),
      twins: (name: string) => {
        byName ??= groupBy(held.like(record) as T[], other => nameOf(other, creation));
        return (byName.get(name) ?? []).map(keyOf);
      },
    };
  }

  /** What the same form has sent for this contact, before the user corrected it. */
  private doubtOfForm<T extends object>(record: T, { url, update }: Arrival<T>): Doubt<object> | undefined {
    const form = update && formOf(record);
    const contactOf = (one: object) => (withContactId(one) as { contact_id?: string }).contact_id;
    return (
      form &&
      [...this.doubts.values()].find(
        doubt => doubt.url === url && formOf(doubt.sent) === form && contactOf(doubt.sent) === contactOf(record),
      )
    );
  }

  private end<T extends object>(attempts: readonly Attempt<T>[]): T[] {
    const saved = attempts.flatMap(attempt => attempt.saved ?? []);
    const failed = attempts.filter(attempt => !attempt.saved);
    attempts.forEach(({ name }) => this.doubts.delete(name));
    if (!failed.length) {
      return saved;
    }
    for (const { name, url, sent, sentAt, isHeld, twins, error } of attempts) {
      if (!isRefusal(error)) {
        this.doubts.set(name, { name, url, sent, sentAt, isHeld, twins });
      }
    }
    const [{ error }] = failed;
    const refused = failed.map(({ record }) => record);
    throw saved.length ? new PartlyRefused<unknown>(error, saved, refused) : error;
  }
}

/** Looks among what the back end holds for those that have arrived, and gives each its record. */
function find<T extends object>(attempts: readonly Attempt<T>[], creation: Arrival<T>): Observable<unknown> {
  if (!attempts.length) {
    return of(null);
  }
  const since = Math.min(...attempts.map(({ sentAt }) => sentAt)) - CLOCK_ERROR_MS;
  return creation.latest(String(Math.floor(since / 1000))).pipe(
    switchMap(latest => {
      const candidates = latest.map(record => ({ record, name: nameOf(record, creation) }));
      const arrived = attempts.flatMap(attempt => {
        const place = candidates.findIndex(({ name, record }) => name === attempt.name && !attempt.isHeld(record));
        return place < 0 ? [] : { attempt, found: candidates.splice(place, 1)[0].record };
      });
      return inOrder(arrived, ({ attempt, found }) =>
        withLaterChanges(found, attempt, creation).pipe(tap(saved => (attempt.saved = [saved]))),
      );
    }),
  );
}

function withLaterChanges<T extends object>(
  found: T,
  { sent, record }: Attempt<T>,
  { update }: Arrival<T>,
): Observable<T> {
  const changes = Object.entries(changedValues(withContactId(record), withContactId(sent))).filter(
    // a date that counts from now is always a little later
    ([field, value]) =>
      !field.includes('date') || dayOf(value as DateValue) !== dayOf(sent[field as keyof T] as DateValue),
  );
  const copy = Object.create(Object.getPrototypeOf(found) as object) as T;
  return update && changes.length
    ? update(Object.assign(copy, asOriginal(found), Object.fromEntries(changes)))
    : of(found);
}

function nameOf<T>(record: T, { url, traits }: Arrival<T>): string {
  return JSON.stringify([url, ...traits(record).map(trait => String(trait ?? '').trim())]);
}

function keyOf({ key, id }: Keyed): string {
  return String(key ?? id ?? '');
}

/** The day of a date, for `traits`. */
export function dayOf(value: DateValue): number {
  return dayStart(0, timeOf(value));
}

/** Anything can be read as a record, also `{"detail": "ok"}`. */
function withIds<T extends Keyed>(records: T[]): T[] {
  if (records.some(({ id, key }) => !(key ?? id))) {
    throw new Error('The answer to a creation is no record.');
  }
  return records;
}
