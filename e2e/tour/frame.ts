import { Stop } from './runner/stop.ts';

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
] satisfies Stop[];
