import { isDevMode, provideZoneChangeDetection } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { readStateAhead } from '@marlo/core/store/storage/storage-sync';
import { keepLanguageOffline } from '@marlo/core/services/locale/stored-language';
import { loadAnalytics } from './app/analytics-loader';
import { AppModule } from './app/app.module';
import { loadOutsideFiles } from './app/outside-files';
import { environment } from './environments/environment.aubrel-mobile';

/** Until then the first start has the network to itself. */
const SERVICE_WORKER_DELAY_MS = 3000;

loadAnalytics(environment.SEGMENT_KEY);

readStateAhead()
  .then(() =>
    platformBrowser().bootstrapModule(AppModule, {
      applicationProviders: [provideZoneChangeDetection({ eventCoalescing: true })],
    }),
  )
  .then(() => loadOutsideFiles(environment))
  .catch((error: unknown) => console.error(error));

// Keeps the app itself for starts without a network; a phone's own shell holds it already.
if (!isDevMode() && !('Capacitor' in window)) {
  keepLanguageOffline();
  setTimeout(
    () => navigator.serviceWorker?.register('ngsw-worker.js').catch((error: unknown) => console.warn(error)),
    SERVICE_WORKER_DELAY_MS,
  );
}
