/*
 * Draws a bonus as a pie with its amounts in words and figures alongside. Everything comes in
 * through required inputs and goes straight to the template; nothing is added up or checked here,
 * so the parent has to pass slices, colours and amounts that agree. The chart is hidden from
 * screen readers, which leaves the summary text to carry the same facts.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BonusSlice } from '@marlo/core/components/programs/sections/program-bonus-pie.base';
import { CoreModule } from '@marlo/core/modules/core.module';
import { PieChartComponent } from '../../../common/charts/pie-chart.component';

/** A bonus in total, and the shares of the user and of the sponsor in it. */
@Component({
  selector: 'program-bonus-pie',
  imports: [CoreModule, PieChartComponent],
  template: `
    <!-- the amounts stand beside it, and an empty pie has a slice that is none -->
    <marlo-pie-chart
      aria-hidden="true"
      [label]="'programs.message.total_bonus_earned' | transloco"
      [data]="data()"
      [colorScheme]="colorScheme()"
    />
    <div class="summary">
      <p class="figure figure--large">{{ totalBonus() | currency: currencyCode() }}</p>
      <p class="quiet caption">{{ 'programs.message.total_bonus_earned' | transloco }}</p>
      <p class="share">
        <i [style.background]="colorScheme()[1]"></i>
        {{ 'personal' | transloco }}: {{ personalBonus() | currency: currencyCode() }}
      </p>
      <p class="share">
        <i [style.background]="colorScheme()[0]"></i>
        {{ 'sponsor' | transloco }}: {{ sponsorBonus() | currency: currencyCode() }}
      </p>
    </div>
  `,
  styleUrl: './program-bonus-pie.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgramBonusPieComponent {
  readonly data = input.required<readonly BonusSlice[]>();
  /** The sponsor's colour, then the user's. */
  readonly colorScheme = input.required<readonly string[]>();
  /**
   * Shown as given, not summed from the two shares below, so a total that differs from them would
   * appear as it is.
   */
  readonly totalBonus = input.required<number>();
  readonly personalBonus = input.required<number>();
  readonly sponsorBonus = input.required<number>();
  /**
   * One code formats all three amounts.
   */
  readonly currencyCode = input.required<string>();
}
