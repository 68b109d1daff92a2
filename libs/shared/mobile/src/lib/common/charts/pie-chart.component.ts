/*
 * Turns a list of entries into a doughnut configuration for Chart.js. Sizes come from one computed
 * list, labels and fills from another, and Chart.js pairs them by index, so both must keep the
 * order of the data.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { ChartConfiguration } from 'chart.js';
import { ChartEntry, DEFAULT_SCHEME, inColors, valueOf } from './chart-data';
import { ChartBase, ChartLook } from './chart.base';

/** Shares of a whole, as a ring. A slice below zero has no share. */
@Component({
  selector: 'marlo-pie-chart',
  imports: [TranslocoPipe],
  templateUrl: './chart.html',
  styleUrl: './chart.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PieChartComponent extends ChartBase {
  readonly data = input.required<readonly ChartEntry[]>();
  readonly colorScheme = input<readonly string[]>(DEFAULT_SCHEME);

  /**
   * An entry without a value stays in as 0, so that the indexes still match: the values 3, -2 and
   * none give 3, 0 and 0.
   */
  private readonly shares = computed(() => this.data().map(entry => Math.max(0, valueOf(entry) ?? 0)));

  /**
   * Data that is all zero or negative is as empty as no data, since no share is left to draw.
   */
  protected override readonly isEmpty = computed(() => !this.shares().some(Boolean));
  protected readonly groups = computed(() => [{ name: '', series: this.data() }]);
  protected readonly colors = computed(() =>
    inColors(
      this.data().map(({ name }) => name),
      this.colorScheme(),
    ),
  );

  protected configure({ color }: ChartLook): ChartConfiguration {
    // The narrow type lets the compiler check options that only a doughnut has, such as `cutout`;
    // the cast at the end widens it to what the method returns.
    const config: ChartConfiguration<'doughnut'> = {
      type: 'doughnut',
      data: {
        labels: this.colors().map(({ name }) => name),
        datasets: [
          { data: [...this.shares()], backgroundColor: this.colors().map(({ value }) => color(value)), borderWidth: 0 },
        ],
      },
      options: { cutout: '62%', events: [] },
    };
    return config as ChartConfiguration;
  }
}
