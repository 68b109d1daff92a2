import { ChangeDetectionStrategy, Component, computed, inject, input, viewChild } from '@angular/core';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { ContentLibraryBase } from '@marlo/core/components/content/library/content-library.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { DarkModeService } from '@marlo/core/services/common/dark-mode.service';
import { EmptyStateComponent } from '../../../common/empty-state/empty-state.component';
import { LoaderComponent } from '../../../common/loader/loader.component';
import { NoFilterResultsComponent } from '../../../common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '../../../common/search-result-item/search-result-item.component';
import { ContentFilterComponent } from '../content-filter/content-filter.component';
import { ContentSearchAutocompleteComponent } from '../content-search-autocomplete/content-search-autocomplete.component';

/**
 * What stands around both views of the library: the loader, the empty state, the search and its panel.
 * Buttons placed inside go beside the search box, the rest below it.
 */
@Component({
  selector: 'library-frame',
  imports: [
    ContentFilterComponent,
    ContentSearchAutocompleteComponent,
    EmptyStateComponent,
    LoaderComponent,
    NoFilterResultsComponent,
    SearchResultItemComponent,
    TranslationRootModule,
  ],
  templateUrl: './library-frame.component.html',
  styleUrl: './library-frame.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class LibraryFrameComponent {
  private readonly darkModeService = inject(DarkModeService);

  readonly library = input.required<ContentLibraryBase>();
  /** Offered while nothing is typed. */
  readonly popularSearches = input<readonly AutoCompleteItem[]>([]);

  readonly searchBox = viewChild(ContentSearchAutocompleteComponent);

  /** An emptied field suggests anything, also what stands above already. */
  protected readonly suggestions = computed(() =>
    this.library()
      .searchResults()
      .filter(item => this.library().isTypingInSearch() || !this.popularSearches().includes(item)),
  );

  protected getImageSrc(): string {
    return this.darkModeService.picture('empty-content');
  }
}
