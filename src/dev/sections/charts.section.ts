/*
 * Draws bar, pie and line charts from fixed figures. One helper turns parallel lists of names and
 * values into the entries that the charts take, and the samples include gaps, a negative, a zero,
 * short series and no data at all.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { BarChartComponent } from '@marlo/shared/common/charts/bar-chart.component';
import { LineChartComponent } from '@marlo/shared/common/charts/line-chart.component';
import { PieChartComponent } from '@marlo/shared/common/charts/pie-chart.component';

/**
 * The values set the length: entries(KINDS, [1200]) gives one entry, 'Goal' with 1200, and the
 * other names are dropped. With more values than names, the extra entries would have an undefined
 * name. A null value is passed on as it is.
 */
const entries = (names: string[], values: (number | null)[]) =>
  values.map((value, index) => ({ name: names[index], value }));

const KINDS = ['Goal', 'This month', 'All months'];
const WEEKS = ['Week 1', 'Week 2', 'Week 3', 'Week 4'];

@Component({
  selector: 'kit-charts',
  imports: [BarChartComponent, LineChartComponent, PieChartComponent],
  template: `
    <section id="charts">
      <h2>marlo-bar-chart</h2>
      <div class="surface">
        <marlo-bar-chart
          label="Points"
          [data]="month"
          [horizontal]="true"
          [yAxis]="false"
          [showDataLabel]="true"
          [legend]="true"
        />
      </div>
      <div class="surface"><marlo-bar-chart label="Points by month" [data]="months" [legend]="true" /></div>
      <div class="surface"><marlo-bar-chart label="Points" [data]="[]" /></div>
      <h2>marlo-pie-chart</h2>
      <div class="surface"><marlo-pie-chart label="Shares" [data]="month" [legend]="true" /></div>
      <h2>marlo-line-chart</h2>
      <div class="surface">
        <marlo-line-chart label="Score" yAxisLabel="Score" [data]="lines" [dashed]="['Before']" [legend]="true" />
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class ChartsSection {
  protected readonly month = entries(KINDS, [1200, 850, 4000]);
  /**
   * The months are uneven on purpose of coverage: February dips below zero, March holds a zero,
   * April has one of three kinds and May has none.
   */
  protected readonly months = [
    { name: 'Jan', series: entries(KINDS, [900, 1100, 1100]) },
    { name: 'Feb', series: entries(KINDS, [1000, -300, 800]) },
    { name: 'Mar', series: entries(KINDS, [1200, 0, 800]) },
    { name: 'Apr', series: entries(KINDS, [1200]) },
    { name: 'May', series: [] },
  ];
  /**
   * 'Before' must match the name in the template's [dashed] list. Its third week is null, which is
   * no score, unlike the 0 of the second week.
   */
  protected readonly lines = [
    { name: 'Before', series: entries(WEEKS, [12, 0, null, -4]) },
    { name: 'Now', series: entries(WEEKS, [18, 22, 20, 31]) },
  ];
}
