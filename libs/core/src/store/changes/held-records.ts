import { inject } from '@angular/core';
import { Store } from '@ngrx/store';

interface Keyed {
  id?: string | number;
  key?: string;
}

/** For `HELD_RECORDS`: what the slices hold at the moment of the call. */
export function heldRecords(): () => (record: Keyed) => boolean {
  const store = inject(Store, { optional: true });
  const state = store?.selectSignal(root => root as Record<string, { entities?: Record<string, unknown> } | undefined>);
  return () => {
    const slices = Object.values(state?.() ?? {});
    // without a class of their own, records of different kinds can't be told apart
    return record =>
      record.constructor !== Object &&
      slices.some(slice => slice?.entities?.[record.key ?? record.id ?? ''] instanceof record.constructor);
  };
}
