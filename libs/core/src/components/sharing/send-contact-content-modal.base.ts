import { DestroyRef, Directive, OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { timer } from 'rxjs';
import { ContactContent } from '../../classes/contacts/contact-content';
import { Content } from '../../classes/content/content';
import { ContactContentDestination } from '../../constants/content-types';
import { DoNotContactExceptions } from '../../constants/firms/do-not-contact-exceptions';
import { PhoneContactsService } from '../../services/contact-import/phone-contacts.service';
import { ContentFacade } from '../../store/facades/content.facade';
import { TasksQuery } from '../../store/queries/tasks.query';
import { follow } from '../../utils/follow';
import { PreparedShare } from './prepared-share';
import { shareRequest } from './shared-item';

/** The messages app is in front before the screen changes. */
const MOVE_ON_MS = 1000;

/** Texts one item to several contacts, one after the other, each with a message and a link of their own. */
@Directive()
export abstract class SendContactContentModalBase implements OnInit {
  private readonly contentFacade = inject(ContentFacade);
  private readonly destroyRef = inject(DestroyRef);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly tasksQuery = inject(TasksQuery);

  /** Their ids. */
  readonly selectedContacts = input.required<readonly string[]>();
  readonly selectedContent = input.required<Content>();

  readonly progressIndex = signal(0);
  readonly skippedCount = signal(0);
  readonly isDone = computed(() => this.progressIndex() >= this.selectedContacts().length);
  protected readonly isMovingOn = signal(false);

  readonly currentContact = follow(
    () => this.selectedContacts()[this.progressIndex()],
    id => this.tasksQuery.getContact(id),
  );
  /** Why no text can go to the current contact, as a text key. */
  protected readonly obstacle = computed(() => {
    const contact = this.currentContact();
    if (!contact) {
      return 'send-content.contact_gone';
    }
    if (this.tasksQuery.isContactDoNotContact(contact, DoNotContactExceptions)) {
      return 'contact_name_has_asked_not_to_be_contacted';
    }
    return contact.getPhone() ? undefined : 'send-content.no_phone';
  });

  protected readonly share = new PreparedShare(() => (this.obstacle() ? undefined : this.currentContact()?.id));
  readonly selectedContactContent = this.share.record;
  /** There is no message that could go to the current contact. */
  protected readonly canOnlySkip = computed(
    () => !this.isDone() && !this.selectedContactContent() && !this.share.isPreparing(),
  );
  protected readonly percentDone = computed(() => (this.progressIndex() / this.selectedContacts().length) * 100);

  abstract close(): void;

  ngOnInit(): void {
    this.createContactContent();
  }

  buttonFn(): void {
    if (this.isDone()) {
      this.close();
    } else {
      this.sendSMS();
    }
  }

  /** The action button's text. */
  textFn(): string {
    return translate(this.isDone() ? 'finish' : this.canOnlySkip() ? 'skip' : 'send');
  }

  getProgress(): string {
    return `${this.percentDone()}%`;
  }

  sendSMS(): void {
    if (this.isMovingOn() || this.share.isPreparing()) {
      return;
    }
    const [record, contact] = [this.selectedContactContent(), this.currentContact()];
    if (!record || !contact) {
      return this.skip();
    }
    this.isMovingOn.set(true);
    const destination = ContactContentDestination.SMS;
    void this.contentFacade.sendContactContent(new ContactContent({ ...record, destination }));
    this.phoneContactsService.sendSMS(contact, record.text ?? '', false);
    timer(MOVE_ON_MS)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(() => this.next());
  }

  skip(): void {
    if (!this.isMovingOn() && !this.isDone()) {
      this.skippedCount.update(count => count + 1);
      this.share.drop();
      this.next();
    }
  }

  createContactContent(): void {
    const contact = this.currentContact();
    if (contact && !this.obstacle()) {
      void this.share.prepare(shareRequest(this.selectedContent(), contact.id));
    }
  }

  private next(): void {
    this.isMovingOn.set(false);
    this.progressIndex.update(index => index + 1);
    this.createContactContent();
  }
}
