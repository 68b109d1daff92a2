/*
 * Times the matching of 1,000 incoming contacts against 5,000 known ones, run in the page without
 * a screen.
 */
import { Line, addScript } from './runner/measure.ts';

export default [
  {
    name: 'matching',
    title: 'finding the known people among 1,000 of the phone’s contacts',
    prepare: ({ page }) => addScript(page, 'e2e/bench/in-page/matching.ts'),
    measure: ({ page }) => page.evaluate<number>('timeMatching(5000, 1000)'),
  },
] satisfies Line[];
