/*
 * Records, edits and opens orders in the app on a simulated phone, and compares the stored orders,
 * products and tasks with what was entered. Most tests go from a task to the order form through
 * fillForm, then through the products and notes with finishFromProducts. They count the orders
 * beforehand and look only at those added since, so a double order shows up as a leftover in
 * others. The marlo set by start is shared by all helpers, so start comes first in every test.
 */
import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { userOrdersOf, userProductsOf } from '../back-end/data/user-orders.ts';
import { MarloOnPhone, startOnPhone } from './phone.ts';
import { MAYA, closeBrowser, topModal } from './support.ts';
import { failing } from './tour/runner/stop.ts';

const OWEN = 2;
/**
 * Markup, an apostrophe and Japanese characters have to pass through the field, the button's label
 * and the store unchanged, as productId compares the exact name.
 */
const NEW_PRODUCT = "<b>O'Neil</b> 山田 tea";

describe("customers' orders", () => {
  let marlo: MarloOnPhone;
  const account = () => marlo.accounts.get(OWEN)!;
  const orders = () => userOrdersOf(account()).list();
  const productId = (name: string) =>
    userProductsOf(account())
      .list()
      .find(product => product['name'] === name)!.id;
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const reach = (tag: string) => marlo.page.locator(tag).first().waitFor();
  // Both clicks happen within one script call in the page, so no answer from the server can arrive
  // between them. Two separate clicks by Playwright would leave the app time to disable or replace
  // the button.
  const tapTwice = (name: string) =>
    button(name).evaluate((element: HTMLElement) => {
      element.click();
      element.click();
    });

  async function start(path: string, pk = OWEN, prepare?: () => void): Promise<void> {
    marlo = await startOnPhone({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
    // Runs before the page is opened, so the app's first load already sees the prepared data.
    prepare?.();
    await marlo.open(path, pk);
  }

  /** The day holds nothing but the tasks of such orders. */
  function keepTasksWith(field: string, pk: number): void {
    const { tasks } = marlo.accounts.get(pk)!;
    // A task with a value in the field is kept; one where it is missing, null or 0 is removed.
    tasks.list().forEach(task => task[field] || tasks.remove(task.id));
  }

  async function openFirstTask(): Promise<void> {
    await marlo.page.locator('task-type-list button').first().click();
    await top().locator('task button').first().click();
    await reach('task-orders-card');
  }

  // Stops short of Next, because the tests differ in how they tap it: once, twice, or with a
  // refusal or a held request in play.
  async function fillForm(): Promise<void> {
    await top().locator('input-datepicker input').click();
    await marlo.page.locator('.ngb-dp-today').click();
    await button('Every 2 weeks').click();
  }

  /** The seller comes back from another app, ten minutes later. */
  async function refresh(): Promise<void> {
    const { page } = marlo;
    // Adds 600,000 milliseconds to the page's own clock, which is ten minutes. The wait for the
    // products starts before the resume event, so their response can't slip by.
    await page.clock.setSystemTime((await page.evaluate(() => Date.now())) + 600_000);
    await Promise.all([page.waitForResponse(/user-products/), marlo.fire('resume')]);
  }

  async function finishFromProducts(): Promise<void> {
    await reach('products-editor');
    await tapTwice('Next');
    // The next step has a button called Next as well. Without this wait the tap below could hit
    // the one of the products again.
    await top().locator('add-note-tags').waitFor();
    await button('Next').click();
    await button(/^Looks good/).click();
    // The modal goes away at the end of the flow, so the tests read the stored orders only after
    // this.
    await marlo.page.locator('customer-task-list-modal').waitFor({ state: 'detached' });
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('a new customer gets one order with a new and a known product, through refusals and a refresh', async () => {
    await start('/app/add');
    const { page } = marlo;
    const before = orders().length;
    await page.getByRole('button', { name: 'Add an order' }).click();
    await button('Add a customer').click();
    await button(/Type it in/).click();
    await top().getByLabel('First name').fill('Zelda');
    await button('Next').click();

    await fillForm();
    await refresh();
    // Refuses one request only: the first Next fails with a message, and the double tap after it
    // goes through with the form still filled.
    await failing('/user-order-tasks', { status: 400, times: 1 })(marlo);
    await button('Next').click();
    await page.getByText("The order wasn't saved").waitFor();
    await tapTwice('Next');

    const field = page.locator('products-editor input');
    await field.fill('gift b');
    // Picks the suggestion for "gift b" by keyboard; the button to remove Gift basket proves that
    // it was taken.
    await field.press('ArrowDown');
    await page.keyboard.press('Enter');
    await button('Remove Gift basket').waitFor();
    await field.fill(NEW_PRODUCT);
    // The refresh comes while the new name is typed but not yet added, so the text has to survive
    // it.
    await refresh();
    await field.press('Enter');
    await button(`Remove ${NEW_PRODUCT}`).waitFor();
    await failing('/user-order-tasks', { status: 400, times: 1 })(marlo);
    await Promise.all([page.waitForResponse(/user-order-tasks/), button('Next').click()]);
    // The response alone is not enough: the screen stays inert for a while, and the second attempt
    // needs it usable again.
    await page.locator('.screen[inert]').waitFor({ state: 'detached' });
    await finishFromProducts();

    // New orders stand at the end of the list, so the slice holds what this test added. Two
    // refusals, two refreshes and the double taps must still leave one order.
    const [order, ...others] = orders().slice(before);
    assert.deepEqual(others, []);
    assert.equal(account().contacts.get(String(order['contact_id']))!['first_name'], 'Zelda');
    assert.equal(order['estimated_next_order'], 'two_weeks');
    // The product added last comes first.
    assert.deepEqual(order['user_products'], [productId(NEW_PRODUCT), productId('Gift basket')]);
  });

  it('the next order, recorded from a completed task, ends the tasks of the one before', async () => {
    await start('/', OWEN, () => keepTasksWith('user_order_id', OWEN));
    const before = orders().length;
    await openFirstTask();
    await button('Complete').click();
    await button('Add order').click();
    await fillForm();
    await tapTwice('Next');
    await finishFromProducts();

    const [order, ...others] = orders().slice(before);
    assert.deepEqual(others, []);
    const tasks = account()
      .tasks.list()
      .filter(task => task['contact_id'] === order['contact_id']);
    // The former order's tasks are skipped rather than deleted. The open ones must be exactly two,
    // both of the new order; a task left over would add another id to the list.
    assert.ok(tasks.some(task => task['skipped']));
    const open = tasks.filter(task => !task['skipped'] && !task['completed']);
    assert.deepEqual(
      open.map(task => task['user_order_id']),
      [order.id, order.id],
    );
  });

  it("an order added from a customer's profile is theirs, and shows on their timeline", async () => {
    await start('/', OWEN, () => keepTasksWith('user_order_id', OWEN));
    const before = orders().length;
    await openFirstTask();
    await button('View profile').click();
    await top().getByText('Activity', { exact: true }).click();
    await button('Edit order').first().waitFor();
    // The count doubles as the index of the next entry, since nth starts at 0: with 3 shown,
    // nth(3) below waits for a fourth.
    const shown = await button('Edit order').count();
    await top().locator('.quick-action', { hasText: 'Order' }).click();
    await fillForm();
    // Read while the form is open, to be compared later with the contact that the stored order
    // really belongs to.
    const heading = await top().locator('h1').innerText();
    await tapTwice('Next');
    await finishFromProducts();

    const [order, ...others] = orders().slice(before);
    const { first_name, last_name } = account().contacts.get(String(order['contact_id']))!;
    assert.deepEqual(others, []);
    assert.ok(heading.includes(`${first_name} ${last_name}`), heading);
    await button('Edit order').nth(shown).waitFor();
  });

  it('an order is edited from the timeline and keeps what was not touched', async () => {
    await start('/', OWEN, () => keepTasksWith('user_order_id', OWEN));
    // A deep copy, so that an edit made in place to the stored orders can't change the values to
    // compare with.
    const before = structuredClone(orders());
    await openFirstTask();
    await button('View profile').click();
    await top().getByText('Activity', { exact: true }).click();
    await button('Edit order').first().click();
    await button('Once a year').click();
    await tapTwice('Next');
    // Taking away this one product leaves user_products empty, while the partner products and the
    // order date must stay as they were.
    await top().locator('.component__products button').first().click();
    await finishFromProducts();

    // "Once a year" is stored as twelve_months, which identifies the edited order. The unchanged
    // number of orders shows that it was not saved as a new one.
    const [order, ...others] = orders().filter(order => order['estimated_next_order'] === 'twelve_months');
    const former = before.find(({ id }) => id === order.id)!;
    assert.deepEqual([others, orders().length], [[], before.length]);
    assert.deepEqual(
      [order['order_date'], order['user_products'], order['partner_products']],
      [former['order_date'], [], former['partner_products']],
    );
  });

  it("of several customers each gets their own order, also when another's answer comes late", async () => {
    await start('/kit/bulk', OWEN, () => keepTasksWith('user_order_id', OWEN));
    const { page } = marlo;
    const before = orders().length;
    await page.waitForResponse(/user-products/);
    await page.locator('#care button').click();
    await button('Complete').click();
    await page.locator('bulk-complete-tasks-modal footer marlo-button-new button').click();

    const rows = page.locator('customer-care-contact');
    // Stops the first request for an order on its way and resolves to a function that lets it go
    // on. With times at 1, the second customer's request passes freely.
    const held = new Promise<() => Promise<void>>(
      resolve => void page.route(/user-order-tasks/, route => resolve(() => route.continue()), { times: 1 }),
    );
    await rows.first().getByRole('button').click();
    await fillForm();
    await button('Next').click();
    // The first customer's form is closed while its request still hangs, so it never reaches the
    // products.
    await button('Close').click();
    await page.locator('marlo-add-order-modal').waitFor({ state: 'detached' });

    await rows.nth(1).getByRole('button').click();
    await fillForm();
    // Lets the first request go while the second customer's form is filled in but not yet sent,
    // the moment when a late answer could be taken for this form's own.
    await Promise.all([page.waitForResponse(/user-order-tasks/), (await held)()]);
    await button('Next').click();
    await page.locator('products-editor input').fill('gift b');
    await button('Gift basket').click();
    await finishFromProducts();

    await rows.nth(1).getByText('Order added').waitFor();
    // The held request reaches the back end first, so its order comes first. It has no products,
    // and Gift basket must be on the second order alone.
    const [late, own, ...others] = orders().slice(before);
    assert.notEqual(late['contact_id'], own['contact_id']);
    assert.deepEqual([late['user_products'], own['user_products'], others], [[], [productId('Gift basket')], []]);
  });

  it("the back office's order opens from its task and from the timeline", async () => {
    await start('/', MAYA, () => keepTasksWith('partner_order_id', MAYA));
    const { page } = marlo;
    await openFirstTask();
    await button('More details').click();
    await button('Copy the order number').click();
    await page.getByText('Copied to your clipboard').waitFor();
    // The number copied to the clipboard leads to the stored order, whose products must match the
    // number of items on the screen.
    const [{ string: number }] = (await marlo.callsOf('Clipboard.write')) as { string: string }[];
    const order = marlo.accounts
      .get(MAYA)!
      .partnerOrders.list()
      .find(order => order['order_number'] === number)!;
    assert.equal(await top().locator('order-details-item').count(), (order['partnerproductorders'] as []).length);

    await button(/^Profile/).click();
    await top().getByText('Activity', { exact: true }).click();
    await top().locator('recent-history-item:has(marlo-product-stacker) button.title').first().click();
    await button('More details').click();
    // The second of its kind, as the details opened from the task are still there underneath.
    await page.locator('full-order-details').nth(1).waitFor();
  });

  it("deleting a customer from their order's details leaves neither their profile nor their task open", async () => {
    await start('/', MAYA, () => keepTasksWith('partner_order_id', MAYA));
    await openFirstTask();
    await button('More details').click();
    await button(/^Profile/).click();
    await button('Delete contact').click();
    await button('Delete').click();
    // Both show the deleted contact, so they have to close by themselves, without a tap.
    for (const tag of ['contact-profile', 'task-actions-modal']) {
      await marlo.page.locator(tag).waitFor({ state: 'detached' });
    }
    // The order's details are still open here. The first Close ends them, the second what lies
    // beneath, and then no modal may be left.
    await button('Close').click();
    await marlo.page.locator('full-order-details').waitFor({ state: 'detached' });
    await button('Close').click();
    await top().waitFor({ state: 'detached' });
  });
});
