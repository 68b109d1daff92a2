import { DestroyRef, Directive, ErrorHandler, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { TranslocoService } from '@jsverse/transloco';
import { EMPTY, Observable, catchError, debounceTime, map, take } from 'rxjs';
import { Contact } from '../../classes/contacts/contact';
import { RecommendedCart, RecommendedCartOptions } from '../../classes/orders/recommended-cart';
import { SharedCart } from '../../classes/orders/shared-cart';
import { Task } from '../../classes/tasks/task';
import { PlacementSide } from '../../constants/content-types';
import { filterByText } from '../../pipes/filter-by-text';
import { RecommendedCartsService, SharedCartAnswer } from '../../services/carts/recommended-carts.service';
import { ContactsFacade } from '../../store/facades/contacts.facade';
import { RecommendedCartsFacade } from '../../store/facades/recommended-carts.facade';
import { SharedCartsFacade } from '../../store/facades/shared-carts.facade';
import { UserFacade } from '../../store/facades/user.facade';
import { RecommendedCartsQuery } from '../../store/queries/recommended-carts.query';
import { follow } from '../../utils/follow';
import { Saving } from '../../utils/saving';

const TYPING_PAUSE_MS = 200;
const MOST_SUGGESTIONS = 10;

/** The way from the back office's carts to a link for one contact: choosing a cart, its options, and sharing it. */
@Directive()
export abstract class RecommendedCartBaseComponent {
  protected readonly transloco = inject(TranslocoService);
  protected readonly cartsFacade = inject(RecommendedCartsFacade);
  private readonly cartsService = inject(RecommendedCartsService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly sharedCartsFacade = inject(SharedCartsFacade);

  readonly cart = input<RecommendedCart>();
  readonly contact = input<Contact>();
  /** The task on whose behalf the user shares. */
  readonly task = input<Task>();
  readonly canSelectCart = input(false);
  readonly canSelectContact = input(true);

  readonly marloUser = toSignal(inject(UserFacade).marloUser$);
  readonly isRefreshingCarts = toSignal(this.cartsFacade.refreshingCarts$);
  readonly lastRecommendedCartRefreshDate = toSignal(this.cartsFacade.lastRecommendedCartRefresh$);
  private readonly allCarts = toSignal(inject(RecommendedCartsQuery).selectRecommendedCarts$, { initialValue: [] });
  readonly recommendedCarts = computed(() => this.allCarts().filter(cart => cart.is_active));

  /** Null once the choice has been cleared. */
  private readonly chosenId = signal<string | null | undefined>(undefined);
  /** One that the user chose follows the store; the opener's stays as it was given. */
  readonly chosenCart = computed(() => {
    const id = this.chosenId();
    return id === undefined ? this.cart() : this.allCarts().find(cart => String(cart.id) === id);
  });
  readonly cartOrder = computed(() => this.chosenCart()?.toPartnerOrder());
  readonly chosenContact = linkedSignal(this.contact);

  readonly autoCompleteContacts = toSignal(inject(ContactsFacade).allContacts$, { initialValue: [] });
  /** The text of a contact field. With `search` and `formatter` it makes a typeahead. */
  readonly searchTerm = linkedSignal({
    source: this.chosenContact,
    computation: contact => contact?.rawFullName() ?? '',
  });
  readonly search = (texts$: Observable<string>) =>
    texts$.pipe(
      debounceTime(TYPING_PAUSE_MS),
      map(text => this.suggestContacts(text)),
    );
  readonly formatter = (value: Contact | string) => (value instanceof Contact ? value.rawFullName() : value);

  /** Only a screen that shows it asks for it. */
  private readonly preferredPlacement = follow(this.marloUser, user =>
    (user ? this.cartsService.getPreferredPlacement(user) : EMPTY).pipe(
      catchError(error => {
        this.errorHandler.handleError(error);
        return EMPTY;
      }),
    ),
  );
  readonly preferredPlacementSide = computed(() =>
    Object.values(PlacementSide).find(side => side === this.preferredPlacement()?.PlacementSide),
  );
  readonly preferredPlacementMember = computed(() => this.preferredPlacement()?.PlacementMember);

  readonly options = input<RecommendedCartOptions>();
  protected readonly chosenOptions = linkedSignal(this.options);

  readonly loading = signal(false);
  /** What was shared of a cart no longer stands for it once it has changed. */
  readonly sharedCart = linkedSignal<RecommendedCart | undefined, SharedCart | undefined>({
    source: this.chosenCart,
    computation: () => undefined,
  });
  readonly shared = computed(() => !!this.sharedCart());
  readonly sharedCartLink = computed(() => (this.shared() ? `https://${this.sharedCart()?.marlo_cart_url}` : ''));
  readonly contentMessage = computed(() => this.getMessagePreview(this.sharedCart()));
  readonly sharedCartError = signal('');
  /** While the shared cart is being tied to the contact. */
  protected readonly tying = new Saving();

  refreshAllCartData(): void {
    if (!this.isRefreshingCarts()) {
      void this.cartsFacade.refreshAllCarts();
    }
  }

  refreshCartData(cartId: RecommendedCart['id']): void {
    if (!this.isRefreshingCarts()) {
      void this.cartsFacade.refreshCart(cartId);
    }
  }

  selectCart(selectedCart: RecommendedCart | null): void {
    this.chosenId.set(selectedCart && String(selectedCart.id));
    this.sharedCart.set(undefined);
  }

  optionsUpdated(cartOptions = new RecommendedCartOptions()): void {
    this.chosenOptions.set(cartOptions);
  }

  canShareCart(): boolean {
    return !!this.chosenCart() && !this.currentCartHasErrors() && !!this.chosenOptions()?.isValid();
  }

  currentCartHasErrors(): boolean {
    return this.cartHasErrors(this.chosenCart());
  }

  cartHasErrors(cart: RecommendedCart | undefined): boolean {
    return Object.keys(cart?.error_data ?? {}).length > 0;
  }

  getRecommendedCartCountry(cart: RecommendedCart | undefined): string {
    return cart?.country ?? '';
  }

  /** A message with the cart's link, for a screen that has none from the back end. */
  getMessagePreview(content: SharedCart | undefined): string {
    return content
      ? this.transloco.translate('recommended_carts.message.share_link_default_copy', { url: content.marlo_cart_url })
      : '';
  }

  /** Each call makes another shared cart. */
  shareCart(): void {
    const [user, cart, options] = [this.marloUser(), this.chosenCart(), this.chosenOptions()];
    if (!user || !cart || !options) {
      return this.displayError();
    }
    this.loading.set(true);
    this.sharedCart.set(undefined);
    this.sharedCartError.set('');
    this.cartsService
      .shareRecommendedCart(user, options.toSharedCart(cart, this.chosenContact()?.id))
      .pipe(take(1), takeUntilDestroyed(this.destroyRef))
      .subscribe({ next: answer => this.takeAnswer(answer), error: () => this.displayError() });
  }

  /** Ties the shared cart to the contact. A refused one can be picked again; the store tells of it. */
  selectContact(contact: Contact): void {
    const sharedCart = this.sharedCart();
    if (this.canSelectContact() && sharedCart && !this.tying.busy()) {
      this.chosenContact.set(contact);
      this.tying.run(
        () => this.sharedCartsFacade.updateSharedCartContact(sharedCart.id, contact.id),
        () => this.tied?.(),
        () => this.chosenContact.set(undefined),
      );
    }
  }

  backToSelectACart(): void {
    this.selectCart(null);
    this.sharedCartError.set('');
  }

  backToCartDetails(): void {
    this.sharedCart.set(undefined);
    if (this.canSelectContact()) {
      this.chosenContact.set(undefined);
      this.searchTerm.set('');
    }
  }

  /** The shared cart and its contact belong together. */
  protected tied?(): void;

  /** A changed name no longer means the contact who was chosen. */
  private suggestContacts(text: string): Contact[] {
    if (text.trim() !== this.chosenContact()?.rawFullName()) {
      this.chosenContact.set(undefined);
    }
    const matches = text ? filterByText(this.autoCompleteContacts(), text, contact => [contact.rawFullName()]) : [];
    return matches.slice(0, MOST_SUGGESTIONS);
  }

  private takeAnswer(answer: Partial<SharedCartAnswer> | null): void {
    if (answer?.error_data?.length || !answer?.shared_cart?.marlo_cart_url) {
      return this.displayError();
    }
    this.loading.set(false);
    this.sharedCart.set(new SharedCart(answer.shared_cart));
    if (this.chosenContact()) {
      this.tied?.();
    }
    this.sharedCartsFacade.loadLatestSharedCartsOrAll();
  }

  private displayError(): void {
    this.loading.set(false);
    this.sharedCartError.set(this.transloco.translate('recommended_carts.message.error_sharing_cart'));
  }
}
