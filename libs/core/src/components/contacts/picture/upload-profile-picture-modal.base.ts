import { Directive, effect, inject, input, signal, untracked, viewChild } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { CropOptions, ImageCropBase } from '../../../directives/image-crop.directive';
import { ContactService } from '../../../services/contacts/contact.service';
import { dataUrlOf } from '../../../utils/data-url';
import { PickedFiles } from '../../../utils/picture-files';

const FIRST_ZOOM = 0.5;

/** Cuts a small square out of a picture that the user moves, zooms and turns. */
@Directive()
export abstract class UploadProfilePictureModalBaseComponent {
  private readonly contactService = inject(ContactService);

  readonly contact = input<Contact>();
  readonly file = input<File>();

  readonly cropOptions: CropOptions = { viewport: { width: 200, height: 200, type: 'circle' }, enforceBoundary: false };
  readonly zoomLevel = signal(FIRST_ZOOM);
  readonly errorMessage = signal('');
  readonly imageBase64Original = signal('');
  readonly hasSelectedImage = signal(false);
  readonly imageBlob = signal<Blob | null>(null);
  readonly imageBase64 = signal<string | null>(null);
  readonly isSaved = signal(false);

  private readonly cropDirective = viewChild<ImageCropBase>('imageCrop');

  get promptMessage(): string {
    const contact = this.contact();
    return contact
      ? translate('upload-profile-picture-modal.message.contact-prompt', {
          name: this.contactService.displayFullName(contact),
        })
      : translate('upload-profile-picture-modal.message.user-prompt');
  }

  constructor() {
    effect(() => void this.selectFile(this.file()));
    // the crop area is there only once a picture has been read
    effect(() => {
      const [crop, image] = [this.cropDirective(), this.imageBase64Original()];
      untracked(() => {
        crop?.init();
        crop?.setImage(image);
      });
    });
  }

  abstract closeModal(): void;

  onFileInput(files: FileList | null): void {
    this.errorMessage.set('');
    void this.selectFile(files?.[0]);
  }

  onDragAndDropInput({ addedFiles, rejectedFiles }: PickedFiles): void {
    this.errorMessage.set(rejectedFiles[0]?.reason === 'size' ? translate('global.message.filesize-15mb') : '');
    void this.selectFile(addedFiles[0]);
  }

  async selectFile(file: File | undefined): Promise<void> {
    if (file) {
      await dataUrlOf(file).then(
        image => this.selectImage(image),
        () => this.showUnreadable(),
      );
    }
  }

  selectImage(image: string): void {
    this.imageBase64Original.set(image);
    this.zoomLevel.set(FIRST_ZOOM);
    this.hasSelectedImage.set(true);
  }

  /** Back to the prompt, where another file can be chosen. */
  showUnreadable(): void {
    this.reset();
    this.errorMessage.set(translate('upload_profile_picture_modal.unreadable'));
  }

  handleZoom(zoom: number): void {
    this.zoomLevel.set(zoom);
    void this.cropDirective()?.setZoom(zoom);
  }

  handleRotate(): void {
    this.cropDirective()?.setRotate(90);
  }

  async saveImage(): Promise<void> {
    const blob = await this.cropDirective()?.accept();
    if (blob) {
      this.imageBase64.set(await dataUrlOf(blob));
      this.imageBlob.set(blob);
      this.isSaved.set(true);
      this.closeModal();
    }
  }

  /** The crop area comes back, with the picture as it was read. */
  cancelCrop(): void {
    this.imageBlob.set(null);
    this.imageBase64.set(null);
    this.isSaved.set(false);
  }

  reset(): void {
    this.hasSelectedImage.set(false);
  }
}
