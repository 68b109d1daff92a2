import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  OnChanges,
  SimpleChanges,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '@marlo/ui-kit-web/abstracts/labelled-control';

/** One radio button, for screens that lay out their radios themselves. */
@Component({
  selector: 'marlo-radio',
  template: `
    <label class="component__label" [class.component__label--disabled]="disabled()">
      <input
        #radio
        type="radio"
        class="component__radio"
        [attr.name]="name()"
        [attr.aria-label]="ariaLabel()"
        [checked]="isPicked()"
        [disabled]="disabled()"
        (change)="pick()"
      />
      {{ label() }}
    </label>
  `,
  styleUrl: './marlo-radio.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(MarloRadioComponent)],
  host: { '(document:change)': 'followGroup()' },
})
export class MarloRadioComponent<T> extends LabelledControl<T> implements OnChanges {
  /** Radios of one name are a group. */
  readonly name = input<string>();
  /** The value that it stands for. */
  readonly option = input<T>();
  /** Shows it as picked, for screens without a form; nothing is reported. */
  readonly checked = input<boolean>();
  readonly disabled = input(false);

  protected readonly isPicked = signal(false);
  private readonly radio = viewChild.required<ElementRef<HTMLInputElement>>('radio');
  private wasWritten = false;

  ngOnChanges({ checked, option }: SimpleChanges): void {
    if (checked) {
      this.isPicked.set(!!this.checked());
    } else if (option && this.wasWritten) {
      this.writeValue(this.value);
    }
  }

  override writeValue(value: T | ''): void {
    super.writeValue(value);
    this.wasWritten = true;
    this.isPicked.set(value === this.option());
  }

  /** Reports also a value that it holds already: the form doesn't tell it when another radio is picked. */
  protected pick(): void {
    const option = this.option() as T;
    this.writeValue(option);
    this.onChange(option);
    this.valueChanged.emit(option);
  }

  /** The browser clears a radio without an event of its own. */
  protected followGroup(): void {
    this.isPicked.set(this.radio().nativeElement.checked);
  }
}
