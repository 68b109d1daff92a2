import { Routes } from '@angular/router';

/** Until then the first screen has the phone to itself. */
const PRELOAD_DELAY_MS = 2000;

/** Fetches the code of pages that have to show at once, or without a network. */
export function preloadPages(routes: Routes): void {
  preload(routes.flatMap(route => route.loadChildren ?? []));
}

/** Fetches code before the tap that needs it. */
export function preload(loads: readonly (() => unknown)[]): void {
  setTimeout(() => {
    for (const load of loads) {
      // whoever opens the screen asks again
      Promise.resolve(load()).catch(() => undefined);
    }
  }, PRELOAD_DELAY_MS);
}
