/*
 * Lists the tour's stops for a new user, from the agreements through survey, tutorial and push
 * question to the learning tasks. How far the user has come is set in the data: having records the
 * agreements and overwrites user fields, and the page opens at the matching stage. The rows spread
 * these starting points and add their own steps.
 */
import { COMPLETE } from '../../back-end/accounts.ts';
import { daysFromNow } from '../../back-end/data/random.ts';
import { Preparation, Step, Stop, failing, text, until } from './runner/stop.ts';

const NIA = 6;

/** The new user has agreed, and has these fields. */
const having =
  (fields: object): Preparation =>
  (_, { user, agreements }) => {
    // Without both agreements the user would still be at the first stop, which for that reason has
    // no preparation.
    [1, 2].forEach(partner_agreement_id => agreements.add({ partner_agreement_id }));
    // Changes the user object in place. With {} nothing but the agreements is new, which is the
    // state the survey needs.
    Object.assign(user, fields);
  };

const atSurvey = { account: NIA, prepare: having({}) };
const surveyed = having({ onboarding_steps_complete: ['survey'] });
const atTutorial = { account: NIA, prepare: surveyed };
/**
 * The push status stands after the spread, so it replaces whatever COMPLETE says about it.
 */
const atPush = { account: NIA, prepare: having({ ...COMPLETE, push_notification_status: '' }) };
/**
 * Needs at least one task, as it reads the id of the first without a check.
 */
const begun: Preparation = (_, { tasks }) => tasks.change(tasks.list()[0].id, { completed: true });
/**
 * Moves the tasks two days ahead and reopens them, the one completed by begun included. It
 * therefore has to run after begun, and learning-empty puts it last.
 */
const allLater: Preparation = (_, { tasks }) =>
  tasks.list().forEach(({ id }) => tasks.change(id, { date_assigned: daysFromNow(2), completed: false }));
const learning = {
  account: NIA,
  prepare: [having({ ...COMPLETE, learning_important_date: daysFromNow(12, 0) }), begun],
};

/**
 * Stops at a chosen option; the question row shows that state, and answered goes on with next.
 */
const toChoice = [text('lets_go'), '.options button'];
/**
 * Passes one step of the tutorial and waits until the next button can be used, so that it can be
 * repeated. The tutorial-task row does so three times.
 */
const skip: Step[] = ['.ways-out button:first-child', until('primary-button button:enabled')];
const toLearning = text('learning.name');

/**
 * Rows that spread a starting point and also give prepare must write theirs after the spread, or
 * it would be lost.
 */
export default [
  { name: 'agreements', account: NIA, steps: ['marlo-checkbox input'], shows: text('accept'), largeTexts: true },
  { name: 'welcome', ...atSurvey, shows: 'survey-page primary-button button:enabled' },
  {
    name: 'welcome-failing',
    account: NIA,
    prepare: [having({}), failing('/surveys')],
    shows: text('onboarding.survey.not_loaded'),
  },
  { name: 'question', ...atSurvey, steps: toChoice, shows: text('next'), largeTexts: true },
  { name: 'answered', ...atSurvey, steps: [...toChoice, text('next')], shows: '.picture' },
  { name: 'tutorial', ...atTutorial, shows: 'marlo-tooltip strong' },
  {
    name: 'tutorial-task',
    ...atTutorial,
    steps: [until('marlo-tooltip strong'), ...skip, ...skip, ...skip, until('prospects'), text('next_step')],
    shows: 'task-profile-card',
  },
  {
    name: 'tutorial-failing',
    account: NIA,
    prepare: [surveyed, failing('/tutorials')],
    shows: text('tutorial.unavailable'),
  },
  { name: 'push-question', ...atPush, steps: [text('enable_notifications')], shows: text('allow_notifications') },
  {
    name: 'push-refused',
    ...atPush,
    steps: [text('enable_notifications'), text('allow')],
    shows: text('notifications.message.refused'),
  },
  { name: 'import', path: '/import-contacts', shows: text('import_phone_contacts') },
  { name: 'learning', ...learning, steps: [toLearning], shows: 'learning-task', largeTexts: true },
  {
    name: 'learning-empty',
    ...learning,
    prepare: [...learning.prepare, allLater],
    steps: [toLearning],
    shows: 'empty-state',
  },
  { name: 'learning-progress', ...learning, steps: [toLearning, text('progress')], shows: '.countdown', whole: true },
  { name: 'learning-task', ...learning, steps: [toLearning, text('learning.task.welcome')], shows: text('undo') },
  {
    name: 'learning-date',
    ...learning,
    steps: [toLearning, text('learning.task.launch'), text('set_ble_date')],
    shows: 'scheduler',
  },
] satisfies Stop[];
