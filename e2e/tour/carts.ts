/*
 * Lists the stops of the tour around recommended carts. One group goes from the sharing sheet to
 * the list, a cart's details and the share modal, each step list extending the one before. The
 * other group starts from a prospect's timeline and shows who signed up through a cart.
 */
import { Preparation, Step, Stop, answering, failing, fill, text, until } from './runner/stop.ts';
import { oneReachOut, toSheet } from './sharing.ts';

const prepare = oneReachOut();
const toList: Step[] = [...toSheet, text('recommended_cart'), until('recommended-cart-modal')];
const toDetails = [...toList, '.list-row', until('recommended-cart-details-modal')];
const toShare = [...toDetails, text('recommended_carts.message.share_cart'), until('recommended-cart-share-modal')];

/** The way to the cart on the timeline of the first prospect, who has signed up under the name given. */
function toSignups(contactChanges = {}, ...more: Preparation[]) {
  // Filled in by `choose` and read by the steps, so the preparation has to run first. Each call
  // has its own, so rows don't share a contact.
  let id = '';
  const choose: Preparation = (_, { contacts }) => {
    id = String(contacts.list().find(({ contact_type }) => contact_type === 'prospect')!.id);
    contacts.change(id, contactChanges);
  };
  // The address is built inside a function because the id is not known yet when this list is made.
  const steps: Step[] = [
    until('task-type-list'),
    ({ page, url }) => page.goto(`${url}/contact/${id}`),
    text('activity'),
    'recent-history-item button.title:has(.icon-chevron-right)',
  ];
  // Both parts are spread into a row, so these rows do without the shared `prepare`.
  return { prepare: [choose, ...more], steps };
}

/**
 * In the "refreshed" row the backslashes are unescaped twice, by TypeScript and by the selector,
 * which leaves `\d:\d`; a time such as 9:05 matches.
 */
export default [
  { name: 'list', prepare, steps: toList, shows: '.list-row', largeTexts: true },
  {
    name: 'refreshed',
    prepare,
    steps: [...toList, '.refresh button'],
    shows: '.refresh p:text-matches("\\\\d:\\\\d")',
  },
  {
    name: 'none',
    prepare: [prepare, answering('/recommended-carts', [])],
    steps: toList,
    shows: text('recommended_carts.message.no_carts'),
  },
  {
    name: 'failing',
    prepare: [prepare, failing('/recommended-carts')],
    steps: toList,
    shows: text('try_again'),
  },
  { name: 'details', prepare, steps: toDetails, shows: 'select', whole: true, largeTexts: true },
  { name: 'needs-attention', prepare, steps: [...toList, '.list-row:has(.icon-alert-triangle)'], shows: '.attention' },
  {
    name: 'no-such-sponsor',
    prepare,
    steps: [...toDetails, text('placement_sponsor'), fill('form input', 'C-0000'), text('Get')],
    shows: '[role=alert]',
  },
  { name: 'share', prepare, steps: toShare, shows: 'textarea', largeTexts: true },
  {
    name: 'share-refused',
    prepare: [prepare, failing('/shared-carts', { method: 'POST' })],
    steps: toShare,
    shows: text('go_back'),
  },
  { name: 'sign-ups', ...toSignups({ last_name: 'Renamed' }), shows: 'recommended-cart-signups-modal .list-row' },
  {
    name: 'no-sign-ups',
    ...toSignups({}, answering('/shared-cart-signups', [])),
    shows: text('recommended_carts.message.no_signups_title'),
  },
  { name: 'activity', ...toSignups(), shows: 'recommended-cart-activity-item', largeTexts: true },
] satisfies Stop[];
