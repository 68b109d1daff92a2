import { provideZoneChangeDetection } from '@angular/core';
import { platformBrowser } from '@angular/platform-browser';
import { readStateAhead } from '@marlo/core/store/storage/storage-sync';
import { loadAnalytics } from './app/analytics-loader';
import { AppModule } from './app/app.module';
import { environment } from './environments/environment.aubrel-mobile';

readStateAhead();
loadAnalytics(environment.SEGMENT_KEY);

platformBrowser()
  .bootstrapModule(AppModule, { applicationProviders: [provideZoneChangeDetection({ eventCoalescing: true })] })
  .catch((error: unknown) => console.error(error));
