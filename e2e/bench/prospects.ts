/*
 * Times two openings from the same kit page, each up to its first new row or card.
 */
import type { Marlo } from '../support.ts';
import { Line, closeModals, rest, timeToShow } from './runner/measure.ts';

const opening = (name: string, title: string, shows: string): Line => ({
  name,
  title,
  async prepare({ page, url }: Marlo) {
    await page.goto(`${url}/kit/prospects`);
    // the full load behind the stored day
    await page.waitForTimeout(10_000);
  },
  async measure({ page }) {
    // The name of the line is also the id of the element to tap: `open-invite` taps `#open-invite
    // button`. Renaming a line breaks its measurement.
    const time = await timeToShow(page.locator(`#${name} button`), shows);
    await rest(page);
    await closeModals(page);
    return time;
  },
});

export default [
  opening('open-prospects', 'from the tap to the rows of the prospects screen', 'prospects task'),
  opening('open-invite', 'from the tap to the cards of the contacts to invite', 'invite-contacts-modal .cell'),
] satisfies Line[];
