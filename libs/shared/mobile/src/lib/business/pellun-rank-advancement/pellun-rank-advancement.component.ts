/*
 * Draws the progress towards the next rank as one percentage ring, with the name of that rank
 * below. The numerator and denominator go to the ring as they are, so the share is worked out by
 * ProgressCircleComponent and not here.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { RING_COLOUR } from '../pellun-colours';

/**
 * The message needs metrics that are there but lack ranks; while the metrics are undefined the
 * ring and caption are kept, with no values and an empty rank name.
 */
@Component({
  selector: 'pellun-rank-advancement',
  imports: [ProgressCircleComponent, TranslationRootModule],
  template: `
    @let ranks = businessMetrics()?.ranks;
    <section class="card">
      <h2 class="card__title">{{ 'rank_advancement' | transloco }}</h2>
      @if (businessMetrics() && !ranks) {
        <p class="card__text">{{ 'my-business.message.no-figures' | transloco }}</p>
      } @else {
        <div class="column">
          <progress-circle
            showPercent
            [background]="ringColour"
            [done]="ranks?.numerator"
            [total]="ranks?.denominator"
          />
          <p class="caption">{{ 'next_rank' | transloco }}</p>
          <b class="sent" [textContent]="ranks?.next"></b>
        </div>
      }
    </section>
  `,
  styleUrl: '../_widget.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PellunRankAdvancementComponent {
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  protected readonly ringColour = RING_COLOUR;
}
