import { Action, ActionReducer, INIT } from '@ngrx/store';

const PHONE = /Android|iPhone|iPad|iPod/i;

/**
 * The first-run tutorial shows the app with demo data: in a frame of another page, or on a phone at the
 * tutorial's own address. It is decided once; only a reload of the app changes it.
 */
function isTutorialMode(): boolean {
  const { href } = location;
  const isTutorialFrame = window.self !== window.top && href.includes('is_tutorial=1');
  return isTutorialFrame || (href.includes('/tutorial') && PHONE.test(navigator.userAgent));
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

/** What the back end holds arrives by loads; whatever else happens in the tutorial is done to the demo records. */
const isLoad = ({ type }: Action) => type.includes('] LOAD_');

/**
 * The reducers of a slice and of its twin in the tutorial, neither of which takes the other's actions.
 * The twin waits for no load: it starts as `demo` says.
 */
export function demoTwins<S extends { loaded: boolean }>(
  reducer: ActionReducer<S>,
  demo: Partial<S> = {},
): Record<'real' | 'demo', ActionReducer<S>> {
  const empty = reducer(undefined, { type: INIT });
  const start: S = { ...empty, loaded: true, ...demo };
  return {
    real: (state = empty, action) => (isLoad(action) ? reducer(state, action) : state),
    demo: (state = start, action) => (isLoad(action) ? state : reducer(state, action)),
  };
}
