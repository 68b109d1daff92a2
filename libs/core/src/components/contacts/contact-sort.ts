import { translate } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { sortedBy } from '../../constants/sort';

export function contactSortOptions(): ListSort[] {
  return [
    { label: translate('alphabetical'), name: 'first_name', order: 'asc' },
    { label: translate('date_added'), name: 'created', order: 'asc', type: 'date' },
  ];
}

export const sortContacts = sortedBy<Contact>;
