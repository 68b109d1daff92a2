/*
 * Wraps one text field in a form, so that the browser's own submit on Enter becomes the `entered`
 * output. The default submit is prevented, as it would reload the page. The parent owns the
 * control, does the saving and passes back the key of an error, which is shown below the field.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { FormControl } from '@angular/forms';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ErrorMessageComponent } from '@marlo/ui-kit/error-message/error-message.component';
import { TextFieldComponent } from '../../../common/text-field/text-field.component';

/** A folder's name, and why it wasn't saved. */
@Component({
  selector: 'folder-name-field',
  imports: [ErrorMessageComponent, TextFieldComponent, TranslationRootModule],
  template: `
    <!-- the Enter which confirms a Japanese word submits no form -->
    <form (submit)="$event.preventDefault(); entered.emit()">
      <text-field
        isRequired
        kind="sentence"
        [control]="control()"
        [label]="label()"
        [maxLength]="maxLength()"
        [placeholder]="'content_category.message.category-name-placeholder' | transloco"
        [messages]="{
          required: 'content_category.message.name_required',
          maxlength: 'content_category.message.name_too_long',
        }"
        (focusin)="selectProposal($event)"
      />
    </form>
    <error-message [message]="errorKey() | transloco" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-3);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class FolderNameFieldComponent {
  readonly control = input.required<FormControl<string>>();
  readonly label = input.required<string>();
  readonly errorKey = input('');
  readonly maxLength = input<number>();

  /**
   * Carries no value; the parent reads the name from the control that it passed in.
   */
  readonly entered = output<void>();

  /** The first letter typed replaces the name that the field came with. */
  protected selectProposal({ target }: Event): void {
    // Typing ends the pristine state, so coming back to the field later leaves the cursor and the
    // typed name alone. A value set from code keeps it pristine and still gets selected.
    if (this.control().pristine) {
      (target as HTMLInputElement).select();
    }
  }
}
