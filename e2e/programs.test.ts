import assert from 'node:assert/strict';
import { after, afterEach, beforeEach, describe, it } from 'node:test';
import { programRecordsOf } from '../back-end/data/program-records.ts';
import { periodIn } from '../back-end/data/programs.ts';
import { MAYA, Marlo, closeBrowser, eventually, startMarlo } from './support.ts';

const HARUKA = 3;

describe('incentive programmes', () => {
  let marlo: Marlo;
  const within = (tag: string) => marlo.page.locator(tag);
  const button = (tag: string, name: string | RegExp) => within(tag).getByRole('button', { name }).first();
  const card = (name: string) => `program-item:has(h2:text-is("${name}"))`;
  const reads = (tag: string, text: string | RegExp) => within(tag).filter({ hasText: text }).first().waitFor();
  const gone = (tag: string) => within(tag).waitFor({ state: 'detached' });

  async function openList(pk: number): Promise<void> {
    await marlo.open('/app/more', pk);
    await marlo.page.getByText('Programmes', { exact: true }).click();
  }

  async function close(tag: string): Promise<void> {
    await button(tag, 'Close').click();
    await gone(tag);
  }

  beforeEach(async () => {
    marlo = await startMarlo({ browser: { reducedMotion: 'reduce' } });
  });
  afterEach(async () => {
    await marlo.close();
    assert.deepEqual(marlo.errors, []);
  });
  after(closeBrowser);

  it('starts a programme after a refusal, sets goals and chooses a reward', async () => {
    const { goals, milestoneProgress, rewards } = programRecordsOf(marlo.accounts.get(MAYA)!);
    await openList(MAYA);
    const start = button(card('Wayfarer'), 'Start programme');
    await marlo.app.inject({ method: 'POST', url: '/__control/next', body: { path: '/start-program', status: 400 } });
    await Promise.all([marlo.page.waitForResponse(/start-program/), start.click()]);
    await start.waitFor();
    await start.evaluate((element: HTMLElement) => [element.click(), element.click()]);

    await button('program-overview', 'Edit goals').click();
    const goal = (month: number) => within('edit-program-goals-modal').getByLabel(`Month ${month}`);
    await goal(1).fill('');
    await goal(1).pressSequentially('600.05');
    await goal(2).fill('900');
    await reads('.goal--total', '1,500.05');
    await button('edit-program-goals-modal', 'Save').click();
    await eventually(() => goals.list().map(({ set_goal }) => set_goal), [600.05, 900, 0, 0, 0, 0]);
    await gone('edit-program-goals-modal');
    await reads('program-progress-barchart', 'Miles goal: 900');

    await button('program-milestones', /Milestone 1/).click();
    await reads('.chosen', 'Water bottle');
    await button('program-rewards-modal', /Travel journal/).click();
    await reads('.chosen', 'Travel journal');
    const chosen = milestoneProgress
      .list()
      .flatMap(record => rewards.get(record['reward_selection_id'] as number) ?? []);
    assert.deepEqual(
      chosen.map(({ name }) => name),
      ['travel_journal'],
    );

    await close('program-rewards-modal');
    await close('program-overview');
    await button(card('Wayfarer'), 'See progress').waitFor();
  });

  it('offers no start while the entries are unknown, and loads again what has failed', async () => {
    const refuse = (path: string) =>
      marlo.app.inject({ method: 'POST', url: '/__control/next', body: { path, status: 400, times: 1000 } });
    const recover = () => marlo.app.inject({ method: 'DELETE', url: '/__control/next' });
    await refuse('/program-entries');
    await openList(HARUKA);
    const again = button('programs-list-modal', 'Try again');
    await again.waitFor();
    assert.equal(await within('program-item').count(), 0);
    await recover();
    await refuse('/total-progress');
    // the app's own next try may be quicker than the tap
    await again.evaluateAll(buttons => buttons.forEach(found => (found as HTMLElement).click()));

    await Promise.all([marlo.page.waitForResponse(/total-progress/), button(card('Wayfarer'), 'See progress').click()]);
    await recover();
    await button('program-overview', 'Try again').click();
    await reads('program-points-breakdown', /3,000\s*Miles in total/);
    await gone('.not-loaded');
  });

  it("opens a programme's report from its card, from its progress and from a sponsor's bonus", async () => {
    const seeReport = async (tag: string, name: string, column: string) => {
      await button(tag, name).click();
      await reads('reporting-modal .ag-header', column);
      await close('reporting-modal');
    };
    await openList(HARUKA);
    await seeReport(card('Wayfarer'), 'Report', 'miles');
    for (const [name, column] of [
      ['Wayfarer', 'miles'],
      ['Fast Start', 'PSQV'],
    ]) {
      await button(card(name), 'See progress').click();
      await seeReport('program-overview', 'View report', column);
      await close('program-overview');
    }
  });

  /** By account: a programme, what its sections say of the whole run, and what of this month. */
  const FIGURES: [number, [string, Record<string, string | RegExp>, Record<string, string | RegExp>?][]][] = [
    [
      MAYA,
      [
        [
          'Fast Start',
          { 'program-psqv-progress': '$450.00' },
          { 'program-psqv-progress': /\$175\.00.*1,320.*680/s, 'program-bonuses': /\$125\.00\s*Bonus earned/ },
        ],
        ['Rising Star', { 'rising-star-program-overview': 'Achieved', 'program-bonus-sponsor-progress': '$300.00' }],
      ],
    ],
    [
      HARUKA,
      [
        [
          'Wayfarer',
          { 'program-points-breakdown': /3,000\s*Miles in total/, 'program-milestones': '1,000 miles to go' },
          {
            'period-progress-barchart': /goal: 1,000.*month: 760.*so far: 3,000/s,
            'program-points-breakdown': '228 Miles',
          },
        ],
        ['Fast Start', { 'sponsor-bonus-overview': '$87.50' }],
        ['Rising Star', { 'sponsor-bonus-overview': '$350.00' }],
        ['Title Advancement', { 'program-titles': /Level V EC\s+- Highest title/ }],
        ['Level V Circle', { 'program-achievements': 'Achieved', 'program-requirements': 'L1–L6 QV' }],
        ['Drive', { 'program-rewards': /Car allowance\s*Not achieved/ }],
        ['VQx Circle', { 'program-vqx-rewards': 'Circle ring', 'program-options-requirements': '310,000' }],
      ],
    ],
  ];

  for (const [pk, programs] of FIGURES) {
    it(`shows the figures of each programme of user ${pk}`, async () => {
      const check = (figures: Record<string, string | RegExp>) =>
        Promise.all(Object.entries(figures).map(([section, text]) => reads(section, text)));
      await openList(pk);
      for (const [name, ofRun, ofMonth] of programs) {
        await button(card(name), 'See progress').click();
        await check(ofRun);
        if (ofMonth) {
          await within('program-month-selector select').selectOption(String(periodIn(0)));
          await check(ofMonth);
        }
        await close('program-overview');
      }
    });
  }
});
