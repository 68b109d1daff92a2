/*
 * Compares a current figure with a past one and shows the past figure, the signed change in per
 * cent and the earlier date. percentageChange holds the raw result, isNegative takes the direction
 * from it for both sign and style, and changeText turns it into text, or into an empty string that
 * hides the change.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { TranslocoDatePipe } from '@jsverse/transloco-locale';
import { formatNumber } from '@marlo/core/utils/numbers';

/** How a figure has changed since an earlier day. */
@Component({
  selector: 'up-down-from-past',
  imports: [TranslocoDatePipe],
  template: `
    @if (micro()) {
      <span>{{ pastNum() }}</span>
      @if (changeText(); as text) {
        <span class="component__change" [class.component__change--down]="isNegative()"
          ><i class="icon-arrow-right" aria-hidden="true"></i>{{ text }}</span
        >
      }
      @if (pastDate(); as date) {
        <span>{{ date | translocoDate: { day: 'numeric', month: 'short' } }}</span>
      }
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      justify-content: center;
      gap: 0 var(--space-2);
      color: var(--text-secondary);
      font-size: var(--font-size-xs);
    }

    .component__change {
      display: flex;
      align-items: center;
      gap: 2px;
      color: var(--success);
      font-weight: var(--font-weight-bold);

      i {
        rotate: -45deg;
      }

      &--down {
        color: var(--error);

        i {
          rotate: 45deg;
        }
      }
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UpDownFromPastComponent {
  readonly currentNum = input<number | null>();
  readonly pastNum = input<number | null>();
  readonly pastDate = input<string | Date | null>();
  /** Only this compact form shows anything. */
  readonly micro = input(false, { transform: booleanAttribute });

  /** No finite number against a zero, or where a figure is missing. */
  readonly percentageChange = computed(() => {
    // Number(null) is 0, so a missing current figure is made NaN, or it would look like a fall of
    // 100%. A null past figure may become 0, because dividing by it gives no finite number either.
    const [current, past] = [Number(this.currentNum() ?? NaN), Number(this.pastNum())];
    // a negative figure that rises has grown, too
    return ((current - past) / Math.abs(past)) * 100;
  });
  /**
   * From -50 to -25 the change is 25 / 50, so +50%, and this is false; for NaN it is false too.
   */
  readonly isNegative = computed(() => this.percentageChange() < 0);
  protected readonly changeText = computed(() => {
    // The sign is added separately from the size, so an unchanged figure gets a plus.
    const size = Math.abs(this.percentageChange());
    return Number.isFinite(size) ? `${this.isNegative() ? '-' : '+'}${formatNumber(size)}%` : '';
  });
}
