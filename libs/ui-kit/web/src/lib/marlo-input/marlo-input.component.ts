import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  effect,
  input,
  signal,
  viewChild,
} from '@angular/core';
import { MakeProvider } from '@marlo/core/abstracts/control-value-accessor';
import { LabelledControl } from '@marlo/ui-kit-web/abstracts/labelled-control';
import { uniqueId } from '@marlo/ui-kit-web/abstracts/unique-id';

export interface InputError {
  /** The message shows while this is set. */
  control: unknown;
  message: string;
}

/** A one-line field. The form sees every keystroke, `valueChanged` only finished edits; both get text, whatever the type. */
@Component({
  selector: 'marlo-input',
  templateUrl: './marlo-input.component.html',
  styleUrl: './marlo-input.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
  providers: [MakeProvider(MarloInputComponent)],
})
export class MarloInputComponent extends LabelledControl<string> {
  readonly placeholder = input('');
  readonly type = input<string>();
  readonly required = input(false);
  readonly disabled = input(false);
  readonly autocomplete = input('');
  readonly numberMin = input<number>();
  readonly numberMax = input<number>();
  readonly tiny = input(false);
  readonly invalid = input<readonly InputError[]>([]);
  /** Accepted, but not shown: messages come by `invalid`. */
  readonly errorText = input<string>();

  protected readonly wasLeft = signal(false);
  protected readonly hasError = computed(() => this.invalid().some(({ control }) => control));
  protected readonly errorsId = uniqueId('errors');
  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');

  constructor() {
    super();
    // a binding would write back what is typed, and so wipe a number that is half done, such as "1e"
    effect(() => {
      const field = this.field().nativeElement;
      const text = String(this.value ?? '');
      if (field.value !== text) {
        field.value = text;
      }
    });
  }
}
