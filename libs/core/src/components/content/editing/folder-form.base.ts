import { DestroyRef, Directive, inject, output } from '@angular/core';
import { FormControl, Validators } from '@angular/forms';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { ErrorLine } from '../items/error-line';

/** A form that saves a folder under a name. */
@Directive()
export abstract class FolderFormBase {
  protected readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly destroyRef = inject(DestroyRef);

  readonly onSaved = output<ContentFolder>();
  readonly onCancel = output<void>();

  private readonly saving = new Saving();

  protected readonly maxLength = 50;
  readonly folderName = new FormControl('', {
    nonNullable: true,
    validators: [Validators.required, Validators.maxLength(this.maxLength)],
  });
  readonly isLoading = this.saving.busy;
  readonly errorMessage = new ErrorLine();

  abstract displaySuccessMessage(): void;
  abstract closeModal(): void;

  cancel(): void {
    this.onCancel.emit();
  }

  protected save(write: (name: string) => Promise<Outcome<ContentFolder>>, errorKey: string): void {
    this.folderName.markAsTouched();
    if (this.folderName.invalid) {
      return;
    }
    this.saving.once(
      () => write(this.folderName.value),
      folder => {
        this.displaySuccessMessage();
        if (!this.destroyRef.destroyed) {
          this.onSaved.emit(folder);
          this.closeModal();
        }
      },
      () => this.errorMessage.show(errorKey),
    );
  }
}
