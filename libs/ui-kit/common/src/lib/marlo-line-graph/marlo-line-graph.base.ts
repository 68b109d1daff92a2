/*
 * Measures the plot element and turns the series into paths, spots and label widths for a
 * subclass's template. After the first render, a resize observer writes the plot's size and text
 * size. The layout follows from that size and the drawn data, and the lines follow from the
 * layout. Until there is both data and a size other than zero, the layout is undefined and there
 * are no lines. A subclass must supply drawnData, and its template an element marked #plot.
 */
import {
  DestroyRef,
  Directive,
  ElementRef,
  afterNextRender,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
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

/**
 * Names are looked up by position, so a sample with a fifth value would need a fifth name here.
 */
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
@Directive()
export abstract class LineGraphBase {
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
  /** Bands of the grid. */
  readonly rows = input(3);

  /**
   * Required, so reading it before the view exists throws; the constructor therefore waits for a
   * render.
   */
  private readonly plot = viewChild.required<ElementRef<HTMLElement>>('plot');

  /** The size of the plot, without its labels. */
  readonly width = signal(0);
  readonly height = signal(0);
  protected readonly textSize = signal(12);

  /** The series and the point of the open tooltip, as "0,2". */
  readonly showTooltip = signal('');

  /**
   * If this reads signals, as a computed or an input does, the layout and the lines follow its
   * changes.
   */
  protected abstract readonly drawnData: () => readonly GraphSeries[];
  protected readonly layout = computed<GraphLayout | undefined>(() => {
    const data = this.drawnData();
    return data.length && this.width() && this.height()
      ? calcGraph(data, calcMaxAxis(data).n, this.width(), this.height(), this.rows())
      : undefined;
  });

  /**
   * Ids count for the whole document, so each series adds its index to tell its gradient from the
   * others.
   */
  private readonly gradientId = uniqueId('gradient');
  protected readonly lines = computed(() =>
    (this.layout()?.parsedData ?? []).map((spots, index) => {
      // The layout keeps the order of the series, so the index finds the source again. Points are
      // found by spot.index, as missing values leave no spot and shift the positions. The key has
      // the form that showTooltip holds.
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
  /**
   * Intl number formatting throws a RangeError for a minimum above the maximum, so 2 and 0 become
   * 2 and 2.
   */
  protected readonly decimals = computed(() => ({
    minimumFractionDigits: this.minDecimalPlaces(),
    maximumFractionDigits: Math.max(this.minDecimalPlaces(), this.maxDecimalPlaces()),
  }));

  /** The widths of the longest labels, in text sizes. */
  protected readonly categoryWidth = computed(
    () => LETTER_WIDTH * Math.max(0, ...(this.drawnData()[0]?.series ?? []).map(({ name }) => String(name).length)),
  );
  /**
   * For 1234.5, rounded up to 1235, 4 digits and 1 separator give 5 * 0.62 = 3.1. Two fixed
   * decimals and their point add 3 letters, for 4.96.
   */
  protected readonly valueWidth = computed(() => {
    const digits = String(calcMaxAxis(this.drawnData()).maxValue).length;
    const separators = Math.floor((digits - 1) / 3);
    return LETTER_WIDTH * (digits + separators + (this.minDecimalPlaces() && this.minDecimalPlaces() + 1));
  });

  constructor() {
    // Fetched here because inject() does not work in the later callback.
    const destroyRef = inject(DestroyRef);
    afterNextRender(() => {
      const plot = this.plot().nativeElement;
      const observer = new ResizeObserver(([{ contentRect }]) => {
        this.width.set(contentRect.width);
        this.height.set(Math.round(contentRect.height));
        this.textSize.set(parseFloat(getComputedStyle(plot).fontSize));
      });
      // Observing also reports the current size once, which sets the first width and height.
      observer.observe(plot);
      destroyRef.onDestroy(() => observer.disconnect());
    });
  }
}
