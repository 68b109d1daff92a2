import {
  DestroyRef,
  Directive,
  ElementRef,
  Injector,
  afterNextRender,
  computed,
  inject,
  input,
  output,
  signal,
  viewChild,
} from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { PartnerProduct } from '../../../classes/orders/partner-product';
import { UserProduct } from '../../../classes/orders/user-order';
import { ContactService } from '../../../services/contacts/contact.service';
import { UserProductsFacade } from '../../../store/facades/user-products.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { Saving } from '../../../utils/saving';
import { measureSlide } from '../../../utils/slide';

export type OrderProduct = UserProduct | PartnerProduct;

/** Puts together the products of an order: known ones by a suggestion, new ones by their name. The host keeps the list. */
@Directive()
export abstract class ProductsEditorBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly destroyRef = inject(DestroyRef);
  private readonly injector = inject(Injector);
  private readonly transloco = inject(TranslocoService);
  private readonly userFacade = inject(UserFacade);
  private readonly userProductsFacade = inject(UserProductsFacade);

  readonly contact = input<Contact>();
  /** The newest first. */
  readonly products = input<readonly OrderProduct[]>([]);
  /** What is offered while the user types. */
  readonly userPartnerProducts = input<readonly OrderProduct[]>([]);
  readonly onUpdatedProducts = output<readonly OrderProduct[]>();

  private readonly creation = new Saving();
  readonly loading = this.creation.busy;
  readonly model = signal('');
  readonly searchedProducts = signal<readonly OrderProduct[]>([]);

  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly canAdd = computed(
    () => !!this.model() && !this.checkProductAdded(this.model()) && !this.loading(),
  );

  private readonly productsContainer = viewChild.required<ElementRef<HTMLElement>>('productsContainer');
  private readonly productsInput = viewChild.required<ElementRef<HTMLElement>>('productsInput');

  search(text = this.model()): void {
    this.model.set(text);
    const start = text.toLowerCase();
    const pool = start ? this.userPartnerProducts() : [];
    this.searchedProducts.set(
      pool.filter(product => product.name?.toLowerCase().startsWith(start) && !this.checkProductAdded(product)),
    );
  }

  /** A text always names a new product; only a suggestion brings a known one. */
  addProduct(suggestion?: OrderProduct): void {
    if (suggestion) {
      this.addProductToOrder(suggestion);
      this.search('');
    } else if (this.canAdd()) {
      this.create(this.model());
    }
  }

  /** Hosts save by it: a product that is typed but not yet added is meant all the same. */
  addTypedProduct(save: () => void): void {
    if (this.canAdd()) {
      this.create(this.model(), save);
    } else if (!this.loading()) {
      save();
    }
  }

  addProductToOrder(product: OrderProduct): void {
    if (!this.checkProductAdded(product)) {
      this.change([product, ...this.products()]);
    }
  }

  removeProduct(position: number): void {
    this.change(this.products().toSpliced(position, 1));
  }

  /** Records are compared by id, for a refresh brings them anew. */
  checkProductAdded(model: string | OrderProduct): boolean {
    return this.products().some(({ id, name }) =>
      typeof model === 'string' ? name?.toLowerCase() === model.toLowerCase() : id === model.id,
    );
  }

  focusOut({ relatedTarget }: FocusEvent): void {
    if (!(relatedTarget instanceof Element && relatedTarget.classList.contains('component__search'))) {
      this.searchedProducts.set([]);
    }
  }

  private create(name: string, done?: () => void): void {
    this.creation.run(
      () => this.userProductsFacade.addUserProduct(new UserProduct({ name })),
      created => {
        if (this.destroyRef.destroyed) {
          return;
        }
        this.addProductToOrder(created);
        // the user may be typing the next one by now
        this.search(this.model() === name ? '' : this.model());
        done?.();
      },
      () => this.userFacade.notifyUser(this.transloco.translate('product_not_saved'), true),
    );
  }

  private change(products: readonly OrderProduct[]): void {
    const animate = measureSlide(this.productsContainer().nativeElement, this.productsInput().nativeElement);
    afterNextRender(animate, { injector: this.injector });
    this.onUpdatedProducts.emit(products);
  }
}
