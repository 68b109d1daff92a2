import { ChangeDetectionStrategy, Component } from '@angular/core';
import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { ContactsSearchBaseComponent } from '@marlo/core/components/search/contacts-search.base';
import { AutoCompleteItemType } from '@marlo/core/constants/auto-complete-item-type';
import { languageArrivals } from '@marlo/core/services/locale/message-transpiler';
import { ChipSearchBoxComponent } from '../../../common/chip-search-box/chip-search-box.component';

/** The search field above a list of contacts. */
@Component({
  selector: 'contacts-search-autocomplete',
  imports: [ChipSearchBoxComponent],
  template: `<chip-search-box [search]="this" [placeholder]="getPlaceholder()" />`,
  host: { style: 'display: block; min-width: 0' },
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class ContactsSearchAutocompleteComponent extends ContactsSearchBaseComponent {
  /** A person becomes a chip only beside others. */
  override searchTermAdded(item: AutoCompleteItem): void {
    if (item.type === AutoCompleteItemType.CONTACT && item.contact && !this.searchPieces().length) {
      this.onSingleContactsSearched.emit(item.contact);
    } else {
      super.searchTermAdded(item);
    }
  }

  filterMenuClickCloseMenu(value: string): void {
    this.filterMenuClick(value);
  }

  getPlaceholder(): string {
    languageArrivals();
    return this.searchPieces().length ? '' : translate('contacts-search.placeholder.search');
  }
}
