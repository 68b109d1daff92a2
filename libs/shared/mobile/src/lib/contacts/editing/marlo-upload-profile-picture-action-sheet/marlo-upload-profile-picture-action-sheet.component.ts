import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MAX_PICTURE_SIZE, PickedFiles } from '@marlo/core/utils/picture-files';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { PictureDropZoneComponent } from '../../../common/picture-drop-zone/picture-drop-zone.component';
import { OwnModal } from '../../../services/own-modal';

/** Leads to the phone's own choice of a picture: from the library, or by the camera. */
@Component({
  selector: 'marlo-upload-profile-picture-action-sheet',
  imports: [ActionSheetModule, PictureDropZoneComponent, TrackEventDirective, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block custom [text]="'add_or_update' | transloco">
        <picture-drop-zone #zone [maxFileSize]="maxFileSize" (picked)="onSelect($event)">
          <action-sheet-button
            trackEvent
            icon="icon-user"
            [eventName]="EventNames.UpdateUser"
            [eventProperties]="{ action: 'add_profile_image' }"
            [text]="'profile_image' | transloco"
            (click)="zone.choose()"
          />
        </picture-drop-zone>
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class UploadProfilePictureActionSheetComponent {
  readonly ownModal = inject<OwnModal<{ imageFile: File }>>(OwnModal);

  protected readonly maxFileSize = MAX_PICTURE_SIZE;
  protected readonly EventNames = EventNames;

  onSelect({ addedFiles: [imageFile] }: PickedFiles): void {
    if (imageFile) {
      this.ownModal.dismiss({ imageFile });
    }
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
