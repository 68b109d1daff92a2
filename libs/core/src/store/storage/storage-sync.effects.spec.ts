import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { untilSaved } from '../../../../../src/testing/restart';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { LoginSuccess } from '../actions/user.actions';
import { provideMarloStore } from '../marlo-store';
import { selectAllContacts } from '../selectors/contacts.selectors';
import { getMarloUser } from '../selectors/user.selectors';
import { keyValueStorage } from './key-value-storage';
import { StorageSyncActions, fetchState, getHydrated, saveState } from './storage-sync';

describe('a new user on a phone that still holds another one’s data', () => {
  let store: Store;
  const untilRead = () => vi.waitUntil(store.selectSignal(getHydrated));
  const signIn = () => store.dispatch(new LoginSuccess(new MarloUser({ pk: 2, first_name: 'Owen' })));

  beforeEach(async () => {
    await keyValueStorage.clear();
    localStorage.setItem(TOKEN_OWNER_KEY, '1');
    await saveState({
      user: { marloUser: new MarloUser({ pk: 1, first_name: 'Maya' }) },
      contacts: { ids: ['c'], entities: { c: new Contact({ id: 'c', first_name: 'Ann' }) } },
    });
    TestBed.configureTestingModule({
      providers: [provideMarloStore()],
    });
    store = TestBed.inject(Store);
  });

  afterEach(untilSaved);

  it.each([
    ['before the stored state was read', 0],
    ['afterwards', 1],
  ])('who signs in %s sees nothing of them, and neither does the next start', async (_, isRead) => {
    if (isRead) {
      await untilRead();
      expect(store.selectSignal(getMarloUser)()?.first_name).toBe('Maya');
      store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    }
    signIn();
    await untilRead();
    await untilSaved();
    expect(store.selectSignal(getMarloUser)()?.first_name).toBe('Owen');
    expect(store.selectSignal(selectAllContacts)()).toEqual([]);
    const stored = JSON.stringify(await fetchState());
    expect(stored).toContain('Owen');
    expect(stored).not.toMatch(/Maya|Ann/);
  });
});
