import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import type { AxeResults } from 'axe-core';
import type { Page } from 'playwright-core';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

/** Waits until what has changed is drawn, and nothing moves but spinners and what takes long. */
export async function untilStill(page: Page): Promise<void> {
  await page.evaluate(async () => {
    await new Promise(requestAnimationFrame);
    await new Promise(requestAnimationFrame);
    await document.fonts.ready;
  });
  await page.waitForFunction(() =>
    document.getAnimations().every(({ effect, playState }) => {
      const isLasting = Number(effect?.getComputedTiming().endTime) > 2000;
      return isLasting || playState !== 'running';
    }),
  );
}

/** What on the page stands in the way of people who see, hear or move differently. */
export async function findBarriers(page: Page, { coloursOnly = false } = {}): Promise<string[]> {
  // colours are judged once they have settled
  await untilStill(page);
  if (!(await page.evaluate(() => 'axe' in window))) {
    await page.evaluate(axe);
  }
  const options = {
    resultTypes: ['violations'],
    runOnly: coloursOnly ? ['color-contrast', 'link-in-text-block'] : undefined,
  };
  const violations = await page.evaluate<AxeResults['violations']>(
    `axe.run(${JSON.stringify(options)}).then(results => results.violations)`,
  );
  return violations.flatMap(({ help, nodes }) => nodes.map(({ target }) => `${help}: ${target.join(' ')}`));
}
