import { EntityAdapter } from '@ngrx/entity';
import { Values } from '../../classes/record';
import { MergeContactSuccess } from '../actions/contacts.actions';
import { ChangeableState, confirmedOf, mergeLoaded, putRecords } from './record-changes';
import { ActionHandler, on } from '../slice-reducer';

/**
 * Moves records to the contact that a merge has left, whether the back end mentions them or not.
 * `field` holds the contact's id.
 */
export function followMerges<T extends object, S extends ChangeableState<T>>(
  adapter: EntityAdapter<T>,
  recordClass: new (values: Values<T>) => T,
  field: keyof T,
): ActionHandler<S>[] {
  return on(MergeContactSuccess, (state: S, { mainContact, deletedContacts }) => {
    const gone = new Set<unknown>(deletedContacts.map(({ id }) => id));
    const moved = (records: Partial<Record<string, T>>): T[] =>
      Object.values(records).flatMap(record =>
        record && gone.has(record[field]) ? new recordClass({ ...record, [field]: mainContact.id }) : [],
      );
    const confirmed = mergeLoaded(adapter, moved(confirmedOf(state).entities), state, false);
    // what is left are changes that are shown
    return putRecords(adapter, moved(confirmed.entities), confirmed);
  });
}
