import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Actions, provideEffects } from '@ngrx/effects';
import { Action, ReducerManager, Store, provideStore } from '@ngrx/store';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { TaskType } from '../../constants/task-types';
import { DailyType } from '../../constants/user-enums';
import { completeTask, rescheduleTask, skipTask } from '../../services/tasks/task-rules';
import { ofAction } from '../actions/action';
import { LoadAllContactsSuccess, UpdateManyContact } from '../actions/contacts.actions';
import { AddManyTasks, AddManyTasksSuccess, LoadAllTasksSuccess, UpdateManyTask } from '../actions/tasks.actions';
import { GetUserSuccess, LoginSuccess } from '../actions/user.actions';
import { ContactsEffect } from '../effects/contacts.effects';
import { TasksEffect } from '../effects/tasks.effects';
import { secondsNow } from '../loads/load-effects';
import { contactsReducer } from '../reducers/contacts.reducer';
import { tasksReducer } from '../reducers/tasks.reducer';
import { userReducer } from '../reducers/user.reducer';
import { selectAllContacts } from '../selectors/contacts.selectors';
import { selectAllTasks, selectEntitiesTask } from '../selectors/tasks.selectors';
import { EARLY_ACTIONS_KEY, earlyActionsReducer } from '../slices/early-actions';
import { FillFunnelQuery } from './fill-funnel.query';

const now = new Date().toISOString();
const yesterday = new Date(Date.now() - 24 * 60 * 60 * 1000).toISOString();

const reachOut = (id: string, values: Values<Task> = {}) =>
  new Task({ id, task_type: TaskType.Reachout, date_assigned: yesterday, contact_id: `of ${id}`, ...values });
const own = { created_by_marlo: true };
const withdrawn = { skipped: true, skipped_by_marlo: true, date_skipped: yesterday, ...own };

const guessed = (id: string, contact_type_guessed_percentage?: number, values: Values<Contact> = {}) =>
  new Contact({ id, contact_type_guessed: ContactType.Prospect, contact_type_guessed_percentage, ...values });

describe('the funnel', () => {
  let store: Store;
  let http: HttpTestingController;
  let funnel: FillFunnelQuery;
  let dispatched: Action[];

  const given = (tasks: Task[], contacts: Contact[], user: Values<MarloUser> = {}) => {
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, ...user })));
    store.dispatch(new LoadAllContactsSuccess(contacts));
    store.dispatch(new LoadAllTasksSuccess(tasks));
    dispatched = [];
  };
  const changes = () =>
    dispatched.map(action =>
      action instanceof UpdateManyContact
        ? action.contacts.map(({ id, contact_type }) => `${id} ${contact_type}`)
        : (action as UpdateManyTask).tasks.map(task => task.id ?? `new for ${task.contact?.id}`),
    );
  /** Answers all writes, also those that follow from the answers, but refuses the tasks of the contacts named. */
  const answer = async (...refused: string[]) => {
    for (let round = 0; round < 15; round++) {
      for (const request of http.match(({ method }) => method !== 'GET')) {
        const sent = request.request.body as Task | Contact[];
        if (Array.isArray(sent)) {
          request.flush(sent);
          continue;
        }
        const body = { ...store.selectSignal(selectEntitiesTask)()[sent.id], ...sent };
        if (refused.includes(body.contact_id!)) {
          request.flush(null, { status: 400, statusText: 'Bad Request' });
        } else {
          request.flush({ ...body, id: body.id ?? `for ${body.contact_id}` });
        }
      }
      await new Promise(resolve => setTimeout(resolve));
    }
  };
  const openFor = () =>
    store
      .selectSignal(selectAllTasks)()
      .flatMap(task => (task.skipped ? [] : task.contact_id));
  const prospects = () =>
    store
      .selectSignal(selectAllContacts)()
      .flatMap(({ id, contact_type }) => (contact_type === ContactType.Prospect ? id : []));
  const people = (...ids: string[]) => ids.map(id => guessed(id, 0.9));

  beforeEach(() => {
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    TestBed.configureTestingModule({
      providers: [
        provideStore({ contacts: contactsReducer, tasks: tasksReducer, user: userReducer }),
        provideEffects(ContactsEffect, TasksEffect),
      ],
    });
    store = TestBed.inject(Store);
    http = TestBed.inject(HttpTestingController);
    funnel = TestBed.inject(FillFunnelQuery);
    TestBed.inject(Actions)
      .pipe(ofAction(UpdateManyTask, AddManyTasks, UpdateManyContact))
      .subscribe(action => dispatched.push(action));
  });

  it('is filled with reach-outs taken back earlier, then with the most promising contacts', async () => {
    given(
      [
        reachOut('a'),
        reachOut('done', { completed: true, date_completed: now }),
        reachOut('expired', { ...withdrawn, date_expired: yesterday }),
        reachOut('back', withdrawn),
      ],
      [
        new Contact({
          id: 'somebody',
          contact_type_guessed: ContactType.Customer,
          contact_type_guessed_percentage: 0.3,
        }),
        guessed('weak', 0.79),
        guessed('unsure'),
        guessed('strong', 0.8),
        guessed('barred', 0.99, { do_not_contact: true }),
        guessed('customer', 0.99, { contact_type: ContactType.Customer }),
        guessed('of expired'),
        guessed('of back'),
      ],
    );
    funnel.fillFunnelWithReachouts(6);
    expect(changes()).toEqual([['back'], ['new for strong', 'new for weak', 'new for somebody']]);
    await answer();
    expect(changes()[2]).toEqual(['of back prospect', 'strong prospect', 'weak prospect', 'somebody prospect']);
    const [reused] = (dispatched[0] as UpdateManyTask).tasks;
    expect(reused).toMatchObject({
      skipped: false,
      skipped_by_marlo: false,
      date_skipped: null,
      date_assigned: yesterday,
    });
    const [made] = (dispatched[1] as AddManyTasks).tasks;
    expect(made).toMatchObject({ task_type: 'reach_out', created_by_marlo: true });
  });

  it('is filled right after a start only once all contacts are in', () => {
    const reducers = TestBed.inject(ReducerManager);
    reducers.addReducer(EARLY_ACTIONS_KEY, earlyActionsReducer);
    given([], [guessed('weak', 0.1)]);
    funnel.fillFunnelWithReachouts(1);
    expect(dispatched).toEqual([]);
    reducers.removeReducer(EARLY_ACTIONS_KEY);
    store.dispatch(new LoadAllContactsSuccess([guessed('weak', 0.1), guessed('strong', 0.9)]));
    expect(changes()).toEqual([[], ['new for strong']]);
  });

  it('leaves out who was reached today, who got a type since and who must not be contacted', () => {
    given(
      [
        reachOut('today', { completed: true, date_completed: now }),
        reachOut('typed', withdrawn),
        reachOut('barred', withdrawn),
        reachOut('stranger', withdrawn),
      ],
      [
        guessed('of today', 0.9),
        guessed('of typed', 0.9, { contact_type: ContactType.Customer }),
        guessed('of barred', 0.9, { do_not_contact: true }),
      ],
    );
    funnel.fillFunnelWithReachouts();
    expect(changes()).toEqual([[], []]);
  });

  it('is left alone when the day is full', () => {
    given([reachOut('a'), reachOut('b')], [guessed('c', 0.9)]);
    funnel.fillFunnelWithReachouts(2);
    expect(dispatched).toEqual([]);
  });

  it('is trimmed of the app’s own open reach-outs, the first ones first, but of none that was begun', async () => {
    given(
      [
        reachOut('user’s'),
        reachOut('done', { ...own, completed: true, date_completed: now }),
        reachOut('asked', { ...own, is_pending: true, last_communication_method: 'sms' }),
        ...['x', 'y', 'z'].map(id => reachOut(id, own)),
      ],
      [
        new Contact({ id: 'of x', contact_type: ContactType.Prospect }),
        // the user has made a customer of this one since
        new Contact({ id: 'of y', contact_type: ContactType.Customer }),
        new Contact({ id: 'of z', contact_type: ContactType.Prospect, prospect_status: ProspectStatus.HOT }),
      ],
    );
    funnel.fillFunnelWithReachouts(4);
    await answer();
    expect(changes()).toEqual([['of x '], ['x', 'y']]);
    expect((dispatched[1] as UpdateManyTask).tasks[0]).toMatchObject({ skipped: true, skipped_by_marlo: true });

    dispatched = [];
    await Promise.all([funnel.unfillFunnel(), answer()]);
    expect(changes()).toEqual([['z']]);
    expect(prospects()).toEqual(['of z']);
  });

  const planned = { task_type: TaskType.Followup, created_by_marlo: false };
  const before = new Date(Date.parse(yesterday) - 60_000).toISOString();
  const givenAnn = (ownReachOut: Values<Task>, others: Values<Task>[], values: Values<Contact>) =>
    given(
      [ownReachOut, ...others].map((task, index) => reachOut(`${index}`, { contact_id: 'ann', ...task })),
      [new Contact({ id: 'ann', contact_type: ContactType.Prospect, ...values })],
    );

  it.each<[string, 'returns' | 'stays away', Values<Task>[], Values<Contact>?]>([
    ['a prospect sorted by hand since', 'stays away', []],
    ['a prospect with a status', 'returns', [], { prospect_status: ProspectStatus.HOT }],
    ['somebody not sorted', 'returns', [], { contact_type: ContactType.No_Contact_Type }],
    ['a customer', 'stays away', [], { contact_type: ContactType.Customer }],
    ['somebody not to be contacted', 'stays away', [], { do_not_contact: true }],
    ['somebody with an older plan', 'returns', [{ ...planned, created: before }]],
    ['somebody with a newer plan', 'stays away', [{ ...planned, created: now }]],
    ['somebody reached since', 'stays away', [{ created: before, completed: true, date_completed: now }]],
    ['somebody taken off the day since', 'stays away', [{ ...own, created: before, skipped: true, date_skipped: now }]],
    ['somebody with two of them', 'returns', [withdrawn], { contact_type: ContactType.No_Contact_Type }],
  ])('the reach-out that was taken back from %s %s', async (_, fate, others, contact = {}) => {
    givenAnn({ ...withdrawn, created: before }, others, contact);
    const openBefore = openFor().length;
    funnel.fillFunnelWithReachouts();
    await answer();
    expect(openFor().length - openBefore).toBe(fate === 'returns' ? 1 : 0);
  });

  it.each<[string, 'a prospect' | 'not sorted', Values<Task>[], Values<Contact>?]>([
    ['somebody whom only the app has picked', 'not sorted', []],
    ['somebody with a status', 'a prospect', [], { prospect_status: ProspectStatus.HOT }],
    ['somebody with whom the user has a plan', 'a prospect', [planned]],
    ['somebody whose plan the user has given up', 'not sorted', [{ ...planned, skipped: true }]],
    ['somebody on a custom list', 'a prospect', [{ task_type: TaskType.CampaignReachout, campaign_id: 'list' }]],
    ['somebody with a task from the back end', 'not sorted', [{ task_type: TaskType.Followup }]],
  ])('%s is %s when the reach-out is taken back', async (_, kind, others, contact = {}) => {
    givenAnn(own, others, contact);
    void funnel.unfillFunnel();
    await answer();
    expect(store.selectSignal(selectEntitiesTask)()['0']).toMatchObject({ skipped: true });
    expect(prospects()).toEqual(kind === 'a prospect' ? ['ann'] : []);
  });

  it.each<[string, (task: Task) => Task, string[]]>([
    ['completes', completeTask, ['ann']],
    ['moves', task => rescheduleTask(task, new Date(Date.now() + 48 * 60 * 60 * 1000)), ['ann']],
    ['removes', skipTask, []],
  ])('leaves alone what the user %s while it is being emptied', async (_, change, left) => {
    givenAnn(own, [], {});
    void funnel.unfillFunnel();
    const changed = change(store.selectSignal(selectEntitiesTask)()['0']!);
    store.dispatch(new UpdateManyTask([changed]));
    await answer();
    expect(store.selectSignal(selectEntitiesTask)()['0']!.skipped_by_marlo).toBeFalsy();
    expect(prospects()).toEqual(left);
  });

  it('leaves a reach-out on the day that the user has given it', async () => {
    given([rescheduleTask(reachOut('x', own), new Date())], []);
    await Promise.all([funnel.unfillFunnel(), answer()]);
    expect(openFor()).toEqual(['of x']);
  });

  it.each([null, '', 'unheard of', undefined])('is filled to five for the daily intensity %j', async daily_type => {
    given([reachOut('own', own)], people(...'abcdef'), { daily_type: daily_type as DailyType });
    funnel.fillFunnelWithReachoutsForUser();
    await answer();
    expect(openFor()).toEqual(['of own', ...'abcd']);
  });

  it('holds no more than the maximum after runs in a row, whatever else is saved meanwhile', async () => {
    given([], people(...'abcdefg'));
    funnel.fillFunnelWithReachouts(2);
    funnel.fillFunnelWithReachouts(4);
    funnel.fillFunnelWithReachouts(3);
    store.dispatch(new AddManyTasks([]));
    store.dispatch(new AddManyTasksSuccess([new Task({ id: 'other', task_type: TaskType.Followup, contact_id: 'z' })]));
    await new Promise(resolve => setTimeout(resolve));
    await answer();
    expect(openFor()).toEqual(['z', ...'abc']);
  });

  it('can be emptied while its new reach-outs are still on their way', async () => {
    given([], people('a'));
    funnel.fillFunnelWithReachouts();
    void funnel.unfillFunnel();
    await answer();
    expect(store.selectSignal(selectAllTasks)()).toMatchObject([{ id: 'for a', skipped: true }]);
    expect(prospects()).toEqual([]);
  });

  it.each([
    [['b'], ['of back', 'a', 'c']],
    [['of back'], ['a', 'b', 'c']],
    [['of back', 'a', 'b', 'c'], []],
  ])('makes prospects only of those whose reach-out is saved, when %j are refused', async (refused, left) => {
    given([reachOut('back', withdrawn)], people('of back', ...'abc'));
    funnel.fillFunnelWithReachouts();
    await answer(...refused);
    expect(openFor()).toEqual(left);
    expect(prospects()).toEqual(left);
  });

  it('makes prospects only of those whom this run has chosen', async () => {
    const typeless = [guessed('of old'), guessed('of barred', 0.9, { do_not_contact: true })];
    given([reachOut('old', own), reachOut('barred', own)], [...typeless, ...people('a')]);
    funnel.fillFunnelWithReachouts();
    await answer();
    expect(prospects()).toEqual(['a']);
    funnel.fillFunnelWithReachouts(3);
    await answer();
    expect(prospects()).toEqual(['a']);
  });

  it('leaves a prospect whose reach-out could not be taken back', async () => {
    given(
      ['x', 'y'].map(id => reachOut(id, own)),
      ['of x', 'of y'].map(id => new Contact({ id, contact_type: ContactType.Prospect })),
    );
    void funnel.unfillFunnel();
    await answer('of y');
    expect([openFor(), prospects()]).toEqual([['of y'], ['of y']]);
  });

  it('does nothing for the next user that the last one wished for', async () => {
    given([], people('a'));
    funnel.fillFunnelWithReachouts(1);
    funnel.fillFunnelWithReachouts(3);
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 8 })));
    dispatched = [];
    await new Promise(resolve => setTimeout(resolve));
    expect(dispatched).toEqual([]);
    funnel.fillFunnelWithReachouts(1);
    expect(dispatched).not.toEqual([]);
  });

  describe('of a user who wants it full', () => {
    const user = { fill_funnel: true, daily_type: DailyType.EasyDoesIt };
    const contacts = Array.from({ length: 9 }, (_, index) => guessed(`c${index}`, 0.9));
    const made = () => dispatched.filter(action => action instanceof AddManyTasks).map(({ tasks }) => tasks.length);

    it('is filled once a day, when the day’s data is in, and not by a later refresh', () => {
      given([], []);
      store.dispatch(new GetUserSuccess(new MarloUser({ pk: 7, ...user })));
      store.dispatch(new LoadAllTasksSuccess([reachOut('a')], secondsNow()));
      TestBed.tick();
      expect(made()).toEqual([]);
      // as the phone kept them from before the start
      store.dispatch(new LoadAllContactsSuccess(contacts, String(Number(secondsNow()) - 60)));
      expect(made()).toEqual([]);
      store.dispatch(new LoadAllContactsSuccess(contacts, secondsNow()));
      expect(made()).toEqual([4]);
      store.dispatch(new LoadAllTasksSuccess([], String(Number(secondsNow()) + 1)));
      expect(made()).toEqual([4]);
    });
  });
});
