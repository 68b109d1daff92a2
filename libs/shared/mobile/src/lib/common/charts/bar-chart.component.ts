import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { BarElement, Chart, ChartConfiguration } from 'chart.js';
import { ChartEntry, ChartGroup, DEFAULT_SCHEME, inColors, namesIn, valueOf } from './chart-data';
import { ChartBase, ChartLook } from './chart.base';

const LABEL_GAP = 6;
/** The width of a digit, as a part of the text's size. */
const DIGIT_WIDTH = 0.62;

/** Bars of one series, or groups of bars. Bars of one name have one colour, in the order in which the names appear. */
@Component({
  selector: 'marlo-bar-chart',
  imports: [TranslocoPipe],
  templateUrl: './chart.html',
  styleUrl: './chart.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BarChartComponent extends ChartBase {
  readonly data = input.required<readonly ChartEntry[] | readonly ChartGroup[]>();
  /** The bars of a group in their order, where some groups lack some of them. */
  readonly names = input<readonly string[]>([]);
  readonly colorScheme = input<readonly string[]>(DEFAULT_SCHEME);
  readonly horizontal = input(false);
  readonly xAxis = input(true);
  readonly yAxis = input(true);
  /** Pixels between the bars of a group. */
  readonly barPadding = input(4);
  /** Writes each bar's value at its end. */
  readonly showDataLabel = input(false);

  protected readonly groups = computed<readonly ChartGroup[]>(() => {
    const data = this.data();
    return isGrouped(data) ? data : [{ name: '', series: data }];
  });
  protected readonly colors = computed(() => {
    const shown = namesIn(this.groups());
    const names = new Set([...this.names(), ...shown]);
    return inColors([...names], this.colorScheme()).filter(({ name }) => shown.includes(name));
  });

  private shownLook?: ChartLook;

  protected configure(look: ChartLook): ChartConfiguration {
    this.shownLook = look;
    const groups = this.groups();
    const horizontal = this.horizontal();
    const categories = this.axis(look, horizontal ? this.yAxis() : this.xAxis(), false);
    const values = this.axis(look, horizontal ? this.xAxis() : this.yAxis(), true);
    const valueAxis = { ...values, beginAtZero: true, ticks: { ...values.ticks, maxTicksLimit: 5, precision: 0 } };

    return {
      type: 'bar',
      data: {
        labels: groups.map(({ name }) => name),
        datasets: this.colors().map(({ name, value }) => ({
          label: name,
          data: groups.map(({ series }) => valueOf(series.find(entry => entry.name === name))),
          backgroundColor: look.color(value),
          borderRadius: 3,
          categoryPercentage: groups.length > 1 ? 0.8 : 1,
          barPercentage: 1,
          inflateAmount: 0,
          // an unseen border on both long sides keeps the bars apart by pixels
          borderColor: 'transparent',
          borderWidth: horizontal ? this.halfGaps('top', 'bottom') : this.halfGaps('left', 'right'),
          maxBarThickness: 48,
        })),
      },
      options: {
        indexAxis: horizontal ? 'y' : 'x',
        interaction: { mode: 'index', intersect: false, axis: horizontal ? 'y' : 'x' },
        layout: { padding: this.labelRoom(look) },
        scales: horizontal ? { x: valueAxis, y: categories } : { x: categories, y: valueAxis },
        plugins: { tooltip: { enabled: !this.showDataLabel(), filter: ({ raw }) => raw !== null } },
      },
      plugins: [{ id: 'values', afterDatasetsDraw: chart => this.writeValues(chart) }],
    };
  }

  private halfGaps(...sides: string[]): Record<string, number> {
    return Object.fromEntries(sides.map(side => [side, this.barPadding() / 2]));
  }

  private labelRoom({ font }: ChartLook): { top?: number; right?: number } {
    if (!this.showDataLabel()) {
      return {};
    }
    const longest = Math.max(...this.groups().flatMap(({ series }) => series.map(entry => this.figure(entry).length)));
    return this.horizontal()
      ? { right: longest * DIGIT_WIDTH * font.size + LABEL_GAP }
      : { top: font.size + LABEL_GAP };
  }

  private writeValues(chart: Chart): void {
    if (!this.showDataLabel() || !this.shownLook) {
      return;
    }
    const { ctx } = chart;
    const { font, text } = this.shownLook;
    const horizontal = this.horizontal();
    ctx.save();
    ctx.font = `${font.size}px ${font.family}`;
    ctx.fillStyle = text;
    ctx.textAlign = horizontal ? 'left' : 'center';
    ctx.textBaseline = horizontal ? 'middle' : 'bottom';
    chart.data.datasets.forEach(({ data }, set) =>
      (chart.getDatasetMeta(set).data as BarElement[]).forEach((bar, index) => {
        const value = data[index];
        if (typeof value === 'number') {
          // the value of a bar below zero stands beyond the zero line
          const { x, y, base } = bar.getProps(['x', 'y', 'base']) as Record<string, number>;
          const figure = this.figure({ name: '', value });
          if (horizontal) {
            ctx.fillText(figure, Math.max(x, base) + LABEL_GAP, y);
          } else {
            ctx.fillText(figure, x, Math.min(y, base) - LABEL_GAP / 2);
          }
        }
      }),
    );
    ctx.restore();
  }
}

function isGrouped(data: readonly ChartEntry[] | readonly ChartGroup[]): data is readonly ChartGroup[] {
  return data.some(item => 'series' in item);
}
