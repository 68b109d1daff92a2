import { inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { HeldRecords } from '../../services/rest/creations';

/** For `HELD_RECORDS`: what the slices hold at the moment of the call. */
export function heldRecords(): () => HeldRecords {
  const store = inject(Store, { optional: true });
  const state = store?.selectSignal(root => root as Record<string, { entities?: Record<string, object> } | undefined>);
  return () => {
    const slices = Object.values(state?.() ?? {});
    // without a class of their own, records of different kinds can't be told apart
    const isOfKind = (record: object | undefined, { constructor }: object) =>
      constructor !== Object && record instanceof constructor;
    return {
      has: (record, key) => slices.some(slice => isOfKind(slice?.entities?.[key], record)),
      like: record =>
        slices.flatMap(slice => Object.values(slice?.entities ?? {}).filter(held => isOfKind(held, record))),
    };
  };
}
