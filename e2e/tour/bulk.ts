/*
 * Lists the stops of the tour on the page for bulk actions: picking contacts, writing notes, and
 * completing, removing or rescheduling tasks. The step lists at the top lead to a sheet or modal,
 * and the rows extend them up to the state to be shown. The path is the same for every row and is
 * added on export.
 */
import { Stop, failing, fill, hanging, text, until, without } from './runner/stop.ts';

const path = '/kit/bulk';
const ACTION = 'footer marlo-button-new button';

/**
 * The note mixes markup, an apostrophe, Chinese characters and a line break, which all have to
 * survive as plain text. The list ends with a tag typed but nothing saved, so a row can still add
 * a failure before the tap that saves.
 */
const writeNote = [
  'add-note-tags button',
  fill('textarea', "Loved the night cream. <b>O'Neil</b> and 山田 want samples, too.\nAsk again after her holiday."),
  ACTION,
  until('add-note-tags'),
  fill(text('add_a_tag'), 'skin care'),
];
const toComplete = ['#care button', text('complete'), until('bulk-complete-tasks-modal task')];
const toNote = ['#care button', text('add_note_tags')];
const toRemove = ['#care button', text('remove_tasks'), until('bulk-remove-tasks-modal h1')];
const toReschedule = ['#prospecting button', text('reschedule'), until('followup-scheduler')];

/**
 * In the refused rows, `failing` stands among the steps right before the saving tap, not in
 * `prepare`, so the way to that point runs undisturbed.
 */
const rows: Stop[] = [
  { name: 'picker', steps: ['#pick button'], shows: 'contact-select .list-row' },
  {
    name: 'picker-do-not-contact',
    steps: ['#pick button'],
    // Flags the contacts at index 0, 3, 6 and so on and clears the rest, so the picker shows both
    // kinds.
    prepare: (_, { contacts }) =>
      contacts.list().forEach(({ id }, index) => contacts.change(id, { do_not_contact: index % 3 === 0 })),
    shows: text('do_not_contact'),
  },
  { name: 'picker-empty', prepare: without('contacts'), steps: ['#pick button'], shows: 'empty-state' },
  { name: 'note', steps: ['#note button'], shows: 'add-note-tags', largeTexts: true },
  {
    name: 'note-refused',
    steps: ['#note button', ...writeNote, failing('/tasks', { method: 'PATCH' }), text('next')],
    shows: text('note_tags_not_saved'),
  },
  { name: 'care-sheet', steps: ['#care button'], shows: text('add_note_tags') },
  { name: 'prospecting-sheet', steps: ['#prospecting button'], shows: text('reschedule') },
  { name: 'complete', steps: toComplete, shows: 'task' },
  { name: 'completing', steps: [...toComplete, hanging('/tasks/'), ACTION], shows: 'loader-spinner' },
  {
    name: 'complete-partly-refused',
    steps: [...toComplete, failing('/tasks', { method: 'PATCH', times: 3 }), ACTION],
    shows: '[role=alert]',
  },
  { name: 'completed', steps: [...toComplete, ACTION], shows: text('great!') },
  { name: 'notes', steps: toNote, shows: 'add-note-tags' },
  {
    name: 'notes-refused',
    steps: [...toNote, ...writeNote, failing('/contact-notes', { method: 'POST' }), text('save')],
    shows: text('note_tags_not_saved_for_all'),
  },
  { name: 'remove', steps: toRemove, shows: text('this_action_cannot_be_undone'), largeTexts: true },
  { name: 'reschedule', steps: toReschedule, shows: 'followup-scheduler', largeTexts: true },
  {
    name: 'reschedule-refused',
    steps: [...toReschedule, 'followup-scheduler button', failing('/tasks', { method: 'PATCH' }), ACTION],
    shows: text('tasks_not_saved'),
  },
];

export default rows.map(row => ({ ...row, path }));
