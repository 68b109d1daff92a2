/*
 * Asks before a folder is deleted and stays open with a message if that fails. The inherited part
 * supplies the folder, the deletion, the busy state and the error key, to which the template
 * binds. This class adds the mobile side, which is the toast and the answer to the opener.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { DeleteContentFolderModalBaseComponent } from '@marlo/core/components/content/editing/delete-content-folder-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ErrorMessageComponent } from '@marlo/ui-kit/error-message/error-message.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';

/**
 * The error message is rendered only while there is a key, so the dialog starts without one. Both
 * the cancel button and the action button go through the layout's outputs.
 */
@Component({
  selector: 'marlo-delete-content-folder-modal',
  imports: [ErrorMessageComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      actionButtonType="danger"
      [title]="'delete_category' | transloco"
      cancelButtonType="brand"
      [text]="'delete' | transloco"
      [cancelText]="'cancel' | transloco"
      [showCloseButton]="false"
      [busy]="saving.busy()"
      (callback)="deleteContentFolder()"
      (cancelledCallback)="closeModal()"
    >
      <div class="screen">
        <p class="screen__lead">
          {{ 'delete-content-category-modal.message' | transloco: { categoryName: contentFolder().name } }}
          <b>{{ 'cannot-be-undone' | transloco }}</b>
        </p>
        @if (errorMessage.key(); as key) {
          <error-message [message]="key | transloco" />
        }
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class DeleteContentFolderModalComponent extends DeleteContentFolderModalBaseComponent {
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);
  private readonly toastService = inject(ToastService);

  displaySuccessMessage(): void {
    this.toastService.show(translate('content_category.message.delete_success'));
  }

  /**
   * The cancel button passes nothing and so answers false. The action sheet that opened this
   * dialog waits for the answer and closes itself with it, so true must be kept for a folder that
   * is really gone.
   */
  closeModal(deleted = false): void {
    this.ownModal.dismiss(deleted);
  }
}
