import { InventoryProducts } from '../../classes/orders/assign-order';
import { lineForm, startsValid } from './line-form';

const stocked = (unit_price: string, remaining_quantity: number) =>
  new InventoryProducts({ partner_product: { id: 'p', name: 'Serum' }, unit_price, remaining_quantity });
const form = () => lineForm(stocked('19.99', 5));

describe("a line's quantity and total", () => {
  it.each([
    [3, 59.97, true],
    [5, 99.95, true],
    [6, 119.94, false],
    [2.4, 47.98, false],
    [0, 19.99, false],
    [null, 19.99, false],
    [-2, 19.99, false],
    [NaN, 19.99, false],
  ])('quantity %s makes the total %s; valid: %s', (quantity, total, valid) => {
    const line = form();
    line.controls.quantity.setValue(quantity);
    expect([line.value.total, line.valid]).toEqual([total, valid]);
  });

  it.each([
    [1, true],
    [12345.67, true],
    [0.5, false],
    [-4, false],
    [NaN, false],
    [null, false],
  ])('total %s is valid: %s', (total, valid) => {
    const line = form();
    line.controls.total.setValue(total);
    expect(line.valid).toBe(valid);
  });

  it.each([
    ['19.99', 1, true],
    ['0.999', 1, true],
    ['0.99', 1, false],
    ['', 1, false],
    ['19.99', 0, false],
  ])('at the price "%s" with %i left starts valid: %s, drawn or not', (price, left, valid) => {
    const product = stocked(price, left);
    expect([lineForm(product).valid, startsValid(product)]).toEqual([valid, valid]);
  });

  it('keeps a typed total until the quantity has another value', () => {
    const { quantity, total } = form().controls;
    total.setValue(15);
    quantity.setValue(1);
    expect(total.value).toBe(15);
    quantity.setValue(2);
    expect(total.value).toBe(39.98);
  });
});
