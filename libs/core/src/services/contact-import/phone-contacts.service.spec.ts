import { TestBed } from '@angular/core/testing';
import { Contact } from '../../classes/contacts/contact';
import { PHONE_ORIGIN } from '../contacts/contact.service';
import { PhoneContactsService } from './phone-contacts.service';
import { PhonebookEntry } from '../platform/phonebook.service';
import { PlatformService } from '../platform/platform.service';

describe('PhoneContactsService', () => {
  const entry: PhonebookEntry = {
    name: { givenName: 'Ann', familyName: 'Lee' },
    emails: [{ value: '' }, { value: 'second@mail.example' }],
    phoneNumbers: [{ value: '512 555 0100' }],
    note: 'Yoga',
    birthday: new Date(1990, 4, 31),
    photos: [{ type: 'base64', value: 'data:image/png;base64,AA' }],
  };

  function service(isIOS = false): PhoneContactsService {
    TestBed.overrideProvider(PlatformService, { useValue: { isIOS } });
    return TestBed.inject(PhoneContactsService);
  }

  it('makes a contact of an entry', async () => {
    const [contact, ...others] = await service().getContactsFromPhoneContacts([
      {},
      entry,
      { name: { givenName: ' ' } },
    ]);
    expect(others).toEqual([]);
    expect(contact).toMatchObject({
      first_name: 'Ann',
      last_name: 'Lee',
      email_override: null,
      phone_override: '512 555 0100',
      notes: 'Yoga',
      birth_date: '1990-05-31',
      picture_base_64: 'data:image/png;base64,AA',
      origin: PHONE_ORIGIN,
    });
  });

  it('knows an entry again until it changes', async () => {
    const phoneContacts = service();
    const hashOf = async (changes: PhonebookEntry) =>
      (await phoneContacts.getContactFromPhoneContact({ ...entry, ...changes })).phonebook_hash;
    expect(await hashOf({ note: 'Not part of it' })).toBe(await hashOf({}));
    expect(await hashOf({ phoneNumbers: [{ value: '512 555 0101' }] })).not.toBe(await hashOf({}));
    expect(phoneContacts.calculatePhonebookHash(new Contact({ first_name: 'a', last_name: 'bc' }))).toBe(96354);
  });

  it('goes on without a picture that cannot be read', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => {});
    vi.stubGlobal('fetch', () => Promise.reject(new Error('gone')));
    const contact = await service(true).getContactFromPhoneContact({
      ...entry,
      photos: [{ type: 'url', value: '/a/b' }],
    });
    vi.unstubAllGlobals();
    expect(contact.first_name).toBe('Ann');
    expect(contact.picture_base_64).toBeUndefined();
  });

  it.each<[string, boolean, (phoneContacts: PhoneContactsService, contact: Contact) => void, string]>([
    ['an iPhone', true, (to, ann) => to.sendSMS(ann), 'sms:5125550100'],
    ['an iPhone', true, (to, ann) => to.sendSMS(ann, 'Hi & bye'), 'sms:5125550100&body=Hi%20%26%20bye'],
    ['another phone', false, (to, ann) => to.sendSMS(ann, 'Hi & bye'), 'sms:5125550100?body=Hi%20%26%20bye'],
    ['any phone', false, (to, ann) => to.sendPhone(ann), 'tel:5125550100'],
    ['any phone', false, (to, ann) => to.sendEmail(ann, '', 'Hi'), 'mailto:ann%2Btea@mail.example?body=Hi'],
    [
      'any phone',
      false,
      (to, ann) => to.sendEmail(ann, 'Q&A #1&bcc=x@y.example', 'Hi?'),
      'mailto:ann%2Btea@mail.example?body=Hi%3F&subject=Q%26A%20%231%26bcc%3Dx%40y.example',
    ],
  ])('on %s (%s) opens the right link', (_, isIOS, send, link) => {
    const open = vi.spyOn(window, 'open').mockReturnValue(null);
    const phoneContacts = service(isIOS);
    send(phoneContacts, new Contact());
    send(phoneContacts, new Contact({ phone: '512 555 0100', email: 'ann+tea@mail.example' }));
    expect(open.mock.calls).toEqual([[link, '_system']]);
    open.mockRestore();
  });
});
