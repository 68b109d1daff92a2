/*
 * Lists the screens for sharing content, along two ways: from a reach-out task to one contact, and
 * from the contacts page to several people one by one. Each way is a chain of step lists, where a
 * longer one starts with the shorter one, and the rows stop at different links of it. The task
 * rows first reduce the day to one task, so that plain selectors hit the right one.
 */
import type { Fields } from '../../back-end/collection.ts';
import { Preparation, Step, Stop, answering, failing, fill, text, until } from './runner/stop.ts';

const HARUKA = 3;
const ACTION = 'footer marlo-button-new button';

/** The day holds one reach-out, to somebody who is on every channel. */
export function oneReachOut(contactChanges: Fields = {}): Preparation {
  return ({ context }, { tasks, contacts }) => {
    // The account needs at least one open reach-out. Without it the lines below throw, and the
    // visit reports the screen as not reached.
    const task = tasks.list().find(({ task_type, completed }) => task_type === 'reach_out' && !completed)!;
    // The kept task short-circuits; the others, completed ones too, move to 2099 and so leave the
    // day.
    tasks.list().forEach(({ id }) => id === task.id || tasks.change(id, { date_assigned: '2099-05-04T12:00:00Z' }));
    // The given changes are spread last and win. With only a first name given, both ids stay
    // "mei".
    contacts.change(task['contact_id'] as string, { instagram_id: 'mei', facebook_id: 'mei', ...contactChanges });
    // Returned so that the walk awaits the grant before it opens the page.
    return context.grantPermissions(['clipboard-read', 'clipboard-write']);
  };
}

const toTask: Step[] = ['task-type-list button', 'task button', until('task-actions-modal')];
export const toSheet: Step[] = [...toTask, 'modal-button:has(.icon-share-with) button', until('share-modal')];
const toPicker = [...toSheet, text('content'), until('share-content-modal')];
const toMessage = [...toPicker, '.row:has(img) .list-row', until('message-editor')];
const toChannels = [...toMessage, ACTION, until('share-contact-content-modal')];

/**
 * Picks two contacts, which the all-done row counts on: after one message the progress stands at
 * 50, half of two.
 */
const toAttach: Step[] = [
  text('text_several_people'),
  '.component__cell:nth-child(1) contact-list-item button',
  '.component__cell:nth-child(2) contact-list-item button',
  text('attach_content'),
  until('attach-content-modal'),
];
const toSender = [...toAttach, '.row:has(img) .list-row', until('content-sender .remove')];
const toRun = [...toSender, ACTION, until('send-contact-content-modal')];
const path = '/app/contacts';
const prepare = oneReachOut();
/**
 * Two answers are needed, since the pattern wants a slash right before "content":
 * /api/v1/content?page=1 matches, /api/v1/partner-content doesn't.
 */
const noLibrary = [
  answering('/partner-content', []),
  ({ page }) =>
    page.route(/\/api\/.*\/content(\?|$)/, route =>
      route.fulfill({ json: { user_content: [], partner_content: [], team_content: [] } }),
    ),
] satisfies Preparation[];

/**
 * In all-done the first message is sent and the second skipped. The wait for 50 percent comes
 * before the skip, so that the skip can't hit the first message.
 */
export default [
  { name: 'content-or-cart', prepare, steps: toSheet, shows: text('recommended_cart') },
  { name: 'picker', prepare, steps: toPicker, shows: 'content-choice-list .row', largeTexts: true },
  { name: 'picker-empty', prepare: [prepare, ...noLibrary], steps: toPicker, shows: text('you_have_no_content') },
  {
    name: 'message-not-compliant',
    prepare: oneReachOut({ first_name: "<b>O'Neil 山田" }),
    steps: [...toMessage, fill('textarea', 'It cures everything, guaranteed.')],
    shows: text('non_compliant'),
    largeTexts: true,
  },
  { name: 'channels', prepare, steps: toChannels, shows: text('sms'), largeTexts: true },
  { name: 'countdown', prepare, steps: [...toChannels, text('instagram')], shows: '.countdown' },
  {
    name: 'solution-tool',
    account: HARUKA,
    prepare,
    steps: [...toTask, text('solution_tool_plain')],
    shows: 'share-content-direct-modal textarea',
  },
  {
    name: 'from-the-library',
    path: '/app/more',
    steps: [text('content'), 'content-item:has(img) .component__send'],
    shows: 'share-content-direct-modal recipient-field',
  },
  { name: 'attach', path, steps: toAttach, shows: 'content-choice-list .row' },
  { name: 'sender', path, steps: toSender, shows: 'content-sender .remove', largeTexts: true },
  { name: 'one-by-one', path, steps: toRun, shows: 'message-editor', largeTexts: true },
  {
    name: 'all-done',
    path,
    steps: [...toRun, ACTION, until('progress-bar[aria-valuenow="50"]'), until('message-editor'), text('skip')],
    shows: text('finish'),
  },
  {
    name: 'one-by-one-failing',
    path,
    prepare: failing('/contact-content', { method: 'POST' }),
    steps: toRun,
    shows: text('share-content.not_prepared'),
  },
] satisfies Stop[];
