import { Injectable } from '@angular/core';
import { Observable, defer, map, switchMap } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';

const SCRIPT = 'https://apis.google.com/js/client:platform.js';
const PEOPLE_API = 'https://people.googleapis.com/$discovery/rest?version=v1';
const SCOPE = 'email https://www.googleapis.com/auth/contacts.readonly';
const PERSON_FIELDS =
  'names,emailAddresses,addresses,birthdays,genders,occupations,phoneNumbers,relationshipStatuses,urls,skills,photos';

/** What is read of the people in a Google account. */
export interface GooglePerson {
  names?: { givenName?: string; familyName?: string }[];
  phoneNumbers?: { canonicalForm?: string }[];
  genders?: { value?: string }[];
  emailAddresses?: { value?: string }[];
  urls?: { value?: string }[];
  photos?: { url?: string; metadata?: { primary?: boolean } }[];
}

export interface GoogleUserDetails {
  token: string;
  idToken: string;
  uid: string;
  name: string;
  email: string;
  image: string;
  provider: 'google';
}

interface GoogleUser {
  getBasicProfile(): { getId(): string; getName(): string; getEmail(): string; getImageUrl(): string };
  getAuthResponse(): { access_token: string; id_token: string };
}

interface GoogleAuth {
  isSignedIn: { get(): boolean };
  currentUser: { get(): GoogleUser };
  signIn(): Promise<GoogleUser>;
}

/** Google's own library, as far as it is used here. */
interface GoogleLibrary {
  load(modules: string, onLoad: () => void): void;
  auth2: { getAuthInstance(): GoogleAuth };
  client: {
    init(settings: { clientId: string; discoveryDocs: string[]; scope: string }): Promise<void>;
    request(request: { path: string; params: Record<string, string> }): Promise<{
      result: { connections?: GooglePerson[] };
    }>;
  };
}

const google = (): GoogleLibrary => (window as unknown as { gapi: GoogleLibrary }).gapi;

/** The link to the user's Google account. Its library has to be loaded first. */
@Injectable({ providedIn: 'root' })
export class GoogleApiService {
  private auth?: GoogleAuth;

  static loadScript(clientId: string): void {
    const script = document.createElement('script');
    script.async = true;
    script.src = SCRIPT;
    script.onload = () =>
      google().load(
        'client:auth2',
        () => void google().client.init({ clientId, discoveryDocs: [PEOPLE_API], scope: SCOPE }),
      );
    document.querySelector('script')?.before(script);
  }

  login(): Observable<GoogleUserDetails> {
    return this.signIn().pipe(
      map(user => {
        localStorage.setItem('_login_provider', 'google');
        const profile = user.getBasicProfile();
        const { access_token: token, id_token: idToken } = user.getAuthResponse();
        return {
          token,
          idToken,
          uid: profile.getId(),
          name: profile.getName(),
          email: profile.getEmail(),
          image: profile.getImageUrl(),
          provider: 'google',
        };
      }),
    );
  }

  listContacts(): Observable<GooglePerson[]> {
    return this.signIn().pipe(
      switchMap(() =>
        google().client.request({ path: '/v1/people/me/connections', params: { personFields: PERSON_FIELDS } }),
      ),
      map(({ result }) => result.connections ?? []),
    );
  }

  private signIn(): Observable<GoogleUser> {
    return defer(async () => {
      this.auth ??= google().auth2.getAuthInstance();
      if (!this.auth.isSignedIn.get()) {
        await this.auth.signIn();
      }
      return this.auth.currentUser.get();
    });
  }
}

/** Only people with both names become contacts. */
export function contactsFromGoogle(people: readonly GooglePerson[]): Contact[] {
  return people.flatMap(({ names, phoneNumbers, genders, emailAddresses, urls, photos }) => {
    const name = names?.[0];
    if (!name?.givenName || !name.familyName) {
      return [];
    }
    // a single photo is the letter that Google draws for people without one
    const photo = photos && photos.length > 1 ? photos.find(({ metadata }) => metadata?.primary)?.url : undefined;
    const values = {
      first_name: name.givenName,
      last_name: name.familyName,
      ...(phoneNumbers?.[0] && { phone: phoneNumbers[0].canonicalForm }),
      ...(genders?.[0] && { gender: genders[0].value }),
      ...(emailAddresses?.[0] && { email: emailAddresses[0].value }),
      ...(urls?.[0] && { website: urls[0].value }),
      ...(photo && { picture_url: photo, picture_update_url: photo }),
      origin: 'google',
    };
    return new Contact(values);
  });
}
