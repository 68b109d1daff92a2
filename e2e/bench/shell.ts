import type { Page } from 'playwright-core';
import { Line, closeModals, rest, timeToShow } from './runner/measure.ts';

const DAY = 'daily-page task-type-list button';

const tab = (page: Page, name: string) => page.locator(`#tab-button-${name}`);

export default [
  {
    name: 'tab',
    title: 'from the tap on the more tab to its page',
    async measure({ page }) {
      const time = await timeToShow(tab(page, 'more'), 'more-page:not(.ion-page-invisible) button');
      await tab(page, 'daily').click();
      await rest(page);
      return time;
    },
  },
  {
    name: 'tab-back',
    title: 'from the tap on the daily tab back to the day',
    async measure({ page }) {
      await tab(page, 'more').click();
      await rest(page);
      return timeToShow(tab(page, 'daily'), DAY);
    },
  },
  {
    name: 'modal',
    title: 'from the tap to the content of a modal',
    prepare: ({ page }) => tab(page, 'add').click(),
    async measure({ page }) {
      const time = await timeToShow(page.getByRole('button', { name: 'Add a task' }), 'add-task-modal button');
      await closeModals(page);
      await rest(page);
      return time;
    },
  },
] satisfies Line[];
