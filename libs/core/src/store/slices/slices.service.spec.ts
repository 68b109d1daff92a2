/*
 * Follows one late slice, contactNotes, through SlicesService: what is known of it before it
 * comes, what it catches up on when it comes, and what a sign-out or another user does to it. Each
 * test starts a store from a stored state with the note 'old', and the slice is missing until
 * comes() is called. Tests compare the ids in the state with those in the stored copy, as either
 * could be wrong alone.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { firstValueFrom } from 'rxjs';
import { saveNow, startStore, untilSaved } from '../../../../../src/testing/restart';
import { ContactNote } from '../../classes/contacts/contact-note';
import { MarloUser } from '../../classes/user/marlo-user';
import { TOKEN_OWNER_KEY } from '../../constants/authentication';
import { AddContactNote } from '../actions/contact-notes.actions';
import { GetLatestInformation } from '../actions/marlo.actions';
import { LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { selectContactNoteIds } from '../selectors/contact-notes.selectors';
import { keyValueStorage } from '../storage/key-value-storage';
import { StorageSyncActions, saveState } from '../storage/storage-sync';
import { lateSlices } from './late-slices';
import { SlicesService } from './slices.service';

const NOTES = 'https://api.test/api/v1/1/contact-notes';

describe('a slice that comes after the first screen', () => {
  let store: Store;
  let http: HttpTestingController;
  const importLate = vi.fn(async () => lateSlices.filter(({ key }) => key === 'contactNotes'));
  const comes = () => firstValueFrom(TestBed.inject(SlicesService).loadLate());
  const noteIds = () => store.selectSignal(selectContactNoteIds)();
  const addNote = () => store.dispatch(new AddContactNote(new ContactNote({ contact_id: 'c' })));

  // The slice may be missing from the stored copy altogether, which counts as empty here.
  async function savedNoteIds(): Promise<unknown> {
    return ((await saveNow(store))['contactNotes'] as { ids: unknown } | undefined)?.ids ?? [];
  }

  beforeEach(async () => {
    await keyValueStorage.clear();
    localStorage.setItem(TOKEN_OWNER_KEY, '1');
    await saveState({
      user: { marloUser: { pk: 1 } },
      contactNotes: { ids: ['old'], entities: { old: { id: 'old' } }, loaded: true, lastLoaded: '77' },
    });
    store = await startStore(importLate);
    http = TestBed.inject(HttpTestingController);
  });

  afterEach(() => {
    // a save that is still waiting would land in the next test
    store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    // Real timers must be back before untilSaved, which could otherwise wait on a clock that
    // nobody advances.
    vi.useRealTimers();
    return untilSaved();
  });

  it('is empty until then, and finds its stored part though the state was saved meanwhile', async () => {
    expect(noteIds()).toEqual([]);
    // The state has no contactNotes yet, so a save of the state alone would lose 'old'; the part
    // that still waits has to be saved along with it.
    expect(await savedNoteIds()).toEqual(['old']);
    await comes();
    expect(noteIds()).toEqual(['old']);
  });

  it('does what it was asked before, once, and is saved from then on', async () => {
    addNote();
    store.dispatch(new GetLatestInformation());
    // Fails on any open request: both actions have to wait until the effects are there.
    http.verify();
    await comes();
    http.expectOne(NOTES).flush({ id: 'new' });
    // The load asks for what is new since 77, the stored lastLoaded, so the stored part must be in
    // place before the load is worked out.
    await vi.waitFor(() => http.expectOne(`${NOTES}?since_date_timestamp=77`));
    expect(await savedNoteIds()).toEqual(['old', 'new']);
  });

  it('does once what it is asked while it is being prepared in turns', async () => {
    let now = 0;
    // Each look at the clock is 100 ms after the last, so work that measures its turns by it seems
    // slow and has to pause between steps.
    const clock = vi.spyOn(performance, 'now').mockImplementation(() => (now += 100));
    const coming = comes();
    // One turn lets the work begin but not end, as the empty list below shows, so the note is
    // added in the midst of it.
    await new Promise(resolve => setTimeout(resolve));
    expect(noteIds()).toEqual([]);
    addNote();
    await coming;
    clock.mockRestore();
    http.expectOne(NOTES).flush({ id: 'new' });
    expect(noteIds()).toEqual(['old', 'new']);
  });

  it.each([
    ['signed out', new LogoutSuccess()],
    ['made way for another', new LoginSuccess(new MarloUser({ pk: 2 }))],
  ])('gets nothing of a user who has %s before', async (_, leaving) => {
    // The user who asked for this leaves before the slice comes, so the note must neither appear
    // nor be sent to the back end.
    addNote();
    store.dispatch(leaving);
    expect(await savedNoteIds()).toEqual([]);
    await comes();
    expect(noteIds()).toEqual([]);
    http.verify();
  });

  it('is emptied by a later sign-out', async () => {
    await comes();
    store.dispatch(new LogoutSuccess());
    expect(noteIds()).toEqual([]);
    expect(await savedNoteIds()).toEqual([]);
  });

  it('is asked for again when its code could not be loaded', async () => {
    store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    await untilSaved();
    vi.useFakeTimers();
    // Only the first import fails. The retry calls importLate again after FIRST_RETRY_MS, and the
    // 5010 ms below have to cover that wait and the turns that follow it.
    importLate.mockRejectedValueOnce(new Error('No network.'));
    void comes();
    await vi.advanceTimersByTimeAsync(5010);
    expect(noteIds()).toEqual(['old']);
  });
});
