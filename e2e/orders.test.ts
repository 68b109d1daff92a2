import assert from 'node:assert/strict';
import { after, describe, it } from 'node:test';
import { BackEnd, createBackEnd } from '../back-end/app.ts';
import type { Fields, Stored } from '../back-end/collection.ts';
import { createToken } from '../back-end/tokens.ts';
import { storedState } from './stored-state.ts';
import { MAYA, closeBrowser, startMarlo } from './support.ts';

const OWEN = 2;

/** Calls of one user; lists come bare, however they are answered. */
function clientOf({ app }: BackEnd, pk: number) {
  const send = (method: 'GET' | 'POST' | 'PATCH' | 'DELETE', path: string, payload?: object) =>
    app.inject({ method, url: `/api/v1/${pk}/${path}`, headers: { authorization: `JWT ${createToken(pk)}` }, payload });
  const list = async (path: string): Promise<Stored[]> => {
    const answer = (await send('GET', path)).json<Stored[] | { results: Stored[] }>();
    return Array.isArray(answer) ? answer : answer.results;
  };
  return { send, list };
}

after(closeBrowser);

describe('the orders of the local back end', () => {
  it('add up and name contacts who exist, also in a large account', async () => {
    const { partnerOrders, contacts } = (await createBackEnd({ contacts: 5000 })).accounts.get(MAYA)!;
    assert.equal(partnerOrders.size, 8000);
    const unexplained = new Set<string>();
    for (const order of partnerOrders.list()) {
      assert.ok(contacts.get(String(order['contact_id'])));
      const lines = (order['partnerproductorders'] as Fields[]).map(({ total }) => total);
      const parts = [...lines, order['total_tax'], order['total_shipping']];
      unexplained.add(
        Math.abs(parts.reduce<number>((rest, part) => rest - Number(part), Number(order['total']))).toFixed(2),
      );
    }
    // some are gift-wrapped
    assert.deepEqual([...unexplained].sort(), ['0.00', '4.50']);
  });

  it('take from the stock and give back to it, and never more than it holds', async () => {
    const { send, list } = clientOf(await createBackEnd(), MAYA);
    const remaining = async () => Number((await list('inventory-products'))[0]['remaining_quantity']);
    const [[contact], before] = [await list('contacts'), await remaining()];
    const assign = (quantity: number) =>
      send('POST', 'assign-order-tasks', [
        {
          contact_id: contact.id,
          order_date: new Date().toISOString(),
          assign_order_line_items: [{ assign_order_product_id: 'product-1', quantity, total: '96.00' }],
        },
      ]);

    assert.equal((await assign(before + 1)).statusCode, 400);
    assert.equal((await assign(2)).json<{ tasks: Stored[] }>().tasks[0]['contact_id'], contact.id);
    assert.equal(await remaining(), before - 2);
    const line = (await list('assign-orders-line-items')).at(-1)!;
    await send('PATCH', 'assign-orders/edit', { id: line.id, quantity: 1, total: 48 });
    assert.equal(await remaining(), before - 1);
    await send('PATCH', `assign-orders/${line.id}`, line);
    assert.equal(await remaining(), before);
  });

  it('come with tasks when recorded, which move with their date', async () => {
    const { send, list } = clientOf(await createBackEnd(), OWEN);
    const [contact] = await list('contacts');
    const order = { contact_id: contact.id, order_date: '2030-01-01T12:00:00.000Z', estimated_next_order: 'weekly' };
    const { user_order } = (await send('POST', 'user-order-tasks', order)).json<{ user_order: Stored }>();
    await send('PATCH', `user-order-tasks/${user_order.id}`, { estimated_next_order: 'two_weeks' });
    const tasks = await list(`tasks?user_order_id=${user_order.id}`);
    assert.deepEqual(
      tasks.map(({ task_type, date_assigned }) => `${task_type} ${String(date_assigned).slice(0, 10)}`),
      ['check_in 2030-01-04', 'upcoming_order 2030-01-12'],
    );
  });

  it('tag a contact for as long as they have samples', async () => {
    const { send, list } = clientOf(await createBackEnd(), MAYA);
    const [{ id }] = await list('contacts');
    const tags = async () => (await list('contacts'))[0]['system_tags'];
    const sample = (await send('POST', 'sent-samples', { contact_id: id, sample_ids: ['sample-1'] })).json<Stored>();
    assert.deepEqual(await tags(), ['samples_sent']);
    await send('DELETE', `sent-samples/${sample.id}`);
    assert.deepEqual(await tags(), []);
  });
});

describe('without any screen asking, the phone keeps', () => {
  const ALWAYS = ['partnerProducts', 'inventoryProducts', 'assignedOrder', 'sampleProducts', 'sentSamples'];

  for (const [pk, title, slices] of [
    [MAYA, 'the back office’s orders, stock and samples', ['partnerOrders', ...ALWAYS]],
    [OWEN, 'the recorded orders, stock and samples', ['userOrders', 'userProducts', ...ALWAYS]],
  ] as const) {
    it(title, async context => {
      const marlo = await startMarlo();
      context.after(() => marlo.close());
      const { page, errors } = marlo;
      await marlo.open('/app/daily', pk);

      let missing: readonly string[] = slices;
      for (let tries = 0; missing.length && tries < 40; tries++) {
        await page.waitForTimeout(1000);
        const state = JSON.parse((await storedState(page)) || '{}') as Record<string, { loaded?: true; ids?: [] }>;
        missing = slices.filter(slice => !state[slice]?.loaded || !state[slice].ids?.length);
      }
      assert.deepEqual([missing, errors], [[], []]);
    });
  }
});
