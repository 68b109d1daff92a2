/*
 * Adds a favourite event to what the shared card base offers, and keeps the tap behind it from
 * also counting as a tap on the card.
 */
import { ChangeDetectionStrategy, Component, output } from '@angular/core';
import { ContentCardBase } from '@marlo/ui-kit/marlo-content-card/marlo-content-card.base';
import { MarloFlagComponent } from '@marlo/ui-kit/marlo-flag/marlo-flag.component';
import { MarloIconComponent } from '@marlo/ui-kit/marlo-icon/marlo-icon.component';

/** A tile for one item of the content library. */
@Component({
  selector: 'marlo-content-card',
  imports: [MarloFlagComponent, MarloIconComponent],
  templateUrl: './marlo-content-card.component.html',
  styleUrl: '../../../../common/src/lib/marlo-content-card/marlo-content-card.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloContentCardComponent extends ContentCardBase {
  /**
   * Carries no value, so the listener has to know which card it belongs to.
   */
  readonly onFavourite = output<void>();

  /**
   * Without the stop, the click would bubble on to listeners of the card's tag.
   */
  protected toggleFavourite(event: Event): void {
    event.stopPropagation();
    this.onFavourite.emit();
  }
}
