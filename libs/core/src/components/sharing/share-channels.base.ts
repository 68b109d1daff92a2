import { Directive, OnDestroy, computed, inject, input, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Subscription, interval } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { MarloUser } from '../../classes/user/marlo-user';
import { Task } from '../../classes/tasks/task';
import { ContactCommunicationPlatform as Platform } from '../../constants/contacts/contact-methods';
import { ContactContentDestination as Destination } from '../../constants/content-types';
import { DoNotContactExceptions } from '../../constants/firms/do-not-contact-exceptions';
import { contentName } from '../../pipes/content-name.pipe';
import { PhoneContactsService } from '../../services/contact-import/phone-contacts.service';
import { ContentService } from '../../services/content/content.service';
import { availableForAubrelAndMarlo } from '../../services/navigation/mobile-menu-rules';
import { MessengersService } from '../../services/platform/messengers.service';
import { PlatformService } from '../../services/platform/platform.service';
import { ShareService } from '../../services/platform/share.service';
import { ContentFacade } from '../../store/facades/content.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { selectEntitiesTask } from '../../store/selectors/tasks.selectors';
import { ChannelOpener } from '../contacts/channel-opener';
import { newestRecord } from '../common/newest-record';
import { isFor } from './prepared-share';

const COUNTDOWN_STEP_MS = 700;

export interface ShareResult {
  shared: boolean;
  copied?: boolean;
}

/** Their apps can't be handed a text, so the user pastes it. */
export type PasteChannel = Platform.Messenger | Platform.Instagram | Platform.LinkedIn;

/** The last step of a share: records the channel, marks the task as waiting, and hands the message over. */
@Directive()
export abstract class ShareChannelsBase implements OnDestroy {
  protected readonly contentFacade = inject(ContentFacade);
  protected readonly transloco = inject(TranslocoService);
  private readonly channelOpener = inject(ChannelOpener);
  private readonly contentService = inject(ContentService);
  private readonly messengers = inject(MessengersService);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly platform = inject(PlatformService);
  private readonly shareService = inject(ShareService);
  private readonly tasksFacade = inject(TasksFacade);
  private readonly tasksQuery = inject(TasksQuery);

  readonly content = input.required<Content>();
  readonly contactContent = input<ContactContent>();
  readonly contact = input.required<Contact>();
  readonly marloUser = input<MarloUser | null>();
  readonly task = input<Task>();

  protected readonly record = computed(() => {
    const prepared = this.contactContent();
    return isFor(prepared, this.contact().id) ? prepared : undefined;
  });
  protected readonly isScript = computed(() => this.content().isScript());
  protected readonly isDoNotContact = computed(() =>
    this.tasksQuery.isContactDoNotContact(this.contact(), DoNotContactExceptions),
  );
  protected readonly isPhone = this.platform.isIOS || this.platform.isAndroid;
  protected readonly showKakao = computed(() => this.messengers.hasKakao && this.availableForAubrelAndMarlo());
  protected readonly showWechat = computed(() => this.messengers.hasWechat && this.availableForAubrelAndMarlo());

  /** The app that is about to open. */
  protected readonly countdownChannel = signal<PasteChannel | undefined>(undefined);
  protected readonly countdownDisplay = signal('');
  /** A browser opens other pages only for some seconds after a tap. The countdown outlasts them, so it ends in a button. */
  protected readonly openApp = signal<(() => void) | undefined>(undefined);
  private readonly countdownString = this.transloco.translate('3_2_1_countdown');
  private countdown?: Subscription;

  private readonly currentTask = newestRecord(selectEntitiesTask, this.task);
  private readonly currentPlatform = 'mobile';
  private isSending = false;
  private isClosed = false;

  protected abstract dismiss(result?: ShareResult): void;
  protected abstract notifyNotCopied(): void;

  sendSMS(): void {
    this.sendAtOnce(Destination.SMS, Platform.SMS);
  }

  sendEmail(): void {
    this.sendAtOnce(Destination.EmailMobile, Platform.Email, text =>
      this.phoneContactsService.sendEmail(this.contact(), contentName(this.content().name), text),
    );
  }

  sendWhatsApp(): void {
    this.sendAtOnce(this.platform.isIOS ? Destination.WhatsappiOS : Destination.WhatsappAndroid, Platform.WhatsApp);
  }

  sendMessenger(): Promise<void> {
    return this.sendByPasting(Destination.MessengerMobile, Platform.Messenger);
  }

  sendInstagram(): Promise<void> {
    return this.sendByPasting(Destination.InstagramMobile, Platform.Instagram);
  }

  sendLinkedin(): Promise<void> {
    return this.sendByPasting(Destination.LinkedinMobile, Platform.LinkedIn);
  }

  sendKakao(): Promise<void> {
    return this.sendThrough(Destination.Kakao, Platform.KakaoTalk, (text, url) => this.messengers.sendKakao(text, url));
  }

  sendWechat(): Promise<void> {
    return this.sendThrough(Destination.Wechat, Platform.WeChat, (text, url) => this.messengers.sendWechat(text, url));
  }

  async copy(): Promise<void> {
    const record = this.begin();
    if (record && (await this.copyToClipboard(record))) {
      this.saveContactContent(record, Destination.CopyMobile);
      this.processCommunication(record, 'copy');
      this.close({ shared: true, copied: true });
    }
  }

  availableForAubrelAndMarlo(): boolean {
    return availableForAubrelAndMarlo(this.marloUser());
  }

  close(result?: ShareResult): void {
    if (!this.isClosed) {
      this.stop();
      this.dismiss(result);
    }
  }

  /** The phone's back button closes the sheet without asking it. */
  ionViewWillLeave(): void {
    this.stop();
  }

  ngOnDestroy(): void {
    this.stop();
  }

  private stop(): void {
    this.isClosed = true;
    this.countdown?.unsubscribe();
  }

  /** The record, for the one tap that may send it. */
  private begin(): ContactContent | undefined {
    const record = this.isSending || this.isClosed ? undefined : this.record();
    this.isSending ||= !!record;
    return record;
  }

  /** All is saved first: once the other app is in front, this one may be asleep. */
  private sendAtOnce(
    destination: Destination,
    method: Platform,
    handOver = (text: string) => this.channelOpener.open(this.contact(), method, text),
  ): void {
    const record = this.begin();
    if (record) {
      this.saveContactContent(record, destination);
      this.processCommunication(record, method);
      handOver(record.text ?? '');
      this.close({ shared: true });
    }
  }

  private async sendByPasting(destination: Destination, channel: PasteChannel): Promise<void> {
    const record = this.begin();
    if (!record || !(await this.copyToClipboard(record))) {
      return;
    }
    // from now on the user can paste it without the countdown
    this.saveContactContent(record, destination);
    if (this.isClosed) {
      return;
    }
    this.countdownChannel.set(channel);
    this.countdownDisplay.set(this.countdownString.slice(0, 1));
    const open = (): void => {
      if (!this.isClosed) {
        this.processCommunication(record, channel);
        this.channelOpener.open(this.contact(), channel);
        this.close({ shared: true });
      }
    };
    this.countdown = interval(COUNTDOWN_STEP_MS).subscribe(step => {
      this.countdownDisplay.set(this.countdownString.slice(0, step + 1));
      if (step === this.countdownString.length) {
        this.countdown?.unsubscribe();
        if (this.platform.isNative || navigator.userActivation?.isActive !== false) {
          open();
        } else {
          this.openApp.set(open);
        }
      }
    });
  }

  /** These apps tell whether the message went out, and only then is it recorded. */
  private async sendThrough(
    destination: Destination,
    method: Platform,
    send: (text: string, url: string) => Promise<boolean>,
  ): Promise<void> {
    const record = this.begin();
    if (!record) {
      return;
    }
    const shared = await send(record.text ?? '', record.url ?? '');
    if (shared) {
      this.saveContactContent(record, destination);
      this.processCommunication(record, method);
    }
    this.close({ shared });
  }

  private async copyToClipboard({ text }: ContactContent): Promise<boolean> {
    const isCopied = await this.shareService.copy(text ?? '');
    if (!isCopied) {
      this.isSending = false;
      this.notifyNotCopied();
    }
    return isCopied;
  }

  private saveContactContent(record: ContactContent, destination: Destination): void {
    void this.contentFacade.sendContactContent(new ContactContent({ ...record, destination }));
  }

  private processCommunication({ id }: ContactContent, method: Platform | 'copy'): void {
    const task = this.currentTask();
    if (task) {
      const last_communication_method = this.contentService.getCommunicationMethod(method, this.currentPlatform);
      void this.tasksFacade.recordReachOut(
        new Task({ ...task, is_pending: true, last_communication_method, last_content_shared_id: String(id) }),
      );
    }
  }
}
