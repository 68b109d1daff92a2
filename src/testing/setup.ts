import 'fake-indexeddb/auto';
import { appLocale } from '@marlo/core/utils/app-locale';

// a test's language is not the next one's
afterEach(() => appLocale.set('en-US'));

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
