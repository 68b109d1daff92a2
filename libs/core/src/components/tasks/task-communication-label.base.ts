import { Directive, booleanAttribute, computed, inject, input } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { ContactCommunicationPlatform } from '../../constants/contacts/contact-methods';
import { ChannelOpener } from '../contacts/channel-opener';

const { Email, Instagram, LinkedIn, Messenger, SMS, WhatsApp } = ContactCommunicationPlatform;

/** Each is also the translation key of its name. */
const CHANNELS = [Email, Instagram, LinkedIn, Messenger, SMS, WhatsApp, 'copy'] as const;
export type LastChannel = (typeof CHANNELS)[number];

/** The channel that was last used for a task, and the way back into it. */
@Directive()
export abstract class TaskCommunicationLabelBaseComponent {
  private readonly channelOpener = inject(ChannelOpener);

  readonly isPending = input(false, { transform: booleanAttribute });
  /** The channel, and after an underscore the platform: "email_mobile", "sms". */
  readonly communicationMethod = input<string | null>();
  readonly border = input(true, { transform: booleanAttribute });
  /** For a dark background. */
  readonly invertColor = input(false, { transform: booleanAttribute });
  readonly contact = input<Contact | null>();

  readonly hasCommunication = computed(() => !!this.communicationMethod());

  getLastCommunicationPlatform(): LastChannel | '' {
    const name = this.communicationMethod()?.split('_')[0];
    return CHANNELS.find(channel => channel === name) ?? '';
  }

  goToLastCommunication(): void {
    const contact = this.contact();
    const channel = this.getLastCommunicationPlatform();
    if (contact && channel) {
      this.openCommunicationPlatform(contact, channel);
    }
  }

  openCommunicationPlatform(contact: Contact, channel: LastChannel): void {
    this.channelOpener.open(contact, channel);
  }
}
