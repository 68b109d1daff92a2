/*
 * Lists the tour's stops for orders: those from the back office, those that cannot be shown in
 * full, and those the user records. The day is first cut down to tasks that belong to an order, so
 * the plain steps to the first list and its first task arrive at the right one. From there the
 * step lists lengthen in turn, from task to form to products. The export gives each group its
 * defaults, which a row may replace.
 */
import type { Fields } from '../../back-end/collection.ts';
import { Preparation, Step, Stop, failing, fill, hanging, text, until } from './runner/stop.ts';

const OWEN = 2;
const ACTION = 'footer marlo-button-new button';

/** The day holds nothing but the open tasks that belong to an order, with these changes to the back office's orders. */
function tasksWith(orderField: string, changes: Fields = {}): Preparation {
  // The field decides which tasks stay: partner_order_id keeps those of the back office,
  // user_order_id those the user recorded.
  return (_, { tasks, partnerOrders }) => {
    // A task without a value in that field is removed. The steps to a task take the first one they
    // find and rely on this.
    tasks.list().forEach(task => task[orderField] || tasks.remove(task.id));
    // Gives the same changes to each of the back office's orders, so it does not matter which one
    // the task opens. By default there is nothing to change.
    partnerOrders.list().forEach(({ id }) => partnerOrders.change(id, changes));
  };
}

/**
 * Gift 1 to Gift 5, one of each at 12: more lines than the task shows, so the text about further
 * items appears.
 */
const fiveLines = Array.from({ length: 5 }, (_, index) => ({ name: `Gift ${index + 1}`, quantity: 1, total: 12 }));
/**
 * Renames each contact, so whichever the row picks has the odd name. The last name is 150 letters
 * long (5 × 30), without a space.
 */
const oddNames: Preparation = (_, { contacts }) =>
  contacts
    .list()
    .forEach(({ id }) => contacts.change(id, { first_name: "<b>O'Neil 山田", last_name: 'Wolfe'.repeat(30) }));

const toTask = ['task-type-list button', 'task button'];
const toTimeline = [...toTask, '.person__profile', text('activity')];
const toForm = [...toTask, text('complete'), text('add_order'), until('add-order-form')];
/**
 * Opens the calendar and takes today, then a frequency; with these the form can go on to the
 * products.
 */
const fillForm = ['input-datepicker input', '.ngb-dp-today', text('order_frequency.monthly')];
const toProducts = [...toForm, ...fillForm, ACTION, until('products-editor')];
const typing = (name: string): Step => fill('products-editor input', name);
/**
 * Two products by two ways: the first is picked from the search results, the second, with markup
 * in its name, is added as new. The first two steps alone make one product, which products-saving
 * uses.
 */
const someProducts = [typing('gift b'), 'button.component__search', typing("<b>O'Neil</b> 山田"), '.component__add'];

const backOffice: Stop[] = [
  { name: 'in-task', steps: toTask, shows: 'order-details-item', largeTexts: true },
  {
    name: 'in-task-long',
    prepare: tasksWith('partner_order_id', { partnerproductorders: fiveLines }),
    steps: toTask,
    shows: text('plus_more_items'),
  },
  {
    name: 'full',
    steps: [...toTask, text('more_details')],
    shows: 'full-order-details',
    whole: true,
    largeTexts: true,
  },
  {
    name: 'in-timeline',
    steps: [...toTimeline, 'recent-history-item:has(marlo-product-stacker) button.title'],
    shows: 'order-details',
    whole: true,
  },
];

const unplaced: Stop[] = [
  { name: 'full-no-order', steps: ['#no-order'], shows: text('no_order_found') },
  { name: 'full-no-contact', steps: ['#no-contact'], shows: 'marlo-loader-spinner' },
  { name: 'full-returned', steps: ['#anonymous'], shows: text('track_order'), whole: true },
  { name: 'complete', steps: ['#complete'], shows: 'add-note-tags' },
];

/**
 * In products-saving the request is left hanging, so the screen stays locked while it is looked
 * at. In product-refused the failure is set up before the products are entered, since a new
 * product is sent as soon as it is added.
 */
const recorded: Stop[] = [
  { name: 'add-nobody', path: '/app/add', steps: [text('add_an_order')], shows: text('who_is_this_order_for?') },
  {
    name: 'add-odd-name',
    prepare: oddNames,
    path: '/app/add',
    steps: [text('add_an_order'), text('who_is_this_order_for?'), 'contact-select .list-row'],
    shows: 'add-order-form',
  },
  { name: 'add', steps: toForm, shows: 'add-order-form', largeTexts: true },
  {
    name: 'add-refused',
    steps: [...toForm, ...fillForm, failing('/user-order-tasks', { status: 400 }), ACTION],
    shows: text('order_not_saved'),
  },
  { name: 'products-none', steps: toProducts, shows: text('products-editor.hint') },
  {
    name: 'products',
    steps: [...toProducts, ...someProducts],
    shows: '.component__products :nth-child(2)',
    largeTexts: true,
  },
  { name: 'products-suggested', steps: [...toProducts, typing('r')], shows: 'button.component__search' },
  {
    name: 'products-saving',
    steps: [...toProducts, ...someProducts.slice(0, 2), hanging('/user-order-tasks'), ACTION],
    shows: '.screen[inert]',
  },
  {
    name: 'product-refused',
    steps: [...toProducts, failing('/user-products', { method: 'POST' }), ...someProducts],
    shows: text('product_not_saved'),
  },
  {
    name: 'recorded-in-timeline',
    steps: [...toTimeline, 'recent-history-item:has(.icon-edit-outline) button.title'],
    shows: 'user-order-details li',
  },
  { name: 'edit', steps: [...toTimeline, text('edit_order')], shows: 'add-order-form' },
  {
    name: 'add-many',
    path: '/kit/bulk',
    steps: ['#care button', text('complete'), until('bulk-complete-tasks-modal task'), ACTION],
    shows: 'customer-care-contact',
    largeTexts: true,
  },
];

/**
 * Here the defaults stand before the spread, so a row's own path or prepare wins. The preparation
 * is replaced, not joined: in-task-long has to call tasksWith again itself, and add-odd-name does
 * without it.
 */
export default [
  ...backOffice.map(stop => ({ prepare: tasksWith('partner_order_id'), ...stop })),
  ...unplaced.map(stop => ({ path: '/kit/orders', ...stop })),
  ...recorded.map(stop => ({ account: OWEN, prepare: tasksWith('user_order_id'), ...stop })),
] satisfies Stop[];
