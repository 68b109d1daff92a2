import { randomUUID } from 'node:crypto';

export type Id = string | number;
export type Fields = Record<string, unknown>;
export type Stored = Fields & { id: Id; created: string; modified: string };

/** One kind of record of one user, with the times at which each changed. */
export class Collection {
  private readonly records = new Map<string, Stored>();
  private readonly changedAt = new Map<string, number>();

  /** `dates` names the fields that have a `…_timestamp`, in seconds, beside them. */
  constructor(
    private readonly newId: () => Id = randomUUID,
    private readonly dates: readonly string[] = [],
  ) {}

  get size(): number {
    return this.records.size;
  }

  /** All records, or those that changed at or after a time in seconds. */
  list(since?: string | number): Stored[] {
    const from = Number(since ?? 0) * 1000;
    return [...this.records.values()].filter(record => (this.changedAt.get(String(record.id)) ?? 0) >= from);
  }

  get(id: Id): Stored | undefined {
    return this.records.get(String(id));
  }

  add(fields: Fields): Stored {
    const now = new Date().toISOString();
    return this.put({ created: now, ...fields, id: (fields['id'] as Id) ?? this.newId(), modified: now });
  }

  change(id: Id, fields: Fields): Stored | undefined {
    const record = this.get(id);
    return record && this.put({ ...record, ...fields, id: record.id, modified: new Date().toISOString() });
  }

  remove(id: Id): Stored | undefined {
    const record = this.get(id);
    this.records.delete(String(id));
    this.changedAt.delete(String(id));
    return record;
  }

  private put(record: Stored): Stored {
    for (const name of this.dates) {
      // a bare day begins at local midnight
      const time = Date.parse(String(record[name]).replace(/^\d{4}-\d\d-\d\d$/, '$&T00:00'));
      record[`${name}_timestamp`] = Number.isNaN(time) ? null : Math.floor(time / 1000);
    }
    this.records.set(String(record.id), record);
    this.changedAt.set(String(record.id), Date.now());
    return record;
  }
}

/** The kinds of records that somebody has. */
export class Shelf {
  private readonly collections = new Map<string, Collection>();

  /** The records of one kind. `fill` gives the collection its first ones, when it is asked for the first time. */
  collection(kind: string, fill?: (collection: Collection) => void, newId?: () => Id): Collection {
    let collection = this.collections.get(kind);
    if (!collection) {
      collection = new Collection(newId);
      this.collections.set(kind, collection);
      fill?.(collection);
    }
    return collection;
  }
}
