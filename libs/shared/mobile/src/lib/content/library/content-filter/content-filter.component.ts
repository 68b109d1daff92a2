import { ChangeDetectionStrategy, Component, computed, inject, input, linkedSignal, output } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { ListSort } from '@marlo/core/classes/list-sort';
import { ALL } from '@marlo/core/components/content/library/content-chips';
import { ContentFilterBaseComponent } from '@marlo/core/components/content/library/content-filter.base';
import { FilterOption } from '@marlo/core/components/content/library/filter-option';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';
import { FeatureFlagDirective } from '@marlo/core/directives/feature-flag.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { CountryNamePipe } from '@marlo/core/pipes/country-name.pipe';
import { inLocalOrder, localCountryName } from '@marlo/core/services/locale/country-translation';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { openFilterSheet } from '../content-filter-action-sheet/open-filter-sheet';
import {
  ContentFilterButtonComponent,
  ContentFilterButtonType,
  getSortKey,
} from '../content-filter-button/content-filter-button.component';

function group(names: readonly string[], labelOf = (name: string) => name): FilterOption[] {
  return names.map((name, index) => ({ value: name, label: labelOf(name), startsGroup: !index }));
}

/** The library's filters and its sort. It only reports what is chosen. */
@Component({
  selector: 'content-filter',
  imports: [CountryNamePipe, ContentFilterButtonComponent, FeatureFlagDirective, TranslationRootModule],
  templateUrl: './content-filter.component.html',
  styleUrl: './content-filter.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentFilterComponent extends ContentFilterBaseComponent {
  private readonly modalService = inject(MarloModalService);

  readonly contentType = input<FilterOption>();
  readonly activeSort = input<ListSort>();
  readonly onContentSortUpdate = output<ListSort>();

  protected readonly ALL = ALL;
  protected readonly ButtonType = ContentFilterButtonType;
  protected readonly FeatureFlagType = FeatureFlagType;
  protected readonly sortOptions: readonly ListSort[] = [
    { label: translate('alphabetical_az'), name: 'name', order: 'asc' },
    { label: translate('alphabetical_za'), name: 'name', order: 'desc' },
    { label: translate('newest_first'), name: 'created', order: 'desc', type: 'date' },
    { label: translate('oldest_first'), name: 'created', order: 'asc', type: 'date' },
    { label: translate('most_used'), name: 'total_shares', order: 'desc', type: 'number' },
    { label: translate('least_used'), name: 'total_shares', order: 'asc', type: 'number' },
  ];
  /** A sort that was chosen elsewhere gets the name that it has here. */
  protected readonly shownSort = computed(() => {
    const sort = this.activeSort();
    return sort && (this.getSortItem(getSortKey(sort)) ?? sort);
  });
  protected readonly shownLocation = linkedSignal(() => this.location() || ALL);
  protected readonly shownLanguage = linkedSignal(() => this.language() || ALL);

  constructor() {
    super();
    this.onLocationUpdate.subscribe(location => this.shownLocation.set(location));
    this.onLanguageUpdate.subscribe(language => this.shownLanguage.set(language));
  }

  async openCountrySelector(): Promise<void> {
    const items = [
      { value: ALL, label: translate<string>('all_countries') },
      ...group(this.availableRegions()?.map(({ name }) => name) ?? []),
      ...group(inLocalOrder(this.availableCountries()), localCountryName),
    ];
    const row = await openFilterSheet(this.modalService, 'country', items, this.shownLocation());
    if (row) {
      this.form().controls.location.setValue(row.value);
    }
  }

  async openLanguageSelector(): Promise<void> {
    const items = [
      { value: ALL, label: translate<string>('all_languages') },
      ...group(this.availableLanguages.map(({ name }) => name)),
    ];
    const row = await openFilterSheet(this.modalService, 'language', items, this.shownLanguage());
    if (row) {
      this.form().controls.language.setValue(row.value);
    }
  }

  updateContentType(value: string): void {
    this.onContentTypeUpdate.emit(this.getContentTypeItem(value));
  }

  updateSort(key: string): void {
    const sort = this.getSortItem(key);
    if (sort) {
      this.onContentSortUpdate.emit(sort);
    }
  }

  getSortItem(key: string): ListSort | undefined {
    return this.sortOptions.find(sort => getSortKey(sort) === key);
  }
}
