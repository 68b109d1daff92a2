/** What a record is built from: the back end's JSON, or another record to copy. */
export type Values<T> = Partial<T>;

/**
 * Copies every given value onto the record. Lists are copied too, so a record
 * built from another one can be edited without changing the original.
 */
export function assignValues<T extends object>(record: T, values: Values<T> | null | undefined): void {
  // twice as quick as field by field
  Object.assign(record, values);
  for (const key in values) {
    const value = values[key];
    if (Array.isArray(value)) {
      record[key] = value.slice() as T[typeof key];
    }
  }
}

/** The values in which an edited copy differs from its original. */
export function changedValues<T extends object>(edited: Values<T>, original: T | null): Values<T> {
  const isChanged = ([field, value]: [string, unknown]) =>
    JSON.stringify(value) !== JSON.stringify(original?.[field as keyof T]);
  return Object.fromEntries(Object.entries(edited).filter(isChanged)) as Values<T>;
}

/** One record per plain object, in the given order; a gap in the list is none. */
export function recordsFrom<T>(record: new (values: Values<T>) => T, objects: readonly Values<T>[]): T[] {
  return objects.filter(values => values).map(values => new record(values));
}
