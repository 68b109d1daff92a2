import type { Page } from 'playwright-core';
import { untilStill } from '../../accessibility.ts';
import { english, textPattern } from './texts.ts';

/** Nobody signed in goes without these. */
const ALWAYS = [
  ...['marlo', 'user', 'featureFlags', 'agreements', 'partnerAgreements'],
  // their screens keep what they have once shown; until then each section is a skeleton by itself
  ...['programs', 'programEntries', 'programMilestones', 'programMilestoneProgress', 'programProgress'],
  ...['programGoals', 'programRewards'],
];
/** A first start brings the day and its people, then all the rest. */
const FIRST = [...ALWAYS, 'tasks', 'contacts'];

/** Texts that say that there is none of something. */
const CLAIM = /^(No|Nobody|Nothing) |^(You have|There are) (no|nothing) |^You haven't|^You're all done/;
/** Keys of those that speak of a choice, of a search, of a single field or of what was there before. */
const HARMLESS =
  /^no_(attachment|match|name|preference|tags_yet|type)|no_results|not_applied|no_task_type|sponsor_match|tooltip|account|answered|no_lines_left/;
const claims = Object.keys(english)
  .filter(key => CLAIM.test(english[key]) && !HARMLESS.test(key))
  .map(textPattern);

const ZERO = /^\D*0([.,]0+)?\D*$/;
const SELECTION = textPattern('num_selected');

/**
 * What a screen says of records that are still on their way: that there are none, or 0 of them. The running app is put
 * back to that moment, wherever the tour stands, so no way has to be walked again. It can't go on from there.
 */
export async function findClaims(page: Page): Promise<string[]> {
  await page.route(
    () => true,
    route => (/xhr|fetch/.test(route.request().resourceType()) ? undefined : route.continue()),
  );
  const isClaim = (text: string) =>
    (ZERO.test(text) && !SELECTION.test(text)) || claims.some(claim => claim.test(text));
  // what a row shows on purpose, empty as it is, may stay; the row with data tells
  const known = await shownTexts(page);
  const findings: string[] = [];
  for (const kept of [FIRST, ALWAYS]) {
    await page.evaluate(detail => dispatchEvent(new CustomEvent('forget-records', { detail })), kept);
    await untilStill(page);
    findings.push(...(await shownTexts(page)).filter(text => isClaim(text) && !known.includes(text)));
  }
  return findings.map(text => `Claimed before the records are in: ${text}`);
}

/** Figures under a skeleton can't be read. */
function shownTexts(page: Page): Promise<string[]> {
  return page.locator('body, body *').evaluateAll(elements =>
    elements
      .filter(element => !element.closest('[aria-busy]') && element.checkVisibility({ visibilityProperty: true }))
      .flatMap(element => [
        ...[...element.childNodes].filter(node => node instanceof Text).map(node => node.data.trim()),
        element.getAttribute('alt') ?? '',
      ])
      .filter(Boolean),
  );
}
