import { DestroyRef, Directive, OnInit, inject, input, output } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { startWith } from 'rxjs';
import { AssignOrderLineItem, InventoryProducts } from '../../classes/assign-order';
import { LineForm, lineForm, round } from './line-form';

export interface validProductInputs {
  /** The catalogue's id of the product. */
  productId: string;
  valid: boolean;
}

/** One product of an assignment. It reports its line and whether that is valid at the start and with each key. */
@Directive()
export abstract class ProductItemBaseComponent implements OnInit {
  private readonly destroyRef = inject(DestroyRef);

  readonly product = input.required<InventoryProducts>();

  readonly lineItemChange = output<AssignOrderLineItem>();
  readonly isValid = output<validProductInputs>();
  readonly deselectProduct = output<InventoryProducts>();

  form!: LineForm;
  readonly round = round;

  /** Once: a refresh of the stock leaves the fields alone. */
  ngOnInit(): void {
    const { unit_price, remaining_quantity } = this.product();
    const unitPrice = parseFloat(unit_price);
    const total = Number.isFinite(unitPrice) ? round(unitPrice) : '';
    this.form = lineForm({ quantity: '1', total }, unitPrice, remaining_quantity);
    this.form.valueChanges.pipe(startWith(null), takeUntilDestroyed(this.destroyRef)).subscribe(() => this.report());
  }

  removeSelectedProduct(): void {
    this.deselectProduct.emit(this.product());
  }

  private report(): void {
    const { partner_product, sale_price_currency } = this.product();
    const { quantity, total } = this.form.controls;
    this.lineItemChange.emit(
      new AssignOrderLineItem({
        assign_order_product_id: partner_product.id,
        quantity: quantity.dirty ? quantity.value : 1,
        total: total.value.trim(),
        total_currency: sale_price_currency,
      }),
    );
    this.isValid.emit({ productId: partner_product.id, valid: this.form.valid });
  }
}
