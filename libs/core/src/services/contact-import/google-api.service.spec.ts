import { GooglePerson, contactsFromGoogle } from './google-api.service';

describe('people in a Google account', () => {
  const names = [{ givenName: 'Ann', familyName: 'Lee' }];
  const photo = (url: string, primary = false) => ({ url, metadata: { primary } });

  it.each<[string, GooglePerson, (string | undefined)[][]]>([
    ['without a family name', { names: [{ givenName: 'Ann' }] }, []],
    ['with nothing but a drawn letter', { names, photos: [photo('letter', true)] }, [['Ann', undefined, '']]],
    ['with a picture', { names, photos: [photo('old'), photo('me', true)] }, [['Ann', undefined, 'me']]],
    [
      'with a number',
      { names, phoneNumbers: [{ canonicalForm: '+49151' }], emailAddresses: [] },
      [['Ann', '+49151', '']],
    ],
  ])('%s', (_, person, contacts) => {
    const read = contactsFromGoogle([person]);
    expect(read.map(contact => [contact.first_name, contact.phone, contact.getPictureURL()])).toEqual(contacts);
  });
});
