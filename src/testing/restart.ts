import { TestBed } from '@angular/core/testing';
import { provideMarloStore } from '@marlo/core/store/marlo-store';
import { firstSlices } from '@marlo/core/store/slices/first-slices';
import { Slice } from '@marlo/core/store/slices/slice';
import { StorageSyncActions, Tree, fetchState, getHydrated, isSaving } from '@marlo/core/store/storage/storage-sync';
import { Store } from '@ngrx/store';

/** A new store with the user and these late slices, which has read what the phone holds. */
export async function startStore(importLate: () => Promise<readonly Slice[]>): Promise<Store> {
  const first = firstSlices.filter(({ key }) => key === 'marlo' || key === 'user');
  TestBed.resetTestingModule().configureTestingModule({ providers: [provideMarloStore(first, importLate)] });
  const store = TestBed.inject(Store);
  await vi.waitUntil(store.selectSignal(getHydrated));
  return store;
}

/** Until no save waits or runs. */
export async function untilSaved(): Promise<void> {
  await vi.waitUntil(() => !isSaving());
}

/** Saves the state, and yields what the phone holds then. */
export async function saveNow(store: Store): Promise<Tree> {
  store.dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
  await untilSaved();
  return fetchState();
}

/** Saves the state as a closing app does, and starts anew. */
export async function restartStore(store: Store, importLate: () => Promise<readonly Slice[]>): Promise<Store> {
  store.dispatch({ type: StorageSyncActions.PAUSE_SAVE });
  await saveNow(store);
  return startStore(importLate);
}
