import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { Sort } from '../../constants/sort';
import { sortContacts } from './contact-sort';

const NAMES = ['zoe', 'Émile', 'Anna 10', 'anna', '', 'emile', 'Anna 2', 'Anna', '山田', 'anna', 'Zoe'];
const DATES = ['2026-03-01T23:00:00-08:00', '2026-03-02T01:00:00Z', undefined, '2025-12-31', 'never'];
const contacts = NAMES.map(
  (first_name, index) => new Contact({ id: `${index}`, first_name, created: DATES[index % 5] }),
);

describe('sortContacts', () => {
  it.each<Omit<ListSort, 'label'>>([
    { name: 'first_name', order: 'asc' },
    { name: 'first_name', order: 'desc' },
    { name: 'created', order: 'asc', type: 'date' },
    { name: 'created', order: 'desc', type: 'date' },
  ])('gives the order of a plain stable sort by $name, $order', sort => {
    const plain = contacts.toSorted(new Sort().startSort(sort.name, sort.order, sort.type));
    expect(sortContacts(Object.freeze(contacts), sort)).toEqual(plain);
  });
});
