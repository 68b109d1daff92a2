/*
 * Gathers the components, directives and pipes that templates share and hands them on, with the
 * translation pipes, through one NgModule. Its three arrays go into both `imports` and `exports`,
 * so whatever imports the module can use their entries. The decorator lists no providers: the
 * build's settings and the HTTP interceptors come only with `forRoot`.
 */
import { ModuleWithProviders, NgModule } from '@angular/core';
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
import { TapticClickDirective } from '../directives/taptic-click.directive';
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
import { interceptors, provideCore } from './provide-core';
import { TranslationRootModule } from './translation-root.module';

/**
 * Exported, unlike the two lists below, so code outside can use the array too. A template that
 * relies on CoreModule for a pipe no longer compiles once the pipe is taken out here.
 */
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

/**
 * The array is passed to `imports`, not `declarations`, so an entry has to be standalone; Angular
 * rejects the module otherwise.
 */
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

/**
 * A directive missing here can go unnoticed: where a template writes it as a plain attribute, the
 * template still compiles and the attribute just does nothing.
 */
const directives = [
  ImageCropBase,
  RestrictNumericalDirective,
  SortDirective,
  LazyImageDirective,
  FeatureFlagDirective,
  FeatureFlagHideDirective,
  TapticClickDirective,
];

/** Hands out the small things that templates of all screens share. */
@NgModule({
  imports: [TranslationRootModule, components, directives, pipes],
  exports: [TranslationRootModule, components, directives, pipes],
})
export class CoreModule {
  /**
   * These two point at the config's own members, so callers can reach them through the module
   * without importing the config.
   */
  static readonly AuthProviderConfigKeys = config.AuthProviderConfigKeys;
  static readonly getAuthenticationProviders = config.authenticationProviders;

  /**
   * The parameter list is taken from `provideCore`, so a setting added there is asked for here as
   * well. Most settings are plain strings, and the compiler won't notice two that are swapped:
   * keep their order. The interceptors given here are the core ones, without the turn-taking,
   * pending-count and JWT ones that `appInterceptors` adds.
   */
  static forRoot(...settings: Parameters<typeof provideCore>): ModuleWithProviders<CoreModule> {
    return { ngModule: CoreModule, providers: [provideCore(...settings), interceptors] };
  }
}
