import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CustomerTaskListModalComponent } from './customer-task-list-modal.component';

const task = (id: string, values: Values<Task>) =>
  new Task({ id, task_type: TaskType.Checkin, user_order_id: 'order', ...values });

describe("an order's tasks", () => {
  function open() {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    return render(CustomerTaskListModalComponent, {
      contact: new Contact({ first_name: 'A <img src=x>' }),
      userOrder: new UserOrder({ id: 'order' }),
      tasks: [task('given', { date_assigned: '2026-03-01' })],
    });
  }

  it('are the given ones until the store has some, and never the skipped ones', () => {
    const { texts, act, all } = open();
    const store = (...tasks: Task[]) => act(() => TestBed.inject(Store).dispatch(new LoadAllTasksSuccess(tasks)));
    expect(texts('.list-row__trailing')).toEqual(['Mar 1, 2026']);
    store(task('skipped', { skipped: true }));
    expect(all('.list-row')).toEqual([]);
    store(
      task('done', { completed: true, date_assigned: '2026-03-02', date_completed: '2026-03-05' }),
      task('undated', {}),
    );
    expect([all('.list-row').length, texts('.list-row__trailing')]).toEqual([2, ['Mar 5, 2026']]);
  });

  it("show the customer's name as text", () => {
    expect(open().texts('.component__message')[0]).toContain('A <img src=x>');
  });
});
