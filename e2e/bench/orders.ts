import { Line, longestBlock, timeToStart } from './runner/measure.ts';

/** From the request for the last page until all is merged and saved. */
const AFTERWARDS_MS = 8000;

export default [
  {
    name: 'refresh-block',
    title: 'late slices, refresh and full loads behind a start, with 8,000 orders: longest block of the page',
    async measure({ page }) {
      await timeToStart(page, 'task-type-list button');
      const refresh = () => page.waitForRequest(/partner-orders-paginated\?page=16/);
      return longestBlock(page, refresh, AFTERWARDS_MS);
    },
  },
] satisfies Line[];
