import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { PartlyRefused } from '@marlo/core/services/rest/bulk-write';
import { LoadAllContactsSuccess, UpdateManyContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import {
  LoadAllTasksSuccess,
  LoadLatestTasksSuccess,
  UpdateManyTaskSuccess,
} from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { getSelectedContacts } from '@marlo/core/store/selectors/contacts.selectors';
import { getSelectedTasks } from '@marlo/core/store/selectors/tasks.selectors';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { BulkCategorizeContactsModalComponent } from '../../contacts/bulk/bulk-categorize-contacts-modal/bulk-categorize-contacts-modal.component';
import { CustomerCareComponent } from '../../daily/customer-care/customer-care.component';
import { MarloModalService } from '../../services/marlo-modal.service';
import { TaskComponent } from '../list/task/task.component';
import { BulkCompleteTasksModalComponent } from './bulk-complete-tasks-modal/bulk-complete-tasks-modal.component';
import { BulkRemoveTasksModalComponent } from './bulk-remove-tasks-modal/bulk-remove-tasks-modal.component';
import { BulkRescheduleTasksModalComponent } from './bulk-reschedule-tasks-modal/bulk-reschedule-tasks-modal.component';

const day = (later: number) => new Date(dayStart(later)).toISOString();
const task = (id: string, values: Values<Task> = {}) =>
  new Task({ id, contact_id: id, task_type: TaskType.CustomerCheckin, date_assigned: day(0), ...values });

describe('a selection of tasks', () => {
  const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
  const selected = () => TestBed.inject(Store).selectSignal(getSelectedTasks)();
  const idsOf = (records: readonly { id: string }[]) => records.map(({ id }) => id);
  let facade: TasksFacade;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    facade = TestBed.inject(TasksFacade);
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'vessaline' })));
    dispatch(new LoadAllContactsSuccess(['ann', 'bo', 'cy', 'di'].map(id => new Contact({ id, first_name: id }))));
    dispatch(new LoadAllTasksSuccess([task('ann'), task('bo'), task('cy'), task('di')]));
  });

  it.each([day(14), day(0)])('holds only the one that is ticked after three were moved to %s', async date => {
    vi.spyOn(facade, 'updateManyTasks').mockImplementation(async value => {
      dispatch(new UpdateManyTaskSuccess(value));
      return { ok: true, value };
    });
    facade.setSelectedTasks([task('ann'), task('bo'), task('cy')]);
    const { instance } = render(BulkRescheduleTasksModalComponent, { tasks: selected() });
    instance.setDate(new Date(date));
    instance.rescheduleTasks();
    await vi.waitFor(() => expect(selected()).toEqual([]));

    facade.toggleSelectedTask('di');
    const remove = vi.spyOn(facade, 'bulkRemoveTasks').mockResolvedValue({ ok: true, value: [] });
    render(BulkRemoveTasksModalComponent, { tasks: selected() }).tap('Remove');
    expect(idsOf(remove.mock.lastCall![0])).toEqual(['di']);
  });

  const nextTurn = () => new Promise(resolve => setTimeout(resolve));

  it('holds what was refused as long as the modal is there to try it again', async () => {
    vi.spyOn(facade, 'bulkCompleteTasks').mockImplementation(async tasks => {
      const [first, ...refused] = tasks;
      await nextTurn();
      dispatch(new UpdateManyTaskSuccess([new Task({ ...first, completed: true })]));
      return { ok: false, error: new PartlyRefused(new Error('refused'), [first], refused) };
    });
    facade.setSelectedTasks([task('ann'), task('bo'), task('cy')]);
    const modal = render(BulkCompleteTasksModalComponent, { tasks: selected() });
    modal.tap('Complete');
    expect(selected()).toEqual([]);
    await vi.waitFor(() => expect(idsOf(selected())).toEqual(['bo', 'cy']));
    modal.fixture.detectChanges();
    expect(modal.texts('[role=alert]')).toEqual(['Only 1 of 3 tasks went through. Try again for the rest.']);
    modal.tap('Complete');
    modal.fixture.destroy();
    await nextTurn();
    expect(selected()).toEqual([]);
  });

  it('takes completed ones too, and "Complete" and "Reschedule" leave them as they are', () => {
    const done = { completed: true, date_completed: day(-20) };
    dispatch(new LoadAllTasksSuccess([task('ann'), task('bo', done), task('cy', done)]));
    const { instance, all, act } = render(CustomerCareComponent);
    TestBed.tick();
    act(() => instance.search().searchTaskType(TaskType.CustomerCheckin));
    act(() => all('marlo-toggle input')[0].click());
    act(() => all('marlo-checkbox input')[0].click());
    expect(idsOf(selected())).toEqual(['ann', 'bo', 'cy']);
    facade.toggleSelectedTask('cy');
    expect(idsOf(selected())).toEqual(['ann', 'bo']);

    const complete = vi.spyOn(facade, 'bulkCompleteTasks').mockResolvedValue({ ok: true, value: [] });
    render(BulkCompleteTasksModalComponent, { tasks: selected() }).tap('Complete');
    expect(idsOf(complete.mock.lastCall![0])).toEqual(['ann']);

    facade.setSelectedTasks([task('ann'), task('bo', done)]);
    const move = vi.spyOn(facade, 'updateManyTasks').mockResolvedValue({ ok: true, value: [] });
    render(BulkRescheduleTasksModalComponent, { tasks: selected() }).instance.rescheduleTasks();
    expect(idsOf(move.mock.lastCall![0])).toEqual(['ann']);
  });

  it('is removed from the lists, and what is done stays in the history', async () => {
    const done = { completed: true, date_completed: day(-20) };
    dispatch(new LoadAllTasksSuccess([task('ann'), task('bo', done), task('cy', done)]));
    const keep = vi.spyOn(facade, 'updateManyTasks').mockImplementation(async value => {
      dispatch(new UpdateManyTaskSuccess(value));
      return { ok: true, value };
    });
    const remove = vi.spyOn(facade, 'bulkRemoveTasks').mockResolvedValue({ ok: false, error: new Error('refused') });
    facade.setSelectedTasks([task('ann'), task('bo'), task('cy')]);
    const modal = render(BulkRemoveTasksModalComponent, { tasks: selected() });
    expect(modal.texts('p')).toEqual([
      'Remove these 3 tasks?',
      '1 open task will be deleted for good.',
      "2 completed tasks stay in the contacts' activity.",
    ]);
    modal.tap('Remove');
    await vi.waitFor(() => expect(idsOf(selected())).toEqual(['ann']));
    modal.fixture.detectChanges();
    expect(modal.texts('[role=alert]')).toEqual(['Only 2 of 3 tasks went through. Try again for the rest.']);
    modal.tap('Remove');
    expect(remove.mock.calls.map(([tasks]) => idsOf(tasks))).toEqual([['ann'], ['ann']]);
    expect(keep.mock.calls).toMatchObject([
      [
        [
          { id: 'bo', removed_completed: true },
          { id: 'cy', removed_completed: true },
        ],
      ],
      [[]],
    ]);
  });

  it('is not said to be deleted for good where a note stays', () => {
    const tasks = [task('ann', { notes: 'Wants vanilla' }), task('bo', { completed: true }), task('cy')];
    dispatch(new LoadAllTasksSuccess(tasks));
    const { texts } = render(BulkRemoveTasksModalComponent, { tasks });
    expect(texts('p')[1]).toBe('1 open task will be deleted for good.');
  });

  it('is listed with the days of its rows', async () => {
    const tasks = [
      task('ann', { task_type: TaskType.UpcomingOrder, partner_order_date: '2026-03-04T12:00:00Z' }),
      task('bo', { date_assigned: '2024-05-06T12:00:00Z' }),
      task('cy', { date_assigned: day(3) }),
    ];
    dispatch(new LoadAllTasksSuccess(tasks));
    const rows = tasks.flatMap(row => render(TaskComponent, { task: row }).texts('.component__date'));
    expect(rows).toHaveLength(3);
    for (const modal of [BulkRemoveTasksModalComponent, BulkRescheduleTasksModalComponent]) {
      const { act, texts } = render<unknown>(modal, { tasks });
      await nextTurn();
      act(() => {});
      expect(texts('bulk-names .component__date')).toEqual(rows);
    }
  });

  it('loses what another device completes, deletes or moves, also in an open modal', () => {
    const remove = vi.spyOn(facade, 'bulkRemoveTasks').mockResolvedValue({ ok: true, value: [] });
    facade.setSelectedTasks([task('ann'), task('bo'), task('cy')]);
    const modal = render(BulkRemoveTasksModalComponent, { tasks: selected() });
    modal.act(() =>
      dispatch(new LoadLatestTasksSuccess([task('ann', { completed: true }), task('bo', { date_assigned: day(3) })])),
    );
    expect(idsOf(selected())).toEqual(['cy']);
    dispatch(new LoadLatestTasksSuccess([task('ann'), task('bo')]));
    expect(idsOf(selected())).toEqual(['cy']);
    modal.tap('Remove');
    expect(idsOf(remove.mock.lastCall![0])).toContain('cy');
  });
});

it('a selection of contacts holds only those whom a new type has not reached, and a second try takes just them', async () => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
  const store = TestBed.inject(Store);
  const facade = TestBed.inject(ContactsFacade);
  const [ann, bo] = ['ann', 'bo'].map(id => new Contact({ id, first_name: id }));
  store.dispatch(new LoadAllContactsSuccess([ann, bo]));
  facade.setSelectedContacts([ann, bo]);
  const write = vi.spyOn(facade, 'bulkCategorizeContacts').mockImplementation(async contacts => {
    store.dispatch(new UpdateManyContactSuccess([contacts![0]]));
    return { ok: false, error: new PartlyRefused(new Error('refused'), [contacts![0]], [bo]) };
  });
  const contactType = ContactType.Maybe_Later;
  const { tap, act } = render(BulkCategorizeContactsModalComponent, { contacts: [ann, bo], contactType });
  tap('Save');
  const selected = store.selectSignal(getSelectedContacts);
  await vi.waitFor(() => expect(selected().map(({ id }) => id)).toEqual(['bo']));
  act(() => {});
  tap('Save');
  expect(write.mock.lastCall![0]!.map(({ id }) => id)).toEqual(['bo']);
});
