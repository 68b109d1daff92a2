/*
 * Shows the form for the user's recognition choices in a modal, with the form and its rules
 * inherited from the base class. This class adds the way out: the choices go back to the opener as
 * the modal's result, and nothing is saved here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { RecognitionProfile } from '@marlo/core/classes/user/recognition-profile';
import { RecognitionSettingsBaseComponent } from '@marlo/core/components/settings/recognition-settings.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloToggleComponent } from '@marlo/ui-kit/marlo-toggle/marlo-toggle.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { TextFieldComponent } from '../../common/text-field/text-field.component';
import { OwnModal } from '../../services/own-modal';
import { CheckRowComponent } from '../check-row/check-row.component';

@Component({
  selector: 'recognition-settings-modal',
  imports: [
    CheckRowComponent,
    MarloToggleComponent,
    ModalLayoutComponent,
    ReactiveFormsModule,
    TextFieldComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './recognition-settings-modal.component.html',
  styles: `
    @use '../options';
    @use 'field';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecognitionSettingsModalComponent extends RecognitionSettingsBaseComponent {
  /**
   * Comes from this component's own providers, so dismissing it concerns this modal. The type
   * argument fixes what may be handed back.
   */
  readonly ownModal = inject<OwnModal<Partial<RecognitionProfile>>>(OwnModal);

  /**
   * The choices may hold just some fields, such as recognition_share_image alone, so the opener
   * must not read a missing field as false.
   */
  protected dismissCurrentModal(choices: Partial<RecognitionProfile>): void {
    this.ownModal.dismiss(choices);
  }
}
