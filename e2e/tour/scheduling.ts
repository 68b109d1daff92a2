/*
 * Lists the ways through the sheets that complete, follow up, snooze and add tasks, as rows for
 * visit to walk and check. Steps run in order: one that is a function is called, any other is
 * found and clicked. Then what the row shows has to appear. No row names an account, so Maya's is
 * used.
 */
import { Stop, failing, hanging, text } from './runner/stop.ts';

/**
 * Built once here, but it takes hold only when the walk reaches it as a step, just before the
 * click that schedules.
 */
const refusing = failing('/tasks', { method: 'POST', status: 400 });

/**
 * In question-saving the hang is set after the question opens and before it is answered, so the
 * saving never ends. The walk stops waiting for the network after about 1500 ms and checks the
 * screen as it stands.
 */
const stops: Stop[] = [
  { name: 'question', steps: ['#complete'], shows: text('hot_prospect'), largeTexts: true },
  { name: 'question-saving', steps: ['#complete', hanging('/tasks'), text('hot_prospect')], shows: text('scheduling') },
  { name: 'not-interested', steps: ['#complete', text('not_interested')], shows: text('got_it.') },
  { name: 'rescheduler', steps: ['#complete', text('hot_prospect')], shows: text('add_note_tags'), largeTexts: true },
  { name: 'follow-up', steps: ['#follow-up', text('next_week')], shows: '[aria-pressed=true]', largeTexts: true },
  { name: 'calendar', steps: ['#follow-up', text('pick_date')], shows: 'ngb-datepicker' },
  { name: 'list-follow-up', steps: ['#list-follow-up'], shows: text('not_interested_in_campaign') },
  {
    name: 'reach-out-refused',
    steps: ['#reach-out', text('pick_date'), '.ngb-dp-today', refusing, text('schedule')],
    shows: text('global.error.generic'),
  },
  { name: 'snooze', steps: ['#snooze', text('tomorrow')], shows: '[aria-pressed=true]' },
  { name: 'add-for-whom', steps: ['#add'], shows: text('who_is_this_task_for?') },
  {
    name: 'add-picked',
    steps: ['#add', text('who_is_this_task_for?'), '.list-row[aria-disabled=false]'],
    shows: 'followup-scheduler',
    largeTexts: true,
  },
  { name: 'add', steps: ['#add-for-contact', text('tomorrow')], shows: '[aria-pressed=true]' },
  {
    name: 'add-already-done',
    steps: ['#add-for-contact', text('previously_completed'), '.ngb-dp-today'],
    shows: 'ngb-datepicker',
  },
  {
    name: 'add-next',
    steps: ['#add-for-contact', text('previously_completed'), text('add_task')],
    shows: text('tomorrow'),
  },
];

/**
 * The path is spread last, so it would win over a path set in a row.
 */
export default stops.map(stop => ({ ...stop, path: '/kit/scheduling' })) satisfies Stop[];
