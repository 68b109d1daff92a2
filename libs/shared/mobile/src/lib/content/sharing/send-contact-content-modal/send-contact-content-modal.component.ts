import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { SendContactContentModalBase } from '@marlo/core/components/sharing/send-contact-content-modal.base';
import { contentName } from '@marlo/core/components/sharing/shared-item';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { AvatarComponent } from '../../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { PrimaryButtonComponent } from '../../../common/primary-button/primary-button.component';
import { OwnModal } from '../../../services/own-modal';
import { ContentTileComponent } from '../content-tile/content-tile.component';
import { MessageEditorComponent } from '../message-editor/message-editor.component';

@Component({
  selector: 'send-contact-content-modal',
  imports: [
    AvatarComponent,
    ContentTileComponent,
    EmptyStateComponent,
    LoaderComponent,
    MessageEditorComponent,
    ModalLayoutComponent,
    PrimaryButtonComponent,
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
  private readonly transloco = inject(TranslocoService);

  protected readonly contentName = computed(() => contentName(this.selectedContent(), this.transloco));

  close(): void {
    this.ownModal.dismiss();
  }
}
