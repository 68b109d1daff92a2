import { Directive, computed, effect, inject, linkedSignal, signal, untracked } from '@angular/core';
import { outputFromObservable, takeUntilDestroyed, toObservable, toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { BehaviorSubject, Observable, map, scan, switchAll } from 'rxjs';
import { AutoCompleteItem } from '../../../classes/auto-complete-item';
import { Content } from '../../../classes/content/content';
import { ContentFolder } from '../../../classes/content/content-folder';
import { ContentCategoryType, SEARCH_RESULTS_FOLDER } from '../../../constants/content-types';
import { contentName } from '../../../pipes/content-name.pipe';
import { ContentFolderService } from '../../../services/content/content-folder.service';
import { ContentSubCategory } from '../../../services/content/content-sub-categories';
import { CountryService } from '../../../services/locale/country.service';
import { ContentFoldersFacade } from '../../../store/facades/content-folders.facade';
import { follow } from '../../../utils/follow';
import { ContentLibraryBase } from './content-library.base';
import { drawFeatured, folderKey, updateFolders } from './library-lists';

export enum ContentViewModes {
  Category = 'category',
  ContentList = 'content-list',
}

const SEARCH_RESULTS = new ContentFolder({ name: SEARCH_RESULTS_FOLDER });

/** The library by folders: their overview, or the items of one folder, one of the firm's categories or a search. */
@Directive()
export abstract class ContentCategoriesBaseComponent extends ContentLibraryBase {
  private readonly contentFoldersFacade = inject(ContentFoldersFacade);
  private readonly contentFolderService = inject(ContentFolderService);
  private readonly countryService = inject(CountryService);

  readonly userIsSearching = outputFromObservable(toObservable(this.isTypingInSearch));

  /** The items of what is open, as they change. */
  private readonly folderContent$ = new BehaviorSubject<Observable<readonly Content[]>>(this.contentFacade.content$);
  readonly searchedContent$ = this.folderContent$.pipe(switchAll());

  readonly mostUsedContent = toSignal(this.contentFacade.mostUsedContent$, { initialValue: [] });
  readonly allFolders = toSignal(this.contentFoldersFacade.folders$.pipe(scan(updateFolders, [])), {
    initialValue: [],
  });
  private readonly openedFolder = signal<ContentFolder | undefined>(undefined);
  /** Under its newest name. On the overview, chips have no list to narrow: what they find is a folder of its own. */
  readonly selectedFolder = computed(() => {
    const opened = this.openedFolder();
    return opened ? (this.storedFolder(opened) ?? opened) : this.chips().length ? SEARCH_RESULTS : undefined;
  });
  readonly contentViewMode = computed(() =>
    this.selectedFolder() ? ContentViewModes.ContentList : ContentViewModes.Category,
  );
  readonly userFolderView = computed(() => this.selectedFolder()?.category_type === ContentCategoryType.User);

  /** Drawn once; later changes only bring the picks up to date. */
  readonly priorityContent = linkedSignal<readonly Content[], readonly Content[]>({
    source: this.allContent,
    computation: (contents, previous) =>
      previous?.value.length
        ? previous.value.map(
            pick =>
              contents.find(({ id, content_type }) => id === pick.id && content_type === pick.content_type) ?? pick,
          )
        : drawFeatured(contents, !!this.mlm()?.hideFeaturedContentOutsideUsersCountry, this.marloUserCountry()),
  });

  private readonly availableCountries = follow(this.mlm, mlm => this.countryFacade.getCountriesForPartner$(mlm));
  private readonly defaultCountry = computed(() =>
    this.mlm()?.disableCountryContentDefault
      ? undefined
      : this.countryService.getCountryByName(this.marloUserCountry(), this.availableCountries())?.name,
  );
  /** The chips as the app has left them; all others are the user's choice. */
  private untouchedChips?: readonly AutoCompleteItem[];

  constructor() {
    super();
    // the countries may come after the folder is open, and a new chip would end a search begun meanwhile
    effect(() => {
      const country = this.openedFolder() && !this.isUserSearching() && this.defaultCountry();
      if (country) {
        untracked(() => this.selectMarloUserCountry(country));
      }
    });
    // also when it is deleted elsewhere, or after the question was closed
    this.contentFoldersFacade.folders$.pipe(takeUntilDestroyed()).subscribe(folders => {
      const opened = this.openedFolder();
      const isUserFolder = opened?.category_type === ContentCategoryType.User;
      if (isUserFolder && !folders.some(folder => folderKey(folder) === folderKey(opened))) {
        this.backToAllFolders();
      }
    });
  }

  getSelectedFolderName(): string {
    const name = this.selectedFolder()?.name ?? '';
    return this.userFolderView() ? contentName(name) : translate(name);
  }

  selectContentFolder(folder: ContentFolder): void {
    const stored = this.storedFolder(folder);
    if (stored) {
      this.open(stored, this.contentFoldersFacade.getFolderContent(stored));
    }
  }

  selectContentSubCategory(subCategory: ContentSubCategory): void {
    const { getFolderFromSubCategory, getSubCategoryContent } = this.contentFolderService;
    this.open(
      getFolderFromSubCategory(subCategory),
      this.contentFacade.content$.pipe(map(contents => getSubCategoryContent(contents, subCategory))),
    );
  }

  backToAllFolders(): void {
    this.viewChildSearchAutoComplete()?.removeAllSearches();
    this.openedFolder.set(undefined);
    this.folderContent$.next(this.contentFacade.content$);
  }

  private open(folder: ContentFolder, contents$: Observable<readonly Content[]>): void {
    this.untouchedChips = this.chips();
    this.openedFolder.set(folder);
    this.folderContent$.next(contents$);
  }

  /** The chip follows the user's country until they touch the folder's chips. */
  private selectMarloUserCountry(country: string): void {
    if (this.chips() === this.untouchedChips) {
      this.selectCountry(country);
      this.untouchedChips = this.chips();
    }
  }

  private storedFolder(folder: ContentFolder): ContentFolder | undefined {
    return this.allFolders().find(stored => folderKey(stored) === folderKey(folder));
  }
}
