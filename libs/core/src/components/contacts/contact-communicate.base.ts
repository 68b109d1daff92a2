import { Directive, Signal, inject, input } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { Task } from '../../classes/tasks/task';
import { ContactCommunicationPlatform } from '../../constants/contacts/contact-methods';
import { EventNames } from '../../constants/event-names';
import { PhoneContactsService } from '../../services/contact-import/phone-contacts.service';
import { ContentService } from '../../services/content/content.service';
import { SocialService } from '../../services/social/social.service';
import { ContactContactFacade } from '../../store/facades/contact-contact.facade';
import { TasksFacade } from '../../store/facades/tasks.facade';
import { ChannelOpener } from './channel-opener';

/** Reaches one contact. A task on whose behalf that happens remembers the channel, and waits for the outcome. */
@Directive()
export abstract class ContactCommunicateBaseComponent {
  protected readonly contentService = inject(ContentService);
  protected readonly tasksFacade = inject(TasksFacade);
  private readonly channelOpener = inject(ChannelOpener);
  private readonly contactContactFacade = inject(ContactContactFacade);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly socialService = inject(SocialService);

  readonly contact = input<Contact>();
  /** A prepared text, for the channels that take one. */
  readonly message = input<string>();
  /** Tells the app whenever the contact is reached. */
  readonly trackContact = input(false);

  /** Whom the launchers reach. A screen that follows the store puts the stored contact here. */
  protected readonly currentContact: Signal<Contact | undefined> = this.contact;
  protected readonly currentPlatform = 'mobile';
  protected readonly EventNames = EventNames;

  sendEmail(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.Email, task);
  }

  sendSMS(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.SMS, task);
  }

  sendMessenger(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.Messenger, task);
  }

  openInstagram(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.Instagram, task);
  }

  openLinkedin(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.LinkedIn, task);
  }

  openWhatsApp(task?: Task): void {
    this.openChannel(ContactCommunicationPlatform.WhatsApp, task);
  }

  /** A call leaves no answer to wait for, so it marks no task. */
  sendPhone(): void {
    this.reach(contact => this.phoneContactsService.sendPhone(contact));
  }

  openFacebookProfile(): void {
    this.reach(contact => this.socialService.goToFacebookProfileMobile(contact));
  }

  processCommunication(task: Task | undefined, channel: ContactCommunicationPlatform): void {
    if (task) {
      const last_communication_method = this.contentService.getCommunicationMethod(channel, this.currentPlatform);
      void this.tasksFacade.recordReachOut(new Task({ ...task, is_pending: true, last_communication_method }));
    }
  }

  /** The task is saved first: once the other app is in front, this one may be asleep. */
  private openChannel(channel: ContactCommunicationPlatform, task?: Task): void {
    this.reach(contact => {
      this.processCommunication(task, channel);
      this.channelOpener.open(contact, channel, this.message());
    });
  }

  private reach(open: (contact: Contact) => void): void {
    const contact = this.currentContact();
    if (!contact) {
      return;
    }
    if (this.trackContact()) {
      this.contactContactFacade.contactContacted(contact);
    }
    open(contact);
  }
}
