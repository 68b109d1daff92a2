import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { ContactMapping, ContactMatcher } from './contact-matching';
import { loadPhoneNumbers } from '../../utils/phone-numbers';

describe('recognising people', () => {
  const matcher = new ContactMatcher(({ country }) => (country === 'Germany' ? 'DE' : 'US'));
  const stored = new Contact({
    id: 'AB-1',
    first_name: 'Ann',
    last_name: 'Lee',
    email: 'ann@mail.example',
    phone: '+15125550100',
    facebook_num_id: '77',
    instagram_num_id: '88',
    phonebook_hash: '-123',
  });
  let mapping: ContactMapping;

  beforeAll(async () => {
    await loadPhoneNumbers();
    mapping = matcher.getContactMapping([stored]);
  });

  it.each<[string, Values<Contact>, boolean]>([
    ['the same id', { id: ' ab-1 ' }, true],
    ['the same address, written differently', { email_override: 'Ann@Mail.example ' }, true],
    ['the same number, written as at home', { phone_override: '(512) 555-0100' }, true],
    ['the same digits in another country', { phone_override: '(512) 555-0100', country: 'Germany' }, false],
    ['the same Facebook number, sent as a number', { facebook_num_id: 77 as unknown as string }, true],
    ['the same Instagram number', { instagram_num_id: '88' }, true],
    ['the same name', { first_name: 'ann ', last_name: 'LEE ' }, true],
    ['the same entry, its hash sent as a number', { phonebook_hash: -123 as unknown as string }, true],
    ['nothing but empty values', { email: '', phone: ' ', id: '' }, false],
    ['a text that is no number', { phone: 'ask her sister' }, false],
    ['another name and address', { first_name: 'Ann', last_name: 'Li', email: 'li@mail.example' }, false],
  ])('%s', (_, values, isSame) => {
    const incoming = new Contact(values);
    expect(matcher.isKnown(incoming, mapping)).toBe(isSame);
    expect(matcher.isSameContact(stored, incoming)).toBe(isSame);
  });

  it('takes the later of two contacts with one address', () => {
    const twins = ['1', '2'].map(id => new Contact({ id, email: 'both@mail.example' }));
    const found = matcher.getIdenticalContacts(
      new Contact({ email: 'both@mail.example' }),
      matcher.getContactMapping(twins),
    );
    expect(found.map(({ id }) => id)).toEqual(['2']);
  });

  it('looks further while it has found only inactive ones, and stops at the first active one', () => {
    const contacts = [
      new Contact({ id: 'old', phone: '+15125550111', email: 'x@mail.example', account_status: 'inactive' }),
      new Contact({ id: 'new', phone: '+15125550122' }),
      new Contact({ id: 'namesake', first_name: 'Bo' }),
    ];
    const incoming = new Contact({ email: 'x@mail.example', phone: '512 555 0122', first_name: 'Bo' });
    const found = matcher.getIdenticalContacts(incoming, matcher.getContactMapping(contacts));
    expect(found.map(({ id }) => id)).toEqual(['old', 'new']);
  });

  const NUMBER = '512 555 0100';
  const OTHER = '512 555 0199';
  it.each<[string, string, string[], string | undefined]>([
    ['the same number, whatever the name', 'Annie', [NUMBER], 'AB-1'],
    ['the same name and nothing else to go by', 'ann  LEE', [], 'AB-1'],
    ['the same name and address, with a new number', 'Ann Lee', [OTHER, 'ann@mail.example'], 'AB-1'],
    ['the same name and another address', 'Ann Lee', ['ann@work.example'], 'AB-1'],
    ['the same name and one of several numbers', 'Ann Lee', [OTHER, NUMBER], 'AB-1'],
    ['another name and the second number, which may be the family’s', 'Bo Lee', [OTHER, NUMBER], undefined],
    ['a namesake with another number', 'Ann Lee', [OTHER], undefined],
    ['no name, and another number', '', [OTHER], undefined],
  ])('finds the person by %s', (_, name, reached, id) => {
    expect(findPerson(name, reached, mapping)).toBe(id);
  });

  it('tells a couple with one number apart by their names', () => {
    const couple = ['Ann', 'Bo'].map(first_name => new Contact({ id: first_name, first_name, phone: '+15125550100' }));
    const find = (name: string) => findPerson(name, [NUMBER], matcher.getContactMapping(couple));
    expect([find('Ann'), find('Bo')]).toEqual(['Ann', 'Bo']);
  });

  function findPerson(name: string, reached: string[], known: ContactMapping): string | undefined {
    const ways = reached.map(way => (way.includes('@') ? { email: way } : { phone: way }));
    const contact = new Contact(Object.assign({}, ...ways.toReversed()) as Values<Contact>);
    contact.setContactName(name);
    return matcher.findPerson(
      contact,
      ways.map(way => new Contact(way)),
      known,
    )?.id;
  }

  it('reads a number again when it has changed since', () => {
    const contact = new Contact({ phone: '+15125550133' });
    expect(matcher.isSameContact(contact, new Contact({ phone: '+15125550100' }))).toBe(false);
    contact.phone = '+15125550100';
    expect(matcher.isSameContact(contact, new Contact({ phone: '+15125550100' }))).toBe(true);
  });
});
