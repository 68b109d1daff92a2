/*
 * Provides the app's store to tests with the reducers of all slices registered from the start. It
 * fills the same tokens that the slices service defines, so code that asks for them finds a
 * complete store and nothing left to load.
 */
import { EnvironmentProviders, makeEnvironmentProviders } from '@angular/core';
import { firstSlices } from '@marlo/core/store/slices/first-slices';
import { lateSlices } from '@marlo/core/store/slices/late-slices';
import { Slice } from '@marlo/core/store/slices/slice';
import { FIRST_SLICES, LATE_SLICES, effectsOf, reducersOf } from '@marlo/core/store/slices/slices.service';
import { clearCoreStateMetaReducer } from '@marlo/core/store/storage/clear-core-state';
import { provideEffects } from '@ngrx/effects';
import { MetaReducer, provideStore } from '@ngrx/store';

export const allSlices: readonly Slice[] = [...firstSlices, ...lateSlices];

/** Every slice, at once and without the phone's storage. All effects run, unless the test names its own. */
export function provideWholeStore(effects = effectsOf(allSlices)): EnvironmentProviders {
  // The late slices are already among the first ones, so the late import yields an empty list. The
  // state can still be cleared, as that meta reducer is kept.
  return makeEnvironmentProviders([
    { provide: FIRST_SLICES, useValue: allSlices },
    { provide: LATE_SLICES, useValue: () => Promise.resolve([]) },
    provideStore(reducersOf(allSlices), { metaReducers: [clearCoreStateMetaReducer as MetaReducer] }),
    provideEffects(effects),
  ]);
}
