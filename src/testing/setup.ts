import 'fake-indexeddb/auto';
import { appLocale } from '@marlo/core/utils/app-locale';

// a test's language is not the next one's
afterEach(() => appLocale.set('en-US'));

// a busy machine takes its time, and by themselves these give up after a second
const PATIENCE = { interval: 5, timeout: 15_000 };
const { waitFor, waitUntil } = vi;
vi.waitFor = (callback, options = PATIENCE) => waitFor(callback, options);
vi.waitUntil = (callback, options = PATIENCE) => waitUntil(callback, options);

// what jsdom lacks
window.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
window.matchMedia ??= (query: string) =>
  ({ matches: false, media: query, addEventListener() {}, removeEventListener() {} }) as unknown as MediaQueryList;
Element.prototype.animate ??= () => ({ cancel() {} }) as Animation;
Element.prototype.getAnimations ??= () => [];

// jsdom's own blobs are lost when they are stored
const { Blob } = (
  globalThis as unknown as { process: { getBuiltinModule(name: string): { Blob: typeof window.Blob } } }
).process.getBuiltinModule('node:buffer');
window.Blob = Blob;

// records are compared by what they say, not by what they were copied from
const isCopy = (value: unknown): value is object =>
  typeof value === 'object' &&
  value !== null &&
  Object.getOwnPropertySymbols(value).some(({ description }) => description === 'original');
const plain = (value: unknown) =>
  isCopy(value)
    ? Object.assign(
        Object.create(Object.getPrototypeOf(value) as object) as object,
        Object.fromEntries(Object.entries(value)),
      )
    : value;
expect.addEqualityTesters([
  function (one, other, testers) {
    return isCopy(one) || isCopy(other) ? this.equals(plain(one), plain(other), testers) : undefined;
  },
]);
