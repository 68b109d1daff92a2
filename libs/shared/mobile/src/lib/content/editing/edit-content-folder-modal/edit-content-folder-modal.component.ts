/*
 * Renames a folder in a modal with a single field. The inherited part holds the control, its
 * length limit, the busy state, the error key and the saving. The action button and the Enter key
 * in the field both lead to updateContentFolder, so the two can't behave differently. This class
 * supplies the toast and the closing.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { EditContentFolderModalBaseComponent } from '@marlo/core/components/content/editing/edit-content-folder-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';
import { FolderNameFieldComponent } from '../folder-name-field/folder-name-field.component';

@Component({
  selector: 'marlo-edit-content-folder-modal',
  imports: [FolderNameFieldComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [theme]="theme"
      [title]="'edit_category' | transloco"
      [text]="'update' | transloco"
      [busy]="isLoading()"
      (callback)="updateContentFolder()"
    >
      <div class="screen">
        <folder-name-field
          [control]="folderName"
          [label]="'content_category.message.edit_category_label' | transloco"
          [errorKey]="errorMessage.key()"
          [maxLength]="maxLength"
          (entered)="updateContentFolder()"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class EditContentFolderModalComponent extends EditContentFolderModalBaseComponent {
  /**
   * Answers nothing: the action sheet closes before this modal opens and doesn't wait for a
   * result.
   */
  readonly ownModal = inject<OwnModal<void>>(OwnModal);
  private readonly toastService = inject(ToastService);

  protected readonly theme = ModalColourTheme.Content;

  displaySuccessMessage(): void {
    this.toastService.show(translate('content_category.message.update_success'));
  }

  /**
   * Takes no flag, unlike its counterpart in the delete dialog, since no opener has to tell a
   * rename from a cancel.
   */
  closeModal(): void {
    this.ownModal.dismiss();
  }
}
