import { listKitSections } from '../../back-end/routes/kit.ts';
import { Stop } from './runner/stop.ts';

/** Every section of the developers' page is on the tour; what opens at a tap needs a row of its own. */
const sections = listKitSections().map(name => ({
  name,
  path: `/kit/${name}`,
  shows: '.kit__section',
  whole: true,
  // sections show on purpose what becomes of a picture that is missing, and several pages' headers at once
  tolerates: [/^Not found: .*(missing|xx-none)/, /landmark.*> ion-header$/i],
}));

export default [
  { name: 'index', account: null, path: '/kit', shows: 'nav a' },
  ...sections,
  { name: 'modals-sheet', path: '/kit/modals', steps: ['#modals button'], shows: 'kit-question' },
] satisfies Stop[];
