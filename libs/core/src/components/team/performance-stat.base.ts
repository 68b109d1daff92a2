import { Directive, booleanAttribute, computed, input, signal } from '@angular/core';
import { Figure, getPercentage } from '../../utils/percentage';
import { formatNumber } from '../../utils/numbers';

/** One figure with its title, and its change against an earlier one. */
@Directive({ host: { '[attr.title]': 'null' } })
export abstract class PerformanceStatBaseComponent {
  readonly currentValue = input<Figure>();
  readonly previousValue = input<Figure>();
  readonly title = input('');
  readonly tooltipTitle = input('');
  readonly tooltipContent = input('');
  /** Shows and compares the whole-number parts. */
  readonly rounded = input(false, { transform: booleanAttribute });
  /** Of a rounded value; it shows without decimals either way. */
  readonly noDecimals = input(false, { transform: booleanAttribute });

  readonly showTooltip = signal(false);

  protected readonly shownValue = computed(() => {
    const value = this.currentValue() || 0;
    return this.isNumber(value) ? formatNumber(this.compared(value) || 0) : value;
  });
  /** In percent; there is none against nothing. */
  protected readonly change = computed(() => {
    const [current, previous] = [this.currentValue(), this.previousValue()];
    return Number(current) && this.compared(previous)
      ? getPercentage(this.compared(current), this.compared(previous))
      : undefined;
  });

  getFloor(value: Figure): string {
    return Math.trunc(Number(value)).toFixed(this.noDecimals() ? 0 : 2);
  }

  isNumber(value: Figure): value is number {
    return typeof value === 'number';
  }

  private compared(value: Figure): number {
    return Number(this.rounded() ? this.getFloor(value) : value);
  }
}
