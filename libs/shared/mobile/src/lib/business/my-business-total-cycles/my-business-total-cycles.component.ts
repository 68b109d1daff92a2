/*
 * Shows the total of completed cycles as text and the volume of the left and right legs as two
 * rings. For each leg a method ending in _total() says how far the ring is filled, and the field
 * without that ending says how much makes it full. The names invite a mix-up: the one with "total"
 * belongs to done, not to the ring's total.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { RING_COLOURS } from '../my-business-colours';

/** The cycles completed, and what each leg has towards the next. */
@Component({
  selector: 'my-business-total-cycles',
  imports: [ProgressCircleComponent, TranslationRootModule],
  template: `
    @let metrics = businessMetrics();
    <section class="card">
      <h2 class="card__title">{{ 'cycle_bonus' | transloco }}</h2>
      <p>{{ 'total_cycles' | transloco }}: <b class="sent" [textContent]="metrics?.total_cycles"></b></p>
      <p class="caption">{{ 'bv_accumulated_towards_your_next_cycle' | transloco }}</p>
      <div class="columns">
        <div class="column">
          <progress-circle
            [background]="cyclesLeftColor"
            [done]="metrics?.cycle_volume_left_total()"
            [total]="metrics?.cycle_volume_left"
          />
          <p class="caption">{{ 'my-business.left_leg' | transloco }}</p>
        </div>
        <div class="column">
          <progress-circle
            [background]="cyclesRightColor"
            [done]="metrics?.cycle_volume_right_total()"
            [total]="metrics?.cycle_volume_right"
          />
          <p class="caption">{{ 'my-business.right_leg' | transloco }}</p>
        </div>
      </div>
    </section>
  `,
  styleUrl: '../_widget.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessTotalCyclesComponent {
  /**
   * While this is undefined the cycle count is empty and neither method is called, but headings
   * and captions stay.
   */
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  /**
   * The same pair serves MyBusinessTeamBuildersClubComponent, so a change to RING_COLOURS alters
   * both cards.
   */
  protected readonly cyclesLeftColor = RING_COLOURS.first;
  protected readonly cyclesRightColor = RING_COLOURS.second;
}
