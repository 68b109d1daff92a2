import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { DeleteContact, LoadAllContactsSuccess } from '../actions/contacts.actions';
import { BACKGROUND_LOAD_DATA_ORIGIN } from '../actions/marlo.actions';
import * as actions from '../actions/tasks.actions';
import { GetUserSuccess } from '../actions/user.actions';
import { DOUBT_DELAY_MS } from '../loads/catch-up-loads';
import { secondsNow } from '../loads/load-effects';
import { ContactsFacade } from '../facades/contacts.facade';
import { TasksFacade } from '../facades/tasks.facade';
import { contactsReducer } from '../reducers/contacts.reducer';
import { marloReducer } from '../reducers/marlo.reducer';
import { tasksReducer } from '../reducers/tasks.reducer';
import { userReducer } from '../reducers/user.reducer';
import { getMarloNotification } from '../selectors/marlo.selectors';
import { getSelectedTasks, getTasksLastLoaded, selectEntitiesTask } from '../selectors/tasks.selectors';
import { ContactsEffect } from './contacts.effects';
import { TasksEffect } from './tasks.effects';

const TASKS = 'https://api.test/api/v1/7/tasks';
const SERVER_ERROR = { status: 500, statusText: 'Server Error' };
const inDays = (days: number) => new Date(Date.now() + days * 24 * 60 * 60 * 1000).toISOString();

describe('the tasks', () => {
  let store: Store;
  let http: HttpTestingController;
  let facade: TasksFacade;
  let types: string[];

  const task = (id: string) => store.selectSignal(selectEntitiesTask)()[id];
  const edited = (id: string, values: Values<Task>) => new Task({ ...task(id), ...values });
  const names = () => types.map(type => type.replace('[TASK] ', ''));

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({ contacts: contactsReducer, marlo: marloReducer, tasks: tasksReducer, user: userReducer }),
        provideEffects(ContactsEffect, TasksEffect),
      ],
    });
    loadEnglishTexts();
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(TasksFacade);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    store.dispatch(
      new actions.LoadAllTasksSuccess(
        ['a', 'b', 'c'].map(id => new Task({ id, notes: 'old', modified: '2024-05-20T09:00:00Z' })),
        '100',
      ),
    );
    types = [];
    TestBed.inject(Actions).subscribe(({ type }) => types.push(type));
  });

  it('show a change at once, and take it back when it is refused', () => {
    facade.updateTask(edited('a', { notes: 'new' }));
    expect(task('a')?.notes).toBe('new');
    http.expectOne(`${TASKS}/a`).flush(null, SERVER_ERROR);
    expect(task('a')?.notes).toBe('old');
    expect(store.selectSignal(getMarloNotification)()?.message).toMatch(/didn't work/);
  });

  it('are saved side by side', () => {
    facade.updateTask(edited('a', { notes: 'new a' }));
    facade.updateTask(edited('b', { notes: 'new b' }));
    const [a, b] = ['a', 'b'].map(id => http.expectOne(`${TASKS}/${id}`));
    b.flush(b.request.body as Task);
    a.flush(null, SERVER_ERROR);
    expect([task('a')?.notes, task('b')?.notes]).toEqual(['old', 'new b']);
  });

  it('disappear when deleted, and return when that is refused', () => {
    facade.bulkRemoveTasks([task('a')!, task('b')!]);
    expect([task('a'), task('b')]).toEqual([undefined, undefined]);
    ['a', 'b'].forEach(id => http.expectOne(`${TASKS}/${id}`).flush(null, SERVER_ERROR));
    expect([task('a')?.id, task('b')?.id]).toEqual(['a', 'b']);
  });

  it('show what has arrived of many changes when one is refused', () => {
    facade.bulkCompleteTasks([task('a')!, task('b')!]);
    http.expectOne(`${TASKS}/a`).flush({ id: 'a', completed: true });
    http.expectOne(`${TASKS}/b`).flush(null, SERVER_ERROR);
    expect([task('a')?.completed, task('b')?.completed]).toEqual([true, undefined]);
  });

  it('leave the list when the back end no longer has them', () => {
    vi.useFakeTimers();
    facade.updateTask(edited('a', { completed: true }));
    http.expectOne(`${TASKS}/a`).flush(null, { status: 404, statusText: 'Not Found' });
    vi.advanceTimersByTime(DOUBT_DELAY_MS);
    vi.useRealTimers();
    http.expectOne(`${TASKS}-paginated`).flush({ count: 1, results: [{ id: 'b' }] });
    expect([task('a'), task('b')?.id]).toEqual([undefined, 'b']);
  });

  it('leave with their contact also when the answer to the deletion is lost', () => {
    vi.useFakeTimers();
    store.dispatch(new DeleteContact(new Contact({ id: 'ann' })));
    http.expectOne(TASKS.replace('tasks', 'contacts/ann')).flush(null, SERVER_ERROR);
    vi.advanceTimersByTime(DOUBT_DELAY_MS);
    vi.useRealTimers();
    http.expectOne(`${TASKS}-paginated`).flush({ count: 1, results: [{ id: 'b' }] });
    expect([task('a'), task('b')?.id]).toEqual([undefined, 'b']);
  });

  it('stay as the user left them when a refresh brings what was there before', () => {
    facade.updateTask(edited('a', { notes: 'new' }));
    const refresh = () =>
      store.dispatch(new actions.LoadLatestTasksSuccess([new Task({ id: 'a', notes: 'old' })], '200'));
    refresh();
    expect(task('a')?.notes).toBe('new');
    const save = http.expectOne(`${TASKS}/a`);
    save.flush({ ...(save.request.body as Task), modified: '2024-05-20T09:05:00Z' });
    store.dispatch(
      new actions.LoadLatestTasksSuccess(
        [new Task({ id: 'a', notes: 'old', modified: '2024-05-20T09:00:00Z' })],
        '300',
      ),
    );
    expect(task('a')?.notes).toBe('new');
  });

  it('that come with a merge of contacts leave the time of the last load alone', () => {
    store.dispatch(new actions.LoadLatestTasksSuccess([new Task({ id: 'd' })]));
    expect([task('d')?.id, store.selectSignal(getTasksLastLoaded)()]).toEqual(['d', '100']);
    store.dispatch(new actions.LoadLatestTasks(BACKGROUND_LOAD_DATA_ORIGIN));
    http.expectOne(`${TASKS}?since_date_timestamp=100`).flush([]);
    expect(names().slice(-2)).toEqual(['LOAD_LATEST_TASKS_SUCCESS', 'LOAD_LATEST_TASKS_IN_BACKGROUND_SUCCESS']);
  });

  it('need no request for empty lists, and answer all the same', () => {
    const before = store.selectSignal(selectEntitiesTask)();
    facade.updateManyTasks([]);
    facade.bulkAddTasks([]);
    facade.bulkCompleteTasks([]);
    facade.bulkRemoveTasks([]);
    http.verify();
    expect(names().filter(name => name.endsWith('SUCCESS'))).toEqual([
      'UPDATE_MANY_TASK_SUCCESS',
      'ADD_MANY_TASK_SUCCESS',
      'BULK_COMPLETE_TASKS_SUCCESS',
      'DELETE_MANY_TASK_SUCCESS',
    ]);
    expect(store.selectSignal(selectEntitiesTask)()).toBe(before);
  });

  it.each([
    [ContactType.Not_Interested, ['overdue', 'next', 'reach-out', 'listed', 'lead']],
    // what the seller has planned with them has nothing to do with their answer
    [ContactType.Customer, ['overdue', 'next']],
    [undefined, ['overdue', 'next']],
  ])('to come for somebody (%s) who has said no are taken back: %j', (contact_type, expected) => {
    const ann = new Contact({ id: 'ann', contact_type });
    store.dispatch(new LoadAllContactsSuccess(contact_type ? [ann] : [], secondsNow()));
    const followup = (id: string, date_assigned: string, values: Values<Task> = {}) =>
      new Task({ id, contact_id: 'ann', task_type: TaskType.Followup, date_assigned, ...values });
    store.dispatch(
      new actions.LoadLatestTasksSuccess([
        followup('overdue', inDays(-1)),
        followup('next', inDays(3)),
        followup('done', inDays(3), { completed: true }),
        followup('other', inDays(3), { contact_id: 'bob' }),
        followup('order', inDays(3), { task_type: TaskType.UpcomingOrder }),
        followup('reach-out', inDays(0), { task_type: TaskType.Reachout, notes: 'Likes tea' }),
        followup('listed', inDays(0), { task_type: TaskType.CampaignReachout, campaign_id: 'list' }),
        followup('lead', inDays(0), { task_type: TaskType.SolutionTool }),
      ]),
    );
    facade.skipFutureFollowups('ann');
    const sent = http.match(() => true).map(({ request }) => [request.method, request.url]);
    expect(sent).toEqual(expected.map(id => ['PATCH', `${TASKS}/${id}`]));
    expect(task('next')?.skipped).toBe(true);
  });

  it('planned with somebody who is a prospect again stay when the answer about the former "no" comes late', () => {
    const contacts = TestBed.inject(ContactsFacade);
    const ann = new Contact({ id: 'ann', contact_type: ContactType.Prospect });
    store.dispatch(new LoadAllContactsSuccess([ann], secondsNow()));
    const no = new Contact({ ...ann, contact_type: ContactType.Not_Interested });
    void contacts.updateContact(no);
    void contacts.updateContact(new Contact({ ...no, contact_type: ContactType.Prospect }));
    const followup = { contact_id: 'ann', task_type: TaskType.Followup, date_assigned: inDays(14) };
    store.dispatch(new actions.LoadLatestTasksSuccess([new Task({ id: 'new', ...followup })]));
    http.expectOne({ method: 'PATCH' }).flush({ ...no });
    expect(task('new')?.skipped).toBeFalsy();
  });

  it('planned with somebody who has said no stay through a start', () => {
    const followup = { task_type: TaskType.Followup, date_assigned: inDays(14) };
    const people = [
      { id: 'ann', contact_type: ContactType.Not_Interested },
      { id: 'bob', contact_type: ContactType.Prospect, do_not_contact: true },
    ].map(values => new Contact(values));
    const tasks = people.map(({ id }) => new Task({ id: `with ${id}`, contact_id: id, ...followup }));
    store.dispatch(new actions.LoadAllTasksSuccess(tasks, secondsNow()));
    store.dispatch(new LoadAllContactsSuccess(people, secondsNow()));
    TestBed.tick();
    http.verify();
  });

  it('are selected in the order of the list, and only those that still exist', () => {
    facade.setSelectedTasks([new Task({ id: 'c' }), new Task({ id: 'gone' }), new Task({ id: 'a' })]);
    facade.toggleSelectedTask('b');
    facade.toggleSelectedTask('c');
    expect(
      store
        .selectSignal(getSelectedTasks)()
        .map(({ id }) => id),
    ).toEqual(['a', 'b']);
  });
});
