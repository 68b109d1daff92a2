import { Directive, booleanAttribute, computed, inject, input, linkedSignal } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { ContactService } from '../../services/contacts/contact.service';
import { selectEntitiesContact } from '../../store/selectors/contacts.selectors';
import { newestRecord } from './newest-record';

/** The picture, or the initials, that stand for a contact or the user. */
@Directive()
export abstract class AvatarBaseComponent {
  private readonly contactService = inject(ContactService);

  readonly contact = input<Contact | MarloUser | null>();

  readonly inverted = input(false, { transform: booleanAttribute });
  readonly grey = input(false, { transform: booleanAttribute });
  readonly fill = input(false, { transform: booleanAttribute });
  readonly rectangle = input(false, { transform: booleanAttribute });
  readonly smallest = input(false, { transform: booleanAttribute });
  readonly smaller = input(false, { transform: booleanAttribute });
  readonly small = input(false, { transform: booleanAttribute });
  readonly medium = input(false, { transform: booleanAttribute });
  readonly large = input(false, { transform: booleanAttribute });
  readonly largest = input(false, { transform: booleanAttribute });
  readonly hideIcon = input(false, { transform: booleanAttribute });
  readonly hideImg = input(false, { transform: booleanAttribute });

  /** Gone once the picture has failed to load, until there is another contact. */
  readonly imageURL = linkedSignal(() => this.contact()?.getPictureURL() ?? '');
  readonly initials = computed(() => this.contactService.displayInitials(this.contact()));

  /** Only contacts carry marks, and only where they are asked for. */
  private readonly markedContact = newestRecord(selectEntitiesContact, () => {
    const contact = this.contact();
    return contact instanceof Contact && !this.hideIcon() ? contact : undefined;
  });
  readonly isRecommendedProspect = computed(() => !!this.markedContact()?.isRecommendedProspect());
  readonly statusIcon = computed(() => {
    const contact = this.markedContact();
    return contact?.hasStatusIcon() ? contact.prospect_status : undefined;
  });
  readonly showGivenSample = computed(() => !!this.markedContact()?.hasSample());
}
