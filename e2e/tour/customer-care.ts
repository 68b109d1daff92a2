/*
 * Lists the tour's stops in customer care and on the long lists that show its cards and rows. On
 * the first page the care screen lies behind a button, so its rows begin with that tap, preceded
 * just once by the start of a sync. A query in the path presets the kind of task where a row
 * depends on it. The long lists need no opening: their rows pick a mode by its button and then act
 * on a card.
 */
import { Stop, answering, failing, fill, text, until, without } from './runner/stop.ts';

const path = '/kit/customer-care';
const lists = '/kit/long-lists';
const open = '#open-care button';
const field = text('search');
/**
 * Used as what a row waits for, as what it shows and, with a button added behind it, as the place
 * of a tap.
 */
const rows = 'customer-care task';
/**
 * Picks the button by the icon inside it, since a card also has other buttons.
 */
const menu = 'contact-list-item button:has(.icon-kebab)';
const OWEN = 2;

/**
 * In syncing the progress is answered with 40 each time, so the sync stays under way while the
 * screen is looked at; it is started before the care screen opens. The row contact-without-tasks
 * presses Enter in the search field instead of tapping a suggestion. In refused and card-refused
 * the failure is set up right before the tap that sends the change.
 */
export default [
  { name: 'today', path, steps: [open], shows: rows, largeTexts: true },
  { name: 'selecting', path, steps: [open, until(rows), 'marlo-toggle input', `${rows} button`], shows: text('next') },
  { name: 'popular-searches', path, steps: [open, field], shows: text('expires_tomorrow') },
  { name: 'suggestions', path, steps: [open, fill(field, 'au')], shows: 'search-result-item avatar' },
  {
    name: 'chips',
    path: `${path}?tasktype=check_in`,
    steps: [open, fill(field, 'austin'), 'search-result-item:has(.icon-location)'],
    shows: rows,
    largeTexts: true,
  },
  {
    name: 'no-match',
    path: `${path}?tasktype=box_opening`,
    steps: [open, field, text('expires_tomorrow')],
    shows: text('no_match'),
  },
  { name: 'empty', path, prepare: without('tasks'), steps: [open], shows: text('you_have_no_customer_care_tasks') },
  {
    name: 'empty-without-back-office',
    account: OWEN,
    path,
    prepare: without('tasks'),
    steps: [open],
    shows: text('you_have_no_customer_care_tasks'),
  },
  {
    name: 'syncing',
    prepare: answering('/async-task-progress', { state: 'PROGRESS', progress: 40 }),
    path,
    steps: ['#start-sync button', open],
    shows: text('why_not_do_some_prospecting_while_you_wait?'),
    largeTexts: true,
    // without the sync, the tasks that are in are listed: none is done
    tolerates: [/^Claimed.*: 0 /],
  },
  {
    name: 'refused',
    path,
    steps: [open, `${rows} button`, failing('/tasks', { method: 'PATCH', status: 400 }), text('complete')],
    shows: text('global.error.generic'),
  },
  {
    name: 'contact-without-tasks',
    path: `${path}?tasktype=reach_out`,
    steps: [open, fill(field, 'a'), ({ page }) => page.keyboard.press('Enter')],
    shows: text('view_profile'),
  },
  { name: 'order-tasks', path, steps: ['#open-order-tasks button'], shows: text('looks_good!'), largeTexts: true },
  {
    name: 'cards-sending',
    path: lists,
    steps: [until('.icon-kebab'), '#send', 'contact-list-item button'],
    shows: '.no-phone',
  },
  {
    name: 'cards-selecting',
    path: lists,
    steps: ['#select', 'contact-list-item button'],
    shows: 'contact-list-item .icon-tick',
  },
  {
    name: 'card-menu',
    account: OWEN,
    path: lists,
    steps: [until('.component__type--prospect'), menu],
    shows: text('delete_permanently'),
  },
  {
    name: 'card-refused',
    path: lists,
    steps: [until('.component__type--prospect'), menu, failing('/contacts', { status: 400 }), text('maybe_later')],
    shows: text('contact_not_changed'),
  },
  { name: 'cards-team', path: lists, steps: ['#team'], shows: text('brand_partner') },
  { name: 'rows-sending', path: lists, steps: ['#tasks', 'task input'], shows: 'task input:checked' },
] satisfies Stop[];
