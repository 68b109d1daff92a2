import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { AddContentFolderModalBaseComponent } from '@marlo/core/components/content/editing/add-content-folder-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { ModalColourTheme } from '../../../common/modal-layout/modal-colour-theme';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';
import { FolderNameFieldComponent } from '../folder-name-field/folder-name-field.component';

@Component({
  selector: 'marlo-add-content-folder-modal',
  imports: [ContentNamePipe, FolderNameFieldComponent, ModalLayoutComponent, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <modal-layout
      [theme]="theme"
      [title]="'add_new_category' | transloco"
      [text]="(content() ? 'content_category.message.save_and_move' : 'create') | transloco"
      [busy]="isLoading()"
      (callback)="createContentFolder()"
    >
      <div class="screen">
        @if (content(); as content) {
          @let contentName = content.name | contentName;
          <p class="screen__lead">
            {{ 'content_category.message.pending_move_content_to_category' | transloco: { contentName } }}
          </p>
        }
        <folder-name-field
          [control]="folderName"
          [label]="'content_category.message.new_category_label' | transloco"
          [errorKey]="errorMessage.key()"
          [maxLength]="maxLength"
          (entered)="createContentFolder()"
        />
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'screen';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class AddContentFolderModalComponent extends AddContentFolderModalBaseComponent {
  readonly ownModal = inject<OwnModal<void>>(OwnModal);
  private readonly toastService = inject(ToastService);

  protected readonly theme = ModalColourTheme.Content;

  displaySuccessMessage(): void {
    this.toastService.show(translate('content_category.message.add_success'));
  }

  closeModal(): void {
    this.ownModal.dismiss();
  }
}
