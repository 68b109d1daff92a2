/*
 * Lists the states of the sheet for a single task: its channels, completing it, removing it and
 * the refusals in between. Most rows reduce the day to one task of a given kind and then shape
 * that task or its contact, so the same two clicks open it each time. Since the data is changed
 * before the page loads, the app meets it as if it had always been so.
 */
import type { Fields } from '../../back-end/collection.ts';
import { Preparation, Stop, failing, text } from './runner/stop.ts';

const OWEN = 2;
const HARUKA = 3;

/** The day holds a single task: the first open one of that kind, with these changes to it and its contact. */
function only(taskType: string, changes: Fields = {}, contactChanges: Fields = {}): Preparation {
  return (_, { tasks, contacts }) => {
    // There has to be an open task of that kind; otherwise the next lines throw and the row counts
    // as not reached.
    const task = tasks.list().find(({ task_type, completed }) => task_type === taskType && !completed)!;
    // Moves the rest out of the day rather than deleting it, so other screens still find those
    // tasks.
    tasks.list().forEach(({ id }) => id === task.id || tasks.change(id, { date_assigned: '2099-05-04T12:00:00Z' }));
    // Comes after the search, so the changes can't affect which task is chosen.
    tasks.change(task.id, changes);
    // Changes the contact itself, so other tasks of the same person show it too.
    contacts.change(task['contact_id'] as string, contactChanges);
  };
}

/**
 * Makes the first contact the enroller of the others and leaves the first without a change. With
 * one contact or none, nothing happens.
 */
const enrolled: Preparation = (_, { contacts }) => {
  const [enroller, ...others] = contacts.list();
  others.forEach(({ id }) => contacts.change(id, { enroller_contact_id: enroller.id }));
};

/**
 * Opens the first group and then its task, which is the right one only because the day holds no
 * other.
 */
const open = ['task-type-list button', 'task button'];
const toChannels = [...open, 'task-actions-modal .contact modal-button button'];
const toRemoval = [...open, text('remove')];

/**
 * In odd-name the last name is 18 × 11 = 198 characters long, and the first holds a tag, an
 * apostrophe and Japanese letters. Refusals are set after the sheet has opened and only for PATCH,
 * so that loading isn't touched. The completed row closes the dialog and opens the count before it
 * looks for the task, and its last selector accepts either kind of element.
 */
export default [
  { name: 'reach-out', prepare: only('reach_out'), steps: open, shows: text('complete'), largeTexts: true },
  {
    name: 'pending',
    prepare: [
      enrolled,
      only('follow_up', {
        is_pending: true,
        last_communication_method: 'whatsapp_ios',
        notes: 'Wants to try the night cream.',
      }),
    ],
    steps: open,
    shows: 'last-communicated-button',
    largeTexts: true,
  },
  {
    name: 'odd-name',
    prepare: only('reach_out', {}, { first_name: "<b>O'Neil 山田", last_name: 'Wolfeschlegelstein'.repeat(11) }),
    steps: open,
    shows: text('complete'),
  },
  { name: 'recorded-order', account: OWEN, prepare: only('check_in'), steps: open, shows: 'task-orders-card li' },
  {
    name: 'do-not-contact',
    prepare: only('check_in', {}, { do_not_contact: true }),
    steps: open,
    shows: '.do-not-contact',
  },
  {
    name: 'in-japan',
    account: HARUKA,
    prepare: [
      only('check_in', {}, { partner_lead_url: 'https://leads.example/17', partner_lead_date: '2026-03-09' }),
      (_, { user }) => Object.assign(user, { country: 'Japan' }),
    ],
    steps: open,
    shows: 'task-actions-modal marlo-disclaimer',
  },
  { name: 'channels', prepare: only('reach_out'), steps: toChannels, shows: text('sms'), largeTexts: true },
  {
    name: 'no-channels',
    prepare: only('reach_out', {}, { phone: '', email: '', instagram_id: '', facebook_id: '', linkedin_id: '' }),
    steps: toChannels,
    shows: 'contact-modal h1',
  },
  {
    name: 'channel-refused',
    prepare: only('reach_out'),
    steps: [...toChannels, failing('/tasks', { method: 'PATCH', status: 400 }), text('linkedin')],
    shows: text('message_not_recorded'),
  },
  {
    name: 'completed',
    prepare: only('reach_out', { last_communication_method: 'sms', is_pending: true }),
    steps: [
      ...open,
      text('complete'),
      'marlo-complete-task-modal .component__close',
      '.component__count',
      'task button, completed-task button',
    ],
    shows: text('undo'),
  },
  {
    name: 'completion-refused',
    prepare: only('reach_out'),
    steps: [...open, failing('/tasks', { method: 'PATCH', status: 400 }), text('complete')],
    shows: text('task_is_still_open'),
    largeTexts: true,
  },
  {
    name: 'note-without-a-name',
    prepare: only('check_in', {}, { first_name: '', last_name: '' }),
    steps: [...open, text('complete')],
    shows: text('note_tags_need_a_name'),
  },
  { name: 'remove', prepare: only('reach_out'), steps: toRemoval, shows: text('remove_task') },
  {
    name: 'removed-reach-out',
    account: OWEN,
    prepare: only('reach_out'),
    steps: [...toRemoval, text('remove_task')],
    shows: text('skip-reachout.keep'),
  },
  {
    name: 'next-order',
    account: OWEN,
    prepare: only('check_in'),
    steps: [...open, text('complete')],
    shows: 'marlo-complete-customer-care-task-modal avatar-text',
    largeTexts: true,
  },
] satisfies Stop[];
