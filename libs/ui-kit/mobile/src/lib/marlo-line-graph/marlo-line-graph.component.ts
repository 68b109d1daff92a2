import {
  ChangeDetectionStrategy,
  Component,
  DestroyRef,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  linkedSignal,
  signal,
  viewChild,
} from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { uniqueId } from '../abstracts/unique-id';
import {
  GraphLayout,
  GraphSeries,
  calcGraph,
  calcMaxAxis,
  createCurve,
  createCurveHighlight,
  createHighlightLine,
  createLine,
} from './graph-geometry';

const POINT_NAMES = [202101, 202102, 202103, 202104];
const sample = (name: string, values: (number | null)[]): GraphSeries => ({
  name,
  series: values.map((value, index) => ({ name: POINT_NAMES[index], value })),
});
const SAMPLE_DATA = [
  sample('Cats', [5, 0, 580, null]),
  sample('Dogs', [220, 155, 510, 424]),
  sample('Mice', [20, 430, 53, 110]),
];

/** The width of a letter, as a part of the text's size. */
const LETTER_WIDTH = 0.62;

/** Draws series of numbers over shared categories. It fills its place, which must have a height. */
@Component({
  selector: 'marlo-line-graph',
  imports: [TranslocoDecimalPipe],
  templateUrl: './marlo-line-graph.component.html',
  styleUrl: './marlo-line-graph.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloLineGraphComponent {
  readonly data = input<readonly GraphSeries[]>(SAMPLE_DATA);
  readonly colors = input<readonly string[]>(['#D7918C', '#FCD58E', '#9B90BE']);
  readonly curved = input(true);
  readonly lineWidth = input(2);
  readonly rotateLabelsX = input(false);
  readonly rotateLabelsY = input(false);
  readonly maxDecimalPlaces = input(0);
  readonly minDecimalPlaces = input(0);
  readonly labelX = input('');
  readonly labelY = input('');

  private readonly plot = viewChild.required<ElementRef<HTMLElement>>('plot');

  /** The size of the plot, without its labels. */
  readonly width = signal(0);
  readonly height = signal(0);
  private readonly textSize = signal(12);

  /** The series and the point of the open tooltip, as "0,2". */
  readonly showTooltip = signal('');

  /** Without data, what was drawn before stays. */
  private readonly drawnData = linkedSignal<readonly GraphSeries[], readonly GraphSeries[]>({
    source: this.data,
    computation: (data, previous) => (data?.[0]?.series.length ? data : (previous?.value ?? [])),
  });
  protected readonly layout = computed<GraphLayout | undefined>(() => {
    const data = this.drawnData();
    return data.length && this.width() && this.height()
      ? calcGraph(data, calcMaxAxis(data).n, this.width(), this.height())
      : undefined;
  });

  private readonly gradientId = uniqueId('gradient');
  protected readonly lines = computed(() =>
    (this.layout()?.parsedData ?? []).map((spots, index) => {
      const { name, series } = this.drawnData()[index];
      return {
        name,
        path: this.curved() ? createCurve(spots) : createLine(spots),
        area: this.curved() ? createCurveHighlight(spots) : createHighlightLine(spots),
        color: this.colors()[index],
        gradientId: `${this.gradientId}-${index}`,
        spots: spots.map(spot => ({ ...spot, key: `${index},${spot.index}`, point: series[spot.index] })),
      };
    }),
  );
  protected readonly decimals = computed(() => ({
    minimumFractionDigits: this.minDecimalPlaces(),
    maximumFractionDigits: Math.max(this.minDecimalPlaces(), this.maxDecimalPlaces()),
  }));

  /** Small scales round two lines to the same number; then only the ends tell it. */
  protected readonly valueLabels = computed(() =>
    (this.layout()?.y ?? []).filter(
      ([, value], row, ticks) =>
        row === ticks.length - 1 || (row === 0 ? value > 0 : ticks.filter(tick => tick[1] === value).length === 1),
    ),
  );
  /** As many as have room, the last one always. */
  protected readonly categoryLabels = computed(() => {
    const { x = [], xOffset = 0 } = this.layout() ?? {};
    const room = this.textSize() * (this.rotateLabelsX() ? 1.5 : this.categoryWidth() + 0.75);
    const step = xOffset ? Math.ceil(room / xOffset) : 1;
    return x.filter((_, index) => (x.length - 1 - index) % step === 0);
  });

  /** The widths of the longest labels, in text sizes. */
  protected readonly categoryWidth = computed(
    () => LETTER_WIDTH * Math.max(0, ...(this.drawnData()[0]?.series ?? []).map(({ name }) => String(name).length)),
  );
  protected readonly valueWidth = computed(() => {
    const digits = String(calcMaxAxis(this.drawnData()).maxValue).length;
    const separators = Math.floor((digits - 1) / 3);
    return LETTER_WIDTH * (digits + separators + (this.minDecimalPlaces() && this.minDecimalPlaces() + 1));
  });

  constructor() {
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const plot = this.plot().nativeElement;
      const observer = new ResizeObserver(([{ contentRect }]) => {
        this.width.set(contentRect.width);
        this.height.set(Math.round(contentRect.height));
        this.textSize.set(parseFloat(getComputedStyle(plot).fontSize));
      });
      observer.observe(plot);
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }
}
