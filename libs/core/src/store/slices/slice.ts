import { Type } from '@angular/core';
import { EntityAdapter } from '@ngrx/entity';
import { Action, ActionReducer } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecordClass, Reviver } from '../storage/restore';

/** All that the store has to know of one slice. Effects that have no state of their own leave out the first three. */
export interface Slice {
  /** Its name in the state and in the stored copy. */
  key?: string;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- each slice has a state of its own
  reducer?: ActionReducer<any>;
  stored?: Stored;
  effects?: readonly Type<unknown>[];
  loads?: SliceLoads;
}

/** What outlives a restart. No secret belongs here: the storage is not encrypted. */
export interface Stored extends Reviver {
  fields: readonly string[];
}

export interface SliceLoads {
  /** What the guards and the first screen wait for. */
  initial?: (user: MarloUser) => Action[];
  /** Once the first screen has its data, and every few minutes from then on. */
  latest?: () => Action[];
  /** When the phone wakes the app in the background. */
  background?: () => Action[];
  /** When the user joins another firm: what the firm has for its sellers. */
  newFirm?: (user: MarloUser) => Action[];
}

/** For records that are loaded by a key. Without the times of its loads, each start loads a key in full once. */
export function storedKeyedRecords<T extends object>(recordClass: RecordClass<T>, adapter: EntityAdapter<T>): Stored {
  return { ...storedRecords(recordClass, adapter), fields: ['ids', 'entities', 'loaded', 'known'] };
}

/** A slice's records and when they were loaded; loading marks and changes under way are never stored. */
export function storedRecords<T extends object>(
  recordClass: RecordClass<T>,
  adapter: EntityAdapter<T>,
  ...otherFields: string[]
): Stored {
  return {
    fields: ['ids', 'entities', 'loaded', 'lastLoaded', ...otherFields],
    multikey: 'entities',
    multiClass: recordClass,
    selectId: record => adapter.selectId(record as T),
  };
}
