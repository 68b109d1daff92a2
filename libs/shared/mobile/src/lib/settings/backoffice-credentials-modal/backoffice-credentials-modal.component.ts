/*
 * Shows the credentials fields in a modal whose layout brings the update button. The base class
 * holds the form and the saving; this class joins them to the layout.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { BackofficeCredentialsBase } from '@marlo/core/components/settings/backoffice-credentials.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../common/toast/toast.service';
import { CredentialsFieldsComponent } from '../credentials-fields/credentials-fields.component';

/**
 * The layout's callback starts the base's buttonFn, and saving.busy goes back to the layout as its
 * busy state.
 */
@Component({
  selector: 'backoffice-credentials-modal',
  imports: [CredentialsFieldsComponent, ModalLayoutComponent, TranslationRootModule],
  template: `
    <modal-layout [text]="'update' | transloco" [busy]="saving.busy()" (callback)="buttonFn()">
      <div class="screen"><credentials-fields [form]="form" [mlm]="mlm()" /></div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class BackofficeCredentialsModal extends BackofficeCredentialsBase {
  private readonly toastService = inject(ToastService);

  /**
   * The base hands over the message, and it reaches the toast unchanged.
   */
  protected showToast(message: string): void {
    this.toastService.show(message);
  }
}
