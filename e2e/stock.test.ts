/*
 * Sells products from the stock to customers through a chain of dialogs and compares the result
 * with the server's own records. The helpers follow that chain: `selectTwo` chooses products,
 * `pickAaliyah` the customer, `goOnToNotes` sets the date and reaches the last step, where a test
 * saves. They have to be called in this order, as each starts on the dialog where the one before
 * it ended. `refresh` and `refuse` disturb the chain in between. Prices, quantities and dates are
 * read back from the account, which server and test share.
 */
import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import type { Route } from 'playwright-core';
import { assignedLinesOf, inventoryOf } from '../back-end/data/stock.ts';
import { notesOf } from '../back-end/routes/contact-notes.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';

describe('selling from stock', () => {
  let marlo: Marlo;
  // Looked up at each call, because every test gets a new `marlo` with new accounts.
  const account = () => marlo.accounts.get(MAYA)!;
  // Dialogs lie on top of each other and can hold buttons of the same name, so the searches are
  // limited to the topmost one.
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const reach = (selector: string) => top().locator(selector).first().waitFor();
  const gone = (selector: string) => marlo.page.locator(selector).waitFor({ state: 'detached' });
  const order = (body: object) => marlo.app.inject({ method: 'POST', url: '/__control/next', body });
  const refuse = (method: string, path: string) => order({ method, path, status: 400 });
  const contactNamed = (name: string) =>
    account()
      .contacts.list()
      .filter(contact => contact['first_name'] === name);
  // Gives product, quantity and total for the first contact of that name. The quantity is turned
  // into a number, while the total stays the text the server holds, such as '96.00', so its
  // decimals are checked too.
  const linesOf = (name: string) =>
    assignedLinesOf(account())
      .list()
      .filter(line => line['contact_id'] === contactNamed(name)[0].id)
      .map(line => [line['assign_order_product_id'], Number(line['quantity']), line['total']]);
  // Relies on the serum being the first product in the account's stock.
  const serumLeft = () => Number(inventoryOf(account()).list()[0]['remaining_quantity']);
  /** Both land before anything is drawn. */
  const tapTwice = (name: string) =>
    button(name).evaluate((element: HTMLElement) => [element.click(), element.click()]);

  // Changes a product on the server first, so the reload brings a record that differs from the one
  // the app has. Called in the middle of an order, it shows whether entries and selection survive
  // new data.
  async function refresh(): Promise<void> {
    const stock = inventoryOf(account());
    stock.change(stock.list()[0].id, { sale_price_currency: 'USD' });
    const loaded = marlo.page.waitForResponse(/inventory-products/);
    await marlo.page.evaluate(() => document.dispatchEvent(new Event('resume')));
    await loaded;
  }

  async function selectTwo(...more: RegExp[]): Promise<void> {
    // Switches to choosing several products; without it a single one is taken, as in the tests
    // that go straight to 'Next'.
    await top().locator('marlo-toggle input').click();
    await button(/Daily Glow Serum/).click();
    for (const name of more) {
      await button(name).click();
    }
    // The capitals must still find 'Calm Evening Tea', and the products chosen before must stay
    // chosen while the search hides them.
    await top().getByLabel('Search your stock').fill('TEA');
    await button(/Calm Evening Tea/).click();
    await button('Next').click();
    await button('Assign to order').click();
    await reach('#searchfield');
  }

  async function pickAaliyah(): Promise<void> {
    await top().locator('#searchfield').click();
    await button(/Aaliyah/).click();
    await reach('product-item');
  }

  async function goOnToNotes(): Promise<void> {
    await button('Next').click();
    await top().locator('#assign-date').click();
    await top().locator('.ngb-dp-today').click();
    await button('Next').click();
    await reach('add-note-tags');
  }

  beforeEach(async () => {
    marlo = await startMarlo({
      browser: { serviceWorkers: 'block', reducedMotion: 'reduce', timezoneId: 'Asia/Tokyo' },
    });
    // The last name looks like markup. It must appear as plain text in the lists and messages
    // below.
    account().contacts.add({ first_name: 'Aaliyah', last_name: '<b>', email: 'a@example.com', phone: '555 0102' });
    account().contacts.add({ first_name: 'Aaron', last_name: 'Lee', email: 'b@example.com', phone: '555 0103' });
    await marlo.open('/app/more');
    await marlo.page.getByRole('button', { name: 'Assign to order' }).click();
    await reach('product');
  });
  // Runs after every test, so an error in the page fails a test whose own assertions all passed.
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('two products go to a known customer once, after a line was changed and a third removed', async () => {
    const { page } = marlo;
    const before = serumLeft();
    await selectTwo(/Morning Greens/);
    await pickAaliyah();
    // The second line is Morning Greens, chosen between the serum and the tea. Its quantity of 0
    // goes away with the line itself.
    await top().getByLabel('Qty').nth(1).fill('0');
    await button('Remove Morning Greens').click();
    await top().getByLabel('Qty').first().fill('2');
    // Not a number, so the hint must appear and 'Next' must stay closed until the total is
    // corrected to 10.50.
    await top().getByLabel('Total sold for').last().fill('5-3');
    await top().getByText('Enter the number like this: 1,234.50').waitFor({ state: 'attached' });
    assert.ok(await button('Next').isDisabled());
    await top().getByLabel('Total sold for').last().fill('10.50');
    await refresh();
    await goOnToNotes();
    await top().locator('tags-editor input').fill('autumn');
    await tapTwice('Save');
    await reach('customer-task-list .list-row');
    await page.getByText('Note and tags saved').waitFor();
    // Two serums at 48.00 make 96.00, and the tea keeps the typed 10.50 instead of its usual
    // 12.90. Two lines in all show that the double tap on 'Save' was counted once.
    assert.deepEqual(linesOf('Aaliyah'), [
      ['product-1', 2, '96.00'],
      ['product-9', 1, '10.50'],
    ]);
    assert.deepEqual(contactNamed('Aaliyah')[0]['tags'], ['autumn']);
    // midnight in Tokyo
    assert.match(String(assignedLinesOf(account()).list().at(-1)!['order_date']), /T15:00:00\.000Z$/);

    await button('Done').click();
    await top().getByText('0 selected').waitFor();
    await top().getByRole('tab', { name: 'Assigned' }).click();
    await page.locator('assigned-order', { hasText: 'Daily Glow Serum' }).click();
    await button('Next').click();
    await button(/Aaliyah <b>.*Assigned 2/).click();
    await top().getByText('Total sold for $96.00').waitFor();
    // Exactly the two serums sold have left the stock.
    assert.equal(serumLeft(), before - 2);
  });

  it('a new customer is added once, also at the second try, and gets the order', async () => {
    await selectTwo();
    await button('Add a customer').click();
    await button('Type in their details').click();
    await top().getByLabel('First name').fill('山田');
    await top().getByLabel('Last name').fill("O'Neil");
    await top().getByLabel('E-mail address').fill('yamada@example.com');
    await top().getByLabel('Phone number').fill('+81 3 5550 0102');
    await refresh();
    // Makes the first attempt to create the contact fail. The double tap that follows is the
    // second try, and the list with one contact below shows that neither the failure nor the extra
    // tap left a duplicate.
    await refuse('POST', '/contacts');
    await button('Create').click();
    await marlo.page.getByText("That didn't work").waitFor();
    await tapTwice('Create');
    await top().getByText("Assign to 山田 O'Neil").waitFor();
    await goOnToNotes();
    await button('Save').click();
    await reach('customer-task-list .list-row');

    assert.deepEqual(
      contactNamed('山田').map(contact => [contact['contact_type'], contact['origin']]),
      [['prospect', 'manual']],
    );
    assert.deepEqual(linesOf('山田'), [
      ['product-1', 1, '48.00'],
      ['product-9', 1, '12.90'],
    ]);
    await button('Done').click();
    await marlo.page.waitForFunction(() => !document.querySelector('ion-modal'));
  });

  it('a whole stock is assigned, although only the forms in sight are drawn', async () => {
    const stock = inventoryOf(account());
    for (let index = 0; index < 1000; index++) {
      const partner_product = { id: `gift-${index}`, name: `Gift ${index}` };
      // Gift 900 alone has a price of 0.50, and it is the one that later needs a total typed in.
      // Its place far down the list means that its form isn't drawn at first.
      stock.add({ partner_product, remaining_quantity: 2, unit_price: index === 900 ? '0.50' : '5' });
    }
    // Counted from the server's records, so products with nothing left are not expected among the
    // assigned lines.
    const inStock = stock.list().filter(product => product['remaining_quantity']).length;
    await refresh();
    await top().getByLabel('Search your stock').fill('Gift 999');
    await button(/Gift 999/).waitFor();
    await top().getByLabel('Search your stock').fill('');
    await button(/Daily Glow Serum/).waitFor();
    // More than a thousand products are in the list, yet fewer than 20 may be drawn.
    assert.ok((await top().locator('product').count()) < 20);

    await top().locator('marlo-toggle input').click();
    await top().getByLabel('Select all').click();
    await button('Next').click();
    await button('Assign to order').click();
    await pickAaliyah();
    const forms = top().locator('product-item');
    assert.ok((await forms.count()) < 20);
    assert.ok(await button('Next').isDisabled());
    // The form is found without any scrolling by the test, so the app itself must have brought
    // Gift 900 into view as the one that holds up 'Next'.
    await top().getByRole('group', { name: 'Gift 900' }).getByLabel('Total sold for').fill('3');
    await forms.nth(11).waitFor();
    await goOnToNotes();
    await button('Save').click();
    await reach('customer-task-list .list-row');

    const lines = linesOf('Aaliyah');
    assert.equal(lines.length, inStock);
    // The gifts end the list in order, so gift-999 is last and gift-900 is the hundredth from the
    // end. The first has the typed 3.00, the other its own price, although its form was not among
    // those first drawn.
    assert.deepEqual(
      [lines.at(-100), lines.at(-1)],
      [
        ['gift-900', 1, '3.00'],
        ['gift-999', 1, '5.00'],
      ],
    );
  });

  it("one customer's late answer is not taken for the next one's", async () => {
    const { page } = marlo;
    const held: Route[] = [];
    // Keeps the requests unanswered in the order they were sent, so the test decides when and how
    // each one ends.
    await page.route(/assign-order-tasks/, route => void held.push(route));
    async function assignTo(name: RegExp): Promise<void> {
      await button(/Daily Glow Serum/).click();
      await button('Next').click();
      await button('Assign to order').click();
      await top().locator('#searchfield').click();
      await button(name).first().click();
      await reach('product-item');
      await goOnToNotes();
      await button('Save').click();
      // The screen is inert while its order is being saved, which is where both orders are left
      // hanging.
      await reach('.screen[inert]');
    }
    await assignTo(/Aaliyah/);
    await button('Close').click();
    await gone('assign-to-orders-add-notes-tags-modal');
    await assignTo(/Aaron Lee/);

    await eventually(() => held.length, 2);
    // Answers the first order while the second one's dialog is open. The message must name
    // Aaliyah, and Aaron's screen must stay inert because his answer is still due.
    await held[0].fulfill({ status: 400, json: {} });
    await page.getByText("The order for Aaliyah <b> wasn't saved").waitFor();
    await reach('.screen[inert]');
    await held[1].continue();
    await reach('customer-task-list .list-row');
    // Aaliyah has no lines, since her request was answered by the test and did not get to the
    // server. Aaron's was passed on and gave him one serum.
    assert.deepEqual([linesOf('Aaliyah'), linesOf('Aaron')], [[], [['product-1', 1, '48.00']]]);
  });

  it('a refused assignment leaves no note behind, and goes with it at the second try', async () => {
    // Counts the notes with this text, so a note saved too early and one saved twice would both
    // show.
    const notes = () =>
      notesOf(account())
        .list()
        .filter(note => note['notes'] === 'Paid cash').length;
    await button(/Daily Glow Serum/).click();
    await button('Next').click();
    await button('Assign to order').click();
    await pickAaliyah();
    await goOnToNotes();
    await button('What would you like to remember?').click();
    await top().locator('textarea').fill('Paid cash');
    await button('Add note').click();
    await gone('text-modal');
    await refuse('POST', '/assign-order-tasks');
    await button('Save').click();
    await marlo.page.getByText("The order for Aaliyah <b> wasn't saved").waitFor();
    // The order was refused, and the note written for it must not have been saved on its own.
    assert.deepEqual([linesOf('Aaliyah'), notes()], [[], 0]);

    await button('Save').click();
    await reach('customer-task-list .list-row');
    assert.equal(await marlo.page.getByText("wasn't saved").count(), 0);
    // The note may reach the server after the order's tasks are on the screen, so its count is
    // polled until it is 1.
    await eventually(notes, 1);
    assert.deepEqual(linesOf('Aaliyah'), [['product-1', 1, '48.00']]);
    await button('Done').click();
    await gone('assign-to-order-display-tasks-modal');
    // With the order done, nothing may remain selected, or the next sale would begin with this
    // one's products.
    assert.equal(await marlo.page.locator('.component__selected').count(), 0);
    assert.ok(await button('Next').isDisabled());
  });
});
