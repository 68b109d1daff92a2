/*
 * Splits the days in business over three rings of 30 days and adds a fourth ring for the next rank
 * if the metrics have ranks. months() does the splitting; the template gives each value to a ring
 * as done, with 30 as its total. The rings are tracked by index because values can repeat: on day
 * 0 all three are 0.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { RING_COLOUR } from '../pellun-colours';

const DAYS_A_MONTH = 30;

/** How far a new associate has come in the first three months. */
@Component({
  selector: 'pellun-fast-track',
  imports: [ProgressCircleComponent, TranslationRootModule],
  template: `
    <section class="card">
      <h2 class="card__title">{{ 'pellun.fast_track' | transloco }}</h2>
      <div class="columns">
        @for (done of months(); track $index) {
          <div class="column">
            <progress-circle
              width="88px"
              height="88px"
              [background]="ringColour"
              [done]="done"
              [total]="DAYS_A_MONTH"
              [denominatorLabel]="'pellun.days' | transloco"
            />
            <p class="caption">{{ 'pellun.month_number' | transloco: { number: $index + 1 } }}</p>
          </div>
        }
        @if (businessMetrics()?.ranks; as ranks) {
          <div class="column">
            <progress-circle
              showPercent
              width="88px"
              height="88px"
              [background]="ringColour"
              [done]="ranks.numerator"
              [total]="ranks.denominator"
            />
            <p class="caption">{{ 'next_rank' | transloco }}</p>
            <b>{{ ranks.next }}</b>
          </div>
        }
      </div>
    </section>
  `,
  styleUrl: '../_widget.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunFastTrackComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  protected readonly ringColour = RING_COLOUR;
  /**
   * Repeats the module constant as a member so that the template uses the same 30 as months().
   */
  protected readonly DAYS_A_MONTH = DAYS_A_MONTH;
  /** The days that have passed of each. */
  protected readonly months = computed(() => {
    // Missing or non-numeric days become 0, as NaN would otherwise pass through Math.min and
    // Math.max into the rings.
    const days = Number(this.businessMetrics()?.days) || 0;
    // Takes off the months before and clamps the rest to between 0 and 30: 45 days give 45, 15 and
    // -15, hence 30, 15 and 0.
    return [0, 1, 2].map(before => Math.min(Math.max(days - before * DAYS_A_MONTH, 0), DAYS_A_MONTH));
  });
}
