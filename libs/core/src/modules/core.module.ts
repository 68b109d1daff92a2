import { HTTP_INTERCEPTORS } from '@angular/common/http';
import { ModuleWithProviders, NgModule, Provider } from '@angular/core';
import { ContactTypeLabelComponent } from '../components/common/contact-type-label.component';
import { CountryFlag } from '../components/common/country-flag.component';
import { DailyTypeLabelComponent } from '../components/common/daily-type-label.component';
import { FormatNumberNational } from '../components/common/format-number-national.component';
import { OnboardingContainerComponent } from '../components/common/onboarding-container.component';
import { TaskTypeIconComponent } from '../components/common/task-type-icon.component';
import { TaskTypeLabelComponent } from '../components/common/task-type-label.component';
import { PartnerOrderPartnerDataComponent } from '../components/orders/partner-order-partner-data.component';
import { PartnerProductImageComponent } from '../components/orders/partner-product-image.component';
import { PartnerProductLabelComponent } from '../components/orders/partner-product-label.component';
import { PartnerProductOrderPartnerDataComponent } from '../components/orders/partner-product-order-partner-data.component';
import { PartnerProductOrderPriceComponent } from '../components/orders/partner-product-order-price.component';
import { PartnerProductPriceComponent } from '../components/orders/partner-product-price.component';
import { FeatureFlagHideDirective } from '../directives/feature-flag-hide.directive';
import { FeatureFlagDirective } from '../directives/feature-flag.directive';
import { ImageCropBase } from '../directives/image-crop.directive';
import { LazyImageDirective } from '../directives/lazy-image.directive';
import { RestrictNumericalDirective } from '../directives/restrict-numerical.directive';
import { SortDirective } from '../directives/sort.directive';
import { DemoDataInterceptor } from '../interceptors/demo-data.interceptor';
import { HttpRetryInterceptor } from '../interceptors/http-retry.interceptor';
import { MarloTokenInterceptor } from '../interceptors/marlo-token.interceptor';
import { TimeLimitInterceptor } from '../interceptors/time-limit.interceptor';
import { CapitalizePipe } from '../pipes/capitalize.pipe';
import { ContentFilterPipe } from '../pipes/content-filter.pipe';
import { CustomCurrencyPipe } from '../pipes/custom-currency.pipe';
import { InventoryProductsFilterPipe } from '../pipes/inventory-products-filter.pipe';
import { SafeURL } from '../pipes/safe-url.pipe';
import { SharedCartFilterPipe } from '../pipes/shared-cart-filter.pipe';
import { TaskTypeOrCampaignLabelPipe } from '../pipes/task-type-or-campaign-label.pipe';
import { TimezonePipe } from '../pipes/timezone.pipe';
import { TranslatePlacePipe } from '../pipes/translate-place.pipe';
import * as config from '../constants/core.config';
import { TranslationRootModule } from './translation-root.module';

/** In the order in which a request passes them. */
export const interceptors: Provider[] = [
  DemoDataInterceptor,
  TimeLimitInterceptor,
  HttpRetryInterceptor,
  MarloTokenInterceptor,
].map(interceptor => ({ provide: HTTP_INTERCEPTORS, useClass: interceptor, multi: true }));

export const pipes = [
  CapitalizePipe,
  ContentFilterPipe,
  SafeURL,
  SharedCartFilterPipe,
  TaskTypeOrCampaignLabelPipe,
  TimezonePipe,
  TranslatePlacePipe,
  CustomCurrencyPipe,
  InventoryProductsFilterPipe,
];

const components = [
  TaskTypeLabelComponent,
  FormatNumberNational,
  TaskTypeIconComponent,
  ContactTypeLabelComponent,
  DailyTypeLabelComponent,
  PartnerProductLabelComponent,
  PartnerProductPriceComponent,
  PartnerProductImageComponent,
  PartnerProductOrderPartnerDataComponent,
  PartnerProductOrderPriceComponent,
  PartnerOrderPartnerDataComponent,
  OnboardingContainerComponent,
  CountryFlag,
];

const directives = [
  ImageCropBase,
  RestrictNumericalDirective,
  SortDirective,
  LazyImageDirective,
  FeatureFlagDirective,
  FeatureFlagHideDirective,
];

/** Hands out the small things that templates of all screens share. */
@NgModule({
  imports: [TranslationRootModule, components, directives, pipes],
  exports: [TranslationRootModule, components, directives, pipes],
})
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
