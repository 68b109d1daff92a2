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

/** One record per plain object, in the given order; a gap in the list is none. */
export function recordsFrom<T>(record: new (values: Values<T>) => T, objects: readonly Values<T>[]): T[] {
  return objects.filter(values => values).map(values => new record(values));
}
