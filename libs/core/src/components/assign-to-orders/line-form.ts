import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { AssignOrderLineItem, InventoryProducts } from '../../classes/orders/assign-order';

export type LineForm = FormGroup<{ quantity: FormControl<number | null>; total: FormControl<number | null> }>;

/** An amount as text with two decimals. */
export function round(price: number | string): string {
  return parseFloat(String(price)).toFixed(2);
}

/** What is sold of a product unless the user says otherwise: one unit at its price. */
export function startingLine({
  partner_product,
  unit_price,
  sale_price_currency,
}: InventoryProducts): AssignOrderLineItem {
  return new AssignOrderLineItem({
    assign_order_product_id: partner_product.id,
    quantity: 1,
    total: Number.isFinite(parseFloat(unit_price)) ? round(unit_price) : '',
    total_currency: sale_price_currency,
  });
}

/** Whether the product's form would take its starting line. */
export function startsValid(product: InventoryProducts): boolean {
  return product.remaining_quantity >= 1 && Number(startingLine(product).total) >= 1;
}

const clearNumber: ValidatorFn = ({ value }) => (Number.isNaN(value) ? { unclear: true } : null);
const wholeNumber: ValidatorFn = ({ value }) => (value % 1 ? { fraction: true } : null);

/** How many of a product were sold, and for how much. A new quantity replaces the total; a typed one stays till then. */
export function lineForm(product: InventoryProducts, most = () => product.remaining_quantity): LineForm {
  const unitPrice = parseFloat(product.unit_price);
  const { total } = startingLine(product);
  const form: LineForm = new FormGroup({
    quantity: new FormControl<number | null>(1, [
      Validators.required,
      Validators.min(1),
      // the stock may sink meanwhile
      control => Validators.max(most())(control),
      clearNumber,
      wholeNumber,
    ]),
    total: new FormControl(total ? Number(total) : null, [Validators.required, Validators.min(1), clearNumber]),
  });

  let held: number | null = 1;
  form.controls.quantity.valueChanges.subscribe(quantity => {
    if (quantity && quantity > 0 && quantity !== held && Number.isFinite(unitPrice)) {
      // the form reports both fields right after this
      form.controls.total.setValue(Number(round(quantity * unitPrice)), { onlySelf: true });
    }
    held = quantity;
  });
  return form;
}
