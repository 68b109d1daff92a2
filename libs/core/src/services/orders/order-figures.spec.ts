/*
 * These tests fix the figures shown around orders: the amounts below one order, the tax-inclusive
 * markets, tracking links, a customer's totals and the ranking of products. Amounts come in as
 * numbers and as text, as the cases mix both on purpose. Rows are flattened to short strings, so a
 * case reads like the screen and also checks the order of the rows. Tests about days run in a zone
 * west and one east of UTC, because a date read as UTC would slip by a day in one of them.
 */
import { inTimeZone } from '../../../../../src/testing/time-zone';
import { MarloCountry } from '../../classes/marlo-country';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { Values } from '../../classes/record';
import { MLM } from '../../constants/firms/mlm';
import { AUBREL } from '../../constants/firms/white-labeled-mlms';
import * as figures from './order-figures';
import { EXCLUDED_PARTNER_PRODUCT_IDS, rankOrderedProducts } from './top-products';

/**
 * Lines with a total but no quantity, for cases in which the number of units plays no part.
 */
const lines = (...totals: (number | string)[]) => ({ partnerproductorders: totals.map(total => ({ total })) });
const orders = (...values: Values<PartnerOrder>[]) => PartnerOrder.newArrayFromObjects(values);

describe('the amounts under an order', () => {
  // The lines add up to 90, so 110 - 90 - 8 - 5 leaves 7 as additional charges. Where prices
  // include tax, the 8 is not taken off and 15 remain.
  const usual = { total: '110', total_tax: 8, total_shipping: 5, ...lines('80', 10) };
  // The shipping is already negative here. The sign is applied to the absolute amount, so it stays
  // -5 and does not turn into 5.
  const returned = { status: 'returned', total: 50, total_shipping: -5, partner_data: { bv: 12 } };
  // Whether the firm supports instalments decides: with AUBREL the row shows 3 and 20, elsewhere
  // the whole 60.
  const inThree = { total: 60, partner_data: { number_of_instalments: 3, price_per_instalment: 20 } };
  // 'usd' in small letters has to be recognised as the order's own currency, or its total would
  // show twice. The other is text and keeps its last zero, 13.60.
  const [usd, cad] = [
    { Total: 10, CurrencyCode: 'usd' },
    { Total: '13.60', CurrencyCode: 'CAD' },
  ];

  // In the two cases with a quantity of 2, the total is read differently. For 54 the line's 50 is
  // the price of both, which leaves 4. For 108 it is the price of one: 2 × 50 + 8 explains the
  // total, so no charge remains.
  it.each<[string, Values<PartnerOrder>, { withTax?: boolean; mlm?: MLM }, string[]]>([
    [
      'name what no line explains',
      usual,
      {},
      ['shipping 5 USD', 'tax 8 USD', 'Additional Charges order_additional_charges_desc 7 USD', 'total 110 USD'],
    ],
    [
      'have no tax where prices include it',
      { ...usual, total_currency: 'AUD' },
      { withTax: true },
      ['shipping 5 AUD', 'Additional Charges order_additional_charges_desc_no_tax 15 AUD', 'total 110 AUD'],
    ],
    ['ignore what adding fractions leaves over', { total: 10.3, ...lines(10.1, 0.2) }, {}, ['total 10.3 USD']],
    [
      'take a line of two for what it has cost together',
      { total: 54, partnerproductorders: [{ quantity: 2, total: 50 }] },
      {},
      ['Additional Charges order_additional_charges_desc 4 USD', 'total 54 USD'],
    ],
    [
      'charge nothing for the further units of a line that is priced by the unit',
      { total: 108, total_tax: 8, partnerproductorders: [{ quantity: 2, total: '50.00' }] },
      {},
      ['tax 8 USD', 'total 108 USD'],
    ],
    ['ignore a line without a number', { total: 10, ...lines('n/a') }, {}, ['total 10 USD']],
    [
      'show a discount as less',
      { total: 8, ...lines(10) },
      {},
      ['Additional Charges order_additional_charges_desc -2 USD', 'total 8 USD'],
    ],
    ['are negative for a return, but for the volume', returned, {}, ['shipping -5 USD', 'bv 12', 'total -50 USD']],
    [
      'stay positive for "Returned"',
      { ...returned, status: 'Returned' },
      {},
      ['shipping 5 USD', 'bv 12', 'total 50 USD'],
    ],
    ['show one instalment where the firm has them', inThree, { mlm: AUBREL }, ['total 3 20 USD']],
    ['show no total there without instalments', { total: 60 }, { mlm: AUBREL }, []],
    ['show the whole total elsewhere', inThree, {}, ['total 60 USD']],
    [
      'add other currencies',
      { total: 10, partner_data: { totals: [usd, cad] } },
      {},
      ['total 10 USD', 'total 13.60 CAD'],
    ],
    ['add no single other total', { total: 10, partner_data: { totals: [cad] } }, {}, ['total 10 USD']],
  ])('%s', (_, values, { withTax = false, mlm }, expected) => {
    const rows = figures.getOrderTotals(new PartnerOrder(values), mlm, withTax);
    const shown = rows.map(row => [row.translationKey, row.descKey, row.numberOfInstallments, row.value, row.currency]);
    // Empty cells drop out, so a row without a currency reads 'bv 12'. A value of 0 would vanish
    // here as well.
    expect(shown.map(cells => cells.filter(Boolean).join(' '))).toEqual(expected);
  });
});

describe('a market whose prices include tax', () => {
  // The order matters: Australia and Kiribati share AUD, and the first match decides. In the
  // reversed list Kiribati is found first, and the answer turns to false.
  const countries = [
    { name: 'AUSTRALIA', currency_code: 'AUD' },
    { name: 'Kiribati', currency_code: 'AUD' },
    { name: 'Japan', currency_code: 'JPY', currency_name: 'Yen' },
    { name: 'Canada', currency_code: 'CAD' },
  ].map(values => new MarloCountry(values));

  it.each<[string | undefined, MarloCountry[] | undefined, boolean]>([
    ['aud', countries, true],
    ['yen', countries, true],
    ['AUD', [...countries].reverse(), false],
    ['CAD', countries, false],
    ['EUR', countries, false],
    [undefined, countries, false],
    ['AUD', undefined, false],
  ])('is told by the first country with the currency %s (%#)', (currency, list, expected) => {
    expect(figures.getIsTaxInclusiveMarket(currency, list)).toBe(expected);
  });
});

describe('a tracking link', () => {
  // The country is given by name alone, although getTrackingURL compares country codes, so this
  // also relies on MarloCountry knowing the code for a name.
  const linkIn = (name: string, number = '94001', mlm = AUBREL) =>
    figures.getTrackingURL(number, mlm, new MarloCountry({ name }));

  it('leads to the firm’s carrier in the country, or nowhere', () => {
    expect(linkIn('United States')).toBe('https://aubrel.narvar.com/tracking/aubrel/usps?tracking_numbers=94001');
    // Nowhere means an empty string, both for a country the firm has no link for and, below, for a
    // firm without links.
    expect(linkIn('France')).toBe('');
    expect(linkIn('Canada', '1', { ...AUBREL, trackingLinks: undefined })).toBe('');
  });

  it('cannot be changed by the number', () => {
    // Encoding has to come before the replacement. A raw `$&` would be read as a replacement
    // pattern, `&` and `#` would end the parameter, and `{subdomain}` would be filled in by the
    // next replacement.
    expect(new URL(linkIn('United States', '1&next=$&#{subdomain}')).searchParams.get('tracking_numbers')).toBe(
      '1&next=$&#{subdomain}',
    );
  });
});

describe('a customer’s figures', () => {
  // The two figures count differently. With the cancelled order the lifetime value is 100 + 30 =
  // 130, but the average is 170 / 3 = 56.67. In the third case -20 + 50 gives 30; a floor of 0
  // after each order, instead of at the end, would give 50.
  it.each<[string, Values<PartnerOrder>[], number, number | undefined]>([
    ['a cancelled order', [{ total: '100' }, { total: 40, status: 'Cancelled' }, { total: 30 }], 130, 56.67],
    ['more returned than bought', [{ total: 50 }, { total: 80, order_type: ' ReturnOrder' }], 0, 65],
    [
      'a return ahead of its sale',
      [{ total: -20, order_type: 'returnorder', status: 'returned' }, { total: 50 }],
      30,
      15,
    ],
    ['a sale that came back', [{ total: 50 }, { total: 20, status: 'returned' }], 50, 35],
    ['a failed return', [{ total: 50 }, { total: 20, order_type: 'returnorder', status: 'failed' }], 50, 35],
    ['an order without a total', [{ total: 50 }, {}], 50, 25],
    ['no order', [], 0, undefined],
  ])('with %s', (_, values, lifetime, average) => {
    const list = orders(...values);
    // Without orders the average is undefined, while the lifetime value is 0.
    expect([figures.getLifetimeValue(list), figures.getAverageOrderSize(list)]).toEqual([lifetime, average]);
  });

  it.each(['America/Los_Angeles', 'Asia/Tokyo'])('name the day of the last order in %s', zone =>
    inTimeZone(zone, () => {
      // The order without a date must not win over a dated one. Month 10 is November: local
      // midnight is expected, whereas '2024-11-01' read as UTC would still be 31 October in Los
      // Angeles.
      const last = figures.getLastOrderDate(orders({ order_date: '2024-11-01' }, {}, { order_date: '2023-12-31' }));
      expect(last).toEqual(new Date(2024, 10, 1));
      expect(figures.getLastOrderDate([])).toBeUndefined();
    }),
  );

  it('are kept apart by currency', () => {
    const groups = figures.groupOrdersByCurrency(
      orders(...['USD', 'CAD', 'USD'].map(code => ({ total_currency: code }))),
    );
    // The groups follow the first order of each currency, hence USD before CAD.
    expect(groups.map(([currency, { length }]) => `${currency} ${length}`)).toEqual(['USD 2', 'CAD 1']);
  });
});

describe('the most ordered products', () => {
  // The keys are product ids and the values quantities. `values` is spread last, so a case can
  // replace the usual date, which lies within the year.
  const order = (quantities: Record<string, number | string>, values: Values<PartnerOrder> = {}) => ({
    order_date: '2025-01-10',
    partnerproductorders: Object.entries(quantities).map(([id, quantity]) => ({ partner_product_id: id, quantity })),
    ...values,
  });
  const rank = (...values: Values<PartnerOrder>[]) => rankOrderedProducts(orders(...values)).join(' ');

  // Noon UTC is 15 March in both zones tested below, so "a year ago" means the same day in each.
  // The real clock is restored after each test.
  beforeEach(() => vi.useFakeTimers({ now: new Date('2025-03-15T12:00:00Z') }));
  afterEach(() => vi.useRealTimers());

  it('add quantities as numbers, and of equals put the later one first', () => {
    // '2' and '1' have to make 3, not '21'. The products a, c and d tie at 1 and come out in
    // reverse.
    expect(rank(order({ a: 1, b: '2', c: 1, d: 1 }), order({ b: '1' }))).toBe('b,3 d,1 c,1 a,1');
  });

  it('leave out subscriptions and the excluded product', () => {
    expect(rank(order({ a: 1 }, { is_autoship: true }), order({ [EXCLUDED_PARTNER_PRODUCT_IDS[0]]: 1 }))).toBe('');
  });

  it.each(['America/Los_Angeles', 'Asia/Tokyo'])('begin the day after a year ago in %s', zone =>
    inTimeZone(zone, () => {
      // In Los Angeles this moment is already 16 March in UTC, so comparing the text of the dates
      // would let product a in. It has to count as the local 15th and stay out, while the plain
      // date 2024-03-16 is the first day that counts.
      const lateOnThatDay = new Date(2024, 2, 15, 23, 59).toISOString();
      expect(rank(order({ a: 1 }, { order_date: lateOnThatDay }), order({ b: 1 }, { order_date: '2024-03-16' }))).toBe(
        'b,1',
      );
    }),
  );
});
