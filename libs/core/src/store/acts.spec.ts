import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { expectToSurviveBreaks } from '../../../../src/testing/broken-acts';
import { ModelServer } from '../../../../src/testing/model-server';
import { Campaign } from '../classes/tasks/campaign';
import { ContactType } from '../constants/contacts/contact-types';
import { TaskType } from '../constants/task-types';
import { CampaignsService } from '../services/campaigns/campaigns.service';
import { dayStart } from '../utils/calendar-day';
import { CustomListsFacade } from './facades/custom-lists.facade';
import { selectEntitiesCampaign } from './selectors/campaigns.selectors';
import { selectAllContacts } from './selectors/contacts.selectors';
import { selectAllTasks } from './selectors/tasks.selectors';

const { Prospect, Customer } = ContactType;
const read = <T>(selector: (state: object) => T) => TestBed.inject(Store).selectSignal(selector)();
const day = (later: number) => new Date(dayStart(later)).toISOString();
const open = ({ rows }: ModelServer) => [...rows.tasks.values()].filter(task => !task['completed'] && !task['skipped']);

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 4, 11, 9) });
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

  it('is deleted with all that was still to do for it', () =>
    expectToSurviveBreaks({
      given: fill,
      run: () => {
        const list = read(selectEntitiesCampaign)['list'];
        return list && TestBed.inject(CustomListsFacade).deleteCustomList(list);
      },
      outcome: server => [server.rows.campaigns.size, [...server.rows.tasks.keys()]],
    }));

  it('is saved with who joins it, who leaves it and its last day', () =>
    expectToSurviveBreaks({
      given: fill,
      run: () => {
        const types = { contact_types_include: [Prospect, Customer], tags_exclude: ['vip'], date_expired: day(9) };
        const list = new Campaign({ ...read(selectEntitiesCampaign)['list'], ...types });
        const people = TestBed.inject(CampaignsService).compareTasks(
          list,
          read(selectAllContacts),
          read(selectAllTasks),
        );
        return TestBed.inject(CustomListsFacade).updateCustomListAndTasks(list, people);
      },
      outcome: server => [
        server.rows.campaigns.get('list')?.['tags_exclude'],
        open(server)
          .map(({ contact_id, date_expired }) => `${contact_id} until ${date_expired}`)
          .sort(),
      ],
    }));
});
