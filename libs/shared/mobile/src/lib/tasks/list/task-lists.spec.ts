import { ComponentFixture, TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { MLMS } from '@marlo/core/constants/firms/mlms';
import { CustomerCareTaskTypes, ProspectTaskTypes, TaskType, TeamCareTaskType } from '@marlo/core/constants/task-types';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { getSelectedTaskIds } from '@marlo/core/store/selectors/tasks.selectors';
import { Action, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { CompletedTaskComponent } from '../completed/completed-task/completed-task.component';
import { CompletedTasksModalComponent } from '../completed/completed-tasks-modal/completed-tasks-modal.component';
import { TaskListModalComponent } from './task-list-modal/task-list-modal.component';
import { TaskListComponent } from './task-list/task-list.component';
import { TaskStatusIconComponent } from './task-status-icon/task-status-icon.component';
import { TaskTypeListComponent } from './task-type-list/task-type-list.component';
import { TaskComponent } from './task/task.component';

const { Followup, BoxOpening } = TaskType;
const open = vi.fn();
const done = { completed: true, date_completed: new Date().toISOString() };
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const task = (contact_id: string, values: Values<Task> = {}) =>
  new Task({ id: `for-${contact_id}`, task_type: Followup, contact_id, date_assigned: '2020-03-04T12:00', ...values });
const group = (taskType: TaskType, ...names: string[]) => ({
  id: taskType,
  taskType,
  tasks: names.map(name => task(name)),
});

/** A virtual list draws its rows a turn after itself. */
async function rowsDrawn(fixture: ComponentFixture<unknown>): Promise<void> {
  await new Promise(resolve => setTimeout(resolve));
  fixture.detectChanges();
}

beforeEach(() => {
  open.mockClear();
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { open } }],
  });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
  dispatch(new LoadAllContactsSuccess(['Ann', '<b>', 'Cy'].map(id => new Contact({ id, first_name: id }))));
});

describe('a task row', () => {
  const selection = () => TestBed.inject(Store).selectSignal(getSelectedTaskIds)();

  it.each([
    { mode: {}, opened: 1, selected: [] },
    { mode: { multiSelect: true }, opened: 0, selected: ['for-Ann'] },
    { mode: { multiSelect: true, disableActions: true }, opened: 0, selected: [] },
    { mode: { multiSelect: true, task: task('Ann', done) }, opened: 0, selected: ['for-Ann'] },
  ])('answers a tap in the mode $mode', ({ mode, opened, selected }) => {
    dispatch(new LoadAllTasksSuccess([task('Ann')]));
    const { all, act } = render(TaskComponent, { task: task('Ann'), ...mode });
    act(() => all('button')[0].click());
    expect(open).toHaveBeenCalledTimes(opened);
    expect(selection()).toEqual(selected);
    expect(all('.list-row--selected')).toHaveLength(selected.length);
  });

  it('leaves its check box to the list', () => {
    const { all, instance } = render(TaskComponent, { task: task('Ann'), selectable: true, multiSelect: true });
    const heard = vi.fn();
    instance.checkedCallback.subscribe(heard);
    const [box] = all<HTMLInputElement>('input');
    box.click();
    expect(heard.mock.calls).toEqual([[false]]);
    expect([box.checked, selection(), open.mock.calls]).toEqual([false, [], []]);
  });

  it('follows the task that it is given, whose order date comes first', () => {
    const { set, texts, all } = render(TaskComponent, { task: task('Ann') });
    expect(texts('.list-row__title, .component__date, task-marks')).toEqual(['Ann', 'Mar 4, 2020']);
    set({ task: task('<b>', { partner_order_date: '2020-05-06T12:00', last_content_shared_id: 'share' }) });
    expect(texts('.list-row__title, .component__date')).toEqual(['<b>', 'May 6, 2020']);
    expect(all('task-marks > *').map(mark => mark.getAttribute('aria-label'))).toEqual(['Content shared']);
  });
});

it.each([
  ['', 0, undefined],
  ['ordering', 1, 'icon-ordered'],
  ['constructor', 1, undefined],
])('the status "%s" has its badge', (status, badges, icon) => {
  const { all } = render(TaskStatusIconComponent, { task: { status } });
  expect([all('.component').length, all('i').at(0)?.className]).toEqual([badges, icon]);
});

it.each([
  { allTasks: group(Followup, 'Ann'), header: ['1', 'Follow-up'], rows: 1, cheers: 0 },
  { allTasks: group(Followup), header: ['0', 'Follow-ups'], rows: 0, cheers: 1 },
  { allTasks: { taskType: Followup }, header: ['', 'Follow-ups'], rows: 0, cheers: 0 },
])('a group list shows $header', ({ allTasks, header, rows, cheers }) => {
  const { texts, all } = render(TaskListComponent, { allTasks });
  expect([texts('task-group-header span'), all('task').length, all('h2').length]).toEqual([header, rows, cheers]);
});

describe('the tiles', () => {
  it('name the first two people of each group with open tasks; an explanation opens no group', () => {
    const allTasks = [group(Followup, 'nobody', '<b>', 'Cy'), group(TaskType.Checkin), group(BoxOpening, 'Ann')];
    const { texts, all, instance } = render(TaskTypeListComponent, { allTasks$: of(allTasks) });
    expect(texts('.component__title, person-list')).toEqual(['Follow-ups', ', <b> +1', 'Box opening', 'Ann']);
    const heard = vi.fn();
    instance.selectTasks.subscribe(heard);
    all('li:last-child button').forEach(button => button.click());
    expect(heard.mock.calls).toEqual([[BoxOpening]]);
  });

  it('explain every kind, in the words of a firm that has its own', () => {
    const partner_mlm = MLMS.find(mlm => mlm.taskTypeLabelMappings?.length)!.id;
    const kinds = [...ProspectTaskTypes, ...CustomerCareTaskTypes, ...TeamCareTaskType, TaskType.CampaignReachout];
    const { texts, instance, act } = render(TaskTypeListComponent, {
      allTasks$: of(kinds.map(kind => group(kind, 'Ann'))),
    });
    const rawKeys = () => texts('.component__tooltip-text').filter(text => text.startsWith('daily.'));
    expect(rawKeys()).toEqual([]);
    act(() => dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm }))));
    expect(instance.getTaskTypeTooltip(BoxOpening)).toBe('daily.tooltip.unboxing');
    expect(rawKeys()).toEqual([]);
  });
});

describe('what was completed', () => {
  it('is a second view of a group, which closes once it is empty', async () => {
    dispatch(new LoadAllTasksSuccess([task('Ann', done)]));
    const { tap, texts, act, fixture } = render(TaskListModalComponent, { taskType: Followup });
    expect(texts('h2')).toHaveLength(1);
    tap('Completed 1');
    await rowsDrawn(fixture);
    expect(texts('.list-row__title, .component--completed footer button:first-child')).toEqual(['Ann', 'Open 0']);
    act(() => dispatch(new LoadAllTasksSuccess([task('Ann')])));
    await rowsDrawn(fixture);
    expect(texts('.list-row__title, .component--prospects footer button:first-child')).toEqual(['Ann', 'Completed 0']);
  });

  it('names a custom list that is gone by what it was', async () => {
    const { texts, fixture } = render(TaskListModalComponent, { taskType: '5f3c' });
    await rowsDrawn(fixture);
    expect(texts('footer .component__label')).toEqual(['Custom list']);

    dispatch(
      new LoadAllTasksSuccess([task('Ann', { task_type: TaskType.CampaignReachout, campaign_id: '5f3c', ...done })]),
    );
    const completed = render(CompletedTasksModalComponent);
    completed.act(() => completed.all('task-group-tile button')[0].click());
    expect(completed.texts('.component__label > span')).toEqual(['Custom list completed today']);
  });

  it('goes back to the overview when the group shown has nothing completed any more', async () => {
    const unpacked = task('Cy', { task_type: BoxOpening, ...done });
    dispatch(new LoadAllTasksSuccess([task('Ann', done), unpacked]));
    const { all, texts, act, fixture } = render(CompletedTasksModalComponent);
    act(() => all('task-group-tile button')[0].click());
    await rowsDrawn(fixture);
    expect(texts('.component__label > span, .list-row__title')).toEqual(['Follow-up completed today', 'Ann']);
    act(() => dispatch(new LoadAllTasksSuccess([task('Ann'), unpacked])));
    expect(texts('.component__title')).toEqual(['Box opening']);
  });

  it('opens as a milestone of its contact, and is not shown without one', () => {
    const { all, set } = render(CompletedTaskComponent, { task: task('Ann', done) });
    all('button')[0].click();
    expect(open.mock.calls[0][2]).toMatchObject({ isMilestone: true, contactId: 'Ann' });
    set({ task: task('nobody', done) });
    expect(all('button')).toEqual([]);
  });
});
