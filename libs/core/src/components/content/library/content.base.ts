import { Directive, Signal, computed, effect, input, signal, untracked } from '@angular/core';
import { outputFromObservable, toObservable } from '@angular/core/rxjs-interop';
import { ListSort, SortOption } from '../../../classes/list-sort';
import { AutoCompleteItemType as Type } from '../../../constants/auto-complete-item-type';
import { follow } from '../../../utils/follow';
import { ALL, ContentLibrary, PLACE_TYPES } from './content-chips';
import { ContentLibraryBase } from './content-library.base';

const libraryContentTypes: readonly string[] = [ContentLibrary.Mine, ContentLibrary.Company, ContentLibrary.Team];

/** The whole library as one list. */
@Directive()
export abstract class ContentBaseComponent extends ContentLibraryBase {
  /** "library_team" opens the list on the team's items. */
  readonly defaultFilter = input<string>();
  readonly userIsSearching = outputFromObservable(toObservable(this.isUserSearching));

  readonly searchedContent$ = this.contentFacade.content$;
  readonly popularSearches = computed(() => this.viewChildSearchAutoComplete()?.popularSearches() ?? []);
  readonly myFavourites = computed(() => this.chips().some(({ type }) => type === Type.MY_FAVOURITES));
  /** Each carries the order in which it was last chosen. */
  readonly sortOptions = signal<readonly SortOption[]>([
    { label: 'content.sort.name', name: 'name' },
    { label: 'date_added', name: 'created', type: 'date' },
    { label: 'most_used', name: 'total_shares', type: 'number' },
  ]);

  private readonly ownCountry = follow(this.marloUserCountry, name => this.countryFacade.getCountryByName$(name));

  constructor() {
    super();
    this.onceSearchable(this.defaultFilter, library => {
      if (library === ContentLibrary.Team) {
        this.viewChildSearchAutoComplete()?.replaceChips([Type.LIBRARY], library);
      }
    });
    // the countries may come after the content; by then the user may have other plans
    this.onceSearchable(this.ownCountry, ({ name }) => {
      if (!this.isUserSearching() && this.selectedCountry() === ALL) {
        this.selectCountry(name);
      }
    });
  }

  /** A tab starts afresh, but keeps the place, and the library unless it names another. */
  filterMenuClick(term: string): void {
    const namesLibrary = libraryContentTypes.includes(term) || term === Type.USER_RECOMMENDED_CARTS;
    const search = this.viewChildSearchAutoComplete();
    search?.removeAllSearchesExcept(namesLibrary ? PLACE_TYPES : [...PLACE_TYPES, Type.LIBRARY]);
    if (term !== ALL) {
      search?.filterMenuClick(term);
    }
  }

  override handleActiveSortChange(sort: ListSort): void {
    this.sortOptions.update(options =>
      options.map(option => (option.name === sort.name ? { ...option, order: sort.order } : option)),
    );
    super.handleActiveSortChange(sort);
  }

  /** Runs once, when both the search box and the value are there. */
  private onceSearchable<T>(value: Signal<T | undefined>, run: (value: T) => void): void {
    const waiting = effect(() => {
      const current = value();
      if (current && this.viewChildSearchAutoComplete()) {
        waiting.destroy();
        untracked(() => run(current));
      }
    });
  }
}
