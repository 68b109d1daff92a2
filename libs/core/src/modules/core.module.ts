import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { ModuleWithProviders, NgModule, Provider } from '@angular/core';
import { DemoDataInterceptor } from '../interceptors/demo-data.interceptor';
import { HttpRetryInterceptor } from '../interceptors/http-retry.interceptor';
import { MarloTokenInterceptor } from '../interceptors/marlo-token.interceptor';
import * as config from './core.config';

/** In the order in which a request passes them. */
export const interceptors: Provider[] = [DemoDataInterceptor, HttpRetryInterceptor, MarloTokenInterceptor].map(
  interceptor => ({ provide: HTTP_INTERCEPTORS, useClass: interceptor, multi: true }),
);

/** The small things that templates of all screens share. */
@NgModule({})
export class CoreModule {
  static readonly AuthProviderConfigKeys = config.AuthProviderConfigKeys;
  static readonly getAuthenticationProviders = config.authenticationProviders;

  /** The one door by which the build's settings enter the app; for the root module only. */
  static forRoot(
    api: string,
    baseUrlMobile: string,
    baseUrlWeb: string,
    openweatherApiKey: string,
    kakaoKey: string,
    contentViewerHost: string,
    authProviderConfig: config.AuthProviderConfig,
    nylasReturnUrl: string,
  ): ModuleWithProviders<CoreModule> {
    return {
      ngModule: CoreModule,
      providers: [
        { provide: config.API, useValue: api },
        { provide: config.BASE_URL_MOBILE, useValue: baseUrlMobile },
        { provide: config.BASE_URL_WEB, useValue: baseUrlWeb },
        { provide: config.OPENWEATHERKEY, useValue: openweatherApiKey },
        { provide: config.CONTENT_VIEWER_HOST, useValue: contentViewerHost },
        { provide: config.NYLAS_RETURN_URL, useValue: nylasReturnUrl },
        { provide: config.KAKAO_KEY, useValue: kakaoKey },
        CoreModule.getAuthenticationProviders(authProviderConfig),
        interceptors,
      ],
    };
  }
}
