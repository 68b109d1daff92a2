/*
 * Keeps the list of products being edited for one recorded order and writes it back as two id
 * lists, one for the user's own products and one for the firm's. At the opening the stored ids are
 * looked up in both catalogues; ids that can't be found are remembered in unseen and added again
 * on saving. The host reports changes of the list through updateOrderProducts, and save then
 * stores the order and opens the next step.
 */
import { DestroyRef, Directive, OnInit, computed, inject, input, model, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '../../../classes/contacts/contact';
import { UserOrder } from '../../../classes/orders/user-order';
import { PartnerProductsFacade } from '../../../store/facades/partner-products.facade';
import { UserProductsFacade } from '../../../store/facades/user-products.facade';
import { NOTHING_TO_DO } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { OrderWrites } from './order-writes';
import { OrderProduct } from './products-editor.base';

const idsOf = (products: readonly OrderProduct[]) => new Set(products.map(({ id }) => id));

/** Saves the products of a recorded order, and goes on to its note. */
@Directive()
export abstract class ProductsEditorModalBaseComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);
  private readonly orderWrites = inject(OrderWrites);

  readonly contact = input<Contact>();
  readonly userOrder = model.required<UserOrder>();

  readonly userProductsList = toSignal(inject(UserProductsFacade).selectAllUserProducts$, { initialValue: [] });
  readonly partnerProductsList = toSignal(inject(PartnerProductsFacade).selectAllPartnerProducts$, {
    initialValue: [],
  });
  readonly existingUserPartnerProducts = computed(() => [...this.userProductsList(), ...this.partnerProductsList()]);
  readonly orderProducts = signal<readonly OrderProduct[]>([]);

  private readonly saving = new Saving();
  readonly isSaving = this.saving.busy;

  /** Products that the phone did not know at the opening: the user has not seen them, so they stay in the order. */
  private readonly unseen = new Set<string>();

  /** Takes this modal's place. */
  abstract goToAddNotesTags(): void;

  ngOnInit(): void {
    const { user_products, partner_products } = this.userOrder();
    const ids = [...new Set([...(user_products ?? []), ...(partner_products ?? [])])];
    // Every id counts as unseen at first, and updateOrderProducts then strikes out those that were
    // found. This must come before that call, or found products would stay marked and could not be
    // removed from the order.
    ids.forEach(id => this.unseen.add(id));
    const pool = this.existingUserPartnerProducts();
    this.updateOrderProducts(ids.flatMap(id => pool.find(product => product.id === id) ?? []));
  }

  updateOrderProducts(products: readonly OrderProduct[]): void {
    // Once a product has been in the list, the user decides about it: taking it out later really
    // removes it.
    products.forEach(({ id }) => this.unseen.delete(id));
    this.orderProducts.set(products);
  }

  /** Without products, the next step doesn't wait. */
  save(): void {
    const { user_products, partner_products } = this.userOrder();
    const order = new UserOrder({
      ...this.userOrder(),
      user_products: this.idsToSave(this.userProductsList(), user_products),
      partner_products: this.idsToSave(this.partnerProductsList(), partner_products),
    });
    this.saving.once<unknown>(
      async () => {
        const saved = this.orderWrites.update(order);
        // The update has started in either case. With an empty list its outcome isn't awaited
        // here, but OrderWrites still shows the notice if it fails.
        return this.orderProducts().length ? saved : NOTHING_TO_DO;
      },
      () => {
        // If the modal was closed meanwhile, the write stands but no next step opens.
        if (!this.destroyRef.destroyed) {
          this.userOrder.set(order);
          this.goToAddNotesTags();
        }
      },
    );
  }

  /**
   * Say the order had a and b, and only a was known at the opening. If the user replaces a with c,
   * a product of this kind, chosen is [c] and the result [c, b]. Chosen products of the other kind
   * drop out, since known lacks them.
   */
  private idsToSave(ofKind: readonly OrderProduct[], before: readonly string[] | undefined): string[] {
    const known = idsOf(ofKind);
    const chosen = [...idsOf(this.orderProducts())].filter(id => known.has(id));
    return [...new Set([...chosen, ...(before ?? []).filter(id => this.unseen.has(id))])];
  }
}
