/*
 * Turns each row of the tour folder into a test that visits one screen and expects no findings. A
 * last test spoils a screen on purpose, to show that a visit does report faults.
 */
import assert from 'node:assert/strict';
import { after, describe, it } from 'node:test';
import { closeBrowser } from './support.ts';
import { readTable } from './tables.ts';
import { Stop } from './tour/runner/stop.ts';
import { VISITS_AT_ONCE, visit } from './tour/runner/visit.ts';

/**
 * Read before `describe`, because the tests are registered from these rows.
 */
const stops = await readTable<Stop>('tour');

describe('the tour of all screens', { concurrency: VISITS_AT_ONCE }, () => {
  after(closeBrowser);

  for (const stop of stops) {
    it(stop.id, async () => assert.deepEqual(await visit(stop), []));
  }

  it('finds each kind of fault', async () => {
    // Runs inside the page, so it can use nothing from this module.
    const spoil = () => {
      document.querySelector('daily-container')!.innerHTML = `
        <p>daily.no_such_text</p>
        <p style="width: 500px">Wide</p>
        <p style="width: 20rem">Wide with large texts</p>
        <p style="color: #222">Dark on dark</p>`;
      addEventListener('forget-records', () => document.body.append('No tasks here'));
      console.error('Broken');
    };
    const findings = await visit({
      name: 'spoilt',
      steps: [({ page }) => page.locator('task-type-list').waitFor(), ({ page }) => page.evaluate(spoil)],
      shows: 'daily-container p',
      largeTexts: true,
    });
    // A kind without a finding falls back to empty text, so the assertion fails and names the
    // missing pattern.
    for (const kind of [
      /raw: daily.no_such_text/,
      /^Beyond.*"Wide"/,
      /^With large.*large texts"/,
      /^In dark/,
      /^Claimed.*No tasks here/,
      /Broken/,
    ]) {
      assert.match(findings.find(finding => kind.test(finding)) ?? '', kind);
    }
  });
});
