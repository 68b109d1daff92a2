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
import { searchText } from '../../../utils/texts';

export type OrderProduct = UserProduct | PartnerProduct;

/** Phones leave a blank behind a word, which older products have kept. */
const keyOf = (name: string | undefined) => name?.trim().toLowerCase();

/** Puts together the products of an order, all by their names. The host keeps the list. */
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

  /** Nobody can tell products of one name apart: the last stands for all, which is the firm's own where it has one. */
  private readonly byName = computed(
    () => new Map(this.userPartnerProducts().map(product => [keyOf(product.name), product])),
  );
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));
  protected readonly canAdd = computed(
    () => !!this.model() && !this.checkProductAdded(this.model()) && !this.loading(),
  );

  private readonly productsContainer = viewChild.required<ElementRef<HTMLElement>>('productsContainer');
  private readonly productsInput = viewChild.required<ElementRef<HTMLElement>>('productsInput');

  search(text = this.model()): void {
    this.model.set(text);
    const start = searchText(text);
    const pool = start ? [...this.byName().values()] : [];
    this.searchedProducts.set(
      pool.filter(({ name }) => searchText(name).startsWith(start) && !this.checkProductAdded(name)),
    );
  }

  addProduct(suggestion?: OrderProduct): void {
    if (suggestion) {
      this.addProductToOrder(suggestion);
      this.search('');
    } else if (this.canAdd()) {
      this.addNamed(this.model());
    }
  }

  /** Hosts save by it: a product that is typed but not yet added is meant all the same. */
  addTypedProduct(save: () => void): void {
    if (this.canAdd()) {
      this.addNamed(this.model(), save);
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
      typeof model === 'string' ? keyOf(name) === keyOf(model) : id === model.id,
    );
  }

  focusOut({ relatedTarget }: FocusEvent): void {
    if (!(relatedTarget instanceof Element && relatedTarget.classList.contains('component__search'))) {
      this.searchedProducts.set([]);
    }
  }

  private addNamed(name: string, done?: () => void): void {
    const known = this.byName().get(keyOf(name));
    if (known) {
      this.addProduct(known);
      done?.();
    } else {
      this.create(name, done);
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
