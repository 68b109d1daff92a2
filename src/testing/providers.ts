/*
 * Lists the providers that the tests start from, so that components and services find routing,
 * Ionic, translations and the core module's settings. The HTTP testing provider stands after the
 * HTTP client because it replaces the client's backend; in the other order requests would go out.
 * Interceptors from dependency injection still run before a request reaches the test's controller.
 */
import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { provideHttpClientTesting } from '@angular/common/http/testing';
import { EnvironmentProviders, Provider, provideZoneChangeDetection } from '@angular/core';
import { provideRouter } from '@angular/router';
import { provideIonicAngular } from '@ionic/angular/standalone';
import { CoreModule } from '@marlo/core/modules/core.module';
import { provideTranslations } from '@marlo/core/modules/translation-root.module';

/** What every test finds: the app's settings with made-up values, and an HTTP client that reaches nobody. */
const providers: (Provider | EnvironmentProviders)[] = [
  provideZoneChangeDetection(),
  provideIonicAngular({ mode: 'md', useSetInputAPI: true }),
  provideRouter([]),
  provideHttpClient(withInterceptorsFromDi()),
  provideHttpClientTesting(),
  provideTranslations(false),
  CoreModule.forRoot(
    'https://api.test',
    'marlo://app',
    'https://web.test',
    'weather-key',
    'kakao-key',
    'view.test',
    {
      AUTH_BASE_URL: 'https://login.test',
      AUTH_CLIENT_ID: 'client',
      AUTH_RETURN_URL: 'aubrel://app/login/okta',
      BROWSER_AUTH_RETURN_URL: 'https://web.test/login',
      AUTH_PROVIDER: 'okta',
    },
    'marlo://app/contacts/email-contacts-importing',
  ).providers!,
].flat();

/**
 * One flat list: the providers of forRoot are an array of their own, which flat() lifts by one
 * level.
 */
export default providers;
