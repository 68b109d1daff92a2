/*
 * Puts the app together: the providers fill the core's injection tokens, and ngDoBootstrap then
 * starts the root component. Settings come from four environments. The aubrel-mobile one gives
 * most of them and also goes to provideCore as a whole, cb-mobile gives the test user, mobile a
 * fallback for the push service's id, and web the production flag for the translations.
 */
import { provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { ApplicationRef, DoBootstrap, ErrorHandler, NgModule } from '@angular/core';
import { BrowserModule, REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import { RouteReuseStrategy } from '@angular/router';
import { IonicRouteStrategy } from '@ionic/angular/standalone';
import {
  OUTSIDE_SERVICES,
  PRODUCT_SITE_URL,
  VIDEO_HOST_URL,
  WEATHER_HOST_URL,
} from '@marlo/core/constants/outside-services';
import { BACK_OFFICE_STAND_IN, CORBELL_TEST_USER_ID } from '@marlo/core/constants/core.config';
import { JWT_OPTIONS } from '@marlo/core/interceptors/jwt.interceptor';
import { appInterceptors, provideCore } from '@marlo/core/modules/provide-core';
import { provideTranslations } from '@marlo/core/modules/translation-root.module';
import { MAY_CHANGE_USER } from '@marlo/core/store/link-sign-in';
import { provideMarloStore } from '@marlo/core/store/marlo-store';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';
import { SharedMobileModule } from '@marlo/shared/shared-mobile.module';
import { environment } from '../environments/environment.aubrel-mobile';
import { environment as corbell } from '../environments/environment.cb-mobile';
import { environment as mobile } from '../environments/environment.mobile';
import { environment as web } from '../environments/environment.web';
import { AppComponent } from './app.component';
import { AppRoutingModule } from './app.routes';
import { askBeforeChangingUser } from './ask-before-changing-user';
import { devProviders } from './dev-routes';
import { jwtOptionsFactory } from './jwt-options';
import { SentryErrorHandler } from './sentry-error-handler';
import { provideIonic } from './provide-ionic';

/**
 * For a token provided twice Angular takes the later provider, so devProviders, at the end, win
 * over those above. One production flag is enough to blank the test user: with false in
 * environment and true in corbell the value is ''. ONESIGNAL_APP_ID stands after the spread, to
 * replace the copied one, and falls back on an empty string as well as on undefined. Interceptors
 * registered as providers run only because of withInterceptorsFromDi. The wish for reduced motion
 * is read once, so a later change counts from the next load.
 */
@NgModule({
  imports: [BrowserModule, AppRoutingModule, SharedMobileModule],
  providers: [
    provideCore(
      environment.API,
      environment.BASE_URL_MOBILE,
      environment.BASE_URL_WEB,
      environment.OPENWEATHER_API_KEY,
      environment.KAKAO_KEY,
      environment.CONTENT_VIEWER_HOST,
      environment,
      environment.NYLAS_RETURN_URL,
    ),
    appInterceptors,
    provideIonic({
      mode: 'md',
      useSetInputAPI: true,
      animated: !prefersReducedMotion(),
    }),
    provideHttpClient(withInterceptorsFromDi()),
    provideMarloStore(),
    provideTranslations(web.production),
    // a build for users never asks to sign in as somebody else
    {
      provide: CORBELL_TEST_USER_ID,
      useValue: environment.production || corbell.production ? '' : corbell.CORBELL_TEST_USER_ID,
    },
    { provide: BACK_OFFICE_STAND_IN, useValue: environment.BACK_OFFICE_STAND_IN },
    // else each opening and closing of a modal has the browser read and sort the page's styles anew
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    { provide: RouteReuseStrategy, useClass: IonicRouteStrategy },
    { provide: ErrorHandler, useClass: SentryErrorHandler },
    { provide: MAY_CHANGE_USER, useFactory: askBeforeChangingUser },
    { provide: JWT_OPTIONS, useFactory: jwtOptionsFactory },
    {
      provide: OUTSIDE_SERVICES,
      useValue: { ...environment, ONESIGNAL_APP_ID: environment.ONESIGNAL_APP_ID || mobile.ONESIGNAL_APP_ID },
    },
    { provide: PRODUCT_SITE_URL, useValue: environment.PRODUCT_SITE_URL },
    { provide: VIDEO_HOST_URL, useValue: environment.VIDEO_HOST_URL },
    { provide: WEATHER_HOST_URL, useValue: environment.WEATHER_HOST_URL },
    ...devProviders,
  ],
})
export class AppModule implements DoBootstrap {
  /**
   * The module names no bootstrap component, so Angular calls this hook instead; without it the
   * start would fail with an error.
   */
  ngDoBootstrap(app: ApplicationRef): void {
    app.bootstrap(AppComponent);
  }
}
