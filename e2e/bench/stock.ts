import type { Marlo } from '../support.ts';
import { Line, closeModals, longestBlock, rest, timeToShow } from './runner/measure.ts';

const entry = ({ page }: Marlo) => page.getByRole('button', { name: 'Assign to order' });

async function prepare(marlo: Marlo): Promise<void> {
  await marlo.page.goto(`${marlo.url}/app/more`);
  await entry(marlo).waitFor();
  // the full load behind the stored day
  await marlo.page.waitForTimeout(10_000);
}

export default [
  {
    name: 'open',
    title: 'from the tap to the rows of a stock of 1,000 products',
    prepare,
    async measure(marlo) {
      const time = await timeToShow(entry(marlo), 'product');
      await rest(marlo.page);
      await closeModals(marlo.page);
      return time;
    },
  },
  {
    name: 'search-key-block',
    title: 'typing in the search of the stock: longest block of the page',
    prepare,
    async measure(marlo) {
      const { page } = marlo;
      await entry(marlo).click();
      await rest(page);
      const time = await longestBlock(
        page,
        () => page.getByLabel('Search your stock').pressSequentially('cream', { delay: 150 }),
        500,
      );
      await closeModals(page);
      return time;
    },
  },
] satisfies Line[];
