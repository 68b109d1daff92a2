import { UseStore, clear, createStore, get, promisifyRequest } from 'idb-keyval';

/** The phone's key-value storage. The sign-out deletes the whole database. */
export const STORAGE_DATABASE = 'marlo';

let store: UseStore | undefined;
const getStore = (): UseStore => (store ??= openStore());

/** Lets go when the database is to be deleted: until all tabs have, nobody can open it. */
function openStore(): UseStore {
  const use = createStore(STORAGE_DATABASE, 'key-value');
  return (mode, callback) =>
    use(mode, objects => {
      const { db } = objects.transaction;
      db.onversionchange = () => {
        db.close();
        store = undefined;
      };
      return callback(objects);
    });
}

/** Values under one key are written in the order in which the writes were asked for. */
export const keyValueStorage = {
  get: <T>(key: string): Promise<T | undefined> => get<T>(key, getStore()),
  set: (key: string, value: unknown): Promise<void> =>
    getStore()('readwrite', objects => {
      objects.put(value, key);
      // a page that is being left is not there to hear the answer that would commit it
      objects.transaction.commit?.();
      return promisifyRequest(objects.transaction);
    }),
  clear: (): Promise<void> => clear(getStore()),
};
