import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UploadProfilePictureModalBaseComponent } from '@marlo/core/components/contacts/picture/upload-profile-picture-modal.base';
import { ImageCropBase } from '@marlo/core/directives/image-crop.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MAX_PICTURE_SIZE } from '@marlo/core/utils/picture-files';
import { MarloSliderComponent } from '@marlo/ui-kit/marlo-slider/marlo-slider.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PictureDropZoneComponent } from '../../../common/picture-drop-zone/picture-drop-zone.component';
import { OwnModal } from '../../../services/own-modal';

@Component({
  selector: 'upload-profile-picture-modal',
  imports: [ImageCropBase, MarloSliderComponent, ModalLayoutComponent, PictureDropZoneComponent, TranslationRootModule],
  providers: [OwnModal],
  templateUrl: './upload-profile-picture-modal.component.html',
  styleUrl: './upload-profile-picture-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UploadProfilePictureModalComponent extends UploadProfilePictureModalBaseComponent {
  readonly ownModal = inject<OwnModal<{ imageBase64: string; imageBlob: Blob }>>(OwnModal);

  protected readonly maxFileSize = MAX_PICTURE_SIZE;

  closeModal(): void {
    this.ownModal.dismiss({ imageBase64: this.imageBase64()!, imageBlob: this.imageBlob()! });
  }

  goBack(): void {
    this.ownModal.dismiss();
  }
}
