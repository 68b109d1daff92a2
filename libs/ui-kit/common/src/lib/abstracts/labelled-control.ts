import { Directive, input, output } from '@angular/core';
import { AbstractControlValueAccessor } from '@marlo/core/abstracts/control-value-accessor';
import { uniqueId } from './unique-id';

/** Base of the kit's form controls, which their text names. */
@Directive()
export abstract class LabelledControl<T> extends AbstractControlValueAccessor<T> {
  readonly label = input<string>();
  /** Names the control where its text stands elsewhere. */
  readonly ariaLabel = input<string>();

  readonly valueChanged = output<T>();

  protected readonly labelId = uniqueId('label');

  /** The form knows what it writes: told of it again, it would count as changed by the user. */
  override writeValue(value: T | ''): void {
    this._value = value;
  }
}
