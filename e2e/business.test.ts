import assert from 'node:assert/strict';
import { after, describe, it } from 'node:test';
import { createBackEnd } from '../back-end/app.ts';
import { createToken } from '../back-end/tokens.ts';
import { replaceStoredState, storedState } from './stored-state.ts';
import { MAYA, closeBrowser, startMarlo } from './support.ts';

const HARUKA = 3;
const INGRID = 5;

after(closeBrowser);

describe('a start brings and keeps', () => {
  const cases: [string, number, string[]][] = [
    [
      'metrics, carts and team weeks',
      MAYA,
      ['total_cycles', 'estimated_bv', 'marlo_cart_url', 'partner_last_updated', 'activity_type', 'pet_ppi'],
    ],
    ['KPI snapshots', HARUKA, ['salesVolume']],
    ['points and ranks', INGRID, ['enhancedCommission']],
  ];
  for (const [name, pk, fields] of cases) {
    it(name, async context => {
      const marlo = await startMarlo();
      context.after(() => marlo.close());
      await marlo.open('/', pk);
      let missing = fields;
      for (let tries = 0; missing.length && tries < 100; tries++) {
        await marlo.page.waitForTimeout(400);
        // a page that is left saves at once
        await marlo.page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
        const stored = await storedState(marlo.page);
        missing = fields.filter(field => !stored.includes(field));
      }
      assert.deepEqual([missing, marlo.errors], [[], []]);
    });
  }
});

it('a start without a network finds all records that were stored', async context => {
  const marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
  context.after(() => marlo.close());
  const { page } = marlo;
  const slices = ['partnerOrders', 'inventoryProducts', 'sharedCartActivity', 'programEntries', 'trendingUsers'];
  const savedWhen = async (isReady: (state: Record<string, { ids?: unknown[] } | undefined>) => boolean) => {
    for (let tries = 0; tries < 100; tries++) {
      await page.evaluate(() => window.dispatchEvent(new Event('pagehide')));
      await page.waitForTimeout(400);
      const state = JSON.parse((await storedState(page)) || '{}');
      if (isReady(state)) {
        return state;
      }
    }
    assert.fail('The state was not stored.');
  };

  await marlo.open('/');
  await savedWhen(state => slices.every(slice => state[slice]?.ids?.length));
  await page.goto(`${marlo.url}/__control/calls`);
  const before = JSON.parse(await storedState(page));
  // a save by the slices themselves drops this mark, one that hands their stored parts on keeps it
  const marked = { ...before, programEntries: { ...before.programEntries, mark: true } };
  await replaceStoredState(page, JSON.stringify(marked));

  await page.route('**/api/**', route => route.abort());
  await page.goto(marlo.url);
  const restored = await savedWhen(state => !('mark' in state['programEntries']!));
  for (const slice of Object.keys(before).filter(slice => before[slice].ids)) {
    assert.deepEqual(restored[slice], before[slice], slice);
  }
  assert.deepEqual(marlo.errors, []);
});

describe('the local back end', async () => {
  const { app, accounts } = await createBackEnd({ contacts: 800 });
  const headers = { authorization: `JWT ${createToken(MAYA)}` };
  const call = async (path: string, payload?: object) =>
    (await app.inject({ url: `/api/v1/${MAYA}/${path}`, method: payload ? 'POST' : 'GET', headers, payload })).json();

  it("has weeks for the team's own contacts, which add up to the user's team figures", async () => {
    const rows: Record<string, number>[] = await call('team_trending_users');
    const page = await call('team_trending_users_paginated');
    assert.deepEqual([page.count, page.results.length], [rows.length, 500]);

    const own = rows.filter(row => row['user_id'] === MAYA);
    const week = rows.filter(row => row['week_start'] === own[9]['week_start'] && row !== own[9]);
    const userIds = accounts
      .get(MAYA)!
      .contacts.list()
      .flatMap(contact => contact['user_id'] ?? []);
    assert.deepEqual(new Set(week.map(row => row['user_id'])), new Set(userIds));
    assert.equal(
      own[9]['full_team_ppi'],
      week.reduce((total, row) => total + row['ppi'], 0),
    );
  });

  it('shares a sound cart, and refuses one that needs attention', async () => {
    const carts: { id: string; error_data: object }[] = await call('recommended-carts');
    const faulty = carts.find(cart => Object.keys(cart.error_data).length)!;
    const [shared, refused] = await Promise.all(
      [carts[0], faulty].map(({ id }) => call('shared-carts', { recommended_cart_id: id })),
    );
    assert.deepEqual([shared.error_data, refused.error_data.length], [[], 1]);
    assert.deepEqual((await call('shared-carts')).at(-1), shared.shared_cart);
  });
});

describe('the business dashboard', () => {
  it('switches the centre, and stays while the sponsor’s profile is looked at', async context => {
    const marlo = await startMarlo();
    context.after(() => marlo.close());
    const { page } = marlo;
    await marlo.open('/app/more', MAYA);
    await page.getByRole('button', { name: 'My business' }).click();
    await page.getByText('US$6,412.50').waitFor();
    await page.getByLabel('Business centre').selectOption({ index: 2 });
    await page.getByText('US$940.00').waitFor();

    await page.getByRole('button', { name: 'View profile' }).click();
    await page.locator('contact-profile').getByRole('button', { name: 'Close' }).click();
    await page.waitForURL('**/app/more');
    await page.getByRole('button', { name: 'Refresh' }).click();
    await page.getByText('US$6,412.50').waitFor();
    assert.deepEqual(marlo.errors, []);
  });
});
