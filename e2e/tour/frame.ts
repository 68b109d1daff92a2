/*
 * Lists the tour's stops at the frame of modals and sheets, most of them opened by a button of
 * their own on one page.
 */
import { Stop } from './runner/stop.ts';

/**
 * The name is also the end of the button's id: opened('note', …) taps #open-note.
 */
const opened = (name: string, shows: string) => ({
  name,
  path: '/kit/frame',
  steps: [`#open-${name}`],
  shows,
  largeTexts: true,
});

export default [
  ...['label', 'action', 'choice', 'empty', 'long-sheet'].map(name => opened(name, 'modal-layout footer')),
  ...['actions', 'transparent', 'question', 'danger'].map(name => opened(name, 'action-sheet-button')),
  opened('note', 'text-modal textarea'),
  {
    name: 'tooltip',
    path: '/kit/frame',
    steps: ['#open-label', 'marlo-info-tooltip button'],
    shows: 'marlo-info-tooltip .visible',
  },
  {
    name: 'busy',
    path: '/kit/frame',
    steps: ['#open-action', 'footer marlo-button-new'],
    shows: 'marlo-loader-spinner',
  },
  { name: 'bottom-bar', path: '/kit/styles', shows: '.bottom-bar' },
] satisfies Stop[];
