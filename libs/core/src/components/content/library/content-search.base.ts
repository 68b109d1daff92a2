/*
 * Follows a stream of content, offers autocomplete items drawn from it, and emits what the chips
 * leave over. New content and changed chips both end in onTagsUpdated, which filters and then
 * emits the result along with the current search strings. The chips themselves live in
 * searchPieces of the base class. Items come from four sources: built-in entries, content names,
 * tags, and the languages and places that the filters use.
 */
import { Directive, computed, effect, inject, input, output, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable, debounceTime, map } from 'rxjs';
import { AutoCompleteItem } from '../../../classes/auto-complete-item';
import { Content } from '../../../classes/content/content';
import { MarloUser } from '../../../classes/user/marlo-user';
import { AutoCompleteItemType as Type } from '../../../constants/auto-complete-item-type';
import { MLM } from '../../../constants/firms/mlm';
import { LanguageService } from '../../../services/locale/language.service';
import { languageArrivals } from '../../../services/locale/message-transpiler';
import { CountryFacade } from '../../../store/facades/countries.facade';
import { ChipSearchBase, MAX_TYPEAHEAD_SUGGESTIONS, TYPEAHEAD_PAUSE_MS } from '../../search/chip-search.base';
import { addTagsToAutoComplete, builtInItems, nameItems, narrowContent } from './content-chips';
import { localCountryName } from '../../../services/locale/country-translation';

/** Narrows a list of content by chips, and reports what is left whenever the chips or the content change. */
@Directive()
export abstract class ContentSearchBaseComponent extends ChipSearchBase {
  private readonly languageService = inject(LanguageService);
  private readonly countryFacade = inject(CountryFacade);

  readonly content$ = input<Observable<readonly Content[]>>();
  readonly emptySearchReturnsAll = input(true);
  readonly mlm = input<MLM | null>();
  readonly marloUser = input<MarloUser | null>();

  readonly onFiltered = output<readonly Content[]>();
  readonly onSearchUpdated = output<string[]>();
  readonly onSearchTagsLoaded = output<void>();

  readonly currentContent = signal<readonly Content[]>([]);
  readonly regions = toSignal(this.countryFacade.regions$, { initialValue: [] });
  private readonly countries = toSignal(this.countryFacade.allCountries$, { initialValue: [] });

  private readonly builtInItems = computed(() => {
    // Read for its dependency alone, the result being unused: the labels below are translated when
    // built, so they must be computed again when it changes.
    languageArrivals();
    return builtInItems(!!this.marloUser()?.has_team_care_feature, !!this.mlm()?.hasRecommendedCarts);
  });
  /** The languages and places, which the filters turn into chips. */
  private readonly filterItems = computed(() => {
    // Only the display of a country is localized. The value stays the name as recorded, because
    // the place rules compare against that.
    const itemsOf = (type: Type, icon: string, records: readonly { name: string }[]): AutoCompleteItem[] =>
      records.map(({ name }) => ({
        type,
        value: name,
        display: type === Type.COUNTRY ? localCountryName(name) : name,
        icon,
      }));
    return [
      ...itemsOf(Type.LANGUAGE, 'messaged', this.languageService.languages),
      ...itemsOf(Type.COUNTRY, 'location', this.countries()),
      ...itemsOf(Type.REGION, 'location', this.regions()),
    ];
  });
  readonly autoCompleteItems = computed(() => {
    const contents = this.currentContent();
    const tags = contents.flatMap(content => content.tags);
    // Tags are checked against built-in and name items only. The filter items join afterwards, so
    // a tag 'Canada' is kept beside the country 'Canada', and it comes first when looked up by
    // value without a type.
    return [...addTagsToAutoComplete([...this.builtInItems(), ...nameItems(contents)], tags), ...this.filterItems()];
  });
  readonly popularSearches = computed(() => this.builtInItems().filter(({ filterMenu }) => filterMenu));

  /** For a type-ahead: the shortest matches, once the typing pauses. */
  readonly search = (text$: Observable<string>): Observable<AutoCompleteItem[]> =>
    text$.pipe(
      debounceTime(TYPEAHEAD_PAUSE_MS),
      map(text => (text ? super.suggest(text, Infinity) : [])),
      map(items => items.sort((a, b) => a.display.length - b.display.length).slice(0, MAX_TYPEAHEAD_SUGGESTIONS)),
    );
  readonly formatter = (item: AutoCompleteItem): string => item.display;

  constructor() {
    super();
    // Tracks the content$ input alone. When it is exchanged, the cleanup ends the old subscription
    // before the new one starts, and it does the same on destruction.
    effect(onCleanup => {
      const content$ = this.content$();
      // Untracked because a stream may emit while being subscribed to. setupSearch then reads
      // chips, user and regions, and tracking those would resubscribe whenever one of them
      // changed.
      const following = untracked(() => content$?.subscribe(contents => this.setupSearch(contents)));
      onCleanup(() => following?.unsubscribe());
    });
  }

  /** The chips stay, and narrow the new content. */
  setupSearch(contents = this.currentContent()): void {
    // Comes before both reports: the autocomplete items and filterContent read this signal, so a
    // listener that adds a chip on onSearchTagsLoaded already finds the new items.
    this.currentContent.set(contents);
    this.onSearchTagsLoaded.emit();
    this.onTagsUpdated();
  }

  onTagsUpdated(): void {
    // The result goes out first and the search strings second, and both are emitted even if
    // nothing has changed.
    this.onFiltered.emit(this.filterContent());
    this.onSearchUpdated.emit(this.getCurrentSearchStrings().map(String));
  }

  filterContent(): readonly Content[] {
    const chips = this.getSearchPieces();
    // emptySearchReturnsAll matters only without chips: true gives the whole content, false an
    // empty list. User and regions are read afresh on each call.
    return chips.length || this.emptySearchReturnsAll()
      ? narrowContent(this.currentContent(), chips, { marloUser: this.marloUser(), regions: this.regions() })
      : [];
  }

  /** Only Backspace does something here. */
  override onKeyPress(event: KeyboardEvent): void {
    if (event.key === 'Backspace') {
      super.onKeyPress(event);
    }
  }

  getSearchPieces(): readonly AutoCompleteItem[] {
    return this.searchPieces();
  }

  override addTagToSearch(value: AutoCompleteItem['value'], type?: Type): void {
    // The value must match exactly, including case. Without a type the first item of any type is
    // taken, in the order of autoCompleteItems. A value that no item has is ignored without a
    // report.
    const item = this.autoCompleteItems().find(item => item.value === value && (!type || item.type === type));
    // The check for an existing tag goes by value alone, so adding the same one twice neither
    // doubles the chip nor emits again.
    if (item && !this.hasTag(value)) {
      this.addAutocompleteItemToSearch(item);
      this.onTagsUpdated();
    }
  }

  filterMenuClick(value: string, type?: Type): void {
    this.addTagToSearch(value, type);
  }

  removeAllSearches(): void {
    // Without types to keep, no chip passes the filter in the method below.
    this.removeAllSearchesExcept();
  }

  removeAllSearchesExcept(types: readonly Type[] = []): void {
    this.searchPieces.update(chips => chips.filter(({ type }) => types.includes(type)));
    this.onTagsUpdated();
  }

  /** A filter's choice takes the place of its last one. Only a choice that makes a chip ends the search. */
  replaceChips(types: readonly Type[], value: string): void {
    // Case is ignored here, unlike in addTagToSearch: 'english' finds the item 'English'.
    const isChosen = (item: AutoCompleteItem) =>
      types.includes(item.type) && String(item.value).toLowerCase() === value.toLowerCase();
    // Languages and places are found in the first list, kinds of content in the second. Should a
    // country and a region share a name, the country wins, as it is listed earlier.
    const item = this.filterItems().find(isChosen) ?? this.builtInItems().find(isChosen);
    // Removes chips of all the given types, not just the type of the new item. With both place
    // types, choosing the region 'North' also takes away the chip 'Canada', which would otherwise
    // narrow the region further.
    this.searchPieces.update(chips => chips.filter(({ type }) => !types.includes(type)));
    if (item) {
      this.searchTermAdded(item);
    } else {
      // Reached when the value has no item, as with 'all': the old chips are gone and nothing
      // replaces them, so the wider result has to be reported from here.
      this.onTagsUpdated();
    }
  }
}
