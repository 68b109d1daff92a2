/*
 * Shows the enrolling bonus and the days left for it, telling three cases apart. Metrics with a
 * bonus fill in the amount and days, metrics without one give a message, and with no metrics the
 * card keeps its layout around an empty amount.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';

/**
 * An amount of 0 still reaches the decimal pipe, since ?? replaces just null and undefined.
 */
@Component({
  selector: 'pellun-enrolling-bonus',
  imports: [TranslationRootModule, TranslocoDecimalPipe],
  template: `
    @let bonus = businessMetrics()?.enrollingBonus;
    <section class="card">
      <h2 class="card__title">{{ 'enrolling_bonus' | transloco }}</h2>
      @if (businessMetrics() && !bonus) {
        <p class="card__text">{{ 'my-business.message.no-figures' | transloco }}</p>
      } @else {
        <div class="column">
          <p class="figure">$<span class="sent" [textContent]="bonus?.amount ?? '' | translocoDecimal"></span></p>
          <p class="caption">
            {{ 'days_remaining_of' | transloco: { left: bonus?.daysRemaining, total: bonus?.daysTarget } }}
          </p>
        </div>
      }
    </section>
  `,
  styleUrl: '../_widget.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunEnrollingBonusComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();
}
