/*
 * Checks the team lists against a whole store: the tasks of one type, the members modal and the
 * nested tree. A test fills the store by dispatching the success actions of a load, renders a
 * component, and dispatches again to play a later change. It then reads the component's signals or
 * the rendered text. Since a load action stands for the full list, a record is changed by loading
 * it again under the same id, and removed by leaving it out.
 */
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { TeamMembersTabType } from '@marlo/core/components/team/team-members-tab-type';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { CORBELL_WHITELABEL } from '@marlo/core/constants/firms/white-labeled-mlms';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllTasksSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { Action, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { NestedTeamTreeComponent } from './nested-team-tree/nested-team-tree.component';
import { TeamCareTaskListModalComponent } from './team-care-task-list-modal/team-care-task-list-modal.component';
import { TeamMembersModalComponent } from './team-members-modal/team-members-modal.component';

/**
 * Looks the store up at the call, so the testing module must be configured before the first
 * dispatch.
 */
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
/**
 * The id doubles as the first name, so a test can search for a member by the same word that it
 * later compares. The given values are spread last and win over these defaults.
 */
const member = (id: string, values: Values<Contact> = {}) =>
  new Contact({ id, first_name: id, contact_type: ContactType.Downline, ...values });
const ids = (records: readonly { id: string }[]) => records.map(({ id }) => id);

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { isOnTop: () => false } }],
  });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 7, partner_mlm: 'aubrel' })));
});

describe('the tasks of one type', () => {
  const taskType = TaskType.EmergingLeaders;
  const team = [member('Ann'), member('Bo')];
  // Unless told otherwise, a task is open, belongs to Ann and is dated 4 March.
  const task = (id: string, values: Values<Task> = {}) =>
    new Task({ id, task_type: taskType, contact_id: 'Ann', date_assigned: '2024-03-04T12:00', ...values });
  // Three days earlier than the default date, which puts it before the open task when both are
  // listed by date.
  const done = task('done', { completed: true, date_assigned: '2024-03-01T12:00' });

  function open() {
    dispatch(new LoadAllContactsSuccess(team));
    // Three tasks that the list must leave out: a skipped one, a completed one that was removed,
    // and one of another type. They get the ids 0, 1 and 2, so a leak shows up in the compared
    // ids.
    const others = [{ skipped: true }, { completed: true, removed_completed: true }, { task_type: TaskType.Followup }];
    dispatch(new LoadAllTasksSuccess([task('open'), done, ...others.map((values, index) => task(`${index}`, values))]));
    const list = render(TeamCareTaskListModalComponent, { taskType, contacts$: of(team) });
    const search = (name: string) =>
      list.act(() => {
        // Setting the value from code fires no event, so the input event is dispatched by hand.
        // The first result is then picked, as a user would do after typing.
        const field = Object.assign(list.all<HTMLInputElement>('input')[0], { value: name });
        field.dispatchEvent(new Event('input'));
        list.instance.selectSearchResult(list.instance.searchResults()[0]);
      });
    return { ...list, search };
  }

  it('return to the open ones when the last completed one is undone', () => {
    const { instance, tap, act } = open();
    // The label counts one task, so the removed completed one is not in the number.
    tap('Completed 1');
    expect([instance.showCompleted(), ids(instance.tasks())]).toEqual([true, ['open']]);
    // The same id comes back without its completed flag, which leaves no completed task to show.
    act(() => dispatch(new LoadAllTasksSuccess([task('open'), task('done')])));
    expect(instance.showCompleted()).toBe(false);
  });

  it('are found earliest first, and leave the matches when they are skipped', () => {
    const { instance, search, act } = open();
    search('Ann');
    // A search finds completed and open tasks together: 1 March comes before 4 March.
    expect(ids(instance.filteredTasks$())).toEqual(['done', 'open']);
    act(() => dispatch(new LoadAllTasksSuccess([task('open', { skipped: true }), done])));
    expect(ids(instance.filteredTasks$())).toEqual(['done']);
  });

  it('say so where a member has none', () => {
    const { search, all } = open();
    // Every task in the store belongs to Ann, so Bo can be found as a member but has no tasks.
    search('Bo');
    expect(all('no-results-contact')).toHaveLength(1);
  });
});

describe('the team members', () => {
  // The member on the Team row has no user_id, the one on the Invite row has one. Both tabs must
  // show one empty state, and of the two just the Invite tab offers the button.
  it.each([
    [TeamMembersTabType.Team, member('Not in the app'), false],
    [TeamMembersTabType.Invite, member('In the app', { user_id: '8' }), true],
  ])('of a firm that hides invites leave the tab "%s" empty', (activeTab, contact, offersToAdd) => {
    dispatch(new LoadAllContactsSuccess([contact]));
    const { all, buttonNames } = render(TeamMembersModalComponent, { activeTab, mlm: CORBELL_WHITELABEL });
    expect([all('empty-state').length, buttonNames().includes('Add prospect')]).toEqual([1, offersToAdd]);
  });

  it('keep their sort for the next opening, and for who joins', () => {
    const team = [member('none'), member('ten', { level: 10 })];
    const activeTab = TeamMembersTabType.Invite;
    dispatch(new LoadAllContactsSuccess(team));
    const first = render(TeamMembersModalComponent, { activeTab }).instance;
    // The second option is chosen on the first instance; the second instance is never told of it
    // and must start with it.
    first.handleActiveSortChange(first.sortOptions()[1]);

    const { instance } = render(TeamMembersModalComponent, { activeTab });
    dispatch(new LoadAllContactsSuccess([...team, member('two', { level: 2 })]));
    // Level 2 comes before level 10, and the member without a level goes last, although it was
    // loaded first.
    expect(ids(instance.filteredContacts$())).toEqual(['two', 'ten', 'none']);
  });
});

it('an open branch of the tree follows its members, and takes no new ones', () => {
  const top = member('Top', { level: 1, account_status: 'active' });
  const below = (id: string, first_name = id) =>
    member(id, { first_name, enroller_contact_id: top.id, account_status: 'active' });
  dispatch(new LoadAllContactsSuccess([top, below('Ann'), below('Bo')]));
  const { tap, act, texts } = render(NestedTeamTreeComponent);
  tap('People enrolled by Top');
  // One load makes three changes below Top: Ann is renamed, Bo is gone and Cy is new. The open
  // branch must show the new name and drop Bo, but not add Cy.
  act(() => dispatch(new LoadAllContactsSuccess([top, below('Ann', 'Anna'), below('Cy')])));
  expect(texts('.component__name')).toEqual(['Top', 'Anna']);
});
