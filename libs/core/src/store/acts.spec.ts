import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { expectToSurviveBreaks } from '../../../../src/testing/broken-acts';
import { ModelServer } from '../../../../src/testing/model-server';
import { Contact } from '../classes/contacts/contact';
import { Values } from '../classes/record';
import { Task } from '../classes/tasks/task';
import { ContactType } from '../constants/contacts/contact-types';
import { TaskType } from '../constants/task-types';
import { dayStart } from '../utils/calendar-day';
import { ContactsFacade } from './facades/contacts.facade';
import { CustomListsFacade } from './facades/custom-lists.facade';
import { TasksFacade } from './facades/tasks.facade';
import { FillFunnelQuery } from './queries/fill-funnel.query';
import { selectEntitiesCampaign } from './selectors/campaigns.selectors';
import { selectAllContacts } from './selectors/contacts.selectors';

const { Prospect, Customer } = ContactType;
const read = <T>(selector: (state: object) => T) => TestBed.inject(Store).selectSignal(selector)();
const day = (later: number) => new Date(dayStart(later)).toISOString();
const open = ({ rows }: ModelServer) => [...rows.tasks.values()].filter(task => !task['completed'] && !task['skipped']);

beforeEach(() => {
  // the store freezes what its actions carry, and with a day of the fake clock the clock itself
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'] });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  vi.spyOn(console, 'log').mockImplementation(() => undefined);
});
afterEach(() => vi.useRealTimers());

describe('a custom list', () => {
  const fill = (server: ModelServer) => {
    server.put('campaigns', { id: 'list', name: 'Fair', contact_types_include: [Prospect], date_expired: day(3) });
    const types = { ann: Prospect, bob: Prospect, cy: Prospect, dee: Customer, eve: Customer };
    Object.entries(types).forEach(([id, contact_type]) =>
      server.put('contacts', { id, contact_type, tags: id === 'bob' ? ['vip'] : [] }),
    );
    ['ann', 'bob', 'cy'].forEach(id =>
      server.put('tasks', {
        id: `of-${id}`,
        contact_id: id,
        campaign_id: 'list',
        task_type: TaskType.CampaignReachout,
        date_assigned: day(-1),
        date_expired: day(3),
        completed: id === 'cy',
      }),
    );
  };

  it('is deleted with its open reach-outs, and leaves what the seller has planned', () =>
    expectToSurviveBreaks({
      given: server => {
        fill(server);
        const planned = { task_type: TaskType.CampaignFollowup, date_assigned: day(2) };
        server.put('tasks', { id: 'of-bob', notes: 'Wants vanilla' });
        server.put('tasks', { id: 'planned', contact_id: 'ann', campaign_id: 'list', ...planned });
      },
      run: () => {
        const list = read(selectEntitiesCampaign)['list'];
        return list && TestBed.inject(CustomListsFacade).deleteCustomList(list);
      },
      outcome: server => [
        server.rows.campaigns.size,
        [...server.rows.tasks.values()].map(task => [task.id, task['task_type'], task['campaign_id'], task['skipped']]),
      ],
      expected: [
        0,
        [
          ['of-bob', TaskType.CampaignReachout, 'list', true],
          ['of-cy', TaskType.CampaignReachout, 'list', undefined],
          ['planned', TaskType.Followup, null, undefined],
        ],
      ],
    }));
});

describe('the day', () => {
  const own = { task_type: TaskType.Reachout, created_by_marlo: true };
  const fill = (server: ModelServer) =>
    ['ann', 'bob', 'cy', 'dee', 'eve'].forEach((id, index) => {
      server.put('contacts', { id, contact_type: index < 3 ? Prospect : '' });
      const begun = index === 0 && { is_pending: true, last_communication_method: 'sms' };
      return (
        index < 3 && server.put('tasks', { id: `of-${id}`, contact_id: id, date_assigned: day(0), ...own, ...begun })
      );
    });
  const outcome = (server: ModelServer) => [
    open(server)
      .map(task => task['contact_id'])
      .sort(),
    [...server.rows.contacts.values()].flatMap(({ id, contact_type }) =>
      contact_type && !open(server).some(task => task['contact_id'] === id) ? id : [],
    ),
  ];

  it.each<[string, (funnel: FillFunnelQuery) => unknown, string[]]>([
    ['fuller', funnel => funnel.fillFunnelWithReachouts(5), ['ann', 'bob', 'cy', 'dee', 'eve']],
    ['lighter', funnel => funnel.fillFunnelWithReachouts(2), ['ann', 'cy']],
    ['empty', funnel => funnel.unfillFunnel(), ['ann']],
  ])('gets %s, with a reach-out for each prospect', (_, change, left) => {
    const run = () => change(TestBed.inject(FillFunnelQuery));
    return expectToSurviveBreaks({ given: fill, run, outcome, expected: [left, []] });
  });
});

it.each<Values<Contact>>([{ contact_type: ContactType.Not_Interested }, { do_not_contact: true }])(
  'leaves alone whoever the user has said %j of',
  values =>
    expectToSurviveBreaks({
      given: server => {
        server.put('contacts', { id: 'ann', contact_type: Prospect });
        [TaskType.Reachout, TaskType.Followup, TaskType.Followup].forEach((task_type, later) =>
          server.put('tasks', { contact_id: 'ann', task_type, date_assigned: day(later) }),
        );
      },
      run: async () => {
        const ann = new Contact({ ...read(selectAllContacts)[0], ...values });
        const { ok } = await TestBed.inject(ContactsFacade).updateContact(ann);
        return ok && TestBed.inject(TasksFacade).skipFutureFollowups(ann.id);
      },
      outcome: server => open(server).length,
      expected: 0,
    }),
);

it('makes prospects of many people, each with one reach-out', () =>
  expectToSurviveBreaks({
    given: server => ['ann', 'bob'].forEach(id => server.put('contacts', { id })),
    run: () => {
      const picked = read(selectAllContacts).filter(({ contact_type }) => !contact_type);
      return TestBed.inject(ContactsFacade).bulkCategorizeContacts(
        picked.map(contact => new Contact({ ...contact, contact_type: Prospect })),
        picked.map(({ id }) => new Task({ contact_id: id, task_type: TaskType.Reachout, date_assigned: day(0) })),
      );
    },
    outcome: server => [open(server).length, read(selectAllContacts).map(({ contact_type }) => contact_type)],
    expected: [2, [Prospect, Prospect]],
  }));
