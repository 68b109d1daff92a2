import { Routes } from '@angular/router';

/** Until then the first screen has the phone to itself. */
const PRELOAD_DELAY_MS = 2000;

/** Fetches the code of pages that have to show at once, or without a network. */
export function preloadPages(routes: Routes): void {
  setTimeout(() => {
    for (const route of routes) {
      // whoever opens the page asks again
      Promise.resolve(route.loadChildren?.()).catch(() => undefined);
    }
  }, PRELOAD_DELAY_MS);
}
