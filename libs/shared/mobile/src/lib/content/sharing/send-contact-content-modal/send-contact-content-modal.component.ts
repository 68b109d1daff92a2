import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { SendContactContentModalBase } from '@marlo/core/components/sharing/send-contact-content-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContentNamePipe } from '@marlo/core/pipes/content-name.pipe';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { ProgressBarComponent } from '../../../common/progress-bar/progress-bar.component';
import { DOUBLE_TAP_MS } from '../../../services/double-tap';
import { OwnModal } from '../../../services/own-modal';
import { ContentTileComponent } from '../content-tile/content-tile.component';
import { MessageEditorComponent } from '../message-editor/message-editor.component';

@Component({
  selector: 'send-contact-content-modal',
  imports: [
    AvatarComponent,
    ContentNamePipe,
    ContentTileComponent,
    EmptyStateComponent,
    LoaderComponent,
    MessageEditorComponent,
    ModalLayoutComponent,
    PrimaryButtonComponent,
    ProgressBarComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  templateUrl: './send-contact-content-modal.component.html',
  styleUrl: './send-contact-content-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class SendContactContentModalComponent extends SendContactContentModalBase {
  protected readonly contactService = inject(ContactService);
  private readonly ownModal = inject(OwnModal);

  private skippedAt = -Infinity;

  /** The footer's "skip" turns into the next person's "send", which the second tap of a double tap must not press. */
  override buttonFn(): void {
    if (this.canOnlySkip()) {
      this.skippedAt = performance.now();
    } else if (performance.now() - this.skippedAt < DOUBLE_TAP_MS) {
      return;
    }
    super.buttonFn();
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
