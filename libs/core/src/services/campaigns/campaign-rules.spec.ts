import { Campaign } from '../../classes/tasks/campaign';
import { CampaignTemplate } from '../../classes/tasks/campaign-template';
import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { rescheduleTask } from '../tasks/task-rules';
import * as rules from './campaign-rules';

const { Prospect, Customer, Downline } = ContactType;

const people = Contact.newArrayFromObjects([
  { id: 'prospect', contact_type: Prospect, account_status: 'closed', city: 'Oslo', tags: ['yoga'] },
  { id: 'hot', contact_type: Prospect, prospect_status: ProspectStatus.HOT, region: 'Texas', tags: ['yoga', 'vegan'] },
  { id: 'active', contact_type: Customer, account_status: 'active', system_tags: ['serum'], tags: ['vegan'] },
  { id: 'unknown', contact_type: Customer, account_status: 'unknown', system_tags: ['serum'], city: 'oslo' },
  { id: 'closed', contact_type: Customer, account_status: 'closed', country: 'Oslo' },
  { id: 'team', contact_type: Downline, system_tags: ['greens'] },
  { id: 'barred', contact_type: Prospect },
  { id: 'nobody' },
]);

const select = (filters: Values<Campaign>) =>
  rules.selectContacts(new Campaign(filters), people, ({ id }) => id === 'barred').map(({ id }) => id);

describe('the contacts of a campaign', () => {
  it.each<[string, Values<Campaign>, string[]]>([
    ['nobody without a type', { tags_include: ['yoga'] }, []],
    ['every prospect who may be contacted', { contact_types_include: [Prospect] }, ['prospect', 'hot']],
    [
      'prospects by their stage, never by their account',
      {
        contact_types_include: [Prospect],
        prospect_status_include: [ProspectStatus.HOT],
        contact_account_status_include: ['active'],
      },
      ['hot'],
    ],
    [
      'others by their account, unless it is unknown',
      { contact_types_include: [Customer, Downline], contact_account_status_include: ['active', 'inactive'] },
      ['active', 'unknown', 'team'],
    ],
    [
      'anyone with one of the tags, once, in the order of the tags',
      {
        contact_types_include: [Prospect, Customer],
        partner_products_tags_include: ['serum'],
        tags_include: ['vegan', 'yoga'],
      },
      ['active', 'unknown', 'hot', 'prospect'],
    ],
    [
      'those who live in one of the places, spelt exactly so',
      { contact_types_include: [Prospect, Customer], geo_tags_include: ['Texas', 'Oslo'] },
      ['hot', 'prospect', 'closed'],
    ],
    [
      'none who carry an excluded word',
      {
        contact_types_include: [Prospect, Customer, Downline],
        tags_include: ['yoga', 'vegan'],
        partner_products_tags_exclude: ['serum'],
        geo_tags_exclude: ['Texas'],
      },
      ['prospect'],
    ],
  ])('are %s', (_, filters, expected) => {
    expect(select(filters)).toEqual(expected);
  });
});

describe('the tasks of a campaign', () => {
  const campaign = new Campaign({ id: 'c', contact_types_include: [Prospect], date_expired: '2024-05-20' });
  const task = (id: string, contact_id: string, values: Values<Task> = {}) =>
    new Task({ id, contact_id, task_type: TaskType.CampaignReachout, date_expired: '2024-05-20', ...values });
  const [prospect, hot, active] = people;

  it('follow whom it takes now', () => {
    const tasks = [
      task('stays', 'prospect', { skipped: true }),
      task('leaves', 'active'),
      task('done', 'active', { completed: true }),
      task('follow-up', 'active', { task_type: TaskType.CampaignFollowup }),
    ];
    const { created, kept, removed } = rules.compareTasks(campaign, [prospect, hot], tasks);
    expect(created).toMatchObject([
      { task_type: 'campaign_reach_out', campaign_id: 'c', contact_id: 'hot', date_expired: '2024-05-20' },
    ]);
    expect([kept, removed].map(list => list.map(({ id }) => id))).toEqual([['stays'], ['leaves']]);
    // somebody with a follow-up only gets no second reach-out
    expect(rules.compareTasks(campaign, [active], [tasks[3]]).created).toEqual([]);
  });

  it('take over a new last day, and come back only on request', () => {
    const open = Object.freeze(task('open', 'hot'));
    const skipped = Object.freeze(task('skipped', 'prospect', { skipped: true }));
    const later = new Campaign({ ...campaign, date_expired: '2024-05-28' });
    expect(rules.updateTasksForCampaign(campaign, [open, skipped], false)).toEqual([]);
    expect(rules.updateTasksForCampaign(campaign, [open, skipped], true)).toMatchObject([
      { id: 'skipped', skipped: false },
    ]);
    expect(rules.updateTasksForCampaign(later, [open, skipped], false)).toMatchObject([
      { date_expired: '2024-05-28' },
      { date_expired: '2024-05-28', skipped: true },
    ]);
  });

  it('outlive the list when they are put off until after its end', () => {
    const open = task('open', 'hot', { date_expired_timestamp: Date.parse('2024-05-20T00:00') / 1000 });
    expect(rescheduleTask(open, new Date('2024-05-20T18:00'))).toMatchObject({ date_expired: '2024-05-20' });
    const late = rescheduleTask(open, new Date('2024-05-21T09:00'));
    expect(late).toMatchObject({ date_expired: null, date_expired_timestamp: null });
    expect(rules.updateTasksForCampaign(campaign, [late], false)).toEqual([]);
  });
});

describe('a campaign', () => {
  it('has its own lists, also where it was built from nothing', () => {
    const tags_include = ['yoga'];
    const template = new CampaignTemplate({ tags_include, geo_tags_exclude: null as never });
    template.tags_include.push('vegan');
    expect([tags_include, template.geo_tags_exclude, template.prospect_status_include]).toEqual([['yoga'], [], []]);
  });

  it('has changed when its lists differ as sets, or its last day is another one', () => {
    const base = new Campaign({ name: 'Spring', tags_include: ['a', 'b'], date_expired: '2024-05-20T09:00:00' });
    const edited = (values: Values<Campaign>) => new Campaign({ ...base, ...values });
    expect(rules.hasCampaignUpdated(base, edited({ tags_include: ['b', 'a', 'a'], date_expired: '2024-05-20' }))).toBe(
      false,
    );
    expect(rules.hasCampaignUpdatedFilters(base, edited({ tags_include: ['a'] }))).toBe(true);
    expect(rules.hasCampaignUpdatedFilters(base, edited({ name: 'Summer' }))).toBe(false);
    expect(rules.hasCampaignUpdatedDate(base, edited({ date_expired: '2024-05-21' }))).toBe(true);
  });

  it('is expiring on its last day and expired on the next', () => {
    const campaign = new Campaign({ date_expired: '2024-05-20' });
    const states = [19, 20, 21].map(day => {
      vi.useFakeTimers({ now: new Date(2024, 4, day, 23, 50) });
      return [rules.isCampaignExpiring(campaign), rules.isCampaignExpired(campaign)];
    });
    vi.useRealTimers();
    expect(states).toEqual([
      [false, false],
      [true, false],
      [true, true],
    ]);
  });
});
