import { Stop, text } from './runner/stop.ts';

export default [{ name: 'welcome', account: null, path: '/login', shows: text('i_have_an_account') }] satisfies Stop[];
