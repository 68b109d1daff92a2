import { HTTP_INTERCEPTORS, HttpInterceptor } from '@angular/common/http';
import { Provider, Type } from '@angular/core';
import * as config from '../constants/core.config';
import { DemoDataInterceptor } from '../interceptors/demo-data.interceptor';
import { GapsInterceptor } from '../interceptors/gaps.interceptor';
import { HttpRetryInterceptor } from '../interceptors/http-retry.interceptor';
import { JwtInterceptor } from '../interceptors/jwt.interceptor';
import { MarloTokenInterceptor } from '../interceptors/marlo-token.interceptor';
import { PendingRequestsInterceptor } from '../interceptors/pending-requests.interceptor';
import { ReadsInTurnInterceptor } from '../interceptors/reads-in-turn.interceptor';
import { TimeLimitInterceptor } from '../interceptors/time-limit.interceptor';

const CORE_INTERCEPTORS = [
  DemoDataInterceptor,
  GapsInterceptor,
  TimeLimitInterceptor,
  HttpRetryInterceptor,
  MarloTokenInterceptor,
];

const inOrder = (interceptors: Type<HttpInterceptor>[]): Provider[] =>
  interceptors.map(useClass => ({ provide: HTTP_INTERCEPTORS, useClass, multi: true }));

export const interceptors = inOrder(CORE_INTERCEPTORS);

/** All that the app's requests pass, in this order. A read waits before all else, so that it is signed when it leaves. */
export const appInterceptors = inOrder([
  ReadsInTurnInterceptor,
  ...CORE_INTERCEPTORS,
  PendingRequestsInterceptor,
  JwtInterceptor,
]);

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
  ];
}
