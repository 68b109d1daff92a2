import assert from 'node:assert/strict';
import { after, afterEach, describe, it } from 'node:test';
import { startOnPhone } from './phone.ts';
import { MAYA, Marlo, closeBrowser, startMarlo, topModal } from './support.ts';
import { failing } from './tour/runner/stop.ts';

describe('adding and editing contacts', () => {
  let marlo: Marlo;
  const top = () => topModal(marlo.page);
  const button = (name: string | RegExp) => top().getByRole('button', { name, exact: true });
  const field = (name: string) => top().getByRole('textbox', { name, exact: true });
  const account = () => marlo.accounts.get(MAYA)!;
  const stored = (name: string) =>
    account()
      .contacts.list()
      .filter(({ first_name }) => first_name === name);
  const tasksOf = (id: unknown) =>
    account()
      .tasks.list()
      .filter(({ contact_id }) => contact_id === id);
  const answered = (method: string) => marlo.page.waitForResponse(response => response.request().method() === method);
  const choose = (entry: string) => marlo.page.getByRole('button', { name: entry }).click();
  const tapTwice = (name: string) =>
    button(name)
      .and(marlo.page.locator(':enabled'))
      .evaluate((element: HTMLElement) => {
        element.click();
        element.click();
      });

  async function start(path: string): Promise<void> {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    await marlo.open(path);
  }

  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('a contact is added once, also after a refusal, then categorised and scheduled', async () => {
    await start('/app/add');
    await choose('Add a contact');
    await field('First name').fill('<b>Zoë');
    await field('Last name').fill("O'Neil ");
    await field('City').fill('Salem');
    await failing('/contacts', { method: 'POST', status: 400, times: 1 })(marlo);
    await button('Create').click();
    await marlo.page.getByText("That didn't work").waitFor();
    await tapTwice('Create');
    await button('Prospect').click();
    await button('Save').click();
    await button('Today').click();
    await button('Schedule').click();
    await top().locator('add-note-tags').waitFor();

    const [contact, ...doubles] = stored('<b>Zoë');
    assert.deepEqual(
      [contact['contact_type'], contact['origin'], contact['city'], doubles],
      ['prospect', 'manual', 'Salem', []],
    );
    assert.equal(tasksOf(contact.id).length, 1);
  });

  it('a customer needs one name only', async () => {
    await start('/app/add');
    await choose('Add a customer');
    await button(/Type it in/).click();
    assert.ok(await button('Next').isDisabled());
    await field('First name').fill('山田');
    await tapTwice('Next');
    await marlo.page.locator('add-customer-modal').waitFor({ state: 'detached' });
    assert.deepEqual(
      stored('山田').map(({ contact_type }) => contact_type),
      ['non_integrated_customer'],
    );
  });

  it('the wizard records a reach-out that is done, and its follow-up', async () => {
    await start('/kit/contact-forms');
    await marlo.page.locator('#wizard').click();
    await field('First name').fill('Zoë');
    await field('Last name').fill('Hart');
    await button('Next').click();
    await button('Already done').click();
    await top().locator('.ngb-dp-today').click();
    await tapTwice('Save');
    await button('Tomorrow').click();
    await top().getByText('is set for').waitFor();
    await button('Close').click();
    await top().waitFor({ state: 'detached' });
    assert.deepEqual(
      stored('Zoë').flatMap(({ id }) => tasksOf(id).map(task => [task['task_type'], !!task['completed']])),
      [
        ['reach_out', true],
        ['follow_up', false],
      ],
    );
  });

  it('a prospect from the phone is on the day at once, and after a reload', async () => {
    const phone = (marlo = await startOnPhone({ browser: { serviceWorkers: 'block' } }));
    const { page } = phone;
    await phone.open('/app/add');
    await phone.answer('Contacts.pickContact', {
      contact: {
        name: { given: 'Zoë', family: 'Hart' },
        phones: [{ number: '+12025550143' }],
        emails: [{ address: 'zoe@hart.example' }],
      },
    });
    await choose('Add a prospect');
    await button(/From your phone/).click();
    await top().getByRole('link', { name: '(202) 555-0143' }).waitFor();
    await button('Schedule a reach‑out').click();
    await button('Today').click();
    await button('Save').click();
    await top().waitFor({ state: 'detached' });
    assert.deepEqual(
      stored('Zoë').map(({ email_override }) => email_override),
      ['zoe@hart.example'],
    );

    const findOnTheDay = async () => {
      await page
        .locator('task-group-tile button')
        .filter({ hasText: /reach.?out/i })
        .first()
        .click();
      await page.locator('task').getByText('Zoë Hart').waitFor();
    };
    await page.locator('bottom-nav-menu').getByText('Daily').click();
    await findOnTheDay();
    await page.reload();
    await findOnTheDay();
  });

  it('a failed pick closes its screen; a customer from the phone is stored once, and stays one with a reach-out', async () => {
    const phone = (marlo = await startOnPhone({ browser: { serviceWorkers: 'block' } }));
    const pick = async (answer: object, entry = 'Add a customer') => {
      await phone.answer('Contacts.pickContact', answer);
      await choose(entry);
      await button(/From your phone/).click();
    };
    const zoe = { contact: { name: { given: 'Zoë' } } };
    await phone.open('/app/add');
    await pick({});
    await top().waitFor({ state: 'detached' });

    for (let time = 0; time < 2; time++) {
      await pick(zoe);
      await tapTwice('Add order');
      await phone.page.locator('marlo-add-order-modal').getByRole('button', { name: 'Close' }).click();
      await top().waitFor({ state: 'detached' });
    }
    await pick(zoe, 'Add a prospect');
    await button('Schedule a reach‑out').click();
    await button('Today').click();
    await button('Schedule').click();
    await top().locator('add-note-tags').waitFor();
    assert.deepEqual(
      stored('Zoë').map(({ id, contact_type }) => [contact_type, tasksOf(id).length]),
      [['non_integrated_customer', 1]],
    );
  });

  const ZOE = { first_name: 'zoë', last_name: 'hart ', contact_type: 'upline', phone: '+1 202 555 0143' };
  const zoeOnPhone = {
    contact: {
      name: { given: 'Zoë ', family: 'Hart' },
      phones: [{ number: '(202) 555-0143' }, { number: '202 555 0199' }],
      emails: [{ address: 'zoe@hart.example' }],
    },
  };

  for (const [who, stored, email] of [
    ['is known by their second number, and can be reached by what only the phone has', { phone: '2025550199' }, true],
    ['who shares a number with somebody stored leaves their address alone', { first_name: 'Ben' }, false],
  ] as const) {
    it(`somebody from the phone ${who}`, async () => {
      const phone = (marlo = await startOnPhone({ browser: { serviceWorkers: 'block' } }));
      const { id } = account().contacts.add({ ...ZOE, ...stored });
      const people = account().contacts.list().length;
      await phone.open('/app/add');
      await phone.answer('Contacts.pickContact', zoeOnPhone);
      await choose('Add a prospect');
      await button(/From your phone/).click();
      await top()
        .getByRole('heading', { name: /^(zoë|Ben) hart$/ })
        .waitFor();
      await button('Schedule a reach‑out').click();
      await button('Today').click();
      await button('Schedule').click();
      await top().locator('add-note-tags').waitFor();
      const { contact_type, email_override } = account().contacts.get(id)!;
      assert.deepEqual(
        [contact_type, email_override, tasksOf(id).length, account().contacts.list().length],
        ['upline', email ? 'zoe@hart.example' : undefined, 1, people],
      );
    });
  }

  it('somebody picked right after the first start is shown at once, and waits to be recognised', async () => {
    const phone = (marlo = await startOnPhone({ browser: { serviceWorkers: 'block' } }));
    const { id } = account().contacts.add({ ...ZOE, phone: '202 555 0143' });
    // whose numbers bear no country code
    let sendCountries = () => {};
    const held = new Promise<void>(resolve => (sendCountries = resolve));
    await phone.page.route(/countries/, route => held.then(() => route.continue()));
    const contacts = phone.page.waitForResponse(/contacts-paginated/);
    await phone.open('/app/add');
    await phone.answer('Contacts.pickContact', zoeOnPhone);
    await choose('Add a prospect');
    await button(/From your phone/).click();
    await top().getByRole('heading', { name: 'Zoë Hart' }).waitFor();
    await contacts;
    const tapped = button('Schedule a reach‑out').click();
    await button('Schedule a reach‑out').and(phone.page.locator(':disabled')).waitFor();
    sendCountries();
    await tapped;
    await button('Today').click();
    await button('Schedule').click();
    await top().locator('add-note-tags').waitFor();
    assert.equal(tasksOf(id).length, 1);
  });

  it('an edit keeps what the one before it has failed to save', async () => {
    await start('/kit/contact-forms');
    const edit = async (name: string, text: string) => {
      await marlo.page.locator('#edit').click();
      await field(name).fill(text);
      await button('Save').click();
      await top().waitFor({ state: 'detached' });
    };
    await failing('/contacts/', { method: 'PATCH', status: 400, times: 1, delay: 3_000 })(marlo);
    await edit('Phone number', '+1 202 555 0199');
    await edit('City', 'Dover');
    await marlo.page.getByText('Contact updated').waitFor();
    assert.ok(
      account()
        .contacts.list()
        .some(({ phone_override, city }) => phone_override === '+1 202 555 0199' && city === 'Dover'),
    );
  });

  it('an edit is checked, saved once, and there after a reload', async () => {
    await start('/kit/contact-forms');
    const open = () => marlo.page.locator('#edit').click();
    await open();
    await field('E-mail address').fill('new@home');
    await top().getByLabel('Month').selectOption('March');
    await field('Day').fill('4');
    await field('Year').fill('1985');
    await button('Save').click();
    await field('E-mail address').and(marlo.page.locator(':focus[aria-invalid=true]')).fill('new@home.example');
    await Promise.all([answered('PATCH'), tapTwice('Save')]);
    await marlo.page.getByText('Contact updated').waitFor();

    await marlo.page.reload();
    await open();
    assert.equal(await field('E-mail address').inputValue(), 'new@home.example');
    assert.ok(
      account()
        .contacts.list()
        .some(({ birth_date }) => birth_date === '1985-03-04'),
    );
  });
});
