import { ChangeDetectionStrategy, Component, computed, linkedSignal } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { GraphSeries } from '@marlo/ui-kit/marlo-line-graph/graph-geometry';
import { LineGraphBase } from '@marlo/ui-kit/marlo-line-graph/marlo-line-graph.base';

/** Draws series of numbers over shared categories. It fills its place, which must have a height. */
@Component({
  selector: 'marlo-line-graph',
  imports: [TranslocoDecimalPipe],
  templateUrl: './marlo-line-graph.component.html',
  styleUrl: './marlo-line-graph.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloLineGraphComponent extends LineGraphBase {
  /** Without data, what was drawn before stays. */
  protected readonly drawnData = linkedSignal<readonly GraphSeries[], readonly GraphSeries[]>({
    source: this.data,
    computation: (data, previous) => (data?.[0]?.series.length ? data : (previous?.value ?? [])),
  });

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
}
