import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ContentItemSelectFolderBaseComponent } from '@marlo/core/components/content/items/content-item-select-folder.base';
import { FolderChoice } from '@marlo/core/components/content/items/filings';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ErrorMessageComponent } from '@marlo/ui-kit/error-message/error-message.component';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { UntilLoadedComponent } from '../../../common/until-loaded/until-loaded.component';
import { openAddFolder } from '../../editing/open-editing';

@Component({
  selector: 'marlo-content-item-select-folder',
  imports: [
    ErrorMessageComponent,
    ModalButtonComponent,
    ModalLayoutComponent,
    TranslationRootModule,
    UntilLoadedComponent,
  ],
  providers: [OwnModal],
  templateUrl: './content-item-select-folder.component.html',
  styles: `
    @use 'screen';

    .screen {
      gap: var(--space-2);
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentItemSelectFolderComponent extends ContentItemSelectFolderBaseComponent {
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly toastService = inject(ToastService);

  selectFolderAndMoveContent({ folder, isAvailable }: FolderChoice): void {
    if (isAvailable && !this.isMovingContent()) {
      this.selectedMoveFolderId.set(folder.id);
      this.moveContentToFolder();
    }
  }

  openAddFolderModal(): void {
    openAddFolder(this.modalService, this.content(), () => this.closeFolderSelector());
  }

  closeFolderSelector(): void {
    this.ownModal.dismiss();
  }

  displayMessage(message: string): void {
    this.toastService.show(message);
  }
}
