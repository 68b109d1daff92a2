import { Directive, computed, inject, input, output, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { Content } from '../../../classes/content/content';
import { ContentID } from '../../../classes/content/content-link';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { Saving } from '../../../utils/saving';
import { ErrorLine } from './error-line';
import { Store } from '@ngrx/store';
import { getContentFoldersStatus } from '../../../store/selectors/content-folders.selectors';
import { folderChoices } from './filings';

/** Puts an item into one of the user's folders; it stays in those that hold it already. */
@Directive()
export abstract class ContentItemSelectFolderBaseComponent {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);

  readonly content = input.required<Content>();
  // for a picker that is part of another screen
  readonly onSelectionComplete = output<void>();
  readonly onAddNewContentFolder = output<void>();

  protected readonly foldersStatus = inject(Store).selectSignal(getContentFoldersStatus);
  private readonly folders = toSignal(this.contentFoldersFacade.userFolders$, { initialValue: [] });
  private readonly folderItems = toSignal(this.contentFoldersFacade.folderItems$, { initialValue: [] });
  private readonly saving = new Saving();

  readonly availableUserFolderItems = computed(() => folderChoices(this.content(), this.folders(), this.folderItems()));
  readonly isMovingContent = this.saving.busy;
  readonly selectedMoveFolderId = signal<ContentID | null>(null);
  readonly moveContentToFolderError = new ErrorLine();

  abstract displayMessage(text: string): void;
  abstract closeFolderSelector(): void;

  moveContentToFolder(): void {
    const { id, content_type } = this.content();
    const folderId = this.selectedMoveFolderId();
    if (folderId === null) {
      return;
    }
    this.saving.once(
      () => this.contentFoldersFacade.addContentToFolder(id, content_type, folderId),
      () => {
        const categoryName = this.folders().find(folder => folder.id === folderId)?.name ?? '';
        this.displayMessage(translate('content_category.message.add_item_success', { categoryName }));
        this.reset();
        this.closeFolderSelector();
      },
      () => this.moveContentToFolderError.show('content_category.message.error.move_item'),
    );
  }

  reset(): void {
    this.selectedMoveFolderId.set(null);
    this.moveContentToFolderError.clear();
  }
}
