/*
 * Runs the modals for completing, scheduling, rescheduling, snoozing and adding a task, and
 * compares the requests they send and the texts they show. A case puts a contact and usually a
 * task into the store, renders a modal with `show`, taps, and lets `answer` settle the pending
 * writes, some of them refused on purpose. Expected dates derive from a fixed `NOW`, which is also
 * the system time. The mock `open` records which modal would come next and with what inputs.
 * Storing a record again under the same id stands for a change that arrives while a modal is on
 * screen.
 */
import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { ContactType, ProspectStatus } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddTaskSuccess, DeleteTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsEffect } from '@marlo/core/store/effects/contacts.effects';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { dayjs } from '@marlo/core/utils/dates';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { ToastService } from '../../../common/toast/toast.service';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { AddTaskModalComponent } from '../add-task-modal/add-task-modal.component';
import { FollowupReschedulerModalComponent } from '../followup-rescheduler-modal/followup-rescheduler-modal.component';
import { FollowupSchedulerModalComponent } from '../followup-scheduler-modal/followup-scheduler-modal.component';
import { CompleteTaskModalComponent } from '../../doing/marlo-complete-task-modal/marlo-complete-task-modal.component';
import { ReachoutSchedulerModalComponent } from '../reachout-scheduler-modal/reachout-scheduler-modal.component';
import { SnoozeTaskModalComponent } from '../snooze-task-modal/snooze-task-modal.component';

/**
 * Without an offset this is read as local time, so the cases mean 09:00 in whatever zone they run.
 */
const NOW = new Date('2027-01-13T09:00');
/**
 * Adds calendar days and keeps the time of day: `inDays(14)` is 27 January 2027 at 09:00.
 */
const inDays = (days: number) => dayjs(NOW).add(days, 'day').toDate();
const open = vi.fn();

/**
 * The default id is fixed, so a second call updates the same contact in the store, while a modal
 * that got the earlier object as input still holds the old values. Several cases rely on that
 * difference.
 */
function storeContact(values: Values<Contact> = {}): Contact {
  const contact = new Contact({ id: 'c', first_name: 'Mei', contact_type: ContactType.Prospect, ...values });
  TestBed.inject(Store).dispatch(new AddContactSuccess(contact));
  return contact;
}

/**
 * Works like `storeContact`: the same id replaces the task, and another id puts a further task
 * beside it. The default has no date and is not completed.
 */
function storeTask(values: Values<Task> = {}): Task {
  const task = new Task({ id: 't', contact_id: 'c', task_type: TaskType.Followup, ...values });
  TestBed.inject(Store).dispatch(new AddTaskSuccess(task));
  return task;
}

function show<C>(component: Type<C>, inputs: Record<string, unknown>) {
  const modal = render(component, inputs);
  // Looks the button up afresh at each call, because rendering may have replaced it or changed its
  // disabled state.
  const action = () => modal.element.querySelector<HTMLButtonElement>('.component__actions button')!;
  return {
    ...modal,
    action,
    press: () => action().click(),
    // Names given here are refused, the other writes succeed. The view is refreshed afterwards, so
    // a case can look at the screen right away; the result lists name and body of what was sent,
    // in order.
    async answer(...refused: string[]) {
      const sent = await answerWrites(...refused);
      modal.fixture.detectChanges();
      return sent;
    },
  };
}

beforeEach(() => {
  // Without fake timers this changes the date alone, and timeouts and promises run as usual.
  // `useRealTimers` below brings the real date back.
  vi.setSystemTime(NOW);
  open.mockReset();
  TestBed.configureTestingModule({
    providers: [provideWholeStore([TasksEffect, ContactsEffect]), { provide: MarloModalService, useValue: { open } }],
  });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1 })));
});
afterEach(() => vi.useRealTimers());

describe('saying how it went', () => {
  // The columns are the contact's type and status before, the status picked, the days until the
  // follow-up, and what the contact is told. "On the fence" gives 60 days, which is 14 March 2027.
  // A contact of another kind or of none becomes a prospect, whereas a customer stays one and gets
  // at most a new status.
  it.each([
    [ContactType.Prospect, ProspectStatus.NORMAL, ProspectStatus.FENCE, 60, { prospect_status: 'on_the_fence' }],
    [ContactType.Prospect, undefined, ProspectStatus.CHANCE, 30, { prospect_status: 'theres_a_chance' }],
    [
      ContactType.Not_Interested,
      ProspectStatus.NOT_INTERESTED,
      ProspectStatus.HOT,
      14,
      { contact_type: 'prospect', prospect_status: 'on_fire' },
    ],
    [undefined, undefined, ProspectStatus.HOT, 14, { contact_type: 'prospect', prospect_status: 'on_fire' }],
    [ContactType.Customer, ProspectStatus.HOT, ProspectStatus.NORMAL, 14, { prospect_status: 'normal' }],
    [ContactType.Customer, undefined, ProspectStatus.POTENTIAL_CONSULTANT, 7, {}],
  ])('of a %s who was %s, "%s" follows up in %d days and says %j', async (contact_type, status, picked, days, said) => {
    const contact = storeContact({ contact_type, prospect_status: status });
    const modal = show(CompleteTaskModalComponent, { contact, task: storeTask() });
    modal.instance.categorizeProspect(picked);
    // Picks the same status again before the answer. The expected list of opened modals has one
    // entry and its length is compared too, so a second opening would fail.
    modal.instance.categorizeProspect(picked);
    // Lands in the store while the writes are pending. It is a follow-up for the same contact but
    // has no date, so the check on `followupTask` fails if the modal hands on this one instead of
    // its own.
    storeTask({ id: 'added elsewhere' });

    const followup = { task_type: 'follow_up', contact_id: 'c', date_assigned: inDays(days), created_by_marlo: false };
    const [added, changed] = await modal.answer();
    expect(added).toMatchObject(['POST tasks', followup]);
    expect(changed).toEqual(['PATCH contacts', { id: 'c', ...said }]);
    // The key 1 stands for the second argument of the call, which holds the inputs of the next
    // modal.
    expect(open.mock.calls).toMatchObject([{ 1: { task: { id: 't' }, followupTask: followup } }]);
  });

  it('again after an undo finds the follow-up of the first time, and no other task', async () => {
    const contact = storeContact();
    const [reachout, another] = [storeTask({ id: 'reachout' }), storeTask({ id: 'another' })];
    // Is due at the very moment the follow-up would get. The POST expected below shows that it
    // isn't mistaken for the follow-up of this task.
    storeTask({ id: 'planned by hand', date_assigned: inDays(14).toISOString() });
    // Renders a new modal each time, so what connects two visits has to come from the stored
    // records and not from the component.
    const say = async (status: ProspectStatus, task = reachout) => {
      const modal = show(CompleteTaskModalComponent, { contact, task });
      modal.instance.categorizeProspect(status);
      return (await modal.answer()).map(([name]) => name);
    };
    expect(await say(ProspectStatus.HOT)).toEqual(['POST tasks', 'PATCH contacts']);
    // One minute later the computed date differs from the first by 60 seconds, so the earlier
    // follow-up can't be recognised by an identical time.
    vi.setSystemTime(NOW.getTime() + 60_000);
    expect(await say(ProspectStatus.HOT)).toEqual(['PATCH contacts', 'PATCH tasks']);
    const [first, second] = open.mock.calls.map(([, { followupTask }]) => followupTask as Task);
    expect(second.id).toBe(first.id);
    // A different finished task gets its own follow-up, even though contact and status are the
    // same. The line after it returns to the first task, where another status changes the existing
    // follow-up instead of adding one.
    expect(await say(ProspectStatus.HOT, another)).toEqual(['POST tasks', 'PATCH contacts']);
    expect(await say(ProspectStatus.CHANCE)).toEqual(['PATCH contacts', 'PATCH tasks']);
  });

  it('"not interested" adds no task, and is asked again after a failure, even if it has arrived', async () => {
    const modal = show(CompleteTaskModalComponent, { contact: storeContact(), task: storeTask() });
    modal.tap('Not interested');
    expect(modal.element.textContent).toContain('Got it.');
    // The list has a single entry: while the contact write is refused, the task is not marked as
    // skipped.
    expect(await modal.answer('PATCH contacts')).toMatchObject([
      ['PATCH contacts', { contact_type: 'not_interested' }],
    ]);
    // The store now says what the refused write wanted to say, as if it had arrived after all. The
    // next tap must still send it, and then skip the task.
    storeContact({ contact_type: ContactType.Not_Interested });
    modal.tap('Not interested');
    expect(await modal.answer()).toMatchObject([
      ['PATCH contacts', { id: 'c' }],
      ['PATCH tasks', { id: 't', skipped: true }],
    ]);
  });
});

describe('a step after a completion that is refused', () => {
  it.each([CompleteTaskModalComponent, FollowupSchedulerModalComponent])('%# says so and tries again', async step => {
    // The input says completed, as it does when the step opens before the server has answered.
    const modal = show<unknown>(step, { contact: storeContact(), task: storeTask({ completed: true }) });
    expect(modal.texts('[role=alert]')).toEqual([]);
    // The same task comes back open, which is how a refused completion appears in the store. The
    // notice must follow the store and not the input.
    modal.act(() => storeTask({ is_pending: true, notes: 'Since' }));
    expect(modal.texts('[role=alert]')).toEqual(['This task is still open.']);
    expect(modal.element.textContent).not.toContain('Task completed');

    modal.tap('Complete');
    const completed = { completed: true, is_pending: false };
    expect(await modal.answer()).toMatchObject([['PATCH tasks', completed]]);
    expect(modal.texts('[role=alert]')).toEqual([]);
  });
});

it('claims no completion of a task that was deleted on another device', () => {
  const task = storeTask({ completed: true });
  const modal = show(CompleteTaskModalComponent, { contact: storeContact(), task });
  expect(modal.element.textContent).toContain('Task completed');
  // The input still carries the completed task, so the text can only vanish if the modal notices
  // that the store no longer has it.
  modal.act(() => TestBed.inject(Store).dispatch(new DeleteTaskSuccess(task)));
  expect(modal.element.textContent).not.toContain('Task completed');
});

describe('the rescheduler', () => {
  // Whole weeks are worded as weeks from 14 days on, while 7 stays "in 7 days". Fractions go by
  // the day they fall on: 0.7 days after 09:00 is 01:48 tomorrow, and 0.3 days before it is 01:48
  // today.
  it.each([
    [14, 'in 2 weeks'],
    [13, 'in 13 days'],
    [7.3, 'in 7 days'],
    [0.7, 'in 1 day'],
    [0.3, 'for today'],
    [-0.3, 'for today'],
  ])('words %d days as "%s"', (days, words) => {
    const followupTask = storeTask({ date_assigned: new Date(+NOW + days * 24 * 3600_000) });
    // Half a second has passed since the date was set, so 14 days have become slightly less.
    // Rounding down would say 13 days.
    vi.setSystemTime(NOW.getTime() + 500);
    // The name looks like markup on purpose. If it were inserted as HTML, the tag would be missing
    // from the text content.
    const contact = storeContact({ first_name: '<b>Mei' });
    const { element } = show(FollowupReschedulerModalComponent, { contact, followupTask });
    expect(element.textContent).toContain(`with <b>Mei is planned ${words}.`);
  });

  it('calls a contact without a name by their address', () => {
    const contact = storeContact({ first_name: '', email: 'mei@example.com' });
    const { element } = show(FollowupReschedulerModalComponent, { contact, followupTask: storeTask() });
    // The hyphen in the expected text is the non-breaking one; a plain hyphen would not match.
    expect(element.textContent).toContain('follow‑up with mei@example.com is');
  });

  it('hands the notes the tags that an earlier visit has saved', () => {
    const modal = show(FollowupReschedulerModalComponent, { contact: storeContact(), followupTask: storeTask() });
    // The modal was rendered with a contact without tags, so the tags can reach the notes only
    // through the store.
    storeContact({ tags: ['spa day'] });
    modal.tap('Add note and tags');
    expect(open.mock.calls).toMatchObject([{ 1: { contact: { tags: ['spa day'] } } }]);
  });

  it('moves the follow-up to the chosen day', async () => {
    const modal = show(FollowupReschedulerModalComponent, { contact: storeContact(), followupTask: storeTask() });
    modal.tap('Tomorrow');
    modal.tap('Reschedule');
    expect(await modal.answer()).toMatchObject([['PATCH tasks', { date_assigned: inDays(1) }]]);
  });
});

describe('the scheduler', () => {
  it('leaves a type alone that was chosen', async () => {
    const contact = storeContact({ contact_type: ContactType.Not_Interested });
    const scheduler = show(FollowupSchedulerModalComponent, { contact, task: storeTask() });
    scheduler.instance.save();
    // A single entry means that no contact write goes out, so "not interested" stays as it was.
    expect(await scheduler.answer()).toMatchObject([['POST tasks', {}]]);
  });

  // The columns are the type of the finished task, the type the scheduler is asked for, and the
  // fields the new task must carry. The first two rows take the order over from the finished task;
  // the last gets its campaign from the input.
  it.each([
    [TaskType.Reconnect, TaskType.Reconnect, { task_type: 'reconnect', partner_order_id: 'o' }],
    [TaskType.CustomerCheckin, TaskType.CustomerCheckin, { task_type: 'customer_checkin', partner_order_id: 'o' }],
    [TaskType.Reorder, TaskType.TeamCareCheckin, { task_type: 'check_in' }],
    [TaskType.CampaignReachout, TaskType.CampaignFollowup, { task_type: 'campaign_follow_up', campaign_id: 'l' }],
  ])('after a %s, asked for a %s, saves %j', async (task_type, taskType, saved) => {
    const task = storeTask({ task_type, partner_order_id: 'o', completed: true });
    // Three rows expect no campaign, and for those the input stays undefined.
    const taskCampaignId = 'campaign_id' in saved ? saved.campaign_id : undefined;
    const modal = show(FollowupSchedulerModalComponent, { contact: storeContact(), task, taskType, taskCampaignId });
    // No day is preselected here, so saving is blocked until one is tapped.
    expect(modal.action().disabled).toBe(true);
    modal.tap('Tomorrow');
    modal.press();
    const added = { ...saved, contact_id: 'c', date_assigned: inDays(1) };
    expect(await modal.answer()).toMatchObject([['POST tasks', added]]);
  });

  // The last real choice wins, and "Back" alone doesn't undo it. After "Already done" and "Back",
  // choosing two weeks clears the completion; in the second row "Already done" replaces the two
  // weeks by today. Without a tap the task is saved for today.
  it.each([
    [['Already done', 'Back', 'In 2 weeks'], 14, undefined],
    [['In 2 weeks', 'Already done', 'Back'], 0, true],
    [['Already done', 'Back', 'Already done'], 0, true],
    [[], 0, undefined],
  ])('after %j dates the task %d days ahead, done: %s', async (taps, days, completed) => {
    const modal = show(ReachoutSchedulerModalComponent, { contact: storeContact() });
    taps.forEach(modal.tap);
    modal.press();
    const [[, task]] = await modal.answer();
    expect([task['date_assigned'], task['completed']]).toEqual([inDays(days), completed]);
  });
});

describe('snoozing', () => {
  // "nothing" matches no write, so that row lets the change through and expects one confirmation.
  it.each([
    ['nothing', 1],
    ['PATCH tasks', 0],
  ])('keeps the date through a refresh; refusing %s brings %d confirmations', async (refused, toasts) => {
    const modal = show(SnoozeTaskModalComponent, { taskID: storeTask().id });
    expect(modal.action().disabled).toBe(true);
    modal.tap('In 2 days');
    // A refresh arrives between choosing and saving and brings another timestamp. The day that was
    // tapped must survive it.
    storeTask({ notes: 'Refreshed', date_assigned_timestamp: 1 });
    modal.press();
    // The timestamp counts seconds, hence the division of the milliseconds by 1000. Both fields
    // have to move together.
    const moved = { date_assigned: inDays(2), date_assigned_timestamp: +inDays(2) / 1000 };
    expect(await modal.answer(refused)).toMatchObject([['PATCH tasks', moved]]);
    expect(TestBed.inject(ToastService).toasts()).toHaveLength(toasts);
  });
});

describe('adding a task', () => {
  // The last two columns say whether saving also turns the contact into a prospect and whether
  // "Maybe later" is offered.
  it.each([
    [ContactType.Prospect, 'follow_up', false, true],
    [ContactType.Customer, 'customer_checkin', false, false],
    [ContactType.Downline, 'reach_out', false, false],
    [ContactType.Not_Interested, 'reach_out', true, true],
  ])('for a %s makes a %s; becomes a prospect: %s', async (contact_type, task_type, becomesProspect, maybeLater) => {
    const modal = show(AddTaskModalComponent, { contact: storeContact({ contact_type }) });
    expect(modal.buttonNames().includes('Maybe later')).toBe(maybeLater);
    modal.press();
    // For contacts that keep their type the spread adds nothing, so an unexpected contact write
    // would make the list too long.
    expect(await modal.answer()).toMatchObject([
      ...(becomesProspect ? [['PATCH contacts', { contact_type: 'prospect' }]] : []),
      ['POST tasks', { task_type, contact_id: 'c', date_assigned: NOW }],
    ]);
  });

  it('that was already done goes on to the next one, also after a refusal', async () => {
    const contact = storeContact({ contact_type: ContactType.No_Contact_Type });
    const modal = show(AddTaskModalComponent, { contact });
    modal.tap('Already done');
    modal.press();
    // The refusal must leave the choice "Already done" in place, since the next press is expected
    // to send the completed task again.
    await modal.answer('POST tasks');
    modal.press();
    const done = { task_type: 'reach_out', completed: true, date_completed: dayjs(NOW).format() };
    expect(await modal.answer()).toMatchObject([['POST tasks', done]]);

    // Once the finished task is saved, the same modal asks for the next one. It can't be already
    // done as well, and it needs a day before it can be saved.
    expect(modal.buttonNames()).not.toContain('Already done');
    expect(modal.action().disabled).toBe(true);
    modal.tap('Tomorrow');
    modal.press();
    await modal.answer();
    // Nothing opens after the first save; the one call comes after the second and carries both the
    // finished task and its follow-up.
    expect(open.mock.calls).toMatchObject([
      { 1: { task: done, followupTask: { task_type: 'follow_up', date_assigned: inDays(1) } } },
    ]);
  });

  it('"maybe later" changes the contact and adds nothing', async () => {
    const modal = show(AddTaskModalComponent, { contact: storeContact() });
    modal.tap('Maybe later');
    expect(await modal.answer()).toMatchObject([['PATCH contacts', { contact_type: 'maybe_later' }]]);
  });
});
