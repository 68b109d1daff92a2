/*
 * Exercises the prospects screen on a whole store filled by dispatched actions, covering tabs and
 * selection, recommended contacts, task types from the address and the first-use view. open()
 * loads the data and sets the query parameters before it renders, and listed() returns the ids of
 * the current tasks in display order.
 */
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { getSelectedTaskIds } from '@marlo/core/store/selectors/tasks.selectors';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { render } from '../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { ProspectsComponent } from './prospects.component';

/**
 * Counts from today: day(-3) is the start of the day three days ago, day(0) that of today.
 */
const day = (daysLater: number) => new Date(dayStart(daysLater)).toISOString();
/**
 * A reach-out for contact 'c' by default; values are spread last and so can replace the type or
 * add a state.
 */
const task = (id: string, due: number, values: Values<Task> = {}) =>
  new Task({ id, contact_id: 'c', task_type: TaskType.Reachout, date_assigned: day(due), ...values });
/**
 * The guess is always Prospect; only its percentage and the contact's own type vary.
 */
const guessed = (id: string, contact_type_guessed_percentage: number, contact_type?: ContactType) =>
  new Contact({
    id,
    first_name: id,
    contact_type,
    contact_type_guessed: ContactType.Prospect,
    contact_type_guessed_percentage,
  });

/**
 * Stored out of date order on purpose of the checks: 'later' precedes 'tomorrow' here but follows
 * it on the screen. The expired, skipped and check-in tasks should appear in none of the lists,
 * and 'done-early', due in three days but completed today, counts as completed.
 */
const TASKS = [
  task('later', 5, { task_type: TaskType.Followup }),
  task('tomorrow', 1),
  task('today', 0, { task_type: TaskType.Followup }),
  task('overdue', -3),
  task('expired', -3, { date_expired: day(-1) }),
  task('skipped', 0, { skipped: true }),
  task('done-early', 3, { completed: true, date_completed: day(0) }),
  task('customer-care', 0, { task_type: TaskType.Checkin }),
];

describe('the prospects screen', () => {
  const navigate = (queryParams: object) => TestBed.inject(Router).navigate([], { queryParams });

  async function open(tasks: Task[], contacts: Contact[] = [], queryParams = {}) {
    TestBed.configureTestingModule({ providers: [provideWholeStore([]), MarloModalService] });
    const store = TestBed.inject(Store);
    store.dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
    store.dispatch(new LoadAllTasksSuccess(tasks));
    store.dispatch(new LoadAllContactsSuccess(contacts));
    // Has to finish before rendering, because the component reads the address in its constructor.
    await navigate(queryParams);
    const view = render(ProspectsComponent);
    return { ...view, store, listed: () => view.instance.currentTasks$().map(({ id }) => id) };
  }

  it('selects all tasks that the tab shows, and keeps the selection until it closes', async () => {
    const { tap, act, all, listed, store, fixture } = await open(TASKS);
    const selected = store.selectSignal(getSelectedTaskIds);
    // An overdue task belongs to Today and comes first, as the older one.
    expect(listed()).toEqual(['overdue', 'today']);
    tap('Later (2)');
    expect(listed()).toEqual(['tomorrow', 'later']);
    // The toggle click brings out the checkboxes; the single tick after it selects both tasks of
    // the tab.
    ['marlo-toggle input', 'marlo-checkbox input'].forEach(box => act(() => all(box)[0].click()));
    expect(selected()).toEqual(['tomorrow', 'later']);
    tap('1 completed');
    // Ticking on the completed list replaces the earlier selection with 'done-early'.
    act(() => all('marlo-checkbox input')[0].click());
    tap('Today');
    // Going back to Today changes the list but leaves the selection alone; only destroying the
    // component empties it.
    expect([listed(), selected()]).toEqual([['overdue', 'today'], ['done-early']]);
    fixture.destroy();
    expect(selected()).toEqual([]);
  });

  it('opens on the likely prospects where the address asks for them', async () => {
    // Two of the four qualify: 'adam' sits exactly on the limit of 0.8, 'Al' at 0.79 falls below
    // it, and 'Bo' already has a type. 'Zoe' at 1 is listed ahead of 'adam'.
    const contacts = [
      guessed('adam', 0.8),
      guessed('Zoe', 1),
      guessed('Al', 0.79),
      guessed('Bo', 1, ContactType.Prospect),
    ];
    const { instance, all } = await open([], contacts, { recommended: 1 });
    expect([instance.recommendedProspects().map(({ id }) => id), all('funnel-toggle').length]).toEqual([
      ['Zoe', 'adam'],
      1,
    ]);
  });

  it('searches both periods for a type of task that arrives while it is open', async () => {
    const { listed, all, fixture } = await open(TASKS, [], { tasktype: TaskType.Reachout });
    // The type was in the address from the start, when no search exists yet, so the Today list
    // appears unfiltered.
    expect(listed()).toEqual(['overdue', 'today']);
    await navigate({ tasktype: TaskType.Followup });
    fixture.detectChanges();
    // Follow-ups from both periods are listed together, due today and in five days, and the tabs
    // and toggles are gone.
    expect([listed(), all('marlo-tabs, marlo-toggle')]).toEqual([['today', 'later'], []]);
  });

  it('leaves the first-use view when tasks arrive, with a search that works', async () => {
    const { texts, all, act, store } = await open([]);
    expect([texts('h2'), all('input')]).toEqual([['Start prospecting'], []]);
    // Tasks arrive after the first render, so the search field has to appear and work in a view
    // that began without one.
    act(() => store.dispatch(new LoadAllTasksSuccess(TASKS)));
    act(() => all('input')[0].dispatchEvent(new Event('focus')));
    expect(texts('search-result-item')).toContain('Hot prospects');
  });
});
