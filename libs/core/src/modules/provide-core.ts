import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { Provider } from '@angular/core';
import * as config from '../constants/core.config';
import { DemoDataInterceptor } from '../interceptors/demo-data.interceptor';
import { GapsInterceptor } from '../interceptors/gaps.interceptor';
import { HttpRetryInterceptor } from '../interceptors/http-retry.interceptor';
import { MarloTokenInterceptor } from '../interceptors/marlo-token.interceptor';
import { TimeLimitInterceptor } from '../interceptors/time-limit.interceptor';

/** In the order in which a request passes them. */
export const interceptors: Provider[] = [
  DemoDataInterceptor,
  GapsInterceptor,
  TimeLimitInterceptor,
  HttpRetryInterceptor,
  MarloTokenInterceptor,
].map(interceptor => ({ provide: HTTP_INTERCEPTORS, useClass: interceptor, multi: true }));

/**
 * The one door by which the build's settings enter the app. It stands apart from `CoreModule`, which would
 * bring all that templates share into the first load.
 */
export function provideCore(
  api: string,
  baseUrlMobile: string,
  baseUrlWeb: string,
  openweatherApiKey: string,
  kakaoKey: string,
  contentViewerHost: string,
  authProviderConfig: config.AuthProviderConfig,
  nylasReturnUrl: string,
): Provider[] {
  return [
    { provide: config.API, useValue: api },
    { provide: config.BASE_URL_MOBILE, useValue: baseUrlMobile },
    { provide: config.BASE_URL_WEB, useValue: baseUrlWeb },
    { provide: config.OPENWEATHERKEY, useValue: openweatherApiKey },
    { provide: config.CONTENT_VIEWER_HOST, useValue: contentViewerHost },
    { provide: config.NYLAS_RETURN_URL, useValue: nylasReturnUrl },
    { provide: config.KAKAO_KEY, useValue: kakaoKey },
    config.authenticationProviders(authProviderConfig),
    interceptors,
  ];
}
