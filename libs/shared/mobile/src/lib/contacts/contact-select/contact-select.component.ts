/*
 * Lets the user search the contacts and closes with the one picked. The stored contacts are sorted
 * and then narrowed by the search term, both in computed signals, so a change in the store or a
 * keystroke refreshes the list. A pick goes through the do-not-contact check first, and a contact
 * that passes is handed back as the modal's result.
 */
import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, ElementRef, computed, inject, signal, viewChild } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contact';
import { DoNotContactExceptions } from '@marlo/core/constants/firms/do-not-contact-exceptions';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { TasksQuery } from '@marlo/core/store/queries/tasks.query';
import { getContactsLoaded, selectAllContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { Store } from '@ngrx/store';
import { timer } from 'rxjs';
import { AvatarComponent } from '../../common/avatar/avatar.component';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { ModalLayoutComponent } from '../../common/modal-layout/modal-layout.component';
import { OwnModal } from '../../services/own-modal';

/** The keyboard comes up once the modal stands still. */
const FOCUS_DELAY_MS = 1000;

/** Picks one of the user's contacts by a part of the name. */
@Component({
  selector: 'contact-select',
  imports: [
    AvatarComponent,
    EmptyStateComponent,
    ModalLayoutComponent,
    ScrollingModule,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  providers: [OwnModal],
  templateUrl: './contact-select.component.html',
  styleUrl: './contact-select.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactSelectComponent {
  readonly ownModal = inject<OwnModal<{ contact: Contact }>>(OwnModal);
  private readonly store = inject(Store);
  private readonly tasksQuery = inject(TasksQuery);
  protected readonly contactService = inject(ContactService);

  private readonly field = viewChild.required<ElementRef<HTMLInputElement>>('field');
  /**
   * Read as an element because `onSearch` scrolls it; undefined while the template shows no list.
   */
  private readonly list = viewChild<unknown, ElementRef<HTMLElement>>('list', { read: ElementRef });
  private readonly storedContacts = this.store.selectSignal(selectAllContacts);
  private readonly doNotContactExceptions = DoNotContactExceptions;
  private readonly searchTerm = signal('');

  protected readonly isLoaded = this.store.selectSignal(getContactsLoaded);
  /**
   * `toSorted` returns a new array, so the one held by the store is not reordered.
   */
  protected readonly allContacts = computed(() => this.storedContacts().toSorted(byFirstName));
  /** Built at the first key, not at each. */
  private readonly searchable = computed(() =>
    this.allContacts().map(contact => ({
      contact,
      lowerCaseName: contact.rawFullName().toLowerCase(),
      displayName: this.contactService.displayFullName(contact),
    })),
  );
  /**
   * The raw name is compared without regard to case, the display name exactly as typed: "LEE"
   * finds the raw name "Ann Lee", but a display name only if it contains "LEE" in capitals. An
   * empty term returns the sorted list itself and leaves `searchable` unbuilt.
   */
  protected readonly filteredContacts = computed(() => {
    const text = this.searchTerm();
    if (!text) {
      return this.allContacts();
    }
    const lowerCase = text.toLowerCase();
    return this.searchable()
      .filter(({ lowerCaseName, displayName }) => lowerCaseName.includes(lowerCase) || displayName.includes(text))
      .map(({ contact }) => contact);
  });

  constructor() {
    // `takeUntilDestroyed` cancels the timer if the modal goes within that second, when there is
    // no field left to focus.
    timer(FOCUS_DELAY_MS)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.field().nativeElement.focus());
  }

  protected onSearch(event: Event): void {
    // The new results may be fewer than the old scroll position allows for, so they are shown from
    // the top.
    this.list()?.nativeElement.scrollTo({ top: 0 });
    this.searchTerm.set((event.target as HTMLInputElement).value);
  }

  /**
   * A tap on a do-not-contact contact does nothing and the modal stays open.
   */
  protected selectContact(contact: Contact): void {
    if (!this.isDoNotContact(contact)) {
      this.ownModal.dismiss({ contact });
    }
  }

  protected isDoNotContact(contact: Contact): boolean {
    return this.tasksQuery.isContactDoNotContact(contact, this.doNotContactExceptions);
  }

  /** A key changes all rows; filling them anew is quicker than replacing them. */
  protected byPosition(index: number): number {
    return index;
  }
}

/**
 * Compares by character code, so capitals come before small letters: "Zoe" precedes "adam". A
 * missing first name counts as empty and comes first. Equal names give 0 and keep the order they
 * have in the store.
 */
function byFirstName(a: Contact, b: Contact): number {
  const first = a.first_name ?? '';
  const second = b.first_name ?? '';
  return first < second ? -1 : Number(first > second);
}
