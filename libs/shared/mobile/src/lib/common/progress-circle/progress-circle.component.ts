import {
  ChangeDetectionStrategy,
  Component,
  OnInit,
  booleanAttribute,
  computed,
  input,
  linkedSignal,
} from '@angular/core';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { formatNumber } from '@marlo/core/utils/numbers';

/** The back office sends some figures as text. */
type Figure = number | string | null | undefined;

/** The same in every language. */
const THRESHOLDS = { points: 1000, or: 'or', groupPoints: 10_000 };

function toNumber(figure: Figure): number {
  return Number(figure) || 0;
}

/** How far a figure has come towards its target, as a ring around the numbers. */
@Component({
  selector: 'progress-circle',
  imports: [TranslationRootModule],
  templateUrl: './progress-circle.component.html',
  styleUrl: './progress-circle.component.scss',
  host: { '[style.width]': 'width()', '[style.height]': 'height()', '[class.thin]': 'isThinBorder()' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ProgressCircleComponent implements OnInit {
  readonly done = input<Figure>(0);
  readonly total = input<Figure>(1);
  /** The ring's colour. Read once. */
  readonly background = input<string | null>();
  readonly showProgress = input(true, { transform: booleanAttribute });
  readonly inlineProgress = input(false, { transform: booleanAttribute });
  readonly hideDenominator = input(false, { transform: booleanAttribute });
  readonly denominatorLabel = input<string | null | undefined>('');
  readonly showPercent = input(false, { transform: booleanAttribute });
  readonly subTitle = input<string | null>();
  /** Takes the place of the numbers, if it loads. */
  readonly img = input<string | null>();
  /** Shows the two fixed thresholds in place of the numbers. */
  readonly displayOnly = input(false, { transform: booleanAttribute });
  readonly width = input('130px');
  readonly height = input('130px');
  readonly isThinBorder = input(false, { transform: booleanAttribute });

  protected readonly THRESHOLDS = THRESHOLDS;
  protected readonly formatNumber = formatNumber;
  protected backgroundColor = '';
  protected readonly picture = linkedSignal(() => this.img());

  /** 0 to 100, rounded down: the ring closes only when the target is reached. */
  protected readonly progress = computed(() => {
    const total = toNumber(this.total());
    return total > 0 ? Math.floor((Math.min(Math.max(toNumber(this.done()), 0), total) * 100) / total) : 0;
  });
  protected readonly isInline = computed(() => this.showProgress() && this.inlineProgress());
  protected readonly formatDone = computed(() => formatNumber(toNumber(this.done())));
  protected readonly formatOfTotal = computed(() => {
    const total = toNumber(this.total());
    return this.hideDenominator() ? '' : `${this.isInline() ? '/' : 'of '}${total ? formatNumber(total) : '?'}`;
  });

  ngOnInit(): void {
    this.backgroundColor = this.background() || 'var(--success)';
  }

  /** May be more than 100. */
  protected getPercentage(done: Figure, total: Figure): number {
    return toNumber(total) ? Math.round((toNumber(done) * 100) / toNumber(total)) : 0;
  }

  /** On a move, not on the touch itself: that would also swallow a tap on the card around the ring. */
  protected preventScroll(event: Event): void {
    event.preventDefault();
    event.stopImmediatePropagation();
  }
}
