/*
 * Renders one suggestion per row, taps it, and checks its title and what it hands over. A result
 * of the kind `contact` gives its contact; the other kinds give the whole result.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { SearchResultItemComponent } from './search-result-item.component';

describe('a suggestion of a search', () => {
  const contact = new Contact({ first_name: 'close' });

  // Only the contact method gets a new label. `constructor` is a name that every plain object
  // inherits, so a careless lookup by that key would find a function instead of nothing.
  it.each([
    ['contact', 'close', 'close', 'contact'],
    ['instagram', '@erin', '@erin', 'item'],
    ['contact_method', 'instagram', 'Instagram', 'item'],
    ['tag', 'uncompleted', 'uncompleted', 'item'],
    ['company_position', 'constructor', 'constructor', 'item'],
  ])('of the kind %s shows "%s" as "%s" and hands over the %s', (type, display, label, handed) => {
    TestBed.configureTestingModule({
      providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }],
    });
    const result = { type, display, value: display, contact };
    const { all, instance, texts } = render(SearchResultItemComponent, { result, openContactModal: false });
    const heard: unknown[] = [];
    // Each output is logged under a key of its own, so the single expected entry also proves that
    // the other output stayed silent.
    instance.selectSearchResult.subscribe(item => heard.push({ item }));
    instance.selectContactSearchResult.subscribe(contact => heard.push({ contact }));
    all('button')[0].click();
    expect(texts('.list-row__title')).toEqual([label]);
    expect(heard).toEqual([handed === 'item' ? { item: result } : { contact }]);
  });
});
