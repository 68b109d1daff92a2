/*
 * Checks what reaches the phone's storage as the store takes in users, contacts and secrets, and
 * that a store can be filled from it again. Each test begins with an empty storage and a store
 * that has all slices at once but none of their effects, so actions change the state without the
 * requests those effects would send. Saving takes a while, so a test has to wait for untilSaved
 * before it reads the storage with fetchState.
 */
import { TestBed } from '@angular/core/testing';
import { Action, Store } from '@ngrx/store';
import { untilSaved } from '../../../../../src/testing/restart';
import { allSlices } from '../../../../../src/testing/store';
import { AccountCollision } from '../../classes/user/account-collision';
import { OAuthConfig } from '../../classes/user/auth-config';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { AddContactSuccess } from '../actions/contacts.actions';
import { PartnerOAuthStartSuccess } from '../actions/partner.actions';
import * as userActions from '../actions/user.actions';
import { provideMarloStore } from '../marlo-store';
import { selectAllContacts } from '../selectors/contacts.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { keyValueStorage } from './key-value-storage';
import { StorageSyncActions, fetchState, getHydrated } from './storage-sync';

const SECRET = 'never to be stored';

describe('what the phone keeps', () => {
  let store: Store;

  const hydrate = (payload: object) => store.dispatch({ type: StorageSyncActions.HYDRATED, payload } as Action);
  // As one text, the whole stored state can be searched for a word, whichever slice or field holds
  // it.
  const stored = async () => JSON.stringify(await fetchState());
  const user = () => store.selectSignal(getMarloUser)();

  beforeEach(async () => {
    await keyValueStorage.clear();
    TestBed.configureTestingModule({
      providers: [
        provideMarloStore(
          allSlices.map(slice => ({ ...slice, effects: [] })),
          async () => [],
        ),
      ],
    });
    store = TestBed.inject(Store);
    hydrate({});
  });

  it('holds no secret', async () => {
    const person = { pk: 1, first_name: 'Maya', partner_system_username: 'AB-1', partner_system_password: SECRET };
    const config = new OAuthConfig('firm', 'https://id.test', 'client', SECRET, 'https://me.test');
    // The same secret comes in by way of sign-in, user, collision and partner actions, so one
    // search finds it whichever of them lets it through.
    [
      new userActions.Login({ email: 'maya@aubrel.example', password: SECRET }),
      new userActions.LoginSuccess(new MarloUser(person)),
      new userActions.GetUserSuccess(new MarloUser(person)),
      new userActions.UpdateUser(new MarloUser(person)),
      new userActions.SignupAccountCollision(new AccountCollision({ token: SECRET, marloUser: person })),
      new userActions.ExternalAuthProviderSuccess(config),
      new PartnerOAuthStartSuccess(config),
    ].forEach(action => store.dispatch(action));
    await untilSaved();
    // Saves once more on request, so that the search also covers what a manual save writes.
    store.dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
    await untilSaved();
    // Shows that the user was stored at all; with an empty storage, the next check would pass
    // without proving anything.
    expect(await stored()).toContain('"partner_system_username":"AB-1"');
    expect(await stored()).not.toContain(SECRET);
  });

  it('gives a restarted app its user and records back', async () => {
    store.dispatch(new userActions.LoginSuccess(new MarloUser({ pk: 1, first_name: 'Maya', partner_mlm: 'aubrel' })));
    await untilSaved();
    store.dispatch(new AddContactSuccess(new Contact({ id: 'c', first_name: 'Ann' })));
    await untilSaved();
    // Has to be read before the sign-out, which empties the state. Handing this copy back
    // afterwards plays the part of the restart.
    const saved = await fetchState();
    store.dispatch(new userActions.LogoutSuccess());
    hydrate(saved);
    // A plain stored object has no getPartnerMLM, so this call works only if the user has been
    // made a MarloUser again.
    expect(user()?.getPartnerMLM().id).toBe('aubrel');
    expect(store.selectSignal(selectAllContacts)()).toEqual([new Contact({ id: 'c', first_name: 'Ann' })]);
  });

  it('belongs to one user only', async () => {
    store.dispatch(new userActions.LoginSuccess(new MarloUser({ pk: 1, first_name: 'Maya' })));
    store.dispatch(new AddContactSuccess(new Contact({ id: 'c', first_name: 'Ann' })));
    await untilSaved();
    // The pk differs from that of the user before, so neither that user nor the contact may remain
    // in the storage.
    store.dispatch(new userActions.LoginSuccess(new MarloUser({ pk: 2, first_name: 'Owen' })));
    await untilSaved();
    expect(await stored()).toMatch(/Owen/);
    expect(await stored()).not.toMatch(/Maya|Ann/);
    // The change of user clears other slices, but the store must still count as hydrated, although
    // no second HYDRATED follows.
    expect(store.selectSignal(getHydrated)()).toBe(true);

    store.dispatch(new userActions.LogoutSuccess());
    await untilSaved();
    expect(await stored()).not.toMatch(/Owen/);
  });
});
