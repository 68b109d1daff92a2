import type { Page } from 'playwright-core';
import { teamWeeksOf } from '../../back-end/data/team-weeks.ts';
import { MAYA, Marlo } from '../support.ts';
import { Line, calm, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

const MEMBERS = 2000;
/** One more than the usual account, so that no other line gets this team. */
const contacts = 5001;

const tile = (page: Page, icon: string) => page.locator(`team-care-page button:has(.icon-${icon})`);

/** Enlarges the team, all on the first level and with the user's own ten weeks. */
async function prepare({ accounts, page, url }: Marlo): Promise<void> {
  const account = accounts.get(MAYA)!;
  const weeks = teamWeeksOf(account);
  const ownWeeks = weeks.list().filter(week => week['user_id'] === MAYA);
  const others = account.contacts.list().filter(contact => !contact['user_id']);
  others.slice(0, MEMBERS - (account.contacts.size - others.length)).forEach(({ id }, index) => {
    const user_id = 100_000 + index;
    account.contacts.change(id, { contact_type: 'downline', account_status: 'active', level: 1, user_id });
    ownWeeks.forEach(week => weeks.add({ ...week, id: `${user_id}-${week.id}`, user_id }));
  });
  await page.goto(`${url}/app/team-care`);
  await calm(page);
}

function linesOf(name: string, icon: string, row: string, scroller: string): Line[] {
  return [
    {
      name: `${name}-open`,
      title: `from the tap to the rows of the ${name}, of 2,000`,
      contacts,
      prepare,
      async measure({ page }) {
        const time = await timeToShow(tile(page, icon), row);
        await rest(page);
        await closeModals(page);
        return time;
      },
    },
    {
      name: `${name}-scroll-block`,
      title: `scrolling the ${name}: longest block of the page`,
      contacts,
      prepare,
      async measure({ page }) {
        await tile(page, icon).click();
        await rest(page);
        const scroll = () =>
          page.locator(scroller).evaluate(async list => {
            for (let frame = 0; frame < 120; frame++) {
              list.scrollTop += 60;
              await new Promise(requestAnimationFrame);
            }
          });
        const time = await longestBlock(page, scroll, 1000);
        await closeModals(page);
        return time;
      },
    },
  ];
}

export default [
  ...linesOf('members', 'teammembers', 'contact-list-item', 'team-members-modal cdk-virtual-scroll-viewport'),
  ...linesOf('tree', 'enrollment-tree', 'nested-team-branch', 'marlo-enrollment-tree-modal .component__body'),
] satisfies Line[];
