/*
 * Holds the state that a library page builds around its search component. The search reports its
 * matches through onFiltered, and a computed sorts them for display. Filter choices go the other
 * way: they are handed to the search as chips, and the selected values are read back from those
 * chips, so the chips are the single source of what is chosen. The search is reached through a
 * view child that can be absent, in which case the chips count as empty and choices are dropped.
 */
import { Directive, Signal, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable } from 'rxjs';
import { AutoCompleteItem } from '../../../classes/auto-complete-item';
import { Content } from '../../../classes/content/content';
import { ListSort } from '../../../classes/list-sort';
import {
  AutoCompleteItemType as Type,
  ContentTypeAutoCompleteItemTypes,
} from '../../../constants/auto-complete-item-type';
import { sortedBy } from '../../../constants/sort';
import { CountryFacade } from '../../../store/facades/countries.facade';
import { ContentFacade } from '../../../store/facades/content.facade';
import { MarloFacade } from '../../../store/facades/marlo.facade';
import { RecommendedCartsFacade } from '../../../store/facades/recommended-carts.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { ALL, PLACE_TYPES } from './content-chips';
import { contentFilterForm } from './content-filter.base';
import { ContentSearchBaseComponent } from './content-search.base';
import { FilterOption } from './filter-option';

/** What the flat list and the folder browser share: the library under a search, its filters and its sort. */
@Directive()
export abstract class ContentLibraryBase {
  protected readonly contentFacade = inject(ContentFacade);
  protected readonly countryFacade = inject(CountryFacade);
  private readonly marloFacade = inject(MarloFacade);
  private readonly recommendedCartsFacade = inject(RecommendedCartsFacade);

  /** Absent while the library is empty. */
  protected abstract readonly viewChildSearchAutoComplete: Signal<ContentSearchBaseComponent | undefined>;
  /** What the search works on. */
  abstract readonly searchedContent$: Observable<readonly Content[]>;

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  readonly mlm = computed(() => this.marloUser()?.getPartnerMLM());
  readonly marloUserCountry = computed(() => this.marloUser()?.country);
  readonly loaded = toSignal(this.contentFacade.loaded$);
  readonly allContent = toSignal(this.contentFacade.content$, { initialValue: [] });
  /**
   * Requires the loaded flag as well, so an empty library and one still loading both give false;
   * loaded tells them apart.
   */
  readonly hasContent = computed(() => !!this.loaded() && this.allContent().length > 0);

  readonly form = contentFilterForm();
  /**
   * Undefined means unsorted: the matches then keep the order in which the search reports them.
   */
  readonly activeSort = signal<ListSort | undefined>(undefined);
  readonly searchResults = signal<readonly AutoCompleteItem[]>([]);
  /** Undefined until the search has reported. */
  private readonly matches = signal<readonly Content[] | undefined>(undefined);
  /**
   * A signal despite the ending of its name. It recomputes for new matches and for a new sort, so
   * neither has to trigger the other.
   */
  readonly filteredContent$ = computed(() => this.applySort(this.matches()));
  /**
   * Before the first report matches is undefined and this is false, so a message about missing
   * results cannot flash up while the search is starting. filteredContent$ is empty in both cases.
   */
  readonly hasNoMatch = computed(() => this.matches()?.length === 0);

  protected readonly chips = computed(() => this.viewChildSearchAutoComplete()?.searchPieces() ?? []);
  /**
   * Concerns the text still being typed, not the finished chips.
   */
  readonly isTypingInSearch = computed(() => !!this.viewChildSearchAutoComplete()?.searchPiece());
  readonly isUserSearching = computed(
    () => !!this.viewChildSearchAutoComplete()?.hasFocus() || this.isTypingInSearch(),
  );

  // The filters show what the chips say, however those came about
  readonly selectedCountry = computed(() => this.chosen(PLACE_TYPES)?.value ?? ALL);
  /**
   * Falls back to ALL, the value at which the filter component empties its control. Removing the
   * chip in the search thus clears the filter as well.
   */
  readonly selectedLanguage = computed(() => this.chosen([Type.LANGUAGE])?.value ?? ALL);
  readonly selectedContentCategory = computed(() => this.chosen(ContentTypeAutoCompleteItemTypes));
  /** Changes when the user has asked for another list, but not when the items of the same one change. */
  protected readonly listKey = computed(() =>
    JSON.stringify([this.chips().map(chip => chip.value), this.activeSort()]),
  );

  private readonly refreshingCarts = toSignal(this.recommendedCartsFacade.refreshingCarts$);
  /**
   * The state of the carts matters only where the firm or the user has them; otherwise this stays
   * false even during a refresh.
   */
  readonly isRefreshingData = computed(
    () =>
      !!(this.mlm()?.hasRecommendedCarts || this.marloUser()?.has_recommended_cart_feature) && !!this.refreshingCarts(),
  );

  abstract addContent(): void;

  /**
   * Keeps the matches unsorted. Sorting happens on reading, so a changed sort needs no new search.
   */
  onFiltered(contents: readonly Content[]): void {
    this.matches.set(contents);
  }

  updateResults(items: readonly AutoCompleteItem[]): void {
    this.searchResults.set(items);
  }

  selectSearchResult(item: AutoCompleteItem): void {
    this.viewChildSearchAutoComplete()?.searchTermAdded(item);
  }

  /**
   * Takes a country or a region. Both kinds of chip are replaced together, so at most one place
   * remains after a choice here.
   */
  selectCountry(place: string): void {
    this.viewChildSearchAutoComplete()?.replaceChips(PLACE_TYPES, place);
  }

  selectLanguage(language: string): void {
    this.viewChildSearchAutoComplete()?.replaceChips([Type.LANGUAGE], language);
  }

  selectContentCategory({ value }: FilterOption): void {
    this.viewChildSearchAutoComplete()?.replaceChips(ContentTypeAutoCompleteItemTypes, value);
  }

  handleActiveSortChange(sort: ListSort): void {
    // The local signal reorders the list, the facade passes the sort on to the store, and the
    // search is closed last so that the reordered list comes into view.
    this.activeSort.set(sort);
    this.marloFacade.setContentActiveSort(sort);
    this.viewChildSearchAutoComplete()?.searchHasEnded();
  }

  refreshContent(): void {
    // Not awaited: the contents start loading without waiting for the carts.
    void this.recommendedCartsFacade.refreshAllCarts();
    this.contentFacade.loadLatestContentsOrAll();
  }

  /**
   * The default value covers the time before the first report, when matches is undefined.
   */
  private applySort(contents: readonly Content[] = []): readonly Content[] {
    const sort = this.activeSort();
    return sort ? sortedBy(contents, sort) : contents;
  }

  private chosen(types: readonly Type[]): FilterOption | undefined {
    // Typed searches can leave several chips of one group. The latest one is shown: after the
    // country Canada and then the region North, the place filter reads 'North'.
    const chip = this.chips().findLast(({ type }) => types.includes(type));
    // The value becomes a string because filter options compare by string, while the label keeps
    // the chip's own display text.
    return chip && { value: String(chip.value), label: chip.display };
  }
}
