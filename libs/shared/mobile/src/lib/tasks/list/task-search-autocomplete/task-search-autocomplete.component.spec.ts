import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { TaskSearchAutoCompleteComponent } from './task-search-autocomplete.component';

const contacts = [
  new Contact({ id: 'a', first_name: 'Ann', city: 'AUSTIN', tags: ['close'], phone: '1', company_name: 'acme' }),
  new Contact({ id: 'b', first_name: 'Joan', city: 'austin', instagram_id: 'jo.pics', system_tags: ['samples_sent'] }),
  new Contact({
    id: 'c',
    first_name: 'Cy',
    city: 'Reno',
    email_override: 'cy@mail.example',
    contact_type: ContactType.Prospect,
    prospect_status: ProspectStatus.HOT,
    company_name: 'Zenith',
  }),
];
const tasks = [
  new Task({ id: 'done', contact_id: 'a', task_type: TaskType.Checkin, completed: true }),
  new Task({ id: 'a1', contact_id: 'a', task_type: TaskType.Checkin, date_expired: new Date(dayStart(1)) }),
  new Task({ id: 'b1', contact_id: 'b', task_type: TaskType.UpcomingOrder, is_pending: true }),
  new Task({ id: 'c1', contact_id: 'c', task_type: TaskType.Checkin, date_expired: new Date(dayStart(2)) }),
  new Task({ id: 'removed', contact_id: 'a', task_type: TaskType.Checkin, skipped: true }),
];

describe('the task search', () => {
  function open(inputs: object = {}, partner_mlm = 'vessaline') {
    TestBed.configureTestingModule({ providers: [provideWholeStore([])] });
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm })));
    const view = render(TaskSearchAutoCompleteComponent, { tasks, contacts, searchType: 'orders', ...inputs });
    const heard = { found: [] as string[], suggested: [] as string[] };
    view.instance.onFiltered.subscribe(found => (heard.found = found.map(({ id }) => id)));
    view.instance.searchResults.subscribe(items => (heard.suggested = items.map(({ display }) => display)));
    const [field] = view.all<HTMLInputElement>('input');
    const type = (text: string) => {
      field.value = text;
      view.act(() => field.dispatchEvent(new Event('input')));
    };
    const press = (key: string) => view.act(() => field.dispatchEvent(new KeyboardEvent('keydown', { key })));
    const choose = (...texts: string[]) =>
      texts.forEach(text => {
        type(text);
        press('Enter');
      });
    return { ...view, heard, field, type, press, choose };
  }

  it.each([
    [['Ann'], ['a1', 'done']],
    [
      ['Ann', 'jo.pics'],
      ['a1', 'b1', 'done'],
    ],
    [['austin '], ['a1', 'b1', 'done']],
    [
      ['reno', 'austin', 'check-ins'],
      ['a1', 'c1', 'done'],
    ],
    [['reno', 'pending'], []],
    [['samples sent'], ['b1']],
    [['no type', 'pending'], ['b1']],
    [['check-ins', 'expires'], ['a1']],
    [
      ['e-mail', 'instagram'],
      ['b1', 'c1'],
    ],
    [['mobile'], ['a1', 'done']],
    [['all contacts'], ['a1', 'b1', 'c1', 'done']],
  ])('finds for %j the tasks %j', (chips, found) => {
    const { choose, heard } = open();
    choose(...chips);
    expect(heard.found).toEqual(found);
  });

  it('suggests what holds the text anywhere, contacts first, each place once, ten at most', () => {
    const { type, heard } = open();
    type('AN');
    expect(heard.suggested.slice(0, 2)).toEqual(['Ann', 'Joan']);
    type('aus');
    expect(heard.suggested).toEqual(['Austin']);
    type('');
    expect(heard.suggested).toHaveLength(10);
  });

  it('finds who has no name by what the lists call them', () => {
    const { type, heard } = open({ contacts: [new Contact({ id: 'd', email: 'dee@mail.example' })] });
    type('dee');
    expect(heard.suggested).toEqual(['dee@mail.example']);
  });

  it('shows a chip once and as it was written, and takes it away at a tap or a backspace', () => {
    const { choose, texts, field, tap, press, heard } = open({ emitEmptyTasksWhenSearchSearchPiecesAreEmpty: true });
    choose('close', 'e-mail', 'close');
    expect([texts('.chip'), field.value, field.placeholder]).toEqual([['close', 'E-mail'], '', '']);
    tap('Remove close');
    expect(heard.found).toEqual(['c1']);
    press('Backspace');
    expect([texts('.chip'), heard.found]).toEqual([[], []]);
  });

  it('follows the tasks and the contacts, and keeps what is being typed', () => {
    const { choose, type, set, heard, texts, field } = open();
    choose('Ann', 'Cy');
    type('ren');
    set({ tasks: tasks.filter(({ id }) => id !== 'a1') });
    expect(heard.found).toEqual(['c1', 'done']);
    set({ contacts: contacts.slice(1) });
    expect([heard.found, texts('.chip'), field.value]).toEqual([['c1'], ['Cy'], 'ren']);
  });

  it('offers a group in place of its types, and keeps its chip when the types go', () => {
    const connect = new Task({ id: 'connect', contact_id: 'a', task_type: TaskType.Connect45NoUpcoming });
    const { instance, heard } = open({ tasks: [...tasks, connect] }, 'orvitta_v2');
    const popular = instance.popularSearches();
    expect(popular.map(({ value }) => value)).not.toContain(TaskType.Connect45NoUpcoming);
    instance.searchTermAdded(popular.find(({ type }) => type === 'grouped_task_type')!);
    instance.selectFilter(TaskType.UpcomingOrder);
    expect(heard.found).toEqual(['b1', 'connect']);
    instance.removeTaskTypes();
    expect(heard.found).toEqual(['connect']);
  });

  it('offers prospects by status and company, and by samples once the flags are in', () => {
    const { instance, choose, heard } = open({ searchType: 'prospects' });
    const values = () => instance.autoCompleteItems().map(({ value }) => value);
    const afterStatuses = () => values().slice(values().indexOf('onFence') + 1, values().indexOf('is_pending'));
    expect(afterStatuses()).toEqual(['Zenith', 'acme']);
    TestBed.inject(Store).dispatch(new LoadAllFeatureFlagsSuccess([]));
    expect(afterStatuses()).toEqual(['Zenith', 'acme', 'given_sample']);
    choose('hot', 'zenith');
    expect(heard.found).toEqual(['c1']);
  });

  it('answers a typeahead after a pause, and not to an empty text', () => {
    const { instance } = open();
    vi.useFakeTimers();
    const text$ = new Subject<string>();
    const counts: number[] = [];
    instance.search(text$).subscribe(items => counts.push(items.length));
    for (const texts of [['x', 'e'], ['']]) {
      texts.forEach(text => text$.next(text));
      vi.advanceTimersByTime(200);
    }
    vi.useRealTimers();
    expect(counts).toEqual([15, 0]);
  });
});
