import { listKitSections } from '../../back-end/routes/kit.ts';
import { DESKTOP } from '../support.ts';
import { Stop } from './runner/stop.ts';

/** Every section of the developers' page is on the tour; what opens at a tap needs a row of its own. */
const sections = listKitSections().map(name => ({
  name,
  path: `/kit/${name}`,
  shows: '.kit__section',
  viewport: name === 'web' ? DESKTOP : undefined,
  whole: true,
  // sections show on purpose what becomes of a picture that is missing, several pages' headers at once, and made-up texts
  tolerates: [/^Not found: .*(missing|xx-none)/, /landmark.*component__bar/i, /^Claimed/],
}));

const webOverlays = [
  ['modal', '#open-modal button', '[role=dialog]'],
  ['popover', '#open-popover button', '.component__popover'],
  ['tooltip', 'marlo-info-tooltip button', '[role=tooltip]'],
  ['select', '[role=combobox]', 'marlo-select .open'],
  ['calendar', 'input-datepicker input', 'ngb-datepicker'],
].map(([name, opener, shows]) => ({
  ...sections.find(section => section.name === 'web'),
  name: `web-${name}`,
  steps: [opener],
  shows,
  whole: false,
}));

export default [
  { name: 'index', account: null, path: '/kit', shows: 'nav a' },
  ...sections,
  ...webOverlays,
  { name: 'modals-sheet', path: '/kit/modals', steps: ['#modals button'], shows: 'kit-question' },
] satisfies Stop[];
