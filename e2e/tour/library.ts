/*
 * Lists the tour's stops in the content library, as a flat list and as folders. The rows start on
 * the same page and split at two step lists: list leads to the items, browser to the folders, and
 * search, filters and scrolling follow from there. The empty and the unloaded library are made by
 * answering the request for content in the browser.
 */
import { Step, Stop, answering, fill, text, until } from './runner/stop.ts';

const path = '/app/more';
const OWEN = 2;
const HARUKA = 3;
/**
 * Asks for /api/ in the address, so the page /app/content itself is let through, and for an end or
 * a question mark after content, so folder requests are too.
 */
const CONTENT_LOAD = /\/api\/.*\/content(\?|$)/;
const NOTHING = { user_content: [], partner_content: [], team_content: [] };
const card = 'content-item';
const field = text('search');
const list: Step[] = [text('content'), until('.chip')];
const browser: Step[] = [text('content_categories'), until('marlo-simple-card')];
/**
 * Runs again and again in the page, scrolling to the bottom each time, until the last section is
 * the expected one. It belongs after browser, because a missing folder list makes it throw.
 */
const toTheEnd: Step = ({ page }) =>
  page.waitForFunction(() => {
    const folders = document.querySelector('content-folder-list')!;
    folders.scrollTop = folders.scrollHeight;
    // With no section yet, the comparison is with undefined and the wait goes on. The heading must
    // match to the letter, so renaming that folder in the data calls for a change here.
    return folders.querySelector(':scope section:last-of-type h2')?.textContent === 'Workshops';
  });
const lastFolder = 'content-folder-list section:last-of-type .component__view-all';

export default [
  { name: 'list', path, steps: list, shows: card, largeTexts: true },
  {
    name: 'sort',
    path,
    steps: [...list, text('sort'), text('most_used'), until('content .icon-sort-desc'), text('sort')],
    shows: text('highest_first'),
  },
  { name: 'filters', path, steps: [...list, field], shows: 'content-filter-button', largeTexts: true },
  { name: 'countries', path, steps: [...list, field, text('country')], shows: '[role=radio]' },
  { name: 'suggestions', path, steps: [...browser, fill(field, 'in')], shows: 'search-result-item' },
  {
    name: 'no-match',
    path,
    steps: [...list, text('my_favourites'), field, 'content-filter-button button', text('pdfs')],
    shows: text('no_match'),
  },
  { name: 'folders', path, steps: browser, shows: card, largeTexts: true },
  {
    name: 'own-folder',
    path,
    steps: [...browser, toTheEnd, lastFolder],
    shows: 'content-list content-item',
    largeTexts: true,
  },
  {
    name: 'category-with-disclaimer',
    account: HARUKA,
    path,
    steps: [...browser, 'marlo-simple-card'],
    shows: 'marlo-disclaimer',
  },
  {
    name: 'empty-folders',
    path,
    prepare: answering('/content-folder-item', { results: [] }),
    steps: [...browser, toTheEnd],
    shows: text('content.message.no_content'),
  },
  {
    name: 'empty',
    account: OWEN,
    path: '/app/content',
    // A successful answer with empty lists leads to the text for having no content.
    prepare: ({ page }) => page.route(CONTENT_LOAD, route => route.fulfill({ json: NOTHING })),
    shows: text('you_have_no_content'),
  },
  {
    name: 'not-loaded',
    path,
    // The same request answered with an error leaves the loading text on screen instead.
    prepare: ({ page }) => page.route(CONTENT_LOAD, route => route.fulfill({ status: 500 })),
    steps: [text('content')],
    shows: text('loading_content'),
  },
  { name: 'folders-tab', account: OWEN, path: '/app/content-categories', shows: 'marlo-simple-card' },
] satisfies Stop[];
