import { withoutGaps } from '../utils/gaps';

/** What a record is built from: the back end's JSON, or another record to copy. */
export type Values<T> = Partial<T>;

/** The stored record that a copy was made from; a stored one names itself. Spreads take it along, JSON leaves it out. */
const ORIGINAL = Symbol('original');

type Copy<T> = T & { [ORIGINAL]?: T };

/** What people read, search for and dial. Firms send some of it as numbers: a postal code, a tag "2025". */
const TEXT_FIELD =
  /(^|_)(name|title|position|text|notes|description|tags|phone|address\d|postal|city|region|country)(_override|_include|_exclude)?$/;

const asText = (value: unknown) => (typeof value === 'number' ? String(value) : value);

/**
 * Copies every given value onto the record. Lists are copied too, so a record
 * built from another one can be edited without changing the original.
 * What the back end adds one day may bear the name of a getter or method: the record's own member stays.
 */
export function assignValues<T extends object>(record: T, values: Values<T> | null | undefined): void {
  const members = Object.getPrototypeOf(record) as T;
  try {
    // twice as quick as field by field
    Object.assign(record, values);
  } catch {
    // a getter refuses its value, and all that would follow it
    Reflect.ownKeys(values!).forEach(key => Reflect.set(record, key, values![key as keyof T]));
  }
  for (const key in values) {
    const value = values[key];
    if (key in members) {
      delete record[key];
    } else if (Array.isArray(value)) {
      record[key] = withoutGaps(TEXT_FIELD.test(key) ? value.map(asText) : value) as T[typeof key];
    } else if (typeof value === 'number' && TEXT_FIELD.test(key)) {
      record[key] = asText(value) as T[typeof key];
    }
  }
}

function originalOf<T extends object>(record: Copy<T>): T | undefined {
  const [original, { id, pk }] = [record[ORIGINAL] as (T & Keyed) | undefined, record as Keyed];
  return original && original.id === id && original.pk === pk ? original : undefined;
}

/** The values in which an edited copy differs from its original. */
export function changedValues<T extends object>(edited: Values<T>, original: T | null): Values<T> {
  const isChanged = ([field, value]: [string, unknown], before = original?.[field as keyof T] as unknown) =>
    value !== before && JSON.stringify(value) !== JSON.stringify(before);
  return Object.fromEntries(Object.entries(edited).filter(entry => isChanged(entry))) as Values<T>;
}

/**
 * What has been changed in a copy of a stored record, however old it is, with the record's key. Of any other record all
 * that it says. What is undefined is never sent.
 */
export function changesOf<T extends object>(edited: T): Values<T> {
  const { [ORIGINAL]: _original, ...values } = edited as Copy<T> & Keyed;
  const { id, pk } = values;
  const changes = changedValues<object>(values, originalOf(edited) ?? null) as Record<string, unknown>;
  for (const field of Object.keys(changes)) {
    const timestamp = `${field}_timestamp`;
    if (changes[field] === undefined) {
      delete changes[field];
    } else if (timestamp in values && !(timestamp in changes)) {
      // it belongs to the old date, and would win on reading
      changes[timestamp] = null;
    }
  }
  return { ...(id !== undefined && { id }), ...(pk !== undefined && { pk }), ...changes } as Values<T>;
}

/**
 * A list goes out as a whole, so one that has been changed in a copy first takes over what has become of it elsewhere:
 * what the newest record holds beyond the copy's original is added, and what it lacks is left out.
 */
export function withNewestLists<T extends object>(edited: T, newest: T | null | undefined): T {
  const original = originalOf(edited);
  if (!original || !newest || original === newest) {
    return edited;
  }
  const lists = Object.entries(changedValues<object>(edited, original)).filter(
    // what `sending` has marked stays as it is
    ([field, value]) => field in original && isPlainList(value),
  );
  const merged = lists.map(([field, list]) => {
    const [before, now] = [original, newest].map(record => record[field as keyof T]).map(listOf);
    return [field, mergeLists(before, listOf(list), now)];
  });
  return merged.length
    ? Object.assign(Object.create(Object.getPrototypeOf(edited) as object) as T, edited, Object.fromEntries(merged))
    : edited;
}

/** What was added or taken off elsewhere meanwhile stays so. */
function mergeLists(before: readonly unknown[], edited: readonly unknown[], newest: readonly unknown[]): unknown[] {
  const addedElsewhere = newest.filter(item => !before.includes(item));
  const kept = edited.filter(item => newest.includes(item) || !before.includes(item));
  return [...new Set([...kept, ...addedElsewhere])];
}

const listOf = (value: unknown) => (Array.isArray(value) ? (value as unknown[]) : []);
const isPlainList = (value: unknown) => Array.isArray(value) && value.every(item => typeof item !== 'object');

/** The record with these changes, as the store is to hold it. */
export function withChanges<T extends object>(record: T, changes: Values<T>): T {
  return markOriginal(Object.assign(Object.create(Object.getPrototypeOf(record) as object) as T, record, changes));
}

/** A copy with these values, which its save sends even if the record shows them already: an earlier one may have failed. */
export function sending<T extends object>(record: T, values: Values<T>): T {
  const others = Object.entries(record).filter(([field]) => !(field in values));
  return Object.assign(withChanges(record, values), { [ORIGINAL]: Object.fromEntries(others) as T });
}

/** For what the store is about to hold: from now on, copies are compared with this record. */
export function asOriginal<T extends object>(record: T): T {
  if ((record as Copy<T>)[ORIGINAL] === record) {
    return record;
  }
  return Object.isExtensible(record) ? markOriginal(record) : withChanges(record, {});
}

function markOriginal<T extends object>(record: Copy<T>): T {
  record[ORIGINAL] = record;
  return record;
}

/** The form in which a new record was filled in. Copies take it along, JSON leaves it out. */
const FORM = Symbol('form');

/** For a new record of a form that stays open after a failure: with whatever the user then corrects, it is the same one. */
export function filledIn<T extends object>(form: object | undefined, record: T): T {
  return Object.assign(record, { [FORM]: form });
}

export function formOf(record: object): object | undefined {
  return (record as { [FORM]?: object })[FORM];
}

interface Keyed {
  id?: unknown;
  pk?: unknown;
}

/** One record per plain object, in the given order; a gap in the list is none. */
export function recordsFrom<T>(record: new (values: Values<T>) => T, objects: readonly Values<T>[]): T[] {
  return objects.filter(values => values).map(values => new record(values));
}
