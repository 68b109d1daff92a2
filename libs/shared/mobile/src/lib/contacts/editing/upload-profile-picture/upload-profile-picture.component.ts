import { ChangeDetectionStrategy, Component, DestroyRef, inject } from '@angular/core';
import { UploadProfilePictureBaseComponent } from '@marlo/core/components/contacts/picture/upload-profile-picture.base';
import { LazyImageDirective } from '@marlo/core/directives/lazy-image.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloModalService } from '../../../services/marlo-modal.service';

@Component({
  selector: 'upload-profile-picture',
  imports: [LazyImageDirective, TranslationRootModule],
  template: `
    @if (avatarImage(); as source) {
      <img
        class="component__circle"
        [src]="source"
        [alt]="'profile_image' | transloco"
        (error)="avatarImage.set(null)"
      />
    } @else {
      <span class="component__circle">{{ 'upload_profile_picture' | transloco }}</span>
    }
    <button type="button" [attr.aria-label]="'change_picture' | transloco" (click)="openUploadProfilePicture()">
      <i class="icon-edit-outline" aria-hidden="true"></i>
    </button>
  `,
  styleUrl: './upload-profile-picture.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UploadProfilePictureComponent extends UploadProfilePictureBaseComponent {
  private readonly destroyRef = inject(DestroyRef);
  private readonly modalService = inject(MarloModalService);

  async openUploadProfilePicture(): Promise<void> {
    const answer = await this.modalService.open(
      () =>
        import('../marlo-upload-profile-picture-action-sheet/marlo-upload-profile-picture-action-sheet.component').then(
          m => m.UploadProfilePictureActionSheetComponent,
        ),
      {},
      { cssClass: 'mini-pad-modal', backdropDismiss: false, answersEarly: true },
    );
    if (answer) {
      await this.openUploadProfilePictureModal(answer.imageFile);
    }
  }

  /** Backing out of the crop returns to the choice of a file. */
  private async openUploadProfilePictureModal(file: File): Promise<void> {
    const answer = await this.modalService.open(
      () =>
        import('../upload-profile-picture-modal/upload-profile-picture-modal.component').then(
          m => m.UploadProfilePictureModalComponent,
        ),
      { file },
    );
    // the phone's back button closes the host's modal too
    if (this.destroyRef.destroyed) {
      return;
    }
    if (answer) {
      this.avatarImage.set(answer.imageBase64);
      this.onSelected.emit(answer.imageBlob);
    } else {
      await this.openUploadProfilePicture();
    }
  }
}
