import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { CoreModule } from '@marlo/core/modules/core.module';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

/** One of Rising Star's bonuses. */
@Component({
  selector: 'rising-star-tile',
  imports: [CoreModule, UiKitMobileModule],
  template: `
    <div class="tile" [class.missed]="missed()">
      @if (hold()) {
        <marlo-icon class="hold" icon="expiring" color="white" [size]="16" />
      }
      <h2 class="tile__title">{{ heading() }}</h2>
      <img class="emblem" alt="" [class.faded]="!achieved()" [src]="image()" />
      <p class="amount">
        {{ 'programs.rising_star.amount_bonus' | transloco: { amount: amount() | currency: currencyCode() } }}
      </p>
      @if (achieved()) {
        <p class="state state--achieved">
          {{ (month() ? 'achieved_in_month' : 'achieved') | transloco: { month: month() } }}
        </p>
      }
      @if (missed()) {
        <p class="state">{{ 'programs.rising_star.oops_bonus_missed' | transloco }}</p>
      }
      @if (hold()) {
        <p class="state state--pending">{{ 'programs.rising_star.x_days_remaining' | transloco: { days: days() } }}</p>
      }
    </div>
  `,
  styleUrl: './rising-star-tile.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RisingStarTileComponent {
  readonly heading = input.required<string>();
  readonly image = input.required<string>();
  readonly amount = input.required<number>();
  readonly currencyCode = input.required<string>();
  readonly achieved = input(false);
  /** In which it was achieved. */
  readonly month = input('');
  /** The title has to be held until the month is over, in so many `days`. */
  readonly hold = input(false);
  readonly days = input(0);
  readonly missed = input(false);
}
