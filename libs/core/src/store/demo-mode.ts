import { InjectionToken } from '@angular/core';
import { Action, ActionReducer, INIT } from '@ngrx/store';

/**
 * The first-run tutorial shows the app with demo data: in a frame of another page, or at the
 * tutorial's own address. It is decided once; only a reload of the app changes it.
 */
function isTutorialMode(): boolean {
  const { href, pathname } = location;
  const isTutorialFrame = window.self !== window.top && href.includes('is_tutorial=1');
  return isTutorialFrame || pathname.endsWith('/tutorial');
}

export function shouldUseMockTasks(): boolean {
  const isMock = isTutorialMode();
  if (isMock) {
    console.log('Is using mock data');
  }
  return isMock;
}

export const shouldUseMockContacts = isTutorialMode;

/** The slices that the selectors read. */
export const tasksTarget = shouldUseMockTasks() ? 'mockTasks' : 'tasks';
export const contactsTarget = shouldUseMockContacts() ? 'mockContacts' : 'contacts';

/** Whether this run of the app shows the demo data. */
export const IS_DEMO = new InjectionToken<boolean>('IS_DEMO', { factory: () => tasksTarget === 'mockTasks' });

type DemoRecords = Record<'tasks' | 'contacts', readonly { id: string }[]>;

const FILL_DEMO = '[DEMO] FILL';

/** The tutorial brings these records, which keeps them out of the first load. */
export const fillDemo = (records: DemoRecords) => ({ type: FILL_DEMO, records });

const isFill = (action: Action): action is ReturnType<typeof fillDemo> => action.type === FILL_DEMO;

/** What the back end holds arrives by loads; whatever else happens in the tutorial is done to the demo records. */
const isLoad = ({ type }: Action) => type.includes('] LOAD_');

/**
 * The reducers of a slice and of the one that the tutorial has in its place, neither of which takes the other's actions.
 * That one waits for no load: it starts as `demo` says.
 */
export function realAndDemo<S extends { loaded: boolean }>(
  kind: keyof DemoRecords,
  reducer: ActionReducer<S>,
  demo: Partial<S> = {},
): Record<'real' | 'demo', ActionReducer<S>> {
  const empty = reducer(undefined, { type: INIT });
  const start: S = { ...empty, loaded: true, ...demo };
  return {
    real: (state = empty, action) => (isLoad(action) ? reducer(state, action) : state),
    demo: (state = start, action) => {
      if (isFill(action)) {
        const entities = Object.fromEntries(action.records[kind].map(record => [record.id, record]));
        return { ...start, ids: Object.keys(entities), entities };
      }
      return isLoad(action) ? state : reducer(state, action);
    },
  };
}
