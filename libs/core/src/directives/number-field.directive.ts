import { Directive, ElementRef, booleanAttribute, forwardRef, inject, input } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';
import { numberInField, readNumber } from '../utils/numbers';

/**
 * A field for a number in the notation of the user's language. Its form control holds the number: null where the field
 * is empty, NaN where it isn't clear what is meant.
 */
@Directive({
  selector: 'input[numberField]',
  providers: [{ provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => NumberFieldDirective), multi: true }],
  host: { autocomplete: 'off', '(input)': 'read()', '(blur)': 'leave()' },
})
export class NumberFieldDirective implements ControlValueAccessor {
  private readonly element = inject<ElementRef<HTMLInputElement>>(ElementRef).nativeElement;

  /** Always with two decimals. */
  readonly isAmount = input(false, { transform: booleanAttribute });

  private report: (value: number | null) => void = () => {};
  private touch: () => void = () => {};

  writeValue(value: number | string | null): void {
    this.element.value = numberInField(value, this.isAmount() ? 2 : 0);
  }

  registerOnChange(report: typeof this.report): void {
    this.report = report;
  }

  registerOnTouched(touch: typeof this.touch): void {
    this.touch = touch;
  }

  setDisabledState(isDisabled: boolean): void {
    this.element.disabled = isDisabled;
  }

  protected read(): void {
    this.report(this.element.value.trim() ? readNumber(this.element.value) : null);
  }

  /** Shows how the number was understood. */
  protected leave(): void {
    const value = readNumber(this.element.value);
    if (!Number.isNaN(value)) {
      this.writeValue(value);
    }
    this.touch();
  }
}
