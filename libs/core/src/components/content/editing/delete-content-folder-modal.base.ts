import { DestroyRef, Directive, inject, input, output } from '@angular/core';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { Saving } from '../../../utils/saving';
import { ErrorLine } from '../items/error-line';

/** Deletes a folder; its items stay in the library. */
@Directive()
export abstract class DeleteContentFolderModalBaseComponent {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly destroyRef = inject(DestroyRef);

  readonly contentFolder = input.required<ContentFolder>();

  readonly onDeleted = output<void>();

  protected readonly saving = new Saving();
  protected readonly errorMessage = new ErrorLine();

  abstract displaySuccessMessage(): void;
  abstract closeModal(deleted?: boolean): void;

  deleteContentFolder(): void {
    this.saving.once(
      () => this.contentFoldersFacade.deleteFolder(this.contentFolder()),
      () => {
        this.displaySuccessMessage();
        if (!this.destroyRef.destroyed) {
          this.onDeleted.emit();
          this.closeModal(true);
        }
      },
      () => this.errorMessage.show('global.error.generic'),
    );
  }
}
