import { translate } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { sortedBy } from '../../constants/sort';
import { keepLast } from '../../utils/keep-last';

export function contactSortOptions(): ListSort[] {
  return [
    { label: translate('alphabetical'), name: 'first_name', order: 'asc' },
    { label: translate('date_added'), name: 'created', order: 'asc', type: 'date' },
  ];
}

/** A list that is opened again finds its thousands in order already. */
export const sortContacts = keepLast(
  (contacts: readonly Contact[], sort: Omit<ListSort, 'label'>): readonly Contact[] => sortedBy(contacts, sort),
);
