/*
 * Feeds raw back office values to `PartnerOrder` and checks what its constructor, getters and
 * predicates make of them. The tables cover how status and type words are matched; the later cases
 * cover gaps filled from `partner_data`, absent records and totals in several currencies. Each
 * case builds its own orders, so none depends on another having run.
 */
import { OrderTypeNames } from '../../constants/orders/order-types';
import { PartnerOrder } from './partner-order';

describe('PartnerOrder', () => {
  it.each([
    [' Cancelled ', { shown: false, cancelled: true, look: 'error' }],
    ['failed', { shown: false, cancelled: true, look: 'error' }],
    ['cancelled for non payment', { shown: true, cancelled: true, look: 'error' }],
    ['Partially Shipped', { shown: true, cancelled: false, look: 'warning' }],
    ['processing', { shown: true, cancelled: false, look: undefined }],
    [undefined, { shown: true, cancelled: false, look: undefined }],
  ])('reads the status "%s"', (status, { shown, cancelled, look }) => {
    // Matching ignores case and outer blanks but needs the whole phrase: "cancelled for non
    // payment" counts as cancelled, yet stays shown because it does not equal "cancelled".
    const order = new PartnerOrder({ status });
    expect(order.shouldDisplayOrder()).toBe(shown);
    expect(order.isCancelledOrFailed()).toBe(cancelled);
    expect(order.orderStatusDetails?.classModifier).toBe(look);
  });

  it.each([
    [{}, OrderTypeNames.Order, false],
    [{ order_type: null, is_autoship: true }, OrderTypeNames.Autoship, false],
    [{ order_type: ' Returnorder' }, OrderTypeNames.ReturnOrder, true],
    [{ order_type: 'return order' }, undefined, false],
  ])('reads the type of %o', (values, type, isReturn) => {
    // Blanks inside a word are kept, so "return order" finds no type, while " Returnorder" does. A
    // null type falls back on `is_autoship`.
    const order = new PartnerOrder(values as Partial<PartnerOrder>);
    expect(order.orderTypeDetails?.name).toBe(type);
    expect(order.isReturnOrderType()).toBe(isReturn);
  });

  it('fills its gaps from the back office record', () => {
    const partner_data = {
      mappings: { orderNumber: 'S-1' },
      raw_data: {
        trackingURL: 'https://track.example/1',
        totalTax: 5,
        shippingCost: 4,
        shippingPrefecture: 'Osaka',
        shippingRegion: 'Kansai',
        billingRegion: 'Kanto',
      },
    };
    // A tax of 0 counts as a gap and takes the record's 5; a shipping cost of 3 wins over the
    // record's 4.
    const order = new PartnerOrder({ partner_data, total_tax: 0, total_shipping: 3 });
    expect(order).toMatchObject({
      order_number: 'S-1',
      tracking_url: 'https://track.example/1',
      total_tax: 5,
      total_shipping: 3,
      total_discount: 0,
    });
    // The text "0.00" is truthy, so it must become a number before the fallback is tried;
    // otherwise the record's 5 would be passed over.
    const asText = { total_tax: '0.00', total_shipping: '3.50' } as unknown as Partial<PartnerOrder>;
    expect(new PartnerOrder({ partner_data, ...asText })).toMatchObject({ total_tax: 5, total_shipping: 3.5 });
    // The prefecture goes before the region, hence Osaka and not Kansai.
    expect(order.orderShippingInfo).toMatchObject({ state: 'Osaka', city: '' });
    expect(order.orderBillingInfo).toMatchObject({ state: 'Kanto', zip: '' });
  });

  it('does without a back office record', () => {
    const order = new PartnerOrder({ partner_data: { mappings: null, raw_data: null }, total_currency: undefined });
    expect(order).toMatchObject({ order_number: '', tracking_url: '', total_tax: 0, is_demo_data: false });
    // The set folds equal values together, so one undefined field among the empty strings would
    // fail the check.
    expect(new Set(Object.values(new PartnerOrder({ partner_data: null }).orderShippingInfo))).toEqual(new Set(['']));
    expect(order.currency()).toBe('USD');
    expect(order.getPartnerDataExtraTotals()).toEqual([]);
  });

  it('gives its totals in other currencies', () => {
    const usd = { Total: 10, CurrencyCode: 'usd' };
    const cad = { Total: 14, CurrencyCode: 'CAD' };
    const extraTotals = (...totals: object[]) =>
      new PartnerOrder({ partner_data: { totals: totals as [] } }).getPartnerDataExtraTotals();
    // A lone total gives an empty list before currencies are compared, although CAD differs from
    // the default USD.
    expect(extraTotals(cad)).toEqual([]);
    // "usd" is dropped as the order's own currency whatever its case; a total without a code
    // matches no currency and is kept.
    expect(extraTotals(usd, cad, { Total: 7 })).toEqual([cad, { Total: 7 }]);
  });
});
