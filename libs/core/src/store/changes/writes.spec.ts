import { HttpBackend } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { loadEnglishTexts } from '../../../../../src/testing/english-texts';
import { Fate, ModelServer } from '../../../../../src/testing/model-server';
import { provideWholeStore } from '../../../../../src/testing/store';
import { Contact } from '../../classes/contacts/contact';
import { MarloUser } from '../../classes/user/marlo-user';
import { Values } from '../../classes/record';
import { Task } from '../../classes/tasks/task';
import { arrivedOf } from '../../services/rest/bulk-write';
import { Abandoned } from '../../utils/outcome';
import { Saving } from '../../utils/saving';
import { ofAction } from '../actions/action';
import { SendMarloNotification } from '../actions/marlo.actions';
import { LoadAllTasks } from '../actions/tasks.actions';
import { LoginSuccess, LogoutSuccess } from '../actions/user.actions';
import { ContactsEffect } from '../effects/contacts.effects';
import { TasksEffect } from '../effects/tasks.effects';
import { ContactsFacade } from '../facades/contacts.facade';
import { TasksFacade } from '../facades/tasks.facade';
import { withOwnNotice } from './own-notices';
import { confirmedOf } from './record-changes';
import { getTasksState } from '../selectors/tasks.selectors';

describe('writes', () => {
  let server: ModelServer;
  let store: Store;
  let facade: TasksFacade;

  const slice = () => store.selectSignal(getTasksState)();
  const edited = (id: string, values: Values<Task> = {}) => new Task({ ...slice().entities[id], ...values });
  const answer = (fate?: Fate) => {
    const [call] = server.calls;
    server.serve(call, fate);
    server.deliver(call);
  };
  const load = () => {
    store.dispatch(new LoadAllTasks());
    answer();
  };

  beforeEach(() => {
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(() => undefined);
    server = new ModelServer();
    TestBed.configureTestingModule({
      providers: [{ provide: HttpBackend, useValue: server }, provideWholeStore([TasksEffect, ContactsEffect])],
    });
    loadEnglishTexts();
    store = TestBed.inject(Store);
    facade = TestBed.inject(TasksFacade);
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 7 })));
    ['a', 'b'].forEach(id => server.put('tasks', { id, notes: 'old', learning_actions: ['read'] }));
    load();
  });
  afterEach(() => vi.useRealTimers());

  it.each([
    [true, 0],
    [false, 1],
  ])('that are refused while the screen that tells of it is there (%s) bring %d notices', (isThere, count) => {
    const notices: unknown[] = [];
    TestBed.inject(Actions)
      .pipe(ofAction(SendMarloNotification))
      .subscribe(notice => notices.push(notice));
    void withOwnNotice(
      () => isThere,
      () => facade.updateManyTasks([edited('a', { notes: 'one' })]),
    );
    answer('refused');
    expect(notices).toHaveLength(count);
  });

  it('of one record go out in their order, and each has its own outcome', async () => {
    const saves = ['one', 'two'].map(notes => facade.updateTask(edited('a', { notes })));
    expect(server.calls).toHaveLength(1);
    answer();
    expect(slice().entities['a']?.notes).toBe('two');
    answer('refused');
    expect(slice().entities['a']?.notes).toBe('one');
    expect(await Promise.all(saves)).toMatchObject([
      { ok: true, value: { notes: 'one' } },
      { ok: false, error: { status: 400 } },
    ]);
  });

  it.each(['served', 'refused'] as const)(
    'wait for the deletion of their record, and stay away if it is %s',
    async fate => {
      const deletion = facade.bulkRemoveTasks([edited('b')]);
      const task = new Task({ id: 'b', notes: 'typed meanwhile' });
      const saves = [facade.updateTask(task)];
      answer(fate);
      await deletion;
      const isThere = fate === 'refused';
      expect(server.calls).toHaveLength(isThere ? 1 : 0);
      if (isThere) {
        answer();
      }
      saves.push(facade.updateTask(task));
      expect(server.calls).toHaveLength(isThere ? 1 : 0);
      expect((await saves[0]).ok).toBe(isThere);
    },
  );

  it.each([true, false])('that are refused in part bring back no task that was deleted meanwhile (%s)', isAnswered => {
    const ann = new Contact({ id: 'ann' });
    void TestBed.inject(ContactsFacade).bulkCategorizeContacts([ann], [new Task({ contact_id: 'ann' })]);
    answer();
    store.dispatch(new LoadAllTasks());
    server.deliver(server.calls[1]);
    expect(slice().ids).toHaveLength(3);
    void facade.bulkRemoveTasks([edited(String(slice().ids[2]))]);
    if (isAnswered) {
      server.deliver(server.calls[1]);
    }
    answer('refused');
    expect(slice().ids).toEqual(['a', 'b']);
  });

  it('are not stored before they are confirmed', () => {
    void facade.updateTask(edited('a', { notes: 'new' }));
    void facade.bulkRemoveTasks([edited('b')]);
    expect(slice().ids).toEqual(['a']);
    expect(confirmedOf(slice())).toMatchObject({ ids: ['a', 'b'], entities: { a: { notes: 'old' }, b: { id: 'b' } } });
  });

  it('of many records are all sent, and only the refused one is taken back', async () => {
    const many = Array.from({ length: 25 }, () => new Task(server.put('tasks', {})));
    load();
    const deletion = facade.bulkRemoveTasks(many);
    many.forEach((_, index) => answer(index === 10 ? 'refused' : 'served'));
    expect(slice().ids).toEqual(['a', 'b', many[10].id]);
    const outcome = await deletion;
    expect(!outcome.ok && arrivedOf(outcome.error)).toHaveLength(24);
  });

  it('fail when a change is answered with something that is no record', async () => {
    const outcome = facade.updateTask(edited('a', { notes: 'new' }));
    answer('garbled');
    expect((await outcome).ok).toBe(false);
    expect(Object.values(slice().entities).map(task => task?.notes)).toEqual(['old', 'old']);
  });

  it('never go out under the next user’s key', async () => {
    const task = edited('a');
    const writes = [facade.updateTask(task), facade.updateTask(task)];
    store.dispatch(new LogoutSuccess());
    writes.push(facade.updateTask(task));
    store.dispatch(new LoginSuccess(new MarloUser({ pk: 8 })));
    answer();
    vi.advanceTimersByTime(60_000);
    expect([server.calls, slice().ids]).toEqual([[], []]);
    expect(await Promise.all(writes)).toEqual(
      writes.map(() => ({ ok: false, error: expect.any(Abandoned) as unknown })),
    );
  });

  it('move a task to its new day, whatever timestamp it had', () => {
    server.put('tasks', { id: 'a', date_assigned: '2024-05-20T09:00:00Z', date_assigned_timestamp: 1716195600 });
    load();
    void facade.updateTask(edited('a', { date_assigned: '2024-06-01T09:00:00Z' }));
    expect(slice().entities['a']?.dateAssigned).toBe('2024-06-01T09:00:00Z');
  });

  it('take along what has been added to a changed list elsewhere, and not what was refused', async () => {
    const opened = edited('a');
    server.put('tasks', { id: 'a', learning_actions: ['read', 'watch'] });
    load();
    void facade.updateTask(new Task({ ...opened, learning_actions: ['read', 'call'] }));
    expect(slice().entities['a']?.learning_actions).toEqual(['read', 'call', 'watch']);
    const next = facade.updateTask(edited('a', { learning_actions: ['read', 'call', 'watch', 'write'] }));
    answer('refused');
    answer();
    expect(await next).toMatchObject({ ok: true, value: { learning_actions: ['read', 'watch', 'write'] } });
    expect(server.rows.tasks.get('a')).toMatchObject({ learning_actions: ['read', 'watch', 'write'] });
  });

  it('leave nothing to show or save anew after a full load without news', () => {
    const { ids, entities } = slice();
    server.rows.tasks.forEach((row, id) => server.rows.tasks.set(id, structuredClone(row)));
    server.rows.tasks.set('no record', { detail: 'ok' } as never);
    load();
    expect(slice().ids).toBe(ids);
    expect(slice().entities).toBe(entities);
  });

  describe('of a button', () => {
    it.each([
      ['run', 'served', false, ['done']],
      ['once', 'served', true, ['done']],
      ['once', 'refused', false, ['failed']],
      ['run', 'signed out', false, []],
    ] as const)('work once (%s), and when %s leave it busy: %s', async (method, end, isBusy, expected) => {
      const saving = new Saving();
      const heard: string[] = [];
      const tap = () =>
        saving[method](
          () => facade.addTask(new Task()),
          () => heard.push('done'),
          () => heard.push('failed'),
        );
      tap();
      tap();
      expect([saving.busy(), server.calls.length]).toEqual([true, 1]);
      if (end === 'signed out') {
        store.dispatch(new LogoutSuccess());
      } else {
        answer(end);
      }
      await vi.advanceTimersByTimeAsync(0);
      expect([saving.busy(), heard]).toEqual([isBusy, expected]);
    });
  });
});
