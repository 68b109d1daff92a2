import { TestBed } from '@angular/core/testing';
import { Subject, of } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { RecommendedCartModalComponent } from './recommended-cart-modal.component';

const mei = new Contact({ id: 'mei', first_name: 'Mei', last_name: 'Tanaka' });
const annes = Array.from({ length: 12 }, (_, index) => new Contact({ id: `${index}`, first_name: 'Joanne' }));

function startTyping() {
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: {} },
      { provide: ContactsFacade, useValue: { allContacts$: of([mei, ...annes]) } },
    ],
  });
  const { instance } = render(RecommendedCartModalComponent, { contact: mei });
  const [texts$, suggestions] = [new Subject<string>(), [] as Contact[][]];
  vi.useFakeTimers();
  instance.search(texts$).subscribe(found => suggestions.push(found));
  const type = (...texts: string[]) => {
    texts.forEach(text => texts$.next(text));
    vi.advanceTimersByTime(200);
  };
  return { instance, suggestions, type };
}

afterEach(() => vi.useRealTimers());

describe("the search for a cart's contact", () => {
  it.each([
    ['AN', [mei, ...annes.slice(0, 9)]],
    ['i tan', [mei]],
    ['', []],
  ])('suggests at most ten people for "%s", once the typing pauses', (text, expected) => {
    const { type, suggestions } = startTyping();
    type('J', text);
    expect(suggestions).toEqual([expected]);
  });

  it('lets go of the chosen contact when the name is changed', () => {
    const { instance, type } = startTyping();
    type('Mei Tanaka ');
    expect([instance.chosenContact(), instance.searchTerm()]).toEqual([mei, 'Mei Tanaka']);
    type('Mei Tanak');
    expect([instance.chosenContact(), instance.searchTerm()]).toEqual([undefined, '']);
  });
});
