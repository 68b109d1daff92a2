import { inject } from '@angular/core';
import { Dictionary } from '@ngrx/entity';
import { Store } from '@ngrx/store';
import { MonoTypeOperatorFunction, of, switchMap } from 'rxjs';
import { Steps, inTurns } from '../../utils/in-turns';
import { Id, isSame } from '../changes/record-table';

/** So many records are compared in no time. */
const FEW = 500;

/** Orders are long: more of them would outlast a turn. */
const STEP_SIZE = 50;

/**
 * For the full load of a big slice: puts the slice's own record in the place of each that has not changed.
 * Compared here in short turns, thousands need no comparing all at once when they are merged.
 */
export function keepUnchanged<T extends { id: Id }>(
  selectEntities: (root: object) => Dictionary<T>,
): MonoTypeOperatorFunction<T[]> {
  const entities = inject(Store).selectSignal(selectEntities);
  return switchMap(loaded => (loaded.length > FEW ? inTurns(withOwn(loaded, entities())) : of(loaded)));
}

function* withOwn<T extends { id: Id }>(loaded: readonly T[], entities: Dictionary<T>): Steps<T[]> {
  const records: T[] = [];
  for (const record of loaded) {
    const own = entities[record?.id];
    if (records.push(own && isSame(record, own) ? own : record) % STEP_SIZE === 0) {
      yield;
    }
  }
  return records;
}
