import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Observable, catchError, defer, map, of, share, switchMap, tap, throwError } from 'rxjs';
import { Values, changedValues, formOf } from '../../classes/record';
import { timeOf } from '../../utils/calendar-day';
import { isRefusal } from '../../utils/outcome';
import { splitArrays } from '../../utils/split-arrays';
import { withContactId } from './attached-contact';
import { writeEach } from './bulk-write';
import { inOrder } from './paged-list';

/** A phone's clock may be a little off. */
const CLOCK_ERROR_MS = 10 * 60_000;

type Fields = Record<string, unknown>;
type Slices = Record<string, { entities?: Record<string, object | undefined> } | undefined>;

interface Keyed {
  id?: string | number;
  key?: string;
}

/** Where new records go, each by a request of its own. */
export interface Creation<T, Answer = Values<T>> {
  url: string;
  options?: object;
  read: (answer: Answer) => T;
  /** Lists what has come or changed since, in seconds: there a record is found whose answer got lost. */
  latest: (since: string) => Observable<T[]>;
}

/** Records that go out together, at most `size` at a time. */
export interface GroupCreation<T, Answer> extends Omit<Creation<T>, 'read'> {
  size: number;
  body: (records: T[]) => object;
  /** The records that the answer names. */
  read: (answer: Answer) => T[];
}

/** One request of a form's last try. */
interface Sent<T> {
  fields: Fields[];
  /** Its records as they are stored, or nothing if it has not arrived. */
  found$: Observable<T[] | null>;
}

/**
 * Creates records. Where an answer gets lost, the back end is asked once whether they have arrived. If it can't tell, or
 * if some of many were refused, the next try from the same form sends only what is missing. No other record is ever
 * taken for one that the user has made: a double can be seen and deleted, what was swallowed can't.
 */
@Injectable({ providedIn: 'root' })
export class Creations {
  private readonly slices = inject(Store, { optional: true })?.selectSignal(state => state as Slices);
  /** By form, and then by the address of each request; of many, also by their contacts. */
  private readonly failedTries = new WeakMap<object, Map<string, Sent<object>>>();
  /** Equal records can be under way side by side: each answer is that of one alone. */
  private readonly taken = new Set<string>();
  /** Stored by an answer that names no records, as a sale's: whatever equals them may be theirs. */
  private readonly unnamed: Fields[] = [];

  /** `send` creates what it is given, or changes the record with that id. */
  create<T extends object, Answer>(
    records: readonly T[],
    { url, size, body, read, latest }: GroupCreation<T, Answer>,
    send: (body: object, id?: Keyed['id']) => Observable<Answer>,
    atOnce?: number,
  ): Observable<T[]> {
    return defer(() => {
      const form = formOf(records[0] ?? {}) ?? {};
      const earlier = this.failedTries.get(form) as Map<string, Sent<T>> | undefined;
      const requests = new Map(earlier);
      const groups = splitArrays(records, size);
      this.failedTries.set(form, requests);
      const find = this.finder(url, latest);

      const post = (group: T[], fields: Fields[], name: string) => {
        const found$ = find(fields);
        requests.set(name, { fields, found$ });
        return send(body(group)).pipe(
          map(answer => withIds(read(answer))),
          catchError((error: unknown) => {
            if (isRefusal(error)) {
              requests.delete(name);
              throw error;
            }
            // without a network, the next try asks
            return (navigator.onLine ? found$ : of(null)).pipe(
              catchError(() => of(null)),
              switchMap(found => (found ? of(found) : throwError(() => error))),
            );
          }),
        );
      };

      const correct = (found: T[], before: Fields[], fields: Fields[]) =>
        inOrder(
          found.map((record: T & Keyed, index) => ({ record, changes: corrected(fields[index], before[index]) })),
          ({ record, changes }) =>
            Object.keys(changes).length
              ? send({ id: record.id, ...changes }, record.id).pipe(map(answer => read(answer)[0]))
              : of(record),
        );

      const save = (group: T[]) => {
        const fields = group.map(fieldsOf);
        // of many, the contact tells which it is; that of a single one may be what the user corrects
        const ofContact = `${url} ${String(fields[0]['contact_id'])}`;
        const name = groups.length > 1 || earlier?.has(ofContact) ? ofContact : url;
        const before = earlier?.get(name);
        return (before?.found$ ?? of(null)).pipe(
          switchMap(found => (found ? correct(found, before!.fields, fields) : post(group, fields, name))),
          tap(saved => {
            requests.set(name, { fields, found$: of(saved) });
            saved.forEach(record => this.taken.add(nameOf(url, record)));
            this.unnamed.push(...(saved.length ? [] : fields));
          }),
        );
      };

      return writeEach(groups, save, atOnce).pipe(
        map(saved => saved.flat()),
        tap(() => this.failedTries.delete(form)),
      );
    });
  }

  /** Finds records that are sent from now on, by all that is sent of them. */
  private finder<T extends object>(url: string, latest: Creation<T>['latest']) {
    const held = Object.values(this.slices?.() ?? {});
    const since = Math.floor((Date.now() - CLOCK_ERROR_MS) / 1000);
    const latest$ = defer(() => latest(String(since))).pipe(share());
    const isNew = (record: T & Keyed) =>
      !this.taken.has(nameOf(url, record)) &&
      !this.unnamed.some(fields => agrees(record, fields)) &&
      !held.some(slice => slice?.entities?.[record.key ?? record.id ?? '']?.constructor === record.constructor);
    return (sent: Fields[]): Observable<T[] | null> =>
      latest$.pipe(
        map(records => {
          const others = records.filter(isNew);
          const found = sent.flatMap(fields => {
            const place = others.findIndex(record => agrees(record, fields));
            return place < 0 ? [] : others.splice(place, 1);
          });
          return found.length === sent.length ? found : null;
        }),
      );
  }
}

function nameOf(url: string, { key, id }: Keyed): string {
  return `${url} ${key ?? id}`;
}

/** What is sent of a record. Its id and dates are for the back end to give. */
function fieldsOf(record: object): Fields {
  const {
    id: _id,
    created: _created,
    modified: _modified,
    ...fields
  } = JSON.parse(JSON.stringify(withContactId(record))) as Fields;
  return fields;
}

/** What the user has corrected, or emptied. */
function corrected(fields: Fields, before: Fields): Fields {
  const emptied = Object.fromEntries(Object.keys(before).map(name => [name, null]));
  return changedValues({ ...emptied, ...fields }, before);
}

/** Whether a record has everything that was sent. Dates and amounts may be written otherwise, and all empty values are alike. */
function agrees(found: unknown, sent: unknown): boolean {
  if (typeof sent !== 'object' || !sent) {
    return textOf(found) === textOf(sent);
  }
  if (Array.isArray(sent)) {
    const items = Array.isArray(found) ? (found as unknown[]) : [];
    return items.length === sent.length && sent.every(item => items.some(other => agrees(other, item)));
  }
  const fields = Object(found) as Fields;
  return Object.entries(sent).every(([name, value]) => agrees(fields[name], value));
}

const AMOUNT = /^-?\d+\.\d+$/;
const DATE = /^\d{4}-\d\d-\d\d(T[\d:.]+(Z|[+-]\d\d:?\d\d)?)?$/;

function textOf(value: unknown): string {
  const text = String(value ?? '').trim();
  return String(AMOUNT.test(text) ? Number(text) : DATE.test(text) ? timeOf(text) : text);
}

/** Anything can be read as a record, also `{"detail": "ok"}`. */
function withIds<T extends Keyed>(records: T[]): T[] {
  if (records.some(({ id, key }) => !(key ?? id))) {
    throw new Error('The answer to a creation is no record.');
  }
  return records;
}
