import { Stop, text } from './runner/stop.ts';

export default [{ name: 'more', steps: [text('more')], shows: text('sign_out') }] satisfies Stop[];
