/**
 * Holds the product range and derives from it the products for orders, a catalogue sized to the
 * account, and the samples. Everything hangs on the order of RANGE: ids, picture numbers and the
 * sample positions are all places in it. Adding a row at the end is therefore harmless to existing
 * ids, while inserting or removing one renumbers those after it. inCents is the rounding that
 * order amounts share.
 */
export interface Product {
  id: string;
  sku: string;
  name: string;
  category: string;
  description: string;
  /** In US dollars. */
  price: number;
  picture: string;
}

const RANGE: readonly [sku: string, name: string, category: string, price: number, description: string][] = [
  ['DGS-30', 'Daily Glow Serum', 'Skin care', 48, 'Vitamin C and rosehip, for the morning.'],
  ['MGR-15', 'Morning Greens', 'Nutrition', 39, 'Fifteen greens in one spoonful.'],
  ['NRC-50', 'Night Repair Cream', 'Skin care', 56, 'A rich cream that works while you sleep.'],
  ['TRV-04', 'Travel Set', 'Gifts', 32, 'Four favourites in cabin sizes.'],
  ['LHC-75', 'Lavender Hand Cream', 'Body', 14.5, 'Sinks in quickly, with shea butter.'],
  ['GFC-12', 'Gentle Foam Cleanser', 'Skin care', 24.9, 'Mild enough for twice a day.'],
  ['MSS-50', 'Mineral Sunscreen SPF 50', 'Skin care', 29.95, 'Leaves no white film.'],
  ['VPS-20', 'Vanilla Protein Shake', 'Nutrition', 44.5, 'Twenty servings of pea protein.'],
  ['CET-30', 'Calm Evening Tea', 'Nutrition', 12.9, 'Camomile, lemon balm and a little honeybush.'],
  ['CBO-10', 'Citrus Body Oil', 'Body', 27, 'Light almond oil with blood orange.'],
  ['RSH-25', 'Rosemary Shampoo', 'Hair', 19.9, 'For fine hair, without silicones.'],
  ['SHM-20', 'Silk Hair Mask', 'Hair', 26.5, 'Five minutes, once a week.'],
  ['BEG-15', 'Bright Eye Gel', 'Skin care', 34, 'Cooling, with green tea.'],
  ['TLB-03', 'Tinted Lip Balm', 'Make-up', 9.9, 'A hint of berry.'],
  ['MCP-30', 'Marine Collagen Powder', 'Nutrition', 59, 'Tasteless in coffee or water.'],
  ['WRB-06', 'Winter Ritual Box with Candle and Bath Salts', 'Gifts', 79, 'Six pieces, wrapped and ready to give.'],
];

/** The products that people order. */
export const PRODUCTS: readonly Product[] = RANGE.map(([sku, name, category, price, description], index) => ({
  id: `product-${index + 1}`,
  sku,
  name,
  category,
  description,
  price,
  picture: `/media/products/${index}.svg`,
}));

/** The catalogue for an account of so many contacts: a large one gets numbered editions, one for five contacts. */
export function catalogueFor(contacts: number): Product[] {
  // Never shorter than the 16 products of the range, so accounts below 85 contacts get just those.
  return Array.from({ length: Math.max(PRODUCTS.length, Math.floor(contacts / 5)) }, (_, index) => {
    const product = PRODUCTS[index % PRODUCTS.length];
    // Edition 0 is the plain product. With 200 contacts there are 40 entries: index 35 is 35 % 16
    // = 3, the Travel Set, in edition 2, with id product-36 and sku TRV-04-2. Price and picture
    // stay those of the original.
    const edition = Math.floor(index / PRODUCTS.length);
    return edition
      ? {
          ...product,
          id: `product-${index + 1}`,
          sku: `${product.sku}-${edition}`,
          name: `${product.name} No. ${edition}`,
        }
      : product;
  });
}

/** What every firm offers as samples. */
export const SAMPLE_PRODUCTS = [0, 1, 2, 4, 8, 10].map((position, index) => {
  // Each position must exist in PRODUCTS, or this fails while the module loads.
  const { name, description, picture } = PRODUCTS[position];
  return { id: `sample-${index + 1}`, name: `${name} sample`, description, image_url: picture };
});

/** An amount without what is left over from adding fractions. */
export function inCents(amount: number): number {
  // Turns 0.1 + 0.2 back into 0.3.
  return Math.round(amount * 100) / 100;
}
