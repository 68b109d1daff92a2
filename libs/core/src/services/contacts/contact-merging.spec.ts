import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import * as merging from './contact-merging';

describe('merging the phone’s address book', () => {
  const stored = new Contact({
    id: '1',
    email: 'ann@mail.example',
    phone: '+15125550100',
    notes: 'Likes tea. Back in May.',
    birth_date: '1990-05-31',
    picture_url: 'https://pictures.example/ann',
    phonebook_hash: '1',
  });

  it.each<[string, Values<Contact>, boolean]>([
    ['an entry with the hash of last time', { phonebook_hash: '1', email_override: 'new@mail.example' }, false],
    ['notes that are there already', { phonebook_hash: '2', notes: 'Back in May.' }, false],
    ['other notes', { phonebook_hash: '2', notes: 'Back in June.' }, true],
    ['the known address', { phonebook_hash: '2', email_override: 'ann@mail.example' }, false],
    ['another address', { phonebook_hash: '2', email_override: 'new@mail.example' }, true],
    ['another number', { phonebook_hash: '2', phone_override: '+15125550199' }, true],
    ['a birthday and a picture, both known', { birth_date: '1991-01-01', picture_base_64: 'data:' }, false],
  ])('%s', (_, values, isChange) => {
    expect(merging.isContactUpdateableFromPhone(stored, new Contact(values))).toBe(isChange);
  });

  it('adds what is new and repeats nothing', () => {
    const incoming = new Contact({
      notes: 'Likes tea.',
      email_override: 'new@mail.example',
      phone_override: '+15125550100',
      birth_date: '1991-01-01',
      phonebook_hash: '2',
    });
    const merged = merging.mergePhoneContact(Object.freeze(stored), incoming);
    expect(merged).toEqual({ ...stored, email_override: 'new@mail.example', phonebook_hash: '2' });
    expect(merging.mergePhoneContact(stored, new Contact({ notes: 'Moved.' })).notes).toBe(
      'Likes tea. Back in May. Moved.',
    );
  });

  it.each<[string, Values<Contact>, Values<Contact>]>([
    ['the address that is missing', { phone: '1' }, { phone: '1', email_override: 'ann@mail.example' }],
    ['no number in place of another', { phone: '1', email: 'a@b.example' }, { phone: '1', email: 'a@b.example' }],
    ['nothing for a partner with the same number', { first_name: 'Bo', phone: '1' }, { first_name: 'Bo', phone: '1' }],
  ])('somebody picked brings %s', (_, known, joined) => {
    const picked = new Contact({ first_name: 'Ann ', phone_override: '2', email_override: 'ann@mail.example' });
    const withName = (values: Values<Contact>) => new Contact({ first_name: 'ann', ...values });
    expect(merging.addMissingWays(withName(known), picked)).toEqual(withName(joined));
  });

  it('merges into the active one of several matches', () => {
    const matches = [new Contact({ id: 'old', account_status: 'inactive' }), new Contact({ id: 'now' })];
    const merge = (found: Contact[]) =>
      merging
        .mergeChanged(
          [new Contact({ notes: 'Hi' })],
          () => found,
          merging.isContactUpdateableFromPhone,
          merging.mergePhoneContact,
        )
        .map(({ id, notes }) => [id, notes]);
    expect(merge(matches)).toEqual([['now', 'Hi']]);
    expect(merge(matches.slice(0, 1))).toEqual([['old', 'Hi']]);
    expect(merge([])).toEqual([]);
  });
});

describe('merging other sources', () => {
  const picture = 'https://instagram.example/ann.jpg?until=1';

  it('renews a picture from Instagram, but no other, and never loses one', () => {
    const merge = (own: string | undefined, incoming: string | undefined) =>
      merging.mergeInstagramContact(
        new Contact({ picture_update_url: own }),
        new Contact({ instagram_id: 'ann', picture_update_url: incoming }),
      ).picture_update_url;
    expect(merge(picture, 'https://instagram.example/new.jpg')).toBe('https://instagram.example/new.jpg');
    expect(merge('https://own.example/me', 'https://instagram.example/new.jpg')).toBe('https://own.example/me');
    expect(merge(picture, undefined)).toBe(picture);
  });

  it.each([
    ['https://instagram.example/ann.jpg?until=2', false],
    ['https://instagram.example/bea.jpg?until=1', true],
  ])('tells a new picture from a new address of the old one: %s', (url, isNew) => {
    const stored = new Contact({ picture_update_url: picture });
    const incoming = new Contact({ picture_update_url: url });
    expect(merging.isContactUpdateableFromInstagram(stored, incoming)).toBe(isNew);
  });

  it('takes over known values without wiping tags or names', () => {
    const stored = new Contact({ id: '1', first_name: 'Ann', tags: ['vip'], city: 'Austin' });
    const incoming = new Contact({ city: 'Dallas', company_name: 'Yoga', picture_update_url: picture });
    expect(merging.mergeContact(stored, incoming)).toEqual({ ...stored, city: 'Dallas', picture_update_url: picture });
  });
});
