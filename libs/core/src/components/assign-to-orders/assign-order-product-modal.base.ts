import { Directive, computed, effect, inject, input, signal, untracked } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AssignOrder, AssignOrderLineItem, InventoryProducts } from '../../classes/orders/assign-order';
import { Contact } from '../../classes/contacts/contact';
import { InventoryProductsFacade } from '../../store/facades/inventory-products.facade';
import { round, startingLine, startsValid } from './line-form';
import { validProductInputs } from './product-item.base';

/** The first step of an assignment: a quantity and a total for each product that is selected in the stock. */
@Directive()
export abstract class AssignOrderProductModalBaseComponent {
  private readonly inventoryFacade = inject(InventoryProductsFacade);

  readonly contact = input.required<Contact>();

  readonly products = toSignal(this.inventoryFacade.selectedInventoryProducts$, { requireSync: true });

  // Both by the id of the stock record, as one product may be in stock twice. Only selected ones count.
  private readonly lines = signal<Readonly<Record<string, AssignOrderLineItem>>>({});
  readonly inValidProducts = signal<Readonly<Record<string, boolean>>>({});

  private readonly startingInvalid = computed(() => new Set(this.products().filter(product => !startsValid(product))));

  readonly assignOrderLineItems = computed(() =>
    onePerProduct(this.products().map(product => this.lines()[product.id] ?? startingLine(product))),
  );
  readonly nextButtonDisabled = computed(() => this.products().some(({ id }) => this.inValidProducts()[id]));
  readonly assignOrder = computed(
    () => new AssignOrder({ contact_id: this.contact().id, assign_order_line_items: this.assignOrderLineItems() }),
  );

  constructor() {
    effect(() => {
      if (!this.products().length) {
        untracked(() => this.closeAllModals());
      }
    });
  }

  /** Back to where the assignment began. */
  abstract closeAllModals(): void;

  /** A form that holds entries, or must be corrected, is drawn wherever it stands in the list. */
  protected needsForm(product: InventoryProducts): boolean {
    return product.id in this.lines() || this.startingInvalid().has(product);
  }

  updateLineItem(lineItem: AssignOrderLineItem, id = this.stockIdOf(lineItem.assign_order_product_id)): void {
    this.lines.update(lines => ({ ...lines, [id]: lineItem }));
  }

  checkIfValidForm({ productId, valid }: validProductInputs, id = this.stockIdOf(productId)): void {
    this.inValidProducts.update(flags => ({ ...flags, [id]: !valid }));
  }

  deselectProduct({ id }: InventoryProducts): void {
    // a second tap must not select it again
    if (this.products().some(product => product.id === id)) {
      this.inventoryFacade.toggleSelectedInventoryProduct(id);
    }
  }

  private stockIdOf(productId: string): string {
    return this.products().find(({ partner_product }) => partner_product.id === productId)?.id ?? '';
  }
}

/** The back end takes one line for each product of the catalogue. */
function onePerProduct(lines: readonly AssignOrderLineItem[]): AssignOrderLineItem[] {
  const byProduct = new Map<string, AssignOrderLineItem>();
  for (const line of lines) {
    const other = byProduct.get(line.assign_order_product_id);
    const sums = other && {
      quantity: other.quantity + line.quantity,
      total: round(Number(other.total) + Number(line.total)),
    };
    byProduct.set(line.assign_order_product_id, new AssignOrderLineItem({ ...(other ?? line), ...sums }));
  }
  return [...byProduct.values()];
}
