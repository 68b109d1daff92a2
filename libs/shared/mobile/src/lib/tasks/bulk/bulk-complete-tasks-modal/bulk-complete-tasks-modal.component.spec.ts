import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { AddManyTasksSuccess, DeleteTaskSuccess, UpdateTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { PartlyRefused } from '@marlo/core/services/rest/bulk-write';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { SharedMobileModule } from '../../../shared-mobile.module';
import { BulkCompleteTasksModalComponent } from './bulk-complete-tasks-modal.component';

describe('completing many tasks', () => {
  const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);

  function show(types: TaskType[], partner_mlm = 'aubrel') {
    TestBed.configureTestingModule({ imports: [SharedMobileModule], providers: [provideWholeStore([])] });
    const tasks = types.map((task_type, index) => new Task({ id: `t${index}`, task_type }));
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm })));
    dispatch(new AddManyTasksSuccess(tasks));
    const write = vi.spyOn(TestBed.inject(TasksFacade), 'bulkCompleteTasks');
    write.mockImplementation(async value => ({ ok: true, value }));
    const view = render(BulkCompleteTasksModalComponent, { tasks });
    const next: string[] = [];
    view.instance.goToSuccess = () => next.push('success');
    view.instance.goToBulkAddOrder = () => next.push('orders');
    return { ...view, tasks, write, next };
  }

  it.each([
    ['vessaline', [TaskType.CustomerCheckin, TaskType.Followup], 'orders'],
    ['vessaline', [TaskType.Followup, TaskType.CustomerCheckin], 'success'],
    ['aubrel', [TaskType.CustomerCheckin], 'success'],
  ])('at the firm %s leads from %o to %s', async (firm, types, expected) => {
    const { tap, next } = show(types, firm);
    tap('Complete');
    await vi.waitFor(() => expect(next).toEqual([expected]));
  });

  it('sends the tasks as they are stored by then, and none that is gone', () => {
    const { tap, tasks, write } = show([TaskType.Followup, TaskType.Followup]);
    dispatch(new DeleteTaskSuccess(tasks[0]));
    dispatch(new UpdateTaskSuccess(new Task({ ...tasks[1], notes: 'new' })));
    tap('Complete');
    expect(write.mock.calls).toMatchObject([[[{ id: 't1', notes: 'new' }]]]);
  });

  it('asks for no second try once the one that was refused turns out to be deleted', async () => {
    const { act, tap, tasks, write, texts } = show([TaskType.Followup, TaskType.Followup]);
    write.mockResolvedValue({ ok: false, error: new PartlyRefused(new Error(), [tasks[1]], [tasks[0]]) });
    tap('Complete');
    await vi.waitFor(() => expect(texts('[role=alert]')).toHaveLength(1));
    act(() => dispatch(new DeleteTaskSuccess(tasks[0])));
    expect(texts('[role=alert]')).toEqual([]);
  });

  it('counts a contact for each of their tasks', async () => {
    const { instance, set, tasks, tap } = show([TaskType.Followup, TaskType.Followup]);
    const both = tasks.map(task => new Task({ ...task, contact_id: 'c' }));
    dispatch(new AddManyTasksSuccess(both));
    set({ tasks: both, contacts: [new Contact({ id: 'c' })] });
    const open = vi.spyOn(TestBed.inject(MarloModalService), 'open').mockResolvedValue(undefined);
    delete (instance as Partial<typeof instance>).goToSuccess;
    tap('Complete');
    await vi.waitFor(() => expect(open.mock.lastCall![1]).toMatchObject({ contacts: [{ id: 'c' }, { id: 'c' }] }));
  });

  it('opens nothing for a user who has left meanwhile', async () => {
    const { instance, fixture, next } = show([TaskType.Followup]);
    instance.completeTasks();
    fixture.destroy();
    await new Promise(resolve => setTimeout(resolve));
    expect(next).toEqual([]);
  });
});
