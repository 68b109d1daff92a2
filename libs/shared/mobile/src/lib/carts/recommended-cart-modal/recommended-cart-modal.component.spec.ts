import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Subject, of } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { RecommendedCart } from '@marlo/core/classes/orders/recommended-cart';
import { SharedCart } from '@marlo/core/classes/orders/shared-cart';
import {
  LoadAllRecommendedCartsError,
  LoadAllRecommendedCartsSuccess,
} from '@marlo/core/store/actions/recommended-carts.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { RecommendedCartModalComponent } from './recommended-cart-modal.component';

const mei = new Contact({ id: 'mei', first_name: 'Mei', last_name: 'Tanaka' });
/**
 * Twelve people who all match "an", enough to go past the limit of ten.
 */
const annes = Array.from({ length: 12 }, (_, index) => new Contact({ id: `${index}`, first_name: 'Joanne' }));

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: { open: vi.fn() } },
      { provide: ContactsFacade, useValue: { allContacts$: of([mei, ...annes]) } },
    ],
  });
});

function startTyping() {
  const { instance } = render(RecommendedCartModalComponent, { contact: mei });
  // Each emission is pushed as a whole list, so the length of suggestions tells how many searches
  // got through.
  const [texts$, suggestions] = [new Subject<string>(), [] as Contact[][]];
  // Comes before any typing, so that the timers started by the search run on the fake clock.
  vi.useFakeTimers();
  instance.search(texts$).subscribe(found => suggestions.push(found));
  const type = (...texts: string[]) => {
    // The texts follow each other with no time between them; only then do 200 ms pass, so one call
    // stands for one pause.
    texts.forEach(text => texts$.next(text));
    vi.advanceTimersByTime(200);
  };
  return { instance, suggestions, type };
}

// startTyping leaves the fake clock on, so it is put back after each test.
afterEach(() => vi.useRealTimers());

describe("the search for a cart's contact", () => {
  // "AN" ignores case and also matches Tanaka, so Mei and nine of the twelve others make ten. "i
  // tan" matches across the space between first and last name.
  it.each([
    ['AN', [mei, ...annes.slice(0, 9)]],
    ['i tan', [mei]],
    ['', []],
  ])('suggests at most ten people for "%s", once the typing pauses', (text, expected) => {
    const { type, suggestions } = startTyping();
    type('J', text);
    // One list only: a search for the earlier "J" would have added a second.
    expect(suggestions).toEqual([expected]);
  });

  it('lets go of the chosen contact when the name is changed', () => {
    const { instance, type } = startTyping();
    // The trailing space is trimmed from the search term, and the contact given as input stays
    // chosen.
    type('Mei Tanaka ');
    expect([instance.chosenContact(), instance.searchTerm()]).toEqual([mei, 'Mei Tanaka']);
    // One letter short of the full name is enough to drop both the contact and the term.
    type('Mei Tanak');
    expect([instance.chosenContact(), instance.searchTerm()]).toEqual([undefined, '']);
  });
});

describe('a cart of the list', () => {
  const arrive = (name: string) =>
    TestBed.inject(Store).dispatch(
      new LoadAllRecommendedCartsSuccess([new RecommendedCart({ id: '1', name, is_active: true })]),
    );

  it('counts as shared, with a message that has its link, until it is changed', () => {
    // Dispatched before rendering, because the test picks the first cart of the list right away.
    arrive('Starter');
    const { act, instance } = render(RecommendedCartModalComponent);
    instance.selectCart(instance.recommendedCarts()[0]);
    instance.sharedCart.set(new SharedCart({ marlo_cart_url: 'shop.test/1' }));
    expect([instance.shared(), instance.contentMessage()]).toEqual([true, expect.stringMatching(/ shop\.test\/1$/)]);
    // The same ID arrives under a new name: the chosen cart follows the stored record, and the
    // earlier share no longer counts.
    act(() => arrive('Renamed'));
    expect([instance.chosenCart()?.name, instance.shared()]).toEqual(['Renamed', false]);
  });

  it('can be asked for again after a refusal', () => {
    const { act, texts } = render(RecommendedCartModalComponent);
    // The refusal comes after rendering, and the retry button must be the only one in the loading
    // area.
    act(() => TestBed.inject(Store).dispatch(new LoadAllRecommendedCartsError('refused')));
    expect(texts('until-loaded button')).toEqual(['Try again']);
  });
});
