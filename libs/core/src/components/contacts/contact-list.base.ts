import { Directive, Signal, computed, signal } from '@angular/core';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { ListSort } from '../../classes/list-sort';
import { AutoCompleteItemType } from '../../constants/auto-complete-item-type';
import { ContactMethod } from '../../constants/contacts/contact-methods';
import { kindOf } from '../search/chip-matching';
import { ContactsSearchBaseComponent } from '../search/contacts-search.base';
import { contactSortOptions, sortContacts } from './contact-sort';

/** Contacts under a search with chips, in the order that the user has chosen. */
@Directive()
export abstract class ContactListBase {
  /** Everybody who can be listed, as the store holds them now. */
  protected abstract readonly listed: Signal<readonly Contact[]>;
  /** Absent while there is nobody to search for. */
  protected abstract readonly searchComponent: Signal<ContactsSearchBaseComponent | undefined>;
  abstract readonly activeSort: Signal<ListSort | undefined>;

  /** Each carries the order in which it was last chosen. */
  readonly sortOptions = signal<readonly ListSort[]>(contactSortOptions());
  readonly searchResults = signal<readonly AutoCompleteItem[]>([]);
  readonly popularSearches = signal<readonly AutoCompleteItem[]>([]);
  protected readonly matchingIds = signal<ReadonlySet<string> | undefined>(undefined);

  protected readonly chips = computed(() => this.searchComponent()?.searchPieces() ?? []);
  readonly isFiltering = computed(() => this.chips().length > 0);
  readonly isTypingInSearch = computed(() => !!this.searchComponent()?.searchPiece());
  readonly isUserSearching = computed(() => !!this.searchComponent()?.hasFocus() || this.isTypingInSearch());
  readonly selectedContactMethods = computed(() =>
    this.chips().filter(chip => kindOf(chip) === AutoCompleteItemType.CONTACT_METHOD),
  );
  /** Clearing the field leaves its last suggestions, which then follow the popular ones. */
  readonly suggestions = computed<readonly AutoCompleteItem[]>(() => [
    ...(this.isTypingInSearch() ? [] : this.popularSearches()),
    ...this.searchResults(),
  ]);

  readonly contacts = computed(() => {
    const sort = this.activeSort();
    return sort ? sortContacts(this.listed(), sort) : this.listed();
  });
  readonly filteredContacts$ = computed(() => {
    const ids = this.matchingIds();
    return ids && this.isFiltering() ? this.contacts().filter(({ id }) => ids.has(id)) : this.contacts();
  });

  /** Keeps the sort for the next time that the list opens; `activeSort` follows. */
  protected abstract storeSort(sort: ListSort): void;

  onFiltered(contacts: readonly Contact[]): void {
    this.matchingIds.set(this.isFiltering() ? new Set(contacts.map(({ id }) => id)) : undefined);
  }

  updateResults(items: readonly AutoCompleteItem[]): void {
    this.searchResults.set(items);
  }

  onPopularSearchesChanged(items: readonly AutoCompleteItem[]): void {
    this.popularSearches.set(items);
  }

  selectSearchResult(item: AutoCompleteItem): void {
    this.searchComponent()?.searchTermAdded(item);
  }

  /** The chips stay. */
  clearSearch(): void {
    this.searchComponent()?.cancelSearch();
  }

  /** The method itself is the chip: several share one value. */
  toggleSelectedContactMethod(method: ContactMethod): void {
    if (this.selectedContactMethods().includes(method)) {
      this.searchComponent()?.removeSearchTerm(method);
    } else {
      this.searchComponent()?.searchTermAdded(method);
    }
    this.clearSearch();
  }

  handleActiveSortChange(sort: ListSort): void {
    this.sortOptions.update(options => options.map(option => (option.name === sort.name ? sort : option)));
    this.storeSort(sort);
  }
}
