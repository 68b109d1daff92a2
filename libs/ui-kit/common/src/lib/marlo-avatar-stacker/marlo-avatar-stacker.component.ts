import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactService } from '@marlo/core/services/contacts/contact.service';

const MOST_AVATARS = 5;
const AVATAR_DISTANCE = 48;

/** The first few of a group of contacts, and how many they are. */
@Component({
  selector: 'marlo-avatar-stacker',
  templateUrl: './marlo-avatar-stacker.component.html',
  styleUrl: './marlo-avatar-stacker.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class MarloAvatarStackerComponent {
  private readonly contactService = inject(ContactService);

  readonly contacts = input<readonly Contact[]>();

  /** The ids of the contacts whose picture does not load. */
  readonly missingImages = signal<Readonly<Record<string, true>>>({});

  protected readonly avatars = computed(() =>
    (this.contacts() ?? []).slice(0, MOST_AVATARS).map(contact => ({
      id: contact.id,
      picture: this.missingImages()[contact.id] ? '' : contact.getPictureURL(),
      initials: this.contactService.displayInitials(contact),
    })),
  );

  /** How far the counter stands from the right edge: under the last avatar. */
  protected readonly calculateCounterPosition = computed(
    () => (MOST_AVATARS - this.avatars().length) * AVATAR_DISTANCE,
  );

  protected markMissing(id: string): void {
    this.missingImages.update(ids => ({ ...ids, [id]: true }));
  }
}
