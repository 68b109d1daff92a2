import { FormControl, FormGroup, ValidatorFn, Validators } from '@angular/forms';
import { AssignOrderLineItem, InventoryProducts } from '../../classes/orders/assign-order';
import { withDecimalPoint } from '../../utils/numbers';
import { textControl, validPhone } from '../contacts/contact-validators';

export type LineForm = FormGroup<{ quantity: FormControl<string>; total: FormControl<string> }>;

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

/** The pattern alone would let "5-3" and "10 000" through. */
const oneNumber: ValidatorFn = ({ value }) => (Number.isFinite(Number(value)) ? null : { pattern: true });

/** How many of a product were sold, and for how much. A new quantity replaces the total; a typed one stays till then. */
export function lineForm(product: InventoryProducts): LineForm {
  const unitPrice = parseFloat(product.unit_price);
  const most = product.remaining_quantity;
  const form = new FormGroup({
    quantity: textControl(Validators.required, Validators.min(1), Validators.max(most), Validators.pattern(/^\d+$/)),
    total: textControl(Validators.required, Validators.min(1), validPhone, oneNumber),
  });
  form.setValue({ quantity: '1', total: startingLine(product).total });

  form.controls.total.valueChanges.subscribe(text => {
    const figure = withDecimalPoint(text);
    if (figure !== text) {
      form.controls.total.setValue(figure, { onlySelf: true });
    }
  });

  let held = 1;
  form.controls.quantity.valueChanges.subscribe(text => {
    const quantity = Number(text);
    if (quantity > 0 && quantity !== held && Number.isFinite(quantity * unitPrice)) {
      // the form reports both fields right after this
      form.controls.total.setValue(round(quantity * unitPrice), { onlySelf: true });
    }
    held = quantity;
  });
  return form;
}
