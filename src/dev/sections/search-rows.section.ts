/*
 * Shows five kinds of search result in one list, followed by the notices for a search that found
 * nothing. The rows are a fixed array, so no search runs here. A tap comes back through one of two
 * outputs, and either handler writes its text into the one signal that the template prints below
 * the rows.
 */
import { ChangeDetectionStrategy, Component, signal } from '@angular/core';
import { AutoCompleteItem } from '@marlo/core/classes/auto-complete-item';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { AutoCompleteItemType } from '@marlo/core/constants/auto-complete-item-type';
import { NoFilterResultsComponent } from '@marlo/shared/common/no-filter-results/no-filter-results.component';
import { SearchResultItemComponent } from '@marlo/shared/common/search-result-item/search-result-item.component';
import { NoResultsContactComponent } from '@marlo/shared/contacts/list/no-results-contact/no-results-contact.component';

@Component({
  selector: 'kit-search-rows',
  imports: [NoFilterResultsComponent, NoResultsContactComponent, SearchResultItemComponent],
  template: `
    <section id="suggestions">
      <h2>Suggestions</h2>
      <div>
        @for (result of results; track $index) {
          <search-result-item
            [result]="result"
            [openContactModal]="false"
            (selectSearchResult)="tapped.set('chip ' + $event.value)"
            (selectContactSearchResult)="tapped.set('contact ' + $event?.first_name)"
          />
        }
      </div>
      <p>Tapped: {{ tapped() }}</p>
    </section>
    <section id="nothing-found">
      <h2>Nothing found</h2>
      <no-filter-results />
      <no-results-contact [contact]="contact" />
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class SearchRowsSection {
  /**
   * Has to stay above results, whose initialiser reads this.contact: class fields are set in the
   * order in which they are written.
   */
  protected readonly contact = new Contact({ first_name: 'Erin <b>', last_name: "O'Neil" });
  /**
   * The city is a single word of 200 characters, 8 times 25, with no space to break at. The value
   * 'constructor' is also a property that every plain object inherits, so a lookup by it in an
   * object literal finds something even where nothing was entered.
   */
  protected readonly results: AutoCompleteItem[] = [
    { type: AutoCompleteItemType.CONTACT, value: 1, display: "Erin <b> O'Neil", contact: this.contact },
    { type: AutoCompleteItemType.INSTAGRAM, value: 'erin', display: '@erin', icon: 'instagram', contact: this.contact },
    { type: AutoCompleteItemType.CONTACT_METHOD, value: 'instagram_id', display: 'instagram', icon: 'instagram' },
    { type: AutoCompleteItemType.COMPANY_POSITION, value: 'constructor', display: 'constructor' },
    { type: AutoCompleteItemType.CITY, value: 'far', display: 'Llanfair'.repeat(25) },
  ];
  protected readonly tapped = signal('nothing');
}
