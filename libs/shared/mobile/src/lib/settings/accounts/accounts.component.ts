/*
 * Shows the fields for the back office's credentials with an update button below them. The form,
 * the mlm, the busy state and the button's handler come from the base class; this class adds the
 * layout and the way a message is shown. The fields write into the form of the base, so the button
 * passes no values.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BackofficeCredentialsBase } from '@marlo/core/components/settings/backoffice-credentials.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { PrimaryButtonComponent } from '../../common/primary-button/primary-button.component';
import { ToastService } from '../../common/toast/toast.service';
import { CredentialsFieldsComponent } from '../credentials-fields/credentials-fields.component';

/** The back office's credentials as a block that a screen can place. */
@Component({
  selector: 'accounts',
  imports: [CredentialsFieldsComponent, PrimaryButtonComponent, TranslationRootModule],
  template: `
    <credentials-fields [form]="form" [mlm]="mlm()" />
    <primary-button [text]="'update' | transloco" [busy]="saving.busy()" (onClick)="buttonFn()" />
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AccountsComponent extends BackofficeCredentialsBase {
  private readonly toastService = inject(ToastService);

  /**
   * Shows the text as it comes, so a key has to be translated before it gets here.
   */
  protected showToast(message: string): void {
    this.toastService.show(message);
  }
}
