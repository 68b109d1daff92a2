import { Action, ActionReducer } from '@ngrx/store';
import { untilSaved } from '../../../../../src/testing/restart';
import { keyValueStorage } from './key-value-storage';
import {
  STORAGE_KEY,
  StorageSyncActions,
  Tree,
  fetchState,
  pickSavedState,
  saveState,
  storageSync,
} from './storage-sync';

class Person {
  name!: string;
  constructor(values: { name: string }) {
    Object.assign(this, values);
  }
  greet(): string {
    return `Hello ${this.name}`;
  }
}

describe('the stored state', () => {
  let state: Tree;
  let dispatch: (action: Action & { payload?: unknown }) => void;
  const reducer: ActionReducer<Tree> = (current = { people: { entities: {} } }, action) =>
    action.type.startsWith('ADD')
      ? {
          people: {
            entities: {
              ...((current['people'] as Tree)['entities'] as Tree),
              [action.type]: new Person({ name: action.type }),
            },
          },
        }
      : current;

  const onSyncError = vi.fn();
  const stored = async () => JSON.stringify(await fetchState());

  const showPage = (isShown: boolean) =>
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(isShown ? 'visible' : 'hidden');

  beforeEach(async () => {
    showPage(true);
    await keyValueStorage.clear();
    const wrapped = storageSync({
      keys: ['people.entities'],
      onSyncError,
      objectRevivers: { people: { multikey: 'entities', multiClass: Person } },
    })(reducer as ActionReducer<Tree, Action>);
    state = wrapped(undefined, { type: '@ngrx/store/init' });
    dispatch = action => (state = wrapped(state, action));
  });

  it('is saved after an action, and comes back with its records', async () => {
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: 'ADD Ann' });
    await untilSaved();

    dispatch({ type: StorageSyncActions.HYDRATED, payload: await fetchState() });
    const people = (state['people'] as { entities: Record<string, Person> }).entities;
    expect(people['ADD Ann'].greet()).toBe('Hello ADD Ann');
  });

  it('is not saved before it was read, nor while saving is paused, but always when asked for', async () => {
    dispatch({ type: 'ADD early' });
    await untilSaved();
    expect(await keyValueStorage.get(STORAGE_KEY)).toBeUndefined();

    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    dispatch({ type: 'ADD paused' });
    await untilSaved();
    expect(await keyValueStorage.get(STORAGE_KEY)).toBeUndefined();

    dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
    await untilSaved();
    expect(await stored()).toContain('ADD paused');
  });

  it('keeps the last of two saves that overlap', async () => {
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: 'ADD first' });
    dispatch({ type: 'ADD then DELETE' });
    await untilSaved();
    expect(await stored()).toContain('ADD then DELETE');
  });

  it('takes up what changes while it is being written', async () => {
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    vi.spyOn(keyValueStorage, 'set').mockImplementationOnce(async () => dispatch({ type: 'ADD meanwhile' }));
    dispatch({ type: 'ADD first' });
    await untilSaved();
    expect(await stored()).toMatch(/ADD first.*ADD meanwhile/);
  });

  it('is complete when the app goes to the background, whatever is being saved at that moment', async () => {
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: 'ADD first' });
    dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
    dispatch({ type: 'ADD last' });
    showPage(false);
    dispatch({ type: StorageSyncActions.MANUAL_SAVE_STATE });
    dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    await untilSaved();
    expect(await stored()).toMatch(/ADD first.*ADD last/);
  });

  it('holds what was loaded in the background, though saving is paused right after', async () => {
    showPage(false);
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: 'ADD loaded' });
    dispatch({ type: StorageSyncActions.PAUSE_SAVE });
    dispatch({ type: 'ADD later' });
    await untilSaved();
    expect(await stored()).toContain('ADD loaded');
    expect(await stored()).not.toContain('ADD later');
  });

  it('is saved with the next action when a save has failed', async () => {
    const set = vi.spyOn(keyValueStorage, 'set').mockRejectedValue(new Error('The disk is full.'));
    dispatch({ type: StorageSyncActions.HYDRATED, payload: {} });
    dispatch({ type: 'ADD lost' });
    await untilSaved();
    expect(onSyncError).toHaveBeenCalledOnce();
    set.mockRestore();
    dispatch({ type: 'ADD kept' });
    await untilSaved();
    expect(await stored()).toMatch(/ADD lost.*ADD kept/);
  });

  it('reads back as it was written, whatever its shape', async () => {
    const state = {
      list: [1, 'Zoë 森 🎉'],
      empty: {},
      slice: { none: [], text: 'b', yes: true, deep: { c: { d: [null] } } },
    };
    await saveState(state);
    expect(await fetchState()).toEqual(state);
  });

  it('tells fields apart whose values are the same', async () => {
    await saveState({ slice: { marks: { a: true } } });
    await saveState({ slice: { marks: { b: true } } });
    expect(await fetchState()).toEqual({ slice: { marks: { b: true } } });
  });

  it('has every record when one of many has changed', async () => {
    const note = 'long enough for a text of its own '.repeat(5);
    const entities = Object.fromEntries(Array.from({ length: 3210 }, (_, id) => [`id-${id}`, { id, note }]));
    await saveState({ people: { entities } });
    const changed = { people: { entities: { ...entities, 'id-2000': { id: 2000, note: 'changed' } } } };
    await saveState(changed);
    expect(await fetchState()).toEqual(changed);
  });

  it('starts empty when the phone cannot read it', async () => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    vi.spyOn(keyValueStorage, 'get').mockRejectedValueOnce(new Error('The disk is broken.'));
    expect(await fetchState()).toEqual({});
  });

  it('leaves out what is false, 0 or empty text, but not empty lists', () => {
    expect(pickSavedState({ a: { b: 0, d: '' }, c: [] }, ['a.b', 'a.d', 'a.x.y', 'c'])).toEqual({ c: [] });
  });

  it('holds records as the back end has confirmed them', () => {
    const [open, done] = [{ completed: false }, { completed: true }];
    const shownBy = { a: { id: 'a' }, gone: { id: 'gone' } };
    const tasks = {
      ids: ['a', 'b'],
      entities: { a: done, b: open },
      pending: { a: open, gone: open },
      shownBy,
    };
    expect(pickSavedState({ tasks }, ['tasks.ids', 'tasks.entities'])).toEqual({
      tasks: { ids: ['a', 'b', 'gone'], entities: { a: open, b: open, gone: open } },
    });
  });
});
