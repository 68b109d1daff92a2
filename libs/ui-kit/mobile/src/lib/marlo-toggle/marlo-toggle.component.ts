import { ChangeDetectionStrategy, Component, Input } from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '../abstracts/labelled-control';

/** An on/off switch. */
@Component({
  selector: 'marlo-toggle',
  templateUrl: './marlo-toggle.component.html',
  styleUrl: './marlo-toggle.component.scss',
  providers: [MakeProvider(MarloToggleComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloToggleComponent extends LabelledControl<boolean> {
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
