/*
 * Offers the actions of the library as a sheet and hands each choice to the modal service. Adding
 * and editing pass a callback that closes the sheet before the next modal takes over. Deleting
 * keeps the sheet until the question is answered, because that answer becomes the sheet's own. The
 * entries for editing and deleting appear only while a folder is given.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { Content } from '@marlo/core/classes/content/content';
import { ContentFolder } from '@marlo/core/classes/content/content-folder';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { openAddContent, openAddFolder } from '../open-editing';

/** Adds to the library, and changes the folder that is open. It answers whether that folder was deleted. */
@Component({
  selector: 'marlo-content-item-action-panel',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="closeActionPanel()">
      <action-sheet-block [text]="'actions' | transloco">
        <action-sheet-button
          icon="icon-category-add"
          [text]="'add_category' | transloco"
          (click)="openAddFolderModal()"
        />
        <action-sheet-button
          icon="icon-content-outline"
          [text]="'add_content' | transloco"
          (click)="openAddContentModal()"
        />
        @if (selectedFolder(); as folder) {
          <action-sheet-button
            icon="icon-edit-outline"
            [text]="'edit_category' | transloco"
            (click)="openEditFolderModal(folder)"
          />
          <action-sheet-button
            danger
            icon="icon-trashcan-outline"
            [text]="'delete_category' | transloco"
            (click)="openDeleteFolderModal(folder)"
          />
        }
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentItemActionPanelComponent {
  readonly ownModal = inject<OwnModal<boolean>>(OwnModal);
  private readonly modalService = inject(MarloModalService);

  readonly selectedFolder = input<ContentFolder | null>(null);
  /** Goes into a folder that is added from here. */
  readonly addContentFolderContent = input<Content>();

  /**
   * An arrow function keeps `this` when the modal service calls it later. It also passes no
   * argument, so a sheet that makes way for another modal answers false.
   */
  private readonly closeFirst = () => this.closeActionPanel();

  /**
   * The default covers cancelling and making way for another modal. It also turns an undefined
   * answer from the delete question into false.
   */
  closeActionPanel(clearSelectedFolder = false): void {
    this.ownModal.dismiss(clearSelectedFolder);
  }

  openAddFolderModal(): void {
    openAddFolder(this.modalService, this.addContentFolderContent(), this.closeFirst);
  }

  /**
   * Empty inputs mean adding: without `content` and `editing` the modal has no item to change.
   */
  openAddContentModal(): void {
    void openAddContent(this.modalService, {}, { closeFirst: this.closeFirst });
  }

  /**
   * The dynamic import loads the modal's code when it is asked for, not together with the sheet.
   */
  openEditFolderModal(contentFolder: ContentFolder): void {
    void this.modalService.open(
      () =>
        import('../edit-content-folder-modal/edit-content-folder-modal.component').then(
          m => m.EditContentFolderModalComponent,
        ),
      { contentFolder },
      { closeFirst: this.closeFirst },
    );
  }

  /**
   * Waits for the answer before it closes the sheet, unlike the other actions. The flag is local,
   * so two taps don't share it: the first sets its own to true and closes the sheet later, while
   * the second finds false and leaves the sheet alone.
   */
  async openDeleteFolderModal(contentFolder: ContentFolder): Promise<void> {
    // a second tap opens nothing, and must not close the panel under the first one's question
    let wasShown = false;
    const isDeleted = await this.modalService.open(
      () =>
        import('../delete-content-folder-modal/delete-content-folder-modal.component').then(
          m => m.DeleteContentFolderModalComponent,
        ),
      { contentFolder },
      { cssClass: 'mini-pad-modal', answersEarly: true, onShown: () => (wasShown = true) },
    );
    // A cancelled question closes the sheet too, with false; a deletion closes it with true.
    if (wasShown) {
      this.closeActionPanel(isDeleted);
    }
  }
}
