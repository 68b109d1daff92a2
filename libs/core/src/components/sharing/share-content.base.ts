import { Directive, Signal, computed, inject, input, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../classes/contacts/contact';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContactContentDestination } from '../../constants/content-types';
import { DoNotContactExceptions } from '../../constants/firms/do-not-contact-exceptions';
import { PhoneContactsService } from '../../services/contact-import/phone-contacts.service';
import { ContactService } from '../../services/contacts/contact.service';
import { ContentService } from '../../services/content/content.service';
import { OpenLinksService } from '../../services/navigation/open-links.service';
import { ShareService } from '../../services/platform/share.service';
import { ContentFacade } from '../../store/facades/content.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { Outcome } from '../../utils/outcome';
import { PreparedShare } from './prepared-share';
import { shareRequest } from './shared-item';

/** The list has made way for the message by then. */
const SEARCH_ENDS_AFTER_MS = 300;

/** Shares one item with one contact: has the message prepared, keeps the user's changes, and records a copied link. */
@Directive()
export abstract class ShareContentBaseComponent {
  protected readonly contactService = inject(ContactService);
  protected readonly contentFacade = inject(ContentFacade);
  protected readonly transloco = inject(TranslocoService);
  private readonly contentService = inject(ContentService);
  private readonly openLinksService = inject(OpenLinksService);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly shareService = inject(ShareService);
  protected readonly tasksQuery = inject(TasksQuery);

  readonly contact = input<Contact>();
  readonly allowContactSearch = input(true);

  /** Who the message is for, as the store has them now. */
  protected abstract readonly recipient: Signal<Contact | undefined>;
  protected readonly share = new PreparedShare(() => this.recipient()?.id);

  /** Told before the user writes a message that can't go out. */
  protected readonly isDoNotContact = computed(() => {
    const contact = this.recipient();
    return !!contact && this.tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions);
  });

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  readonly selectedContent = signal<Content | undefined>(undefined);
  readonly selectedContactContent = this.share.record;
  readonly contentHasLink = computed(() => !!this.contentService.getExternalURL(this.selectedContent()));
  /** What a list of items is narrowed by. */
  readonly searchTerm = signal('');
  /** The last verdict on the message. It is advice, and holds nothing back. */
  readonly violations = signal(false);
  protected hasSaved = false;
  /** While it is on its way to the clipboard or the channels, the share is neither dropped nor replaced. */
  protected isInUse = false;
  private copied?: ContactContent;

  abstract close(): void;

  /** Tells the user whether the clipboard has taken the text. */
  abstract notify(isCopied: boolean): void;

  selectContent(content: Content): void {
    const contact = this.recipient();
    if (contact && !this.isDoNotContact()) {
      this.selectedContent.set(content);
      void this.share.prepare(shareRequest(content, contact.id), prepared => this.ownText?.(prepared));
      setTimeout(() => this.searchTerm.set(''), SEARCH_ENDS_AFTER_MS);
    }
  }

  deselectContactContent(): void {
    if (!this.isInUse) {
      this.share.drop();
    }
  }

  async copyLink(text: string | undefined): Promise<void> {
    const record = this.selectedContactContent();
    if (!text || !record || this.isInUse) {
      return;
    }
    this.isInUse = true;
    const isCopied = await this.shareService.copy(text);
    this.isInUse = false;
    if (isCopied) {
      void this.recordCopy(record);
    }
    this.notify(isCopied);
  }

  goToEmail(content: string, subject = ''): void {
    const [record, contact] = [this.selectedContactContent(), this.recipient()];
    if (record && contact) {
      void this.save(record, ContactContentDestination.EmailMobile);
      this.close();
      this.phoneContactsService.sendEmail(contact, subject, content);
    }
  }

  viewContent(content: Content): void {
    const opening = this.openLinksService.openLink(this.contentService.getExternalURL(content));
    Promise.resolve(opening).catch(() => undefined);
  }

  teardown(): void {
    if (!this.hasSaved) {
      this.share.drop();
    }
  }

  teardownAndClose(): void {
    this.teardown();
    this.close();
  }

  /** A message in place of the one that the back end proposes. */
  protected ownText?(prepared: ContactContent): string | undefined;

  /** The same link copied twice is one share. */
  private async recordCopy(record: ContactContent): Promise<void> {
    if (record !== this.copied) {
      this.copied = record;
      if (!(await this.save(record, ContactContentDestination.CopyMobile)).ok) {
        this.copied = undefined;
      }
    }
  }

  private save(record: ContactContent, destination: ContactContentDestination): Promise<Outcome<ContactContent>> {
    this.hasSaved = true;
    return this.contentFacade.sendContactContent(new ContactContent({ ...record, destination }));
  }
}
