/*
 * Stops of a tour around the team page, where all but one share a path and differ in their steps.
 * Where a stop needs special data, its preparation changes the contacts or makes a request fail;
 * the steps then lead to the element that `shows` names. The selectors at the top are shared, so a
 * change in the page's markup is followed there once.
 */
import { Preparation, Step, Stop, failing, text, until, without } from './runner/stop.ts';

const path = '/app/team-care';
const HARUKA = 3;
const emerging: Step[] = ['.icon-emerging', until('mini-performance-graph svg')];
const performance = text('performance');
const tree = text('enrollment_tree');
const chart = 'marlo-line-chart canvas[width]';
/**
 * The space that ends each repeated tag makes this a chain of descendants: branch(2) is
 * "nested-team-branch nested-team-branch [aria-expanded=false]", a closed toggle at least two
 * branches deep. One stop swaps false for true to look for an opened one.
 */
const branch = (depth: number) => `${'nested-team-branch '.repeat(depth)}[aria-expanded=false]`;

/**
 * Names that strain the layout or the escaping: markup, an apostrophe, Japanese characters, 195
 * letters without a break, and nothing at all.
 */
const oddNames: Preparation = (_, { contacts }) =>
  ['<b>Zed', "o'neil", '山田', 'Wolfeschlegel'.repeat(15), ''].forEach(first_name =>
    contacts.add({ first_name, last_name: '', contact_type: 'downline', level: 1, account_status: 'active' }),
  );
const noTeam: Preparation = (_, { contacts }) =>
  contacts.list().forEach(({ id, contact_type }) => contact_type === 'downline' && contacts.remove(id));
/**
 * The contacts stay and lose only their user_id, which is another way to an empty list of members
 * than having no contacts.
 */
const nobodyInTheApp: Preparation = (_, { contacts }) =>
  contacts.list().forEach(({ id }) => contacts.change(id, { user_id: null }));

export default [
  { name: 'page', path, shows: tree, whole: true, largeTexts: true },
  { name: 'tasks', path, steps: emerging, shows: 'team-care-task', largeTexts: true },
  { name: 'task', path, steps: [...emerging, 'team-care-task button'], shows: chart },
  { name: 'pad', path: '/kit/team', steps: ['#open-pad'], shows: chart, whole: true },
  {
    name: 'members-texting',
    path,
    // Adds a member without giving a phone number, so that "select all" also meets somebody of
    // that kind.
    prepare: (_, { contacts }) =>
      contacts.add({ first_name: 'No number', contact_type: 'downline', level: 12, user_id: 'no-number' }),
    steps: [text('team_members'), text('text_several_people'), text('select_all')],
    shows: 'contact-list-item :checked',
    whole: true,
  },
  { name: 'no-members', path, prepare: nobodyInTheApp, steps: [text('team_members')], shows: 'empty-state' },
  { name: 'nobody', path, prepare: without('contacts'), steps: [text('team_members')], shows: 'empty-state' },
  {
    name: 'tree',
    path,
    prepare: oddNames,
    steps: [tree, branch(1)],
    shows: text('no-downline-found'),
    largeTexts: true,
  },
  {
    name: 'tree-with-statuses',
    account: HARUKA,
    path,
    steps: [tree, branch(1), branch(2)],
    shows: branch(1).replace('false', 'true'),
  },
  { name: 'no-tree', path, prepare: noTeam, steps: [tree], shows: text('no-downline-found') },
  {
    name: 'performance',
    path,
    steps: [performance, chart],
    shows: '.component__tooltip',
    whole: true,
    largeTexts: true,
  },
  { name: 'team-stats', path, steps: [performance, text('team_stats')], shows: 'performance-stats' },
  {
    name: 'performance-failing',
    path,
    prepare: failing('/team_trending_users'),
    steps: [performance],
    shows: text('performance.not_loaded'),
  },
  { name: 'volume', account: HARUKA, path, steps: [performance], shows: 'marlo-line-graph svg', largeTexts: true },
  {
    name: 'volume-failing',
    account: HARUKA,
    path,
    prepare: failing('/team-performance-by-month'),
    steps: [performance],
    shows: text('performance.period_not_loaded'),
  },
  {
    name: 'volume-of-member',
    account: HARUKA,
    path,
    steps: [tree, '.component__member', text('details'), performance, 'performance-stat button'],
    shows: text('sv_explanation'),
  },
] satisfies Stop[];
