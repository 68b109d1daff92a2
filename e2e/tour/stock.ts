/*
 * Lists the screens for assigning stock to customers' orders, from the product list over
 * quantities, date and notes to the finished tasks, and the tab of what is already assigned. The
 * step lists form one long chain with a branch for the assigned tab, and rows stop along it. Rows
 * that go past the contact picker put a customer with known details on top first, since the steps
 * take whoever is listed there.
 */
import { inventoryOf } from '../../back-end/data/stock.ts';
import { Preparation, Step, Stop, answering, failing, fill, hanging, text, until } from './runner/stop.ts';

const ACTION = 'footer marlo-button-new button';
const LINE = 'assign-to-orders-selected-contact-modal .list-row';

/** The picker's first contact, with all that an order needs unless `changes` take something away. */
const customer =
  (changes = {}): Preparation =>
  (_, { contacts }) =>
    contacts.add({
      first_name: 'Aaliyah',
      last_name: "O'Neil <b>",
      email: 'a@example.com',
      phone: '555 0102',
      ...changes,
    });
/**
 * 5 × 40 = 200 characters without a space, so a line can't break between words.
 */
const LONG = 'Wolfe'.repeat(40);
/**
 * Gives the long name to products, present contacts and the added customer alike, so that one
 * preparation serves the three long-names rows.
 */
const longNames: Preparation = (marlo, account) => {
  const stock = inventoryOf(account);
  // The product is copied with its other fields, as the change replaces the nested object and not
  // just its name.
  stock
    .list()
    .forEach(({ id, partner_product }) => stock.change(id, { partner_product: { ...partner_product!, name: LONG } }));
  account.contacts.list().forEach(({ id }) => account.contacts.change(id, { last_name: LONG }));
  // The first call takes the changes and yields a preparation; the second runs it for this
  // account.
  return customer({ last_name: LONG })(marlo, account);
};
/**
 * Counts from one, among siblings with the same tag: nth('product', 7) gives
 * "product:nth-of-type(7) button".
 */
const nth = (selector: string, index: number): Step => `${selector}:nth-of-type(${index}) button`;

const toStock = [text('assign_to_orders'), until('marlo-tabs')];
/**
 * The toggle comes first, since it turns on choosing several; the first and the seventh product
 * are then picked.
 */
const selectTwo = [...toStock, 'marlo-toggle input', nth('product', 1), nth('product', 7)];
const toSheet = [...selectTwo, ACTION];
const toPad = [...toStock, 'product button', ACTION, until('product-pad-modal')];
const toChoice = [...toPad, text('assign_to_order')];
/**
 * Kept apart from toChoice, because the quantities row comes to the same picker from the sheet of
 * several products.
 */
const pick = ['#searchfield', 'contact-select .list-row'];
const toDate = [...toChoice, ...pick, until('product-item'), ACTION, '#assign-date'];
/**
 * Leaves out hidden and disabled days, which the calendar draws but doesn't let anybody choose.
 */
const toNotes = [...toDate, '.ngb-dp-day:not(.hidden):not(.disabled)', ACTION, until('add-note-tags')];
const toAssigned = [...toStock, text('assigned')];
const toCustomers = [...toAssigned, 'assigned-order button', ACTION];
const toLines = [...toCustomers, 'assigned-product-pad-modal .list-row'];

/**
 * The incomplete customer has no last name and a phone number of only seven digits. In quantities
 * "5-3" is no clear number, and the click on the heading takes the focus out of the field. The
 * saving and refused rows set their hang or failure after the notes, so that it meets only the
 * last call.
 */
const rows: Stop[] = [
  { name: 'list', steps: [...toStock, 'product button'], shows: '.component__selected' },
  { name: 'several', steps: selectTwo, shows: '.component__selected' },
  { name: 'no-match', steps: [...toStock, fill('input[type=search]', 'xyz')], shows: 'no-filter-results' },
  {
    name: 'empty',
    prepare: answering('/inventory-products', { results: [] }),
    steps: toStock,
    shows: text('assign_orders_empty_state'),
  },
  { name: 'failing', prepare: failing('/inventory-products'), steps: toStock, shows: text('stock.not_here_yet') },
  { name: 'product', steps: toPad, shows: text('assign_to_order'), largeTexts: true },
  { name: 'sheet', steps: toSheet, shows: 'marlo-product-stacker' },
  { name: 'choice', steps: toChoice, shows: '#searchfield' },
  { name: 'add-sheet', steps: [...toChoice, text('add_a_customer')], shows: text('manual_input') },
  {
    name: 'new-customer',
    steps: [...toChoice, text('add_a_customer'), text('manual_input')],
    shows: 'customer-fields',
  },
  {
    name: 'incomplete-customer',
    prepare: customer({ last_name: '', phone: '+1 (555) 010' }),
    steps: [...toChoice, ...pick],
    shows: text('phone_must_be_valid'),
  },
  {
    name: 'quantities',
    prepare: customer(),
    steps: [...toSheet, 'action-sheet-button', ...pick, fill('[inputmode=decimal]', '5-3'), 'product-item h2'],
    shows: '.unclear',
    largeTexts: true,
  },
  { name: 'date', prepare: customer(), steps: toDate, shows: 'scheduler' },
  { name: 'notes', prepare: customer(), steps: toNotes, shows: 'add-note-tags' },
  {
    name: 'saving',
    prepare: customer(),
    steps: [...toNotes, hanging('/assign-order-tasks'), ACTION],
    shows: '.screen[inert]',
  },
  { name: 'tasks', prepare: customer(), steps: [...toNotes, ACTION], shows: 'customer-task-list .list-row' },
  {
    name: 'refused',
    prepare: customer(),
    steps: [...toNotes, failing('/assign-order-tasks', { status: 400 }), ACTION],
    shows: text('stock.refused_for_name'),
  },
  { name: 'assigned', steps: toAssigned, shows: 'assigned-order' },
  {
    name: 'assigned-empty',
    prepare: answering('/assign-orders-line-items', []),
    steps: toAssigned,
    shows: text('assigned_orders_empty_state'),
  },
  {
    name: 'assigned-failing',
    prepare: failing('/assign-orders-line-items'),
    steps: toAssigned,
    shows: text('stock.assigned_not_here_yet'),
  },
  { name: 'assigned-customers', steps: toCustomers, shows: 'assigned-product-pad-modal .list-row' },
  { name: 'assigned-lines', steps: toLines, shows: LINE },
  { name: 'long-names-product', prepare: longNames, steps: toPad, shows: text('assign_to_order') },
  { name: 'long-names-quantities', prepare: longNames, steps: [...toChoice, ...pick], shows: 'product-item' },
  { name: 'long-names-lines', prepare: longNames, steps: toLines, shows: LINE },
];

export default rows.map(row => ({ ...row, path: '/app/more' }));
