import type { Marlo } from '../support.ts';
import { Line, timeToStart } from './runner/measure.ts';

const title = 'start of a stored account to the first task row';
const measure = ({ page }: Marlo) => timeToStart(page, 'task-type-list button');

export default [
  { name: 'large', title, measure },
  {
    name: 'restoring',
    title: 'of it, restoring the stored state',
    async measure(marlo) {
      await measure(marlo);
      return marlo.page.evaluate(() => performance.getEntriesByName('restore the state')[0].duration);
    },
  },
  { name: 'small', title, contacts: 60, measure },
] satisfies Line[];
