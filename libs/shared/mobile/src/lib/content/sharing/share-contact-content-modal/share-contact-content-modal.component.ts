import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { ShareChannelsBase, ShareResult } from '@marlo/core/components/sharing/share-channels.base';
import { ContactCommunicationPlatform as Platform } from '@marlo/core/constants/contacts/contact-methods';
import { EventNames } from '@marlo/core/constants/event-names';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { bareNumber } from '@marlo/core/utils/phone-numbers';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { ActionSheetModule } from '../../../common/action-sheet/action-sheet.module';
import { ModalButtonComponent } from '../../../common/modal-button/modal-button.component';
import { ToastService } from '../../../common/toast/toast.service';
import { OwnModal } from '../../../services/own-modal';

interface Channel {
  /** Text key; also its name in analytics. */
  label: string;
  icon: string;
  /** Whether it can reach the contact from this device. */
  reaches: unknown;
  isDisabled?: boolean;
  send(): unknown;
}

const COUNTDOWNS = {
  [Platform.Messenger]: { title: 'opening_messenger', explanation: 'share-contact-content.message.copy' },
  [Platform.Instagram]: { title: 'opening_instagram', explanation: 'share-contact-content.message.copy-ig' },
  [Platform.LinkedIn]: { title: 'opening_linkedin', explanation: 'share-contact-content.message.copy-li' },
};

/** For sheets that are built on this one and share its template. */
export const CHANNEL_SHEET_IMPORTS = [
  ActionSheetModule,
  ModalButtonComponent,
  TrackEventDirective,
  TranslationRootModule,
];

/** The channels over which a prepared message can go to its contact. */
@Component({
  selector: 'share-contact-content-modal',
  imports: [CHANNEL_SHEET_IMPORTS],
  providers: [OwnModal],
  templateUrl: './share-contact-content-modal.component.html',
  styleUrl: './share-contact-content-modal.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ShareContactContentModalComponent extends ShareChannelsBase {
  readonly ownModal = inject<OwnModal<ShareResult>>(OwnModal);
  protected readonly contactService = inject(ContactService);
  private readonly toastService = inject(ToastService);

  protected readonly EventNames = EventNames;
  protected readonly countdowns = COUNTDOWNS;
  protected readonly channels = computed(() => {
    const contact = this.contact();
    const phone = contact.getPhone();
    const channels: Channel[] = [
      { label: 'sms', icon: 'messaged', reaches: phone, send: () => this.sendSMS() },
      { label: 'email', icon: 'email', reaches: contact.getEmail(), send: () => this.sendEmail() },
      {
        label: 'whatsapp',
        icon: 'whatsapp',
        reaches: this.isPhone && bareNumber(phone),
        send: () => this.sendWhatsApp(),
      },
      { label: 'messenger', icon: 'messenger', reaches: contact.getFacebookID(), send: () => this.sendMessenger() },
      { label: 'instagram', icon: 'instagram', reaches: contact.getInstagram(), send: () => this.sendInstagram() },
      {
        label: 'linkedin',
        icon: 'linkedin',
        reaches: this.isPhone && contact.linkedin_id,
        send: () => this.sendLinkedin(),
      },
      { label: 'kakao_talk', icon: 'sms', reaches: this.showKakao(), send: () => this.sendKakao() },
      // WeChat takes only web pages
      {
        label: 'wechat',
        icon: 'wechat',
        reaches: this.showWechat(),
        isDisabled: this.isScript(),
        send: () => this.sendWechat(),
      },
      { label: 'copy_message', icon: 'copy', reaches: true, send: () => this.copy() },
    ];
    return channels.filter(({ reaches }) => reaches);
  });

  protected dismiss(result?: ShareResult): void {
    this.ownModal.dismiss(result);
  }

  protected notifyNotCopied(): void {
    this.toastService.show(this.transloco.translate('not_copied'));
  }
}
