/*
 * Builds the providers of the app's root store. The first slices are registered at once: their
 * reducers, each passed through withRestOfStoredPart, and their effects. The late slices are only
 * handed over as a function under LATE_SLICES, so their code is imported when that function is
 * called. Both sets are parameters, so a caller can set up the store with other slices.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { provideEffects } from '@ngrx/effects';
import { MetaReducer, provideStore } from '@ngrx/store';
import { LateSlicesEffects } from './effects/late-slices.effects';
import { EARLY_ACTIONS_KEY, earlyActionsReducer } from './slices/early-actions';
import { firstSlices } from './slices/first-slices';
import { Slice } from './slices/slice';
import { FIRST_SLICES, LATE_SLICES, effectsOf, reducersOf } from './slices/slices.service';
import { clearCoreStateMetaReducer } from './storage/clear-core-state';
import { keepSlices, storageSyncMetaReducer, withRestOfStoredPart } from './storage/persisted-state';
import { parseRestOfState } from './storage/state-reader';
import { StorageSyncEffects } from './storage/storage-sync.effects';

async function importLateSlices(): Promise<readonly Slice[]> {
  // Import and parsing run side by side, and the slices are handed out only when both are done; if
  // either fails, the promise rejects. The result of the parsing is dropped here, as only its
  // completion is waited for.
  const [{ lateSlices }] = await Promise.all([import('./slices/late-slices'), parseRestOfState()]);
  return lateSlices;
}

/** The app's store, with its copy on the phone. */
export function provideMarloStore(first = firstSlices, importLate = importLateSlices): EnvironmentProviders {
  keepSlices(first);
  return makeEnvironmentProviders([
    { provide: FIRST_SLICES, useValue: first },
    { provide: LATE_SLICES, useValue: importLate },
    provideStore(
      { ...reducersOf(first.map(withRestOfStoredPart)), [EARLY_ACTIONS_KEY]: earlyActionsReducer },
      { metaReducers: [storageSyncMetaReducer(), clearCoreStateMetaReducer] as MetaReducer[] },
    ),
    // hydration first: nothing else is to find the store empty
    provideEffects(StorageSyncEffects, LateSlicesEffects, ...effectsOf(first)),
  ]);
}
