/*
 * Lists the tour's stops on the contacts page: the list in its various states, search, sorting,
 * and the sheet that moves or deletes several contacts at once. The step lists grow out of each
 * other: selectAll marks the contacts, sheet adds the way to the bulk sheet, and the rows for
 * moving and deleting go on from there. Rows that need other data or a failing server say so in
 * prepare, or in a step just before the request.
 */
import { Preparation, Step, Stop, failing, fill, hanging, text, until, without } from './runner/stop.ts';

const path = '/app/contacts';
const OWEN = 2;
const card = 'contact-list-item button';
/**
 * Serves both as a step of its own, which opens the search, and as the target that fill types
 * into.
 */
const field = text('search');
const menu = text('sort_add_import');
/**
 * Waits for a card before switching to selection, so that there is something to select. The
 * checkbox comes after the toggle.
 */
const selectAll: Step[] = [until(card), 'marlo-toggle input', 'marlo-checkbox input'];
/**
 * Ends by waiting for the sheet's own text, so a step added behind it finds the sheet open.
 */
const sheet: Step[] = [...selectAll, text('next'), until(text('move_to'))];
/** The names above bear the same words. */
const moveTo = (icon: string) => `bulk-contact-categorization-buttons button:has(.${icon})`;
const refusal = '[role=alert]';

/**
 * Makes the account one of a brand partner and adds two contacts, the second with blank names, so
 * that its card has to do with an email address. The row runs it together with
 * without('contacts'), listed first.
 */
const brandPartner: Preparation = (_, account) => {
  account.user['partner_mlm'] = 'orvitta_v2';
  account.contacts.add({ first_name: 'Ada', last_name: 'Quill' });
  account.contacts.add({ first_name: '', last_name: '', email: 'brand-partner@withheld.invalid' });
};

/**
 * The menu row opens the menu twice: the first time to sort by date, the second to show how that
 * choice is then labelled. In move-refused the failure is set up after the choice and right before
 * save.
 */
export default [
  { name: 'all', path: '/app/more', steps: [text('contacts')], shows: card, largeTexts: true },
  { name: 'empty', path, prepare: without('contacts'), shows: text('start_prospecting') },
  { name: 'brand-partners', path, prepare: [without('contacts'), brandPartner], shows: text('brand_partner') },
  { name: 'loading', path, prepare: hanging('/contacts-paginated'), shows: 'contacts-modal loader' },
  {
    name: 'popular-searches',
    path,
    steps: [field, text('mobile'), field],
    shows: 'marlo-button.active',
    largeTexts: true,
  },
  { name: 'suggestions', path, steps: [fill(field, 'au')], shows: 'search-result-item avatar' },
  { name: 'no-suggestion', path, steps: [fill(field, 'qqq')], shows: text('no_match') },
  {
    name: 'selecting',
    path,
    steps: [field, until('search-result-item'), text('prospect'), ...selectAll],
    shows: '.icon-tick',
    largeTexts: true,
  },
  {
    name: 'menu',
    path,
    steps: [menu, text('date_added'), until('contact-list-item .icon-kebab'), menu],
    shows: text('newest_first'),
    largeTexts: true,
  },
  {
    name: 'export-refused',
    path,
    steps: [menu, failing('/export-prospects'), text('export_prospects')],
    shows: text('export_failed'),
  },
  { name: 'bulk-sheet', account: OWEN, path, steps: sheet, shows: text('move_to'), largeTexts: true },
  {
    name: 'bulk-sheet-of-customers',
    path,
    steps: [field, 'search-result-item:has(.icon-dollar)', ...sheet],
    shows: text('bulk-contact-categorization.message.warning'),
  },
  {
    name: 'move-refused',
    path,
    steps: [...sheet, text('maybe_later'), failing('/contacts/bulk', { status: 400 }), text('save')],
    shows: refusal,
  },
  {
    name: 'to-prospects',
    path,
    steps: [...sheet, moveTo('icon-prospects-outline')],
    shows: '[data-tour=contact-item]',
    largeTexts: true,
  },
  {
    name: 'to-customers',
    account: OWEN,
    path,
    steps: [...sheet, moveTo('icon-dollar')],
    shows: 'customer-care-contact',
    largeTexts: true,
  },
  {
    name: 'delete-many',
    path,
    steps: [...sheet, text('delete_from_marlo')],
    shows: text('this_action_cannot_be_undone'),
  },
  {
    name: 'delete-one',
    path,
    steps: [fill(field, 'an'), 'search-result-item:has(avatar)', text('details'), text('delete_contact')],
    shows: text('no_thanks'),
  },
] satisfies Stop[];
