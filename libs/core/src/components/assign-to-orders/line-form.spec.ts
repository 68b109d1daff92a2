import { InventoryProducts } from '../../classes/orders/assign-order';
import { appLocale } from '../../utils/app-locale';
import { lineForm, startsValid } from './line-form';

const stocked = (unit_price: string, remaining_quantity: number) =>
  new InventoryProducts({ partner_product: { id: 'p', name: 'Serum' }, unit_price, remaining_quantity });
const form = () => lineForm(stocked('19.99', 5));

describe("a line's quantity and total", () => {
  it.each([
    ['3', '59.97', true],
    ['5', '99.95', true],
    ['6', '119.94', false],
    ['2.4', '47.98', false],
    ['0', '19.99', false],
    ['', '19.99', false],
    ['-2', '19.99', false],
    ['two', '19.99', false],
    ['Infinity', '19.99', false],
  ])('quantity "%s" makes the total %s; valid: %s', (quantity, total, valid) => {
    const line = form();
    line.controls.quantity.setValue(quantity);
    expect([line.value.total, line.valid]).toEqual([total, valid]);
  });

  it.each(['1', '24.5', '12345.67', '+7', '8 '])('takes the total "%s"', total => {
    const line = form();
    line.controls.total.setValue(total);
    expect(line.valid).toBe(true);
  });

  it.each(['', '0.50', '5-3', '1/2', '10 000', '1.2.3', '(5)', '12,50', '1e3', '-4', '9'.repeat(400)])(
    'refuses the total "%s"',
    total => {
      const line = form();
      line.controls.total.setValue(total);
      expect(line.valid).toBe(false);
    },
  );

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

  it('takes a decimal comma in a language that writes one', () => {
    appLocale.set('de-DE');
    onTestFinished(() => appLocale.set('en-US'));
    const line = form();
    line.controls.total.setValue('12,50');
    expect([line.value.total, line.valid]).toEqual(['12.50', true]);
  });

  it('keeps a typed total until the quantity has another value', () => {
    const { quantity, total } = form().controls;
    total.setValue('15');
    quantity.setValue('01');
    expect(total.value).toBe('15');
    quantity.setValue('2');
    expect(total.value).toBe('39.98');
  });
});
