/*
 * Lists the states of the frame around the app's pages: the add menu, the lack of a network, the
 * pilot gate, deep links and an unknown address. Rows without a path start at /app/daily, and two
 * of them wait for the task list before they go on.
 */
import { Step, Stop, answering, goTo, text, until } from './runner/stop.ts';

const PILOT = { results: [{ id: 1, feature_key: 'isLimitedToPilotUsers', is_active: true }] };

/** Only the app is told, so that the page's code and picture still come. */
const goOffline: Step = ({ page }) =>
  page.evaluate(() => {
    // The browser's onLine has no setter, so an own property has to shadow it.
    Object.defineProperty(navigator, 'onLine', { value: false });
    // Sent after the change, so that listeners that read onLine already get false.
    dispatchEvent(new Event('offline'));
  });

export default [
  { name: 'add', steps: [text('add')], shows: 'add-menu', largeTexts: true },
  { name: 'add-a-task', steps: [text('add'), text('add_a_task')], shows: 'add-task-modal modal-layout' },
  { name: 'add-with-way-back', account: 2, path: '/app/add?returnRoute=/app/more', shows: text('back') },
  { name: 'no-network', steps: [until('task-type-list'), goOffline], shows: 'no-network img', largeTexts: true },
  { name: 'pilot-gate', prepare: answering('/feature-flags', PILOT), shows: 'marlo-pilot-gate h1', largeTexts: true },
  { name: 'link-to-contacts', path: '/deeplink/contacts', shows: 'contact-list-item' },
  {
    name: 'link-to-a-contact',
    steps: [until('task-type-list'), goTo('/deeplink/contact/48200')],
    shows: 'contact-profile',
  },
  { name: 'unknown-address', path: '/nowhere', shows: text('page_not_found') },
] satisfies Stop[];
