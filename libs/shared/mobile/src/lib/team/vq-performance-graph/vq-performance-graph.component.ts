/*
 * Prepares what the template of the performance graph shows: the periods to choose from, the key
 * figures and the title status. Figures and titles are computed from the base class's performance
 * data, so they follow it when it changes. For the titles, the main data wins over the data beside
 * it, and the result is undefined if neither has a current title status. Choices of period and
 * data type go back to the base class, which holds the toggles.
 */
import { ChangeDetectionStrategy, Component, computed } from '@angular/core';
import { DataType, GraphPeriod, GraphXAxis } from '@marlo/core/components/team/volume-graph-enums';
import { VqPerformanceGraphBaseComponent } from '@marlo/core/components/team/vq-performance-graph.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloLineGraphComponent } from '@marlo/ui-kit/marlo-line-graph/marlo-line-graph.component';
import { MarloLoaderSpinnerComponent } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.component';
import { SpinnerSize, SpinnerType } from '@marlo/ui-kit/marlo-loader-spinner/marlo-loader-spinner.enums';
import { PerformanceStatComponent } from '../performance-stat/performance-stat.component';
import { WeekStatsComponent } from '../week-stats/week-stats.component';

/**
 * Fields of the performance data with their text keys, in the order of display. The const
 * assertion keeps the field names as literal types, so they can index the data without a cast.
 */
const KPIS = [
  { field: 'sv', title: 'report.columns.sv', explanation: 'sv_explanation' },
  { field: 'estimated_sv', title: 'svEst', explanation: '' },
  { field: 'ec_legs', title: 'report.columns.ec_legs', explanation: '' },
  { field: 'psqv', title: 'report.columns.psqv', explanation: 'psqv_explanation' },
  { field: 'estimated_psqv', title: 'psqvEst', explanation: '' },
  { field: 'lv_ec_legs', title: 'report.columns.lv_ec_legs', explanation: '' },
] as const;

@Component({
  selector: 'vq-performance-graph',
  imports: [
    MarloLineGraphComponent,
    MarloLoaderSpinnerComponent,
    PerformanceStatComponent,
    TranslationRootModule,
    WeekStatsComponent,
  ],
  templateUrl: './vq-performance-graph.component.html',
  styleUrl: './vq-performance-graph.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class VqPerformanceGraphComponent extends VqPerformanceGraphBaseComponent {
  protected readonly spinnerSize = SpinnerSize.Medium;
  protected readonly spinnerType = SpinnerType.Blank;
  protected readonly periods = [
    { value: GraphPeriod.Last3Months, text: 'last_3_months' },
    { value: GraphPeriod.Last6Months, text: 'last_6_months' },
    { value: GraphPeriod.LastYear, text: 'last_12_months' },
    { value: GraphPeriod.YearToDate, text: 'year-to-date' },
  ];

  /**
   * A missing or non-numeric figure becomes 0: undefined gives NaN, which falls back to 0, while
   * the text "12.5" gives 12.5.
   */
  protected readonly kpis = computed(() =>
    KPIS.map(kpi => ({ ...kpi, value: Number(this.performanceData()[kpi.field]) || 0 })),
  );
  /** Some back offices give the figures beside the `kpi` block. */
  protected readonly titles = computed(() =>
    [this.performanceData(), this.performanceDataNonKpi()].find(({ currentTitleStatus }) => currentTitleStatus),
  );

  /**
   * The cast checks nothing at run time, so the value must be one of those in the list of periods.
   * The axis is set to months for whichever period is picked.
   */
  protected pickPeriod(value: string): void {
    this.toggleGraphPeriod(value as GraphPeriod, GraphXAxis.Month);
  }

  /**
   * As with the period, the template must pass a real member of the enum.
   */
  protected pickDataType(value: string): void {
    this.toggleDataType(value as DataType, GraphXAxis.Month);
  }
}
