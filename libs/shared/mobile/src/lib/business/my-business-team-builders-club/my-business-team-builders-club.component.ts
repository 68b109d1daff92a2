/*
 * Draws two progress rings, one for each award, from the metrics it is given. The count reached
 * comes from a method of PartnerBusinessMetrics while the target is a plain field, so a bare data
 * object wouldn't do as input. Without metrics the optional chaining skips the method calls, and
 * the rings are rendered with no values.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PartnerBusinessMetrics } from '@marlo/core/classes/reports/partner-business-metrics';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ProgressCircleComponent } from '../../common/progress-circle/progress-circle.component';
import { RING_COLOURS } from '../my-business-colours';

/** The enrollments towards the two awards of the club. */
@Component({
  selector: 'my-business-team-builders-club',
  imports: [ProgressCircleComponent, TranslationRootModule],
  template: `
    @let metrics = businessMetrics();
    <section class="card">
      <h2 class="card__title">{{ 'team_builders_club' | transloco }}</h2>
      <div class="columns">
        <div class="column">
          <progress-circle
            [background]="teamBuildersOneColor"
            [done]="metrics?.team_builders_award_one_count()"
            [total]="metrics?.team_builders_award_one"
          />
          <p class="caption">{{ 'my-business.first_award' | transloco }}</p>
        </div>
        <div class="column">
          <progress-circle
            [background]="teamBuildersTwoColor"
            [done]="metrics?.team_builders_award_two_count()"
            [total]="metrics?.team_builders_award_two"
          />
          <p class="caption">{{ 'my-business.second_award' | transloco }}</p>
        </div>
      </div>
    </section>
  `,
  styleUrl: '../_widget.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MyBusinessTeamBuildersClubComponent {
  /**
   * Optional, so the card can be rendered before there are figures.
   */
  readonly businessMetrics = input<PartnerBusinessMetrics>();

  /**
   * Held as a member because the template can't see the imported constant itself.
   */
  protected readonly teamBuildersOneColor = RING_COLOURS.first;
  protected readonly teamBuildersTwoColor = RING_COLOURS.second;
}
