import { ChangeDetectionStrategy, Component, input, output, signal } from '@angular/core';
import { MarloFlagComponent } from '../marlo-flag/marlo-flag.component';
import { MarloIconComponent } from '../marlo-icon/marlo-icon.component';

/** A tile for one item of the content library. */
@Component({
  selector: 'marlo-content-card',
  imports: [MarloFlagComponent, MarloIconComponent],
  templateUrl: './marlo-content-card.component.html',
  styleUrl: './marlo-content-card.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloContentCardComponent {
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

  readonly onFavourite = output<void>();

  readonly imageError = signal(false);

  protected toggleFavourite(event: Event): void {
    event.stopPropagation();
    this.onFavourite.emit();
  }
}
