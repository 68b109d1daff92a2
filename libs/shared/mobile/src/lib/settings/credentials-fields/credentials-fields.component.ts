/*
 * Renders a heading and the two fields for a back office's user name and password. It owns neither
 * the values nor the saving: the fields are bound to the controls of the form that the parent
 * passes in, so what is typed is in the parent's form at once and no output is needed.
 */
import { ChangeDetectionStrategy, Component, input, signal } from '@angular/core';
import { CredentialsForm } from '@marlo/core/components/settings/backoffice-credentials.base';
import { MLM } from '@marlo/core/constants/firms/mlm';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { TextFieldComponent } from '../../common/text-field/text-field.component';
import { PasswordFieldComponent } from '../password-field/password-field.component';

/** The user name and the password of a back office. */
@Component({
  selector: 'credentials-fields',
  imports: [PasswordFieldComponent, TextFieldComponent, TranslationRootModule],
  template: `
    <h1>{{ mlm()?.backendName || 'back_office' | transloco }}</h1>
    <text-field
      kind="handle"
      [control]="form().controls.partner_system_username"
      [label]="'username' | transloco"
      [placeholder]="'username' | transloco"
    />
    <password-field
      fieldName="partner_system_password"
      [control]="form().controls.partner_system_password"
      [label]="'password' | transloco"
      [placeholder]="'password' | transloco"
      [(isShown)]="showCrestPassword"
    />
  `,
  styles: `
    @use 'mixins';

    :host {
      display: grid;
      gap: var(--space-4);
    }

    h1 {
      @include mixins.modal-heading;

      margin-top: var(--space-2);
      font-weight: var(--font-weight-bold);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CredentialsFieldsComponent {
  /**
   * Required, as the template reads both of its controls on the first rendering.
   */
  readonly form = input.required<CredentialsForm>();
  /**
   * Gives the heading its name. Where it is missing, or its backendName is empty, the key
   * 'back_office' is translated instead.
   */
  readonly mlm = input<MLM>();

  /**
   * Bound both ways to the password field, and false at first, so each new instance starts with
   * the password hidden.
   */
  protected readonly showCrestPassword = signal(false);
}
