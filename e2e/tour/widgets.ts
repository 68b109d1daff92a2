import { Stop, failing, fill, text } from './runner/stop.ts';

/** What the widgets show at a tap; at rest they are on the developers' page. */
export default [
  {
    name: 'tag-matches',
    path: '/kit/tags',
    steps: [fill('#editor input', 'v')],
    shows: '.component__matches',
    largeTexts: true,
  },
  { name: 'tag-picker', path: '/kit/tags', steps: ['#many button'], shows: '.list-row--selected' },
  {
    name: 'tag-picker-no-match',
    path: '/kit/tags',
    steps: ['#many button', fill(text('search_tags'), 'zzz')],
    shows: text('no_match'),
  },
  { name: 'tag-picker-empty', path: '/kit/tags', steps: ['#none button'], shows: text('done') },
  { name: 'appearance', path: '/kit/pickers', steps: ['dark-mode-toggle ion-select'], shows: '.action-sheet-cancel' },
  {
    name: 'appearance-refused',
    path: '/kit/pickers',
    steps: ['dark-mode-toggle ion-select', failing('/user', { status: 400 }), '.action-sheet-button:nth-of-type(3)'],
    shows: text('global.error.generic'),
  },
  { name: 'language', path: '/kit/pickers', steps: ['language-switcher ion-select'], shows: '.action-sheet-cancel' },
] satisfies Stop[];
