import { firstValueFrom } from 'rxjs';
import { GoogleApiService, GooglePerson, contactsFromGoogle } from './google-api.service';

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

  it('are asked for once the user has signed in there', async () => {
    let isSignedIn = false;
    const auth = {
      isSignedIn: { get: () => isSignedIn },
      currentUser: { get: () => ({}) },
      signIn: () => new Promise<void>(resolve => setTimeout(() => resolve(void (isSignedIn = true)))),
    };
    const request = async () => ({ result: { connections: isSignedIn ? [{ names }] : [] } });
    vi.stubGlobal('gapi', { auth2: { getAuthInstance: () => auth }, client: { request } });
    onTestFinished(() => void vi.unstubAllGlobals());
    expect(await firstValueFrom(new GoogleApiService().listContacts())).toEqual([{ names }]);
  });
});
