import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import * as names from './contact-names';

describe('names of contacts', () => {
  const haruka = { first_name: 'Haruka', last_name: 'Mori' };
  const local = { ...haruka, local_first_name: '春香', local_last_name: '森' };

  it.each<[string, Values<Contact>, string, string, string, string]>([
    ['en', local, 'Haruka Mori', 'Haruka', 'Mori', 'HM'],
    ['ja-JP', local, '森 春香', '森さま', '森さま', 'MH'],
    ['ja', haruka, 'Mori Haruka', 'Haruka', 'Mori', 'MH'],
    ['ja', { ...haruka, local_first_name: '春香' }, '春香', '春香', 'Mori', 'MH'],
    ['en', { first_name: ' Ann ', last_name: 'Lee ' }, 'Ann Lee', 'Ann', 'Lee', 'AL'],
    ['en', { first_name: ' ' }, '', '', '', ''],
    ['en', {}, '', '', '', ''],
  ])('in %s: %o', (language, values, full, first, last, initials) => {
    const contact = new Contact(values);
    expect([
      names.displayFullName(contact, language),
      names.displayFirstName(contact, language),
      names.displayLastName(contact, language),
      names.displayInitials(contact, language),
    ]).toEqual([full, first, last, initials]);
  });

  it.each([
    ['ja', local, '森'],
    ['ja', haruka, 'Haruka'],
    ['en', local, 'Haruka'],
  ])('in %s: leaves the courtesy word to the sentence', (language, values, name) => {
    expect(names.plainFirstName(new Contact(values), language)).toBe(name);
  });

  it('names a group by its first member', () => {
    const group = ['Ann', 'Bo', 'Cy'].map(first_name => new Contact({ first_name }));
    expect(names.getContactsNameOutput(group)).toBe('Ann & 2 more');
    expect(names.getContactsNameOutput(group.slice(0, 1))).toBe('Ann');
    expect(names.getContactsNameOutput([])).toBe('');
  });
});
