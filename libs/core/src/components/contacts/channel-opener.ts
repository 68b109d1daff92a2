import { Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../classes/contacts/contact';
import { ContactCommunicationPlatform } from '../../constants/contacts/contact-methods';
import { PhoneContactsService } from '../../services/contact-import/phone-contacts.service';
import { EmailComposerService } from '../../services/platform/email-composer.service';
import { PlatformService } from '../../services/platform/platform.service';
import { SocialService } from '../../services/social/social.service';
import { MarloUserQuery } from '../../store/queries/marlo-user.query';

/** Takes the user to a contact in another app. Nothing opens where the contact lacks what the channel needs. */
@Injectable({ providedIn: 'root' })
export class ChannelOpener {
  private readonly emailComposer = inject(EmailComposerService);
  private readonly phoneContactsService = inject(PhoneContactsService);
  private readonly platform = inject(PlatformService);
  private readonly socialService = inject(SocialService);
  /** Numbers without a dial code are of the user's country. */
  private readonly country = toSignal(inject(MarloUserQuery).getMarloUserCountry());

  /** Only e-mail, SMS and WhatsApp take a message. */
  open(contact: Contact, channel: string, message?: string): void {
    switch (channel) {
      case ContactCommunicationPlatform.Email:
        return this.openEmail(contact, message);
      case ContactCommunicationPlatform.SMS:
        return this.phoneContactsService.sendSMS(contact, message);
      case ContactCommunicationPlatform.Messenger:
        return this.socialService.goToMessengerMobile(contact);
      case ContactCommunicationPlatform.Instagram:
        return this.socialService.goToInstagramMobile(contact);
      case ContactCommunicationPlatform.LinkedIn:
        return this.openLinkedin(contact);
      case ContactCommunicationPlatform.WhatsApp:
        return this.openWhatsApp(contact, message);
    }
  }

  private openEmail(contact: Contact, body?: string): void {
    const to = contact.getEmail();
    if (to) {
      void this.emailComposer.open({ to, ...(body && { body }) });
    }
  }

  private openLinkedin(contact: Contact): void {
    if (this.platform.isIOS) {
      this.socialService.goToLinkediniOS(contact);
    } else if (this.platform.isAndroid) {
      this.socialService.goToLinkedinAndroid(contact);
    }
  }

  private openWhatsApp(contact: Contact, message?: string): void {
    if (this.platform.isIOS) {
      this.socialService.goToWhatsAppWebiOS(contact, this.country(), message);
    } else if (this.platform.isAndroid) {
      this.socialService.goToWhatsAppWebAndroid(contact, this.country(), message);
    }
  }
}
