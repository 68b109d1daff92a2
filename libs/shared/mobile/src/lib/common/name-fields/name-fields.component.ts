/*
 * Lays out two required text fields whose form controls are created and owned by the parent.
 * Nothing is stored here, so the parent reads the values and their validity from its own controls.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TextFieldComponent } from '../text-field/text-field.component';

/** A form's first and last name. */
@Component({
  selector: 'name-fields',
  imports: [TextFieldComponent, TranslationRootModule],
  template: `
    <text-field
      isRequired
      [control]="first()"
      [label]="'first_name' | transloco"
      [messages]="{ required: 'first_name_is_required' }"
    />
    <text-field
      isRequired
      [control]="last()"
      [label]="'last_name' | transloco"
      [messages]="{ required: 'last_name_is_required' }"
    />
  `,
  styles: `
    @use 'form';

    :host {
      @extend .field-row;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NameFieldsComponent {
  /**
   * Being a required input, it must be bound wherever the tag is used, or the template does not
   * compile. The same goes for `last`.
   */
  readonly first = input.required<FormControl<string>>();
  readonly last = input.required<FormControl<string>>();
}
