import { ChangeDetectionStrategy, Component, Input, input } from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '../abstracts/labelled-control';

/** Picks a number from a range. The form sees every step of the way, `valueChanged` only where the thumb is let go. */
@Component({
  selector: 'marlo-slider',
  templateUrl: './marlo-slider.component.html',
  styleUrl: './marlo-slider.component.scss',
  providers: [MakeProvider(MarloSliderComponent)],
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloSliderComponent extends LabelledControl<number> {
  readonly min = input(0);
  readonly max = input(100);
  readonly step = input(1);
  readonly disabled = input(false);
  readonly showOutput = input(true);

  /** The value, for screens without a form. */
  @Input()
  override get _value(): number | '' {
    return super._value;
  }

  override set _value(value: number | '') {
    super._value = value;
  }

  /** Without a value, the thumb waits at the start. */
  protected get position(): number {
    return typeof this.value === 'number' ? this.value : this.min();
  }

  protected get filledPercent(): number {
    const range = this.max() - this.min();
    return range > 0 ? ((this.position - this.min()) * 100) / range : 0;
  }
}
