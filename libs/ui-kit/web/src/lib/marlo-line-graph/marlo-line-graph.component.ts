import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { TranslocoDecimalPipe } from '@jsverse/transloco-locale';
import { LineGraphBase } from '@marlo/ui-kit-web/marlo-line-graph/marlo-line-graph.base';

/** Draws series of numbers over shared periods. It fills its place, which must have a height. */
@Component({
  selector: 'marlo-line-graph',
  imports: [TranslocoDecimalPipe],
  templateUrl: './marlo-line-graph.component.html',
  styleUrl: './marlo-line-graph.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloLineGraphComponent extends LineGraphBase {
  /** Dashes the second, fourth … line. */
  readonly dashedOddLine = input(false);

  /** The periods are those of the first series: without them, nothing is drawn. */
  protected readonly drawnData = computed(() => (this.data()?.[0]?.series.length ? this.data() : []));

  isNumber(value: unknown): value is number {
    return typeof value === 'number';
  }
}
