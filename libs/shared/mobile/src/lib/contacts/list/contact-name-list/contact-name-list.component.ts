import { ScrollingModule } from '@angular/cdk/scrolling';
import {
  ChangeDetectionStrategy,
  Component,
  ElementRef,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { byFirstName } from '@marlo/core/services/contacts/contact-names';
import { searchText } from '@marlo/core/utils/texts';
import { AvatarComponent } from '../../../common/avatar/avatar.component';

/** Contacts by first name, under a field that finds them by a part of the name. Content stands between the two. */
@Component({
  selector: 'contact-name-list',
  imports: [AvatarComponent, ScrollingModule, TranslationRootModule, ViewportSizeDirective],
  templateUrl: './contact-name-list.component.html',
  styleUrl: './contact-name-list.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactNameListComponent {
  protected readonly contactService = inject(ContactService);

  readonly contacts = input.required<readonly Contact[]>();
  /** Who is shown as not to be contacted, and can't be picked. */
  readonly isDoNotContact = input<(contact: Contact) => boolean>(() => false);
  /** A line under the name, which tells namesakes apart. */
  readonly detailsOf = input<(contact: Contact) => string>();
  readonly picked = output<Contact>();

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  private readonly list = viewChild<unknown, ElementRef<HTMLElement>>('list', { read: ElementRef });
  private readonly searchTerm = signal('');

  private readonly allContacts = computed(() => this.contacts().toSorted(byFirstName));
  /** Built at the first key, not at each. */
  private readonly searchable = computed(() =>
    this.allContacts().map(contact => ({
      contact,
      names: [contact.rawFullName(), this.contactService.nameInText(contact)].map(searchText),
    })),
  );
  protected readonly filteredContacts = computed(() => {
    const text = searchText(this.searchTerm());
    if (!text) {
      return this.allContacts();
    }
    return this.searchable()
      .filter(({ names }) => names.some(name => name.includes(text)))
      .map(({ contact }) => contact);
  });

  focus(): void {
    this.field().nativeElement.focus();
  }

  protected onSearch(event: Event): void {
    this.list()?.nativeElement.scrollTo({ top: 0 });
    this.searchTerm.set((event.target as HTMLInputElement).value);
  }

  /** A key changes all rows; filling them anew is quicker than replacing them. */
  protected byPosition(index: number): number {
    return index;
  }
}
