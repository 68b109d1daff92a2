import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { setTimeout } from 'node:timers/promises';
import type { Collection, Fields, Stored } from '../back-end/collection.ts';
import { userOrdersOf } from '../back-end/data/user-orders.ts';
import { ownContentOf, teamContentOf } from '../back-end/routes/content.ts';
import { includeTag } from './list-steps.ts';
import { pictureFile } from './picture-file.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo, topModal } from './support.ts';
import { failing } from './tour/runner/stop.ts';

const OWEN = 2;
const OFFER = 'https://aubrel.example/offer';

/** Acts of two requests whose second one is refused, or never sent because the app is closed: the next try ends right. */
describe('an act that is broken off', () => {
  let marlo: Marlo;
  const account = (pk = MAYA) => marlo.accounts.get(pk)!;
  const at = (selector: string) => marlo.page.locator(selector);
  const button = (name: string | RegExp) => topModal(marlo.page).getByRole('button', { name, exact: true });
  const refuse = (method: string, path: string) => failing(path, { method, status: 400, times: 1 })(marlo);
  const refused = (text = "That didn't work") => at('toasts').getByText(text).last().waitFor();

  /** The app is closed when the act has got as far as this call, which the back end doesn't carry out. */
  async function closeAt(method: string, path: string, act: () => Promise<unknown>): Promise<void> {
    await marlo.app.inject({ method: 'DELETE', url: '/__control/calls' });
    await failing(path, { method, status: 503, times: 1, delay: 1_000 })(marlo);
    await act();
    const isReached = (call: { method: string; url: string }) => call.method === method && call.url.includes(path);
    while (!(await marlo.app.inject('/__control/calls')).json<Parameters<typeof isReached>[0][]>().some(isReached)) {
      await setTimeout(25);
    }
    await marlo.page.goto('about:blank');
  }

  /** The library's section of the developers' page shows one item of each category. */
  function onlyItems(items: Collection, ...fields: Fields[]): Stored[] {
    items.list().forEach(({ id }) => items.remove(id));
    return fields.map((values, index) => items.add({ name: `Item ${index}`, tags: [], ...values }));
  }

  async function openActionsOf({ name }: Stored): Promise<void> {
    await marlo.open('/kit/content-cards');
    await at('.grid content-item')
      .getByRole('group', { name: String(name) })
      .locator('.component__open')
      .click();
    await button('Actions').click();
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block', reducedMotion: 'reduce' } });
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it("deletes a recorded order's tasks and then the order", async () => {
    const orders = userOrdersOf(account(OWEN));
    const tasksOf = ({ id }: Stored) =>
      account(OWEN)
        .tasks.list()
        .filter(task => task['user_order_id'] === id).length;
    const [first, second] = orders.list().filter(order => tasksOf(order));
    const remove = async ({ contact_id }: Stored) => {
      await marlo.open(`/contact/${contact_id}/`, OWEN);
      await at('contact-details').waitFor();
      await marlo.page.getByText('Activity', { exact: true }).click();
      await at('li:has([aria-label="Edit order"])').first().getByRole('button', { name: 'Delete' }).click();
    };
    await refuse('DELETE', '/user-orders/');
    await remove(first);
    await refused();
    assert.deepEqual([tasksOf(first), !!orders.get(first.id)], [0, true]);
    await at('li:has([aria-label="Edit order"])').first().getByRole('button', { name: 'Delete' }).click();
    await eventually(() => orders.get(first.id), undefined);

    await closeAt('DELETE', '/user-orders/', () => remove(second));
    assert.deepEqual([tasksOf(second), !!orders.get(second.id)], [0, true]);
    await remove(second);
    await eventually(() => orders.get(second.id), undefined);
  });

  it('records an order and makes a customer of the contact', async () => {
    const [first, second] = ['Aada', 'Aaron'].map(first_name =>
      account(OWEN).contacts.add({ first_name, last_name: 'Aalto', contact_type: 'prospect' }),
    );
    const ofContact = ({ id }: Stored) => [
      account(OWEN).contacts.get(id)!['contact_type'],
      userOrdersOf(account(OWEN))
        .list()
        .filter(order => order['contact_id'] === id).length,
    ];
    const record = async ({ first_name }: Stored) => {
      await marlo.open('/app/add', OWEN);
      await marlo.page.getByRole('button', { name: 'Add an order' }).click();
      await button('Who is this order for?').click();
      await button(new RegExp(`${first_name} Aalto`)).click();
      await at('marlo-add-order-modal input-datepicker input').click();
      await at('.ngb-dp-today').click();
      await button('Every 2 weeks').click();
      await button('Next').click();
    };
    await refuse('POST', '/user-order-tasks');
    await record(first);
    await refused("The order wasn't saved");
    assert.deepEqual(ofContact(first), ['non_integrated_customer', 0]);
    await button('Next').click();
    await at('products-editor').waitFor();
    assert.deepEqual(ofContact(first), ['non_integrated_customer', 1]);

    await closeAt('POST', '/user-order-tasks', () => record(second));
    await record(second);
    await at('products-editor').waitFor();
    assert.deepEqual(ofContact(second), ['non_integrated_customer', 1]);
  });

  it("saves a list's filters and then adds its people", async () => {
    const lists = account().collection('campaigns');
    const [{ id, name }] = lists.list();
    const customers = account()
      .contacts.list()
      .filter(contact => contact['contact_type'] === 'customer' && !contact['do_not_contact'])
      .slice(-2);
    customers.forEach(customer => account().contacts.change(customer.id, { tags: ['mine'] }));
    const joined = () =>
      account()
        .tasks.list()
        .filter(task => task['campaign_id'] === id && customers.some(customer => customer.id === task['contact_id']));
    await refuse('POST', '/tasks');
    await includeTag(marlo, name, 'mine');
    await button('Add').click();
    await refused();
    assert.deepEqual([joined().length, lists.get(id)!['tags_include']], [1, ['summer', 'mine']]);
    await button('Actions').click();
    await button('Edit').click();
    await button('Save').click();
    await at('edit-campaign-modal').waitFor({ state: 'detached' });
    await eventually(() => joined().length, 2);
  });

  it('saves an item and then its new picture, and stays open until both are in', async () => {
    onlyItems(teamContentOf(account()));
    const [first, second] = onlyItems(
      ownContentOf(account()),
      { category: 'user_link', url: OFFER },
      { category: 'user_pdf', url: OFFER },
    );
    const look = ({ id }: Stored) => {
      const { category, url, image_url } = ownContentOf(account()).get(id)!;
      return [category, url, /uploads/.test(String(image_url))];
    };
    const save = () => button('Save').click();
    const changePicture = async (item: Stored) => {
      await openActionsOf(item);
      await button('Edit').click();
      await button(/^Remove( picture)?$/).click();
      await button('Add an attachment').click();
      await button('Picture').click();
      await at('input[type=file]').setInputFiles(await pictureFile(marlo.page));
      await button('Next').click();
      await save();
    };
    await refuse('PATCH', '/user-content/');
    await changePicture(first);
    await refused();
    assert.deepEqual(look(first), ['user_link', OFFER, false]);
    await refuse('PUT', '/image');
    await save();
    await refused("the picture couldn't be added");
    assert.deepEqual(look(first), ['user_image', '', false]);
    await button('Save').and(at(':enabled')).click();
    await at('add-content-modal').waitFor({ state: 'detached' });
    assert.deepEqual(look(first), ['user_image', '', true]);

    await closeAt('PUT', '/image', () => changePicture(second));
    assert.deepEqual(look(second), ['user_image', '', false]);
    await changePicture(second);
    await at('add-content-modal').waitFor({ state: 'detached' });
    assert.deepEqual(look(second), ['user_image', '', true]);
  });

  it('deletes the source of a team item and then the item', async () => {
    const [own, team] = [ownContentOf(account()), teamContentOf(account())];
    const [user_content_id, other] = onlyItems(own, {}, {}).map(({ id }) => id);
    const shared = { owner_id: MAYA, hidden: false };
    const [first, second] = onlyItems(
      team,
      { ...shared, category: 'team_script', user_content_id },
      { ...shared, category: 'team_link', user_content_id: other },
    );
    const left = ({ id, user_content_id }: Stored) => [!!own.get(user_content_id as number), !!team.get(id)];
    const remove = async (item: Stored) => {
      await openActionsOf(item);
      await button('Delete team content').click();
      await button('Delete').click();
    };
    await refuse('DELETE', '/team-content/');
    await remove(first);
    await refused();
    assert.deepEqual(left(first), [false, true]);
    await remove(first);
    await eventually(() => left(first), [false, false]);

    await closeAt('DELETE', '/team-content/', () => remove(second));
    assert.deepEqual(left(second), [false, true]);
    await remove(second);
    await eventually(() => left(second), [false, false]);
  });

  it('sends what was typed of a contact and then the new picture, and stays open until both are in', async () => {
    const { contacts } = account();
    const { id } = contacts.list().find(contact => contact['contact_type'] === 'prospect')!;
    const look = () => [contacts.get(id)!['city'], /uploads/.test(String(contacts.get(id)!['picture_url']))];
    const uploads: unknown[] = [];
    marlo.page.on('requestfinished', request => request.method() === 'PUT' && uploads.push(request));
    const edit = async (city: string) => {
      await marlo.open('/kit/contact-forms');
      await at('#edit').click();
      await topModal(marlo.page).getByLabel('City').fill(city);
      await button('Change picture').click();
      await at('picture-drop-zone input').setInputFiles(await pictureFile(marlo.page));
      await at('.ngx-ic-cropper').waitFor();
      await button('Save').click();
      await at('upload-profile-picture-modal').waitFor({ state: 'detached' });
      await button('Save').click();
    };
    const before = look()[0];
    await refuse('PATCH', '/contacts/');
    await edit('Salem');
    await refused();
    assert.deepEqual([look(), uploads.length], [[before, false], 0]);
    await refuse('PUT', '/image');
    await button('Save').click();
    await eventually(look, ['Salem', false]);
    await button('Save').and(at(':enabled')).click();
    await at('edit-contact').waitFor({ state: 'detached' });
    assert.deepEqual([look(), uploads.length], [['Salem', true], 2]);

    await closeAt('PATCH', '/contacts/', () => edit('Dover'));
    assert.deepEqual(look(), ['Salem', true]);
    await edit('Dover');
    await at('edit-contact').waitFor({ state: 'detached' });
    assert.deepEqual(look(), ['Dover', true]);
  });
});
