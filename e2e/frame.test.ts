/*
 * Walks the sheets of one kit page in a real browser: a test opens a sheet, taps its way out and
 * reads the answer that the page prints. One app and one page serve all the tests, so closedWith
 * also waits until no modal is left before the next one opens.
 */
import assert from 'node:assert/strict';
import { after, before, describe, it } from 'node:test';
import { Marlo, closeBrowser, startMarlo } from './support.ts';

describe('a sheet', () => {
  let marlo: Marlo;
  const button = (name: string) => marlo.page.locator('ion-modal').getByRole('button', { name });

  /** While a modal is opening, it takes no such tap: this waits until it does. */
  const tapAbove = () => marlo.page.locator('ion-modal ion-backdrop').click({ position: { x: 200, y: 20 } });

  async function open(id: string): Promise<void> {
    await marlo.page.locator(`#open-${id}`).click();
    // A trial click waits until the button is stable and uncovered but doesn't press it, so the
    // sheet is ready for taps afterwards.
    await button('Close').click({ trial: true });
  }

  async function closedWith(answer: string): Promise<void> {
    await marlo.page.locator('ion-modal').waitFor({ state: 'detached' });
    await marlo.page.getByText(`Answer: ${answer}`).waitFor();
  }

  before(async () => {
    marlo = await startMarlo({ browser: { serviceWorkers: 'block' } });
    await marlo.open('/kit/frame');
  });
  after(async () => {
    await marlo.close();
    await closeBrowser();
  });

  it('that asks a question takes only its confirming button for a yes', async () => {
    const waysToDecline = [() => button('Cancel').click(), () => button('Close').click(), () => tapAbove()];
    // A yes before each way to decline changes the printed answer to true, so the false that
    // follows can't be left over from the round before.
    for (const decline of waysToDecline) {
      await open('question');
      await button('Share').click();
      await closedWith('true');
      await open('question');
      await decline();
      await closedWith('false');
    }
  });

  it('ignores a disabled action, and closes at a tap above it', async () => {
    await open('transparent');
    // Without force, Playwright would wait for the button to become enabled.
    await button('Share').click({ force: true });
    await tapAbove();
    await closedWith('none');
  });

  it('for a note takes the focus and answers with the text', async () => {
    await open('note');
    const field = marlo.page.locator('text-modal textarea:focus');
    assert.equal(await field.inputValue(), 'Loves the night cream.');
    await field.fill("<b>O'Neil 山田");
    await button('Add note').click();
    await closedWith("<b>O'Neil 山田");
  });
});
