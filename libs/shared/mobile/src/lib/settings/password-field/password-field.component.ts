/*
 * Draws one labelled password input with a checkbox that switches it between hidden and readable
 * text. The form control belongs to the host and is bound directly, so the value and its
 * validation stay there. The checkbox writes to isShown alone, which in turn picks the input's
 * type.
 */
import { ChangeDetectionStrategy, Component, input, model } from '@angular/core';
import { FormControl, FormsModule, ReactiveFormsModule } from '@angular/forms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { uniqueId } from '@marlo/ui-kit/abstracts/unique-id';
import { MarloCheckboxComponent } from '@marlo/ui-kit/marlo-checkbox/marlo-checkbox.component';

/** A password, and the box that shows it. */
@Component({
  selector: 'password-field',
  imports: [FormsModule, MarloCheckboxComponent, ReactiveFormsModule, TranslationRootModule],
  template: `
    <label class="field__label" [for]="id">{{ label() }}</label>
    <input
      class="field__control"
      autocapitalize="none"
      autocorrect="off"
      spellcheck="false"
      [id]="id"
      [formControl]="control()"
      [type]="isShown() ? 'text' : 'password'"
      [placeholder]="placeholder()"
      [attr.name]="fieldName()"
      [attr.autocomplete]="autocomplete()"
    />
    <!-- eslint-disable-next-line @angular-eslint/template/label-has-associated-control -- the kit's box holds it -->
    <label class="component__show">
      <marlo-checkbox id="showUserPassword" [(ngModel)]="isShown" [ngModelOptions]="{ standalone: true }" />
      {{ 'show_password' | transloco }}
    </label>
  `,
  styles: `
    @use 'field';

    :host {
      @extend .field;
    }

    .component__show {
      display: flex;
      align-items: center;
      align-self: flex-start;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PasswordFieldComponent {
  readonly control = input.required<FormControl<string>>();
  readonly fieldName = input.required<string>();
  readonly label = input.required<string>();
  readonly placeholder = input('');
  readonly autocomplete = input<'new-password' | 'off'>('off');
  /**
   * Starts hidden. As a model it can be bound both ways, so a host can show or hide several fields
   * together. The checkbox is standalone in the template, which keeps it from registering as a
   * control of a surrounding form.
   */
  readonly isShown = model(false);

  /**
   * Made once for each instance, so the label keeps pointing at its own input when two of these
   * fields share a page.
   */
  protected readonly id = uniqueId('password');
}
