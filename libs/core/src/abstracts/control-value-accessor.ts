import { Provider, Type, forwardRef, signal } from '@angular/core';
import { ControlValueAccessor, NG_VALUE_ACCESSOR } from '@angular/forms';

/** Base of the components that take part in forms. */
export abstract class AbstractControlValueAccessor<T = string> implements ControlValueAccessor {
  /** A signal, so that the control shows what the form writes. */
  private readonly held = signal<T | ''>('');

  onChange: (value: T | '') => void = () => {};
  onTouched: () => void = () => {};

  get _value(): T | '' {
    return this.held();
  }

  set _value(value: T | '') {
    this.held.set(value);
  }

  get value(): T | '' {
    return this._value;
  }

  set value(value: T | '') {
    if (value !== this._value) {
      this._value = value;
      this.onChange(value);
    }
  }

  /** What the form writes is handed straight back to it, changed or not. */
  writeValue(value: T | ''): void {
    this._value = value;
    this.onChange(value);
  }

  registerOnChange(fn: (value: T | '') => void): void {
    this.onChange = fn;
  }

  registerOnTouched(fn: () => void): void {
    this.onTouched = fn;
  }
}

/** Makes a component the form's control on its element. It may name itself: it is looked up when it is needed. */
export function MakeProvider(type: Type<unknown>): Provider {
  return { provide: NG_VALUE_ACCESSOR, useExisting: forwardRef(() => type), multi: true };
}
