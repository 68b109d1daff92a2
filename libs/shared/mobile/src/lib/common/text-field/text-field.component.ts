import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { debounceTime, map, merge, startWith, tap } from 'rxjs';
import { ShortTextDirective } from '@marlo/core/directives/short-text.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { follow } from '@marlo/core/utils/follow';
import { uniqueId } from '@marlo/ui-kit/abstracts/unique-id';

/** Who rests this long may be wondering why the form's button is still off. */
const REST_MS = 1500;

const KEYBOARDS = {
  text: { type: 'text', mode: 'text', capitals: 'words' },
  sentence: { type: 'text', mode: 'text', capitals: 'sentences' },
  handle: { type: 'text', mode: 'url', capitals: 'none' },
  email: { type: 'email', mode: 'email', capitals: 'none' },
  phone: { type: 'tel', mode: 'tel', capitals: 'none' },
  digits: { type: 'text', mode: 'numeric', capitals: 'none' },
};

/** One line of a form. What is wrong with it shows once the user has left it, or has stopped typing. */
@Component({
  selector: 'text-field',
  imports: [ReactiveFormsModule, ShortTextDirective, TranslationRootModule],
  template: `
    <label class="field__label" [for]="id">
      {{ label() }}
      @if (isRequired()) {
        <span aria-hidden="true">*</span>
      }
    </label>
    <input
      shortText
      class="field__control"
      autocomplete="off"
      autocorrect="off"
      spellcheck="false"
      [id]="id"
      [formControl]="control()"
      [type]="keyboard().type"
      [attr.inputmode]="keyboard().mode"
      [attr.autocapitalize]="keyboard().capitals"
      [attr.placeholder]="placeholder()"
      [attr.maxlength]="maxLength()"
      [attr.aria-required]="isRequired()"
      [attr.aria-invalid]="!!error()"
      [attr.aria-describedby]="error() && id + '-error'"
    />
    @if (error(); as error) {
      <p class="field__error" role="alert" [id]="id + '-error'">{{ error.key | transloco: error.details }}</p>
    }
  `,
  styles: `
    @use 'field';

    :host {
      @extend .field;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class TextFieldComponent {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();
  readonly kind = input<keyof typeof KEYBOARDS>('text');
  readonly placeholder = input<string>();
  readonly maxLength = input<number>();
  readonly isRequired = input(false, { transform: booleanAttribute });
  /** A text key for each of the control's errors, the most telling first. It gets the error's details. */
  readonly messages = input<Record<string, string>>({});

  protected readonly id = uniqueId('field');
  protected readonly keyboard = computed(() => KEYBOARDS[this.kind()]);

  private readonly shownErrors = follow(this.control, control =>
    merge(
      control.events,
      control.valueChanges.pipe(
        debounceTime(REST_MS),
        tap(() => control.dirty && control.markAsTouched()),
      ),
    ).pipe(
      startWith(null),
      map(() => (control.touched ? control.errors : null)),
    ),
  );
  protected readonly error = computed(() => {
    const errors = this.shownErrors();
    const found = Object.entries(this.messages()).find(([name]) => errors?.[name]);
    return found && { key: found[1], details: { ...errors![found[0]] } };
  });
}
