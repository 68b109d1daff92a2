import { ChangeDetectionStrategy, Component, computed, input, linkedSignal, output } from '@angular/core';
import { TranslocoPipe } from '@jsverse/transloco';
import type { ChartConfiguration, ChartEvent } from 'chart.js';
import { ChartColor, ChartEntry, ChartGroup, DEFAULT_SCHEME, inColors, namesIn, valueOf } from './chart-data';
import { ChartBase, ChartLook } from './chart.base';

/** How near to a point, in pixels, a tap means this point alone. */
const POINT_REACH = 14;

export interface LinePoint<Entry> {
  /** The name of its series. */
  series: string;
  entry: Entry;
}

/** A place along the x axis, or the point of one series there. */
interface Place {
  name: string;
  series?: string;
}

/**
 * Lines over shared categories. A tap chooses a point, or beside the points all of that place; so do the arrow keys.
 * Tooltips are the content, drawn from `point()` and `position()`: they stand below, where no finger hides them.
 */
@Component({
  selector: 'marlo-line-chart',
  imports: [TranslocoPipe],
  templateUrl: './chart.html',
  styleUrl: './chart.scss',
  host: {
    role: 'group',
    tabindex: '0',
    '[attr.aria-label]': 'label()',
    '(keydown.arrowright)': 'step(1)',
    '(keydown.arrowleft)': 'step(-1)',
  },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LineChartComponent<Entry extends ChartEntry> extends ChartBase {
  readonly data = input.required<readonly ChartGroup<Entry>[]>();
  readonly customColors = input<readonly ChartColor[]>([]);
  /** The names of the series that are drawn dashed. */
  readonly dashed = input<readonly string[]>([]);
  readonly showGridLines = input(true);
  readonly xAxis = input(true);
  readonly yAxis = input(true);
  readonly yAxisLabel = input('');

  /** A tap on a point. */
  readonly selected = output<LinePoint<Entry>>();
  /** A tooltip opens, or closes. */
  readonly activate = output<LinePoint<Entry>[]>();
  readonly deactivate = output<LinePoint<Entry>[]>();

  protected readonly groups = this.data;
  protected readonly colors = computed(() =>
    inColors(
      this.data().map(({ name }) => name),
      DEFAULT_SCHEME,
    ).map(color => this.customColors().find(({ name }) => name === color.name) ?? color),
  );

  private readonly categories = computed(() => namesIn(this.data()));
  private readonly place = linkedSignal<string[], Place | undefined>({
    source: this.categories,
    computation: (names, previous) =>
      previous?.value && names.includes(previous.value.name) ? previous.value : undefined,
  });
  private readonly chosen = computed(() => {
    const place = this.place();
    return this.data()
      .filter(({ name }) => (place?.series ?? name) === name)
      .flatMap(({ name, series }) =>
        series.filter(entry => entry.name === place?.name).map(entry => ({ series: name, entry })),
      );
  });

  readonly point = computed(() => (this.place()?.series === undefined ? undefined : this.chosen().at(0)));
  readonly position = computed(() => (this.point() ? [] : this.chosen()));

  protected configure(look: ChartLook): ChartConfiguration {
    const categories = this.categories();
    const chosen = this.chosen();
    const y = this.axis(look, this.yAxis(), this.showGridLines());
    const datasets = this.data().map(({ name, series }, index) => {
      const entries = categories.map(category => series.find(entry => entry.name === category));
      const color = look.color(this.colors()[index].value);
      const radius = entries.map(entry => (chosen.some(point => point.entry === entry) ? 8 : 4));
      return {
        label: name,
        data: entries.map(valueOf),
        borderColor: color,
        backgroundColor: color,
        borderWidth: 3,
        borderDash: this.dashed().includes(name) ? [5, 5] : [],
        pointBorderWidth: 0,
        pointRadius: radius,
        clip: false as const,
        // later series lie on top
        order: -index,
      };
    });
    return {
      type: 'line',
      data: { labels: [...categories], datasets },
      options: {
        events: ['click'],
        hover: { mode: null as never },
        onClick: event => this.onTap(event),
        layout: { autoPadding: false, padding: 10 },
        plugins: { tooltip: { enabled: false } },
        scales: {
          x: { ...this.axis(look, this.xAxis(), this.showGridLines()), offset: true },
          y: {
            ...y,
            // without an axis only the shape tells something
            beginAtZero: this.yAxis(),
            ticks: { ...y.ticks, maxTicksLimit: 5 },
            title: { display: !!this.yAxisLabel(), text: this.yAxisLabel(), color: look.text, font: look.font },
          },
        },
      },
    };
  }

  protected step(by: number): void {
    const names = this.categories();
    const name = names[names.indexOf(this.place()?.name ?? '') + by];
    this.choose(name === undefined ? undefined : { name });
  }

  private onTap({ x, y }: ChartEvent): void {
    const chart = this.chart!;
    const index = chart.scales['x'].getValueForPixel(x ?? 0) ?? 0;
    const name = this.categories()[index];
    const distances = this.data().map((_, set) => {
      const point = chart.getDatasetMeta(set).data[index];
      return chart.data.datasets[set].data[index] === null || !point
        ? Infinity
        : Math.hypot(point.x - x!, point.y - y!);
    });
    const nearest = Math.min(...distances);
    const series = nearest <= POINT_REACH ? this.data()[distances.lastIndexOf(nearest)].name : undefined;
    const isAgain = this.place()?.name === name && this.place()?.series === series;
    this.choose(isAgain ? undefined : { name, series });

    const point = this.point();
    if (point) {
      this.selected.emit(point);
    }
  }

  private choose(place: Place | undefined): void {
    if (this.chosen().length) {
      this.deactivate.emit(this.chosen());
    }
    this.place.set(place);
    if (this.chosen().length) {
      this.activate.emit(this.chosen());
    }
  }
}
