import { translate } from '@jsverse/transloco';
import { Contact } from '../../classes/contact';
import { ListSort } from '../../classes/list-sort';
import { Sort } from '../../constants/sort';

export function contactSortOptions(): ListSort[] {
  return [
    { label: translate('alphabetical'), name: 'first_name', order: 'asc' },
    { label: translate('date_added'), name: 'created', order: 'asc', type: 'date' },
  ];
}

/** A sorted copy, in which equals keep their order. Comparing texts by language is slow, so it is done sparingly. */
export function sortContacts(contacts: readonly Contact[], { name, order, type }: ListSort): Contact[] {
  const compare = new Sort().startSort<{ value: unknown }>('value', order, type);
  const valueOf = (contact: Contact) => contact[name as keyof Contact];
  // each value once, and nearly in order by the quick plain sort
  const values = [...new Set(contacts.map(valueOf))].sort();
  const sorted = (order === 'desc' ? values.reverse() : values).map(value => ({ value })).sort(compare);

  const groups: Contact[][] = [];
  const groupOf = new Map<unknown, Contact[]>();
  sorted.forEach((entry, index) => {
    if (!index || compare(sorted[index - 1], entry)) {
      groups.push([]);
    }
    groupOf.set(entry.value, groups[groups.length - 1]);
  });
  contacts.forEach(contact => groupOf.get(valueOf(contact))!.push(contact));
  return groups.flat();
}
