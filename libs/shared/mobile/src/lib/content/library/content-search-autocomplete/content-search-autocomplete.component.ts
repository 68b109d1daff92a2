import { ChangeDetectionStrategy, Component } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { ContentSearchBaseComponent } from '@marlo/core/components/content/library/content-search.base';
import { MAX_SUGGESTIONS } from '@marlo/core/components/search/chip-search.base';
import { AutoCompleteItemType as Type } from '@marlo/core/constants/auto-complete-item-type';
import { languageArrivals } from '@marlo/core/services/locale/message-transpiler';
import { ChipSearchBoxComponent } from '../../../common/chip-search-box/chip-search-box.component';

/** These become chips through the filters only. */
const REMOVE_FROM_SEARCH_TYPES = [Type.COUNTRY, Type.REGION, Type.LANGUAGE];

/** The search field above the library. */
@Component({
  selector: 'content-search-autocomplete',
  imports: [ChipSearchBoxComponent],
  template: `<chip-search-box [search]="this" [placeholder]="getPlaceholder()" />`,
  host: { style: 'display: block; min-width: 0' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContentSearchAutocompleteComponent extends ContentSearchBaseComponent {
  getPlaceholder(): string {
    languageArrivals();
    return this.searchPieces().length ? '' : translate('content-search.placeholder.search');
  }

  protected override suggest(text: string, limit = MAX_SUGGESTIONS): AutoCompleteItem[] {
    const found = super.suggest(text, Infinity).filter(({ type }) => !REMOVE_FROM_SEARCH_TYPES.includes(type));
    return [...found.filter(({ type }) => type === Type.TAG), ...found.filter(({ type }) => type !== Type.TAG)].slice(
      0,
      limit,
    );
  }
}
