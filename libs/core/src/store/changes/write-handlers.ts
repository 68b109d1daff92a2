import { EntityAdapter } from '@ngrx/entity';
import { Action } from '@ngrx/store';
import { arrivedOf } from '../../services/rest/bulk-write';
import { ActionClass } from '../actions/action';
import { ActionHandler, on } from '../slice-reducer';
import { ChangeableState, confirmChange, confirmRemoval, showChange, showRemoval } from './record-changes';

/** The actions by which a slice's records are saved and deleted. What a refused request has shown is taken back by itself. */
interface WriteFamily {
  /** Requests whose changes are shown at once. */
  save?: ActionClass[];
  saveSuccess?: ActionClass[];
  /** Kept as the slice's `error`. What has arrived of a bulk write counts all the same. */
  saveError?: ActionClass[];
  /** Requests whose records are hidden at once. */
  delete?: ActionClass[];
  deleteSuccess?: ActionClass[];
  deleteError?: ActionClass[];
}

type RecordClass<T> = new (...values: never[]) => T;

/** The part of the reducer that all slices with writes share. Of each action's payload, it takes the records of the class. */
export function writeHandlers<T extends object, S extends ChangeableState<T> & { error?: unknown }>(
  adapter: EntityAdapter<T>,
  recordClass: RecordClass<T>,
  family: WriteFamily,
): ActionHandler<S>[] {
  const take = (actionClasses: ActionClass[] | undefined, change: typeof showChange<T, S>) =>
    on(actionClasses ?? [], (state: S, action) => {
      const next = change(adapter, recordsIn(action, recordClass), state);
      return 'error' in action ? { ...next, error: action.error } : next;
    });
  return [
    take(family.save, showChange),
    take(family.saveSuccess, confirmChange),
    take(family.saveError, confirmChange),
    take(family.delete, showRemoval),
    take(family.deleteSuccess, confirmRemoval),
    take(family.deleteError, confirmRemoval),
  ].flat();
}

/** The records of a class that an action carries; of a failed write, those that have arrived. */
export function recordsIn<T>(action: Action, recordClass: RecordClass<T>): T[] {
  const payload: unknown[] = 'error' in action ? [...arrivedOf(action.error)] : Object.values(action).flat();
  return payload.filter((value): value is T => value instanceof recordClass);
}
