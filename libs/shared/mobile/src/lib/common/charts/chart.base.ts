import {
  DOCUMENT,
  DestroyRef,
  Directive,
  ElementRef,
  Signal,
  afterRenderEffect,
  computed,
  inject,
  input,
  signal,
  viewChild,
} from '@angular/core';
import type { Chart, ChartConfiguration } from 'chart.js';
import { ChartColor, ChartEntry, ChartGroup, valueOf } from './chart-data';
import { formatNumber } from '@marlo/core/utils/numbers';
import { appLocale } from '@marlo/core/utils/app-locale';
import { prefersReducedMotion } from '@marlo/core/utils/display-settings';

/** The theme as a canvas needs it, which knows neither tokens nor `rem`. */
export interface ChartLook {
  color(cssColor: string): string;
  text: string;
  grid: string;
  font: { family: string; size: number };
}

/** What all kinds of charts share: the canvas, the theme, the legend, and the figures as text. */
@Directive()
export abstract class ChartBase {
  private readonly host = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;

  /** What the chart shows, for those who can't see it. */
  readonly label = input.required<string>();
  /** Shows the legend, below the chart. */
  readonly legend = input(false);
  readonly animations = input(true);

  /** The figures, as they are read out. */
  protected abstract readonly groups: Signal<readonly ChartGroup[]>;
  protected abstract readonly colors: Signal<readonly ChartColor[]>;
  protected abstract configure(look: ChartLook): ChartConfiguration;

  protected readonly isEmpty = computed(() =>
    this.groups().every(({ series }) => series.every(entry => valueOf(entry) === null)),
  );
  /** The library couldn't be loaded: the figures show as text. */
  protected readonly failed = signal(false);
  protected chart?: Chart;

  private readonly canvas = viewChild<ElementRef<HTMLCanvasElement>>('canvas');
  private readonly library = signal<typeof Chart | undefined>(undefined);
  private readonly themeChanges = signal(0);

  constructor() {
    const themeWatch = new MutationObserver(() => this.themeChanges.update(count => count + 1));
    themeWatch.observe(inject(DOCUMENT).body, { attributeFilter: ['class'] });
    afterRenderEffect(() => this.draw());
    inject(DestroyRef).onDestroy(() => {
      themeWatch.disconnect();
      this.chart?.destroy();
    });
  }

  protected figure(entry: ChartEntry): string {
    const value = valueOf(entry);
    return value === null ? '–' : formatNumber(value, { maximumFractionDigits: 2 });
  }

  /** The settings that every axis starts from. */
  protected axis({ text, grid, font }: ChartLook, display: boolean, gridLines: boolean) {
    return {
      display,
      border: { display: false },
      grid: { display: gridLines, color: grid, drawTicks: false },
      ticks: { color: text, font, padding: 6, maxRotation: 0 },
    };
  }

  private draw(): void {
    const canvas = this.canvas()?.nativeElement;
    const Library = this.library();
    if (this.chart && this.chart.canvas !== canvas) {
      this.chart.destroy();
      this.chart = undefined;
    }
    if (!canvas || typeof CanvasRenderingContext2D === 'undefined') {
      return;
    }
    if (!Library) {
      import('./chart-library').then(
        ({ Chart }) => this.library.set(Chart),
        () => this.failed.set(true),
      );
      return;
    }

    const config = this.configure(this.look());
    const moves = this.animations() && !prefersReducedMotion();
    const options = {
      maintainAspectRatio: false,
      animation: moves && { duration: 300 },
      locale: appLocale(),
      ...config.options,
    };
    if (this.chart) {
      this.chart.data = config.data;
      this.chart.options = options;
      this.chart.update('none');
    } else {
      this.chart = new Library(canvas, { ...config, options });
    }
  }

  private look(): ChartLook {
    this.themeChanges();
    const style = getComputedStyle(this.host);
    const color = (css: string) => css.replace(/var\((--[\w-]+)\)/, (_, token) => style.getPropertyValue(token).trim());
    return {
      color,
      text: color('var(--text-secondary)'),
      grid: color('var(--item-border-light)'),
      font: { family: style.fontFamily, size: parseFloat(style.fontSize) },
    };
  }
}
