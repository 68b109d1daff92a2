/*
 * Draws the weekly scores as line charts with their figures, on top of a base class that holds the
 * data and the colours. What is added here are small helpers for the template, which turn series
 * names into colours and raw scores into numbers.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { PerformanceGraphBaseComponent } from '@marlo/core/components/team/performance-graph.base';
import { WEEK_COUNTS } from '@marlo/core/components/team/week-figures';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { LineChartComponent } from '../../common/charts/line-chart.component';
import { NoWeekFiguresComponent } from '../no-week-figures/no-week-figures.component';
import { PerformanceStatComponent } from '../performance-stat/performance-stat.component';
import { WeekStatsComponent } from '../week-stats/week-stats.component';

@Component({
  selector: 'performance-graph',
  imports: [
    LineChartComponent,
    NgTemplateOutlet,
    NoWeekFiguresComponent,
    PerformanceStatComponent,
    TranslationRootModule,
    WeekStatsComponent,
  ],
  templateUrl: './performance-graph.component.html',
  styleUrl: './performance-graph.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PerformanceGraphComponent extends PerformanceGraphBaseComponent {
  /**
   * A template reaches only members of its class, hence the field for an imported constant.
   */
  protected readonly counts = WEEK_COUNTS;

  /**
   * Finds the colour by the exact name of the series; a name without a colour gives undefined.
   */
  protected colorOf(series: string): string | undefined {
    return this.customColors().find(({ name }) => name === series)?.value;
  }

  /** Scores may come as text, and with any number of decimals. */
  protected scoreOf(value: number | undefined): number {
    return Number(this.trim(value));
  }
}
