import { Directive, Input } from '@angular/core';
import { LabelledControl } from '../abstracts/labelled-control';

/** An on/off switch. */
@Directive()
export abstract class ToggleBase extends LabelledControl<boolean> {
  /** The state, for screens without a form. */
  @Input()
  override get _value(): boolean | '' {
    return super._value;
  }

  override set _value(value: boolean | '') {
    super._value = value;
  }

  protected change(box: HTMLInputElement): void {
    this.value = box.checked;
    this.valueChanged.emit(box.checked);
    // the listener may have decided otherwise
    box.checked = !!this.value;
  }
}
