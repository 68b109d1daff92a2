/*
 * Plays the shop's side of shared carts: the carts a firm recommends, the links sent to contacts,
 * and how far each recipient has come with an order. addCarts fills an account with a past, and
 * shareCart and advanceSignup carry it on. A sign-up holds only its latest page and progress,
 * while every step it took stays behind as an event. All four kinds of records lie on the
 * account's Shelf. The contacts must be there before addCarts runs, since it picks the recipients
 * from them.
 */
import type { Account } from '../accounts.ts';
import type { Collection, Fields, Stored } from '../collection.ts';
import { PRODUCTS, inCents } from './products.ts';
import { Random, daysFromNow } from './random.ts';

/**
 * The product is a position in PRODUCTS, not an id, so reordering that list changes what the carts
 * hold.
 */
type Line = [product: number, quantity: number, isAutoship?: boolean];

/**
 * `differences` are laid over what cartOf works out, to show a cart without a picture, one in
 * another currency, one with an error and one that is inactive. Only the first three carts are
 * sent to prospects.
 */
const CARTS: readonly [name: string, lines: Line[], differences?: Fields][] = [
  [
    'Glow Starter Kit',
    [
      [0, 1],
      [5, 1],
      [6, 1],
      [0, 1, true],
    ],
  ],
  [
    'Morning Routine',
    [
      [1, 2],
      [7, 1],
      [1, 1, true],
    ],
  ],
  [
    'Calm Evenings',
    [
      [2, 1],
      [8, 3],
      [4, 2],
    ],
    { image_url: null },
  ],
  [
    'Hair Care Duo',
    [
      [10, 2],
      [11, 1],
    ],
    { country: 'Canada', estimated_total_currency: 'CAD' },
  ],
  [
    'Winter Gifts for the Whole Family, Wrapped and Ready',
    [
      [15, 2],
      [3, 1],
      [13, 4],
    ],
    { error_data: { out_of_stock: 'Travel Set is sold out.' } },
  ],
  [
    'Summer Essentials',
    [
      [6, 2],
      [9, 1],
    ],
    { is_active: false },
  ],
];

/** The shop's steps, with the progress in percent and what the back office reports on reaching each. */
const STEPS = [
  { page: 'Welcome', progress: 10, activity_type: 'start', message: 'Opened the link to your cart' },
  { page: 'Products', progress: 35, activity_type: 'add_item', message: `Added ${PRODUCTS[4].name}` },
  { page: 'Shipping', progress: 60, activity_type: 'address', message: 'Entered a delivery address' },
  { page: 'Payment', progress: 85, activity_type: 'add_item', message: `Added ${PRODUCTS[13].name}` },
  { page: 'Confirmation', progress: 100, activity_type: 'order', message: 'Placed the order' },
];

/**
 * The Shelf finds a collection by this name and makes an empty one at the first call. Go through
 * these four functions, as another spelling would quietly open a second collection.
 */
export const recommendedCartsOf = (account: Account): Collection => account.collection('recommended-carts');
export const sharedCartsOf = (account: Account): Collection => account.collection('shared-carts');
export const signupsOf = (account: Account): Collection => account.collection('shared-cart-signups');
export const cartEventsOf = (account: Account): Collection => account.collection('shared-cart-events');

/** Aubrel's back office suggests carts. Every second prospect was sent one, and most of them began to order. */
export function addCarts(account: Account): void {
  if (account.user['partner_mlm'] !== 'aubrel' || !account.user['partner_system_username']) {
    return;
  }
  const random = new Random(account.settings.pk + 900);
  // Keeps the stored records, whose ids the shared carts need below. The creation dates go back
  // from 20 days ago to 65 days ago for the sixth cart.
  const carts = CARTS.map(([name, lines, differences], index) =>
    recommendedCartsOf(account).add({
      id: random.id(),
      name,
      partner_cart_id: `RC-${4100 + index}`,
      created: daysFromNow(-20 - index * 9),
      ...cartOf(lines),
      ...differences,
    }),
  );
  const prospects = account.contacts.list().filter(({ contact_type }) => contact_type === 'prospect');
  // After this filter the index counts the chosen prospects only, so the patterns below run over
  // 0, 1, 2 without gaps.
  prospects
    .filter((_, index) => index % 2 === 0)
    .forEach((contact, index) => {
      // From yesterday back to 45 days ago, then from yesterday again.
      const day = -1 - (index % 45);
      shareCart(account, {
        id: random.id(),
        recommended_cart_id: carts[index % 3].id,
        contact_id: contact.id,
        created: daysFromNow(day),
      });
      // Three of four recipients began an order; the fourth only has the link.
      if (index % 4 !== 3) {
        // Spreads the sign-ups over the steps: index 0 stops at step 1 (Products), 1 at step 3
        // (Payment), 2 at step 0 (Welcome), and 4 reaches the Confirmation.
        addSignup(account, contact, day, (index * 2 + 1) % STEPS.length, random);
      }
    });
}

/**
 * The options replace the defaults, but not the link, which comes after them. Its number is 1000
 * plus the carts already shared, so the first link of account 1 ends in 1-1000.
 */
export function shareCart(account: Account, options: Fields): Stored {
  const carts = sharedCartsOf(account);
  return carts.add({
    contact_id: '',
    enrolling_sponsor_id: '',
    placement_sponsor_id: '',
    placement_side: 'Left',
    autoship_frequency: 30,
    show_preview: true,
    ...options,
    marlo_cart_url: `cart.marlo.example/${account.settings.pk}-${1000 + carts.size}`,
  });
}

/** Takes a sign-up one step on, unless it is complete: there is news whenever the back office is asked about it. */
export function advanceSignup(account: Account, signup: Stored, time = new Date().toISOString()): Stored {
  // Takes the first step beyond the present progress, so STEPS must stay in rising order. From 35
  // it goes to Shipping at 60; a sign-up without progress starts at Welcome.
  const step = STEPS.find(({ progress }) => progress > Number(signup['progress'] ?? 0));
  if (!step) {
    return signup;
  }
  // Page and progress describe the sign-up; the rest, activity_type and message, goes into the
  // event.
  const { page, progress, ...event } = step;
  cartEventsOf(account).add({ ...event, shared_cart_signup_id: signup.id, partner_event_timestamp: time });
  const status = progress === 100 ? 'Completed' : 'In progress';
  // change stores a new object, and the one passed in keeps its old progress, so callers must go
  // on with the returned record.
  return signupsOf(account).change(signup.id, { page, progress, status, partner_last_updated: time })!;
}

/**
 * lastStep counts from 0 and is included: 1 means two steps, Welcome and Products.
 */
function addSignup(account: Account, contact: Stored, day: number, lastStep: number, random: Random): void {
  const { first_name, last_name } = contact;
  let signup = signupsOf(account).add({ id: random.id(), first_name, last_name });
  let time = Date.parse(daysFromNow(day, 11));
  for (let step = 0; step <= lastStep; step++) {
    time += random.between(2, 50) * 60_000;
    // Without taking over the returned record, each round would read the old progress and repeat
    // the first step.
    signup = advanceSignup(account, signup, new Date(time).toISOString());
  }
}

/** Subscriptions are no part of the first order's totals. */
function cartOf(lines: readonly Line[]): Fields {
  const products = lines.map(([position, quantity, is_autoship = false]) => {
    const { id, name, price } = PRODUCTS[position];
    // The value in points follows from the rounded line total, at 70 percent: a line of 40 gives
    // 28.
    const line_item_total = inCents(price * quantity);
    return {
      partner_product_id: id,
      name,
      quantity,
      line_item_total,
      bv: Math.round(line_item_total * 0.7),
      is_autoship,
    };
  });
  // Subscription lines stay in `products` and are left out of the sums only. The Glow Starter Kit
  // lists four lines and adds up three.
  const firstOrder = products.filter(({ is_autoship }) => !is_autoship);
  // The cart's picture is that of its first line, so the order of the lines shows. addCarts can
  // replace each of these fields through a cart's differences.
  return {
    products,
    estimated_total: inCents(firstOrder.reduce((total, line) => total + line.line_item_total, 0)),
    estimated_total_currency: 'USD',
    estimated_bv: firstOrder.reduce((total, line) => total + line.bv, 0),
    image_url: PRODUCTS[lines[0][0]].picture,
    country: 'United States',
    is_active: true,
    error_data: {},
  };
}
