import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Action, Store } from '@ngrx/store';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskType } from '@marlo/core/constants/task-types';
import { PartnerSyncProgressComplete, PartnerSyncSuccess } from '@marlo/core/store/actions/partner.actions';
import { LoadAllTasksSuccess, LoadLatestTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { getSelectedTaskIds } from '@marlo/core/store/selectors/tasks.selectors';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CustomerCareComponent } from './customer-care.component';

const day = (daysLater: number) => new Date(dayStart(daysLater)).toISOString();
const task = (id: string, due: number, values: Values<Task> = {}) =>
  new Task({ id, contact_id: 'c', task_type: TaskType.Checkin, date_assigned: day(due), ...values });

const TASKS = [
  task('today', 0, { task_type: TaskType.UpcomingOrder }),
  task('overdue', -3),
  task('expired', -3, { date_expired: day(-1) }),
  task('done-today', -7, { completed: true, date_completed: day(0) }),
  task('done-before', -7, { completed: true, date_completed: day(-1) }),
  task('tomorrow', 1, { date_expired: day(1) }),
  task('expires-first', 1, { date_expired: day(0) }),
  task('later', 2),
  task('nobody', 0, { contact_id: undefined }),
  task('prospect', 0, { task_type: TaskType.Followup }),
];

describe('customer care', () => {
  function open(partner_mlm = 'vessaline') {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    const store = TestBed.inject(Store);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm })));
    store.dispatch(new LoadAllTasksSuccess(TASKS));
    const view = render(CustomerCareComponent);
    return {
      ...view,
      dispatch: (action: Action) => view.act(() => store.dispatch(action)),
      click: (selector: string) => view.act(() => view.all(selector)[0].click()),
      listed: () => view.instance.currentTasks$().map(({ id }) => id),
      selected: store.selectSignal(getSelectedTaskIds),
      hasSearch: () => !view.all('.component__search')[0].hidden,
    };
  }

  it('divides the open tasks by day, the earliest first', () => {
    const { tap, listed } = open();
    expect(listed()).toEqual(['overdue', 'today']);
    tap('Tomorrow');
    expect(listed()).toEqual(['tomorrow']);
    tap('Later (1)');
    expect(listed()).toEqual(['later']);
  });

  it("keeps each tab's completed view until it has no completed task left", () => {
    const { tap, listed, instance, dispatch } = open();
    const titles: string[] = [];
    instance.titleTextChange.subscribe(title => titles.push(title));
    tap('1 completed');
    tap('Tomorrow');
    tap('0 completed');
    tap('Today');
    expect([listed(), titles]).toEqual([['done-today'], ['completed', 'customer_care', 'completed']]);
    dispatch(new LoadAllTasksSuccess([task('done-today', -7)]));
    TestBed.tick();
    expect([listed(), instance.showCompleted().today, titles.at(-1)]).toEqual([['done-today'], false, 'customer_care']);
  });

  it('selects all that is on show, and forgets the selection with the mode and with the screen', () => {
    const { tap, click, selected, fixture } = open();
    click('marlo-toggle input');
    click('marlo-checkbox input');
    tap('Tomorrow');
    expect(selected()).toEqual(['overdue', 'today']);
    click('marlo-checkbox input');
    expect(selected()).toEqual(['tomorrow']);
    click('marlo-toggle input');
    expect(selected()).toEqual([]);
    click('marlo-toggle input');
    click('marlo-checkbox input');
    fixture.destroy();
    expect(selected()).toEqual([]);
  });

  it('no longer counts selected tasks that were skipped or completed elsewhere', () => {
    const { click, dispatch, instance } = open();
    const [today, overdue] = TASKS;
    click('marlo-toggle input');
    click('marlo-checkbox input');
    dispatch(new LoadLatestTasksSuccess([new Task({ ...overdue, skipped: true })]));
    expect(instance.selectedTasks().map(({ id }) => id)).toEqual(['today']);
    dispatch(new LoadLatestTasksSuccess([new Task({ ...today, completed: true, date_completed: day(0) })]));
    expect(instance.selectedTasks()).toEqual([]);
  });

  it('takes the type of task in the address as its one chip', async () => {
    const { texts, listed, all, fixture } = open();
    expect(all('marlo-tabs, completed-switch')).toHaveLength(2);
    TestBed.tick();
    for (const tasktype of [TaskType.Checkin, TaskType.UpcomingOrder]) {
      await TestBed.inject(Router).navigate([], { queryParams: { tasktype } });
    }
    fixture.detectChanges();
    expect([texts('.chip').length, listed(), all('marlo-tabs, completed-switch')]).toEqual([1, ['today'], []]);
  });

  it('can be closed when a sync takes the search away from under the typing', () => {
    const { dispatch, all, act, instance } = open('aubrel');
    const heard: boolean[] = [];
    instance.userIsSearching.subscribe(isSearching => heard.push(isSearching));
    const [field] = all<HTMLInputElement>('input');
    field.value = 'che';
    act(() => field.dispatchEvent(new Event('input')));
    dispatch(new PartnerSyncSuccess('sync'));
    dispatch(new PartnerSyncProgressComplete());
    expect([heard, field.value]).toEqual([[true, false, true], 'che']);
  });

  it('waits for the back office, and searches as ever afterwards', () => {
    const { dispatch, hasSearch, texts, all, act } = open('aubrel');
    dispatch(new PartnerSyncSuccess('sync'));
    expect([hasSearch(), texts('empty-state h2')[0]]).toEqual([false, expect.stringContaining('still setting up')]);
    dispatch(new PartnerSyncProgressComplete());
    act(() => all('input')[0].dispatchEvent(new Event('focus')));
    expect([hasSearch(), texts('search-result-item')]).toEqual([true, expect.arrayContaining(['Expires tomorrow'])]);
  });
});
