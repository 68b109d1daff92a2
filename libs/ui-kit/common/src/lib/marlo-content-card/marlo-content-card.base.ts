/*
 * Holds what a tile shows as inputs and computes nothing itself; being abstract, it leaves the
 * template to the card that extends it.
 */
import { Directive, input, signal } from '@angular/core';

/** A tile for one item of the content library. */
@Directive()
export abstract class ContentCardBase {
  readonly contentType = input<string>();
  readonly contentTypeIcon = input('content-outline');
  readonly isFavourited = input(false);
  readonly fixedSize = input(true);
  readonly isRecommendedCart = input(false);
  readonly imageSrc = input<string>();
  readonly title = input<string>();
  readonly featuredText = input<string>();
  readonly shareCount = input<number>();
  readonly recommendedCartIsoCountryCode = input<string>();
  readonly recommendedCartEstimatedPrice = input<string | number>();

  /**
   * Writable, unlike the inputs, so the card can record a failed picture itself.
   */
  readonly imageError = signal(false);
}
