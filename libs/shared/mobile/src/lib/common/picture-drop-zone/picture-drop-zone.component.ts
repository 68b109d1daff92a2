/*
 * Both ways in, a drop and the hidden file input, end in `take`, which emits what `checkPicture`
 * returns. The input is emptied after each choice, so that choosing the same file again still
 * fires `change`.
 */
import { ChangeDetectionStrategy, Component, ElementRef, input, output, viewChild } from '@angular/core';
import { PickedFiles, checkPicture } from '@marlo/core/utils/picture-files';

/** Takes a picture that is dropped on its content, or chosen after `choose()`. */
@Component({
  selector: 'picture-drop-zone',
  template: `
    <ng-content />
    <input #chooser hidden type="file" accept="image/*" (change)="take(chooser.files); chooser.value = ''" />
  `,
  host: { style: 'display: block', '(dragover)': '$event.preventDefault()', '(drop)': 'drop($event)' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class PictureDropZoneComponent {
  readonly maxFileSize = input.required<number>();
  readonly picked = output<PickedFiles>();

  private readonly chooser = viewChild.required<ElementRef<HTMLInputElement>>('chooser');

  choose(): void {
    // Browsers want a user's gesture for this, so call it directly from a tap handler.
    this.chooser().nativeElement.click();
  }

  protected drop(event: DragEvent): void {
    // Keeps the browser from opening the dropped file itself.
    event.preventDefault();
    this.take(event.dataTransfer?.files);
  }

  protected take(files: FileList | null | undefined): void {
    // The input's `accept` does not filter dropped files, so both ways need this check.
    this.picked.emit(checkPicture(files, this.maxFileSize()));
  }
}
