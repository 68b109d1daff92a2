import { inject, provideEnvironmentInitializer } from '@angular/core';
import { ActionReducer, ReducerManager, Store } from '@ngrx/store';

/** What `FORGET_RECORDS` keeps: the names of slices. */
export type ForgetRecords = CustomEvent<string[]>;

/** Puts the store back to where the records of most slices are still on their way. The tour asks for it by an event. */
export const provideForgetRecords = () =>
  provideEnvironmentInitializer(() => {
    const store = inject(Store);
    const reducers = inject(ReducerManager);
    addEventListener('forget-records', event => {
      const kept = (event as ForgetRecords).detail;
      const reducer = reducers.value as ActionReducer<object>;
      const forget: ActionReducer<object> = (state, action) =>
        reducer(Object.fromEntries(Object.entries(state ?? {}).filter(([key]) => kept.includes(key))), action);
      reducers.next(forget);
      store.dispatch({ type: 'FORGET_RECORDS' });
      reducers.next(reducer);
    });
  });
