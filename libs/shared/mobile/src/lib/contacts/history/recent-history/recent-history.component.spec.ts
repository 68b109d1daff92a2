import { Type } from '@angular/core';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Campaign } from '@marlo/core/classes/tasks/campaign';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { ContactContent } from '@marlo/core/classes/contacts/contact-content';
import { ContactHistoryItem } from '@marlo/core/classes/contacts/contact-history-item';
import { ContactNote } from '@marlo/core/classes/contacts/contact-note';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { SentSample } from '@marlo/core/classes/contacts/sent-sample';
import { SolutionToolResult } from '@marlo/core/classes/contacts/solution-tool-result';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { fieldsOf } from '@marlo/core/components/contacts/history/history-kinds';
import { ContentType } from '@marlo/core/constants/content-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { LoadAllCampaignsSuccess } from '@marlo/core/store/actions/campaigns.actions';
import { LoadAllContactContentsSuccess } from '@marlo/core/store/actions/contact-contents.actions';
import { AddContactNoteSuccess, LoadAllContactNotesSuccess } from '@marlo/core/store/actions/contact-notes.actions';
import { LoadAllPartnerOrdersSuccess } from '@marlo/core/store/actions/partner-orders.actions';
import { LoadAllSampleProductsSuccess } from '@marlo/core/store/actions/sample-products.actions';
import { LoadAllTasksSuccess, UpdateTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { AddUserOrderSuccess, LoadAllUserOrdersSuccess } from '@marlo/core/store/actions/user-orders.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { TasksEffect } from '@marlo/core/store/effects/tasks.effects';
import { UserOrdersEffects } from '@marlo/core/store/effects/user-orders.effects';
import { selectEntitiesTask } from '@marlo/core/store/selectors/tasks.selectors';
import { PartnerBusinessFacade } from '@marlo/core/store/facades/partner-business.facade';
import { dayStart } from '@marlo/core/utils/calendar-day';
import { Action, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { answerWrites } from '../../../../../../../../src/testing/writes';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { RecentHistoryItemComponent } from '../recent-history-item/recent-history-item.component';
import { RecentHistoryComponent } from './recent-history.component';

const contact = new Contact({ id: 'ann' });
const days = (count: number) => new Date(Date.now() + count * 86_400_000).toISOString();
const task = (id: string, values: Partial<Task> = {}) =>
  new Task({ id, contact_id: 'ann', task_type: TaskType.Followup, date_assigned: days(-1), ...values });
const share = (content_type: ContentType) => new ContactContent({ id: 1, content_type });
const ids = (items: ContactHistoryItem[]) => items.map(item => fieldsOf(item).id);
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const signIn = (values: Partial<MarloUser> = {}) =>
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel', ...values })));

const modalService = { open: vi.fn() };

function setUp(effects: Type<unknown>[] = []): void {
  TestBed.resetTestingModule().configureTestingModule({
    providers: [provideWholeStore(effects), { provide: MarloModalService, useValue: modalService }],
  });
  signIn();
}

beforeEach(() => setUp());

describe("a contact's timeline", () => {
  it('has what is still to do above what has happened, each newest first', () => {
    [
      task('overdue', { date_expired: days(1) }),
      task('last day', { date_assigned: days(-0.5), date_expired: new Date(dayStart()).toISOString() }),
      task('next week', { date_assigned: days(7) }),
      task('expired', { date_expired: days(-1) }),
      task('skipped', { skipped: true }),
      task('lesson', { task_type: TaskType.Learning }),
      task('lesson done', { task_type: TaskType.Learning, completed: true, date_completed: days(-3) }),
      task('team', { task_type: TaskType.TeamCareCheckin, date_assigned: days(2) }),
      task("another's", { contact_id: 'bob' }),
    ].forEach(record => dispatch(new UpdateTaskSuccess(record)));
    dispatch(new AddContactNoteSuccess(new ContactNote({ id: 'note', contact_id: 'ann', created: days(-2) })));
    dispatch(new AddContactNoteSuccess(new ContactNote({ id: 'undated', contact_id: 'ann' })));
    const { instance, set } = render(RecentHistoryComponent, { contact });
    expect(ids(instance.scheduledActivity)).toEqual(['next week', 'last day', 'overdue']);
    expect(ids(instance.pastActivity)).toEqual(['note', 'lesson done']);

    signIn({ has_team_care_feature: true });
    dispatch(new UpdateTaskSuccess(task('overdue', { completed: true, date_completed: days(-0.1) })));
    expect(ids(instance.scheduledActivity)).toEqual(['next week', 'team', 'last day']);
    expect(ids(instance.pastActivity)).toEqual(['overdue', 'note', 'lesson done']);

    set({ contact: new Contact({ id: 'bob' }) });
    expect(ids(instance.contactHistoryItems())).toEqual(["another's"]);
  });

  it('keeps what the user has written on a task that was never done, and says so', () => {
    [
      task('skipped', { skipped: true, date_skipped: days(-2), date_assigned: days(7), notes: 'Wants vanilla' }),
      task('expired', { date_expired: days(-3), date_assigned: days(-4), notes: 'Not rose' }),
      task('removed', { skipped: true, date_assigned: days(-5), notes: 'Ask: mint Hoppet over: maybe_later' }),
      task('own words', { skipped: true, date_assigned: days(-5.5), notes: 'Belongs to: upline' }),
      ...['Skipped', ' Skipped', ' Hoppet over', ' Đã bỏ qua', ' スキップ済み'].map(word =>
        task(word, { skipped: true, notes: `${word}: not_interested` }),
      ),
      task('blank', { skipped: true, notes: ' ' }),
      task('done', { completed: true, date_completed: days(-6), notes: 'Called' }),
    ].forEach(record => dispatch(new UpdateTaskSuccess(record)));
    const { instance, texts } = render(RecentHistoryComponent, { contact });
    expect([ids(instance.scheduledActivity), ids(instance.pastActivity)]).toEqual([
      [],
      ['skipped', 'expired', 'removed', 'own words', 'done'],
    ]);
    expect(texts('.note')).toEqual(['Wants vanilla', 'Not rose', 'Ask: mint', 'Belongs to: upline', 'Called']);
    expect(texts('.facts span:not(:first-child)')).toEqual(Array(4).fill('Not done'));
  });

  it('goes by the moment, in whatever time zone the date is written', () => {
    const note = new ContactNote({ id: 'note at 3', contact_id: 'ann', created: '2026-03-02T03:00:00Z' });
    const call = task('call at 4', { completed: true, date_completed: '2026-03-01T20:00:00-08:00' });
    dispatch(new AddContactNoteSuccess(note));
    dispatch(new UpdateTaskSuccess(call));
    expect(ids(render(RecentHistoryComponent, { contact }).instance.pastActivity)).toEqual(['call at 4', 'note at 3']);
  });

  it('says that nothing has happened once all records are in', () => {
    const { act, element } = render(RecentHistoryComponent, { contact });
    const isEmpty = () => element.textContent.includes('Nothing has happened yet');
    [LoadAllTasksSuccess, LoadAllContactNotesSuccess, LoadAllUserOrdersSuccess, LoadAllPartnerOrdersSuccess].forEach(
      Success => act(() => dispatch(new Success([]))),
    );
    expect(isEmpty()).toBe(false);
    act(() => dispatch(new LoadAllContactContentsSuccess([])));
    expect(isEmpty()).toBe(true);
  });

  it('knows that a note has been written, also where the phone’s clock is behind the back end’s', () => {
    dispatch(new AddContactNoteSuccess(new ContactNote({ id: 'new', contact_id: 'ann', created: days(0.1) })));
    const { instance, all } = render(RecentHistoryComponent, { contact });
    expect([ids(instance.scheduledActivity), ids(instance.pastActivity)]).toEqual([[], ['new']]);
    expect(all('.scheduled')).toHaveLength(0);
  });

  it.each([
    ['vq', ['Cream', 'Cream']],
    ['aubrel', []],
  ])("shows a user of %s the solution tool's results %j, and asks for none", (partner_mlm, names) => {
    const product_recommendations = [{ name: 'Cream' }, { name: 'Cream' }];
    const data = ['ann', 'bob'].map(id => ({ id, contact: { id }, date_started: days(-1), product_recommendations }));
    vi.spyOn(TestBed.inject(PartnerBusinessFacade), 'reportData$').mockReturnValue(of({ data }) as never);
    signIn({ partner_mlm });
    const { act, all, texts } = render(RecentHistoryComponent, { contact });
    act(() => all('button.title').forEach(title => title.click()));
    expect(texts('solution-tool-result-details li')).toEqual(names);
    TestBed.inject(HttpTestingController).verify();
  });
});

describe('deleting a recorded order', () => {
  it.each([
    ['DELETE tasks', ['DELETE tasks', 'PATCH tasks'], ['DELETE tasks', 'DELETE user-orders']],
    ['DELETE user-orders', ['DELETE tasks', 'PATCH tasks', 'DELETE user-orders'], ['DELETE user-orders']],
  ])(
    'takes its tasks first, but for what was written on them, and with "%s" refused leaves it there to try again',
    async (refused, first, second) => {
      setUp([TasksEffect, UserOrdersEffects]);
      dispatch(new UpdateTaskSuccess(task('its task', { user_order_id: 'order' })));
      dispatch(new UpdateTaskSuccess(task('noted on', { user_order_id: 'order', notes: 'Wants vanilla' })));
      dispatch(new UpdateTaskSuccess(task('done for it', { user_order_id: 'order', completed: true })));
      dispatch(new AddUserOrderSuccess(new UserOrder({ id: 'order', contact_id: 'ann', order_date: days(-3) })));
      const { all, fixture } = render(RecentHistoryComponent, { contact });
      const orders = () => {
        fixture.detectChanges();
        return all('[aria-label="Edit order"]').length;
      };
      const tapTwice = async (...refusals: string[]) => {
        const button = all('li:has([aria-label="Edit order"]) [aria-label=Delete]')[0];
        button.click();
        button.click();
        expect(orders()).toBe(0);
        return (await answerWrites(...refusals)).map(([call]) => call);
      };
      expect([await tapTwice(refused), orders()]).toEqual([first, 1]);
      expect([await tapTwice(), orders()]).toEqual([second, 0]);
    },
  );
});

it('stores a note that was refused while its editor was open again, also if nothing more was typed', async () => {
  setUp([TasksEffect]);
  dispatch(new UpdateTaskSuccess(task('call', { notes: 'Old' })));
  const shown = () => TestBed.inject(Store).selectSignal(selectEntitiesTask)()['call']!;
  const { instance, fixture } = render(RecentHistoryItemComponent, { contactHistoryItem: shown() });
  void instance.saveNote('New');
  const opened = shown();
  await answerWrites('PATCH tasks');
  fixture.componentRef.setInput('contactHistoryItem', shown());
  void instance.saveNote('New', opened);
  expect(await answerWrites()).toEqual([['PATCH tasks', { id: 'call', notes: 'New' }]]);
});

describe('an entry of the timeline', () => {
  const show = (contactHistoryItem: ContactHistoryItem) => render(RecentHistoryItemComponent, { contactHistoryItem });
  const hear = () => {
    const spy = vi.spyOn(TestBed.inject(Store), 'dispatch');
    return () => spy.mock.calls.map(([action]) => action as unknown as Action);
  };

  it.each([
    [task('open'), 'Follow-up', ['Add note', 'Delete']],
    [task('done', { completed: true, notes: 'Called' }), 'Follow-up', ['Edit note']],
    [task('new', { task_type: 'of_tomorrow' as TaskType, completed: true }), 'Task', ['Add note']],
    [new PartnerOrder({ order_number: '7' }), 'Order: 7', ['Add note']],
    [new PartnerOrder({ status: 'returned' }), 'Refund', ['Add note']],
    [new ContactNote({ notes: 'Hi' }), 'Note', ['Edit note', 'Delete']],
    [share(ContentType.TeamContent), 'Content', ['Add note', 'Delete']],
    [share(ContentType.SharedCartContent), 'Shared cart', ['Add note']],
    [new SentSample({}), 'Samples:', ['Delete']],
    [new SolutionToolResult({}), 'Solution tool results:', []],
  ])('has its title and controls (%#)', (record, title, controls) => {
    const { texts, all } = show(record);
    expect(texts('.title')).toEqual([title]);
    expect(all('.controls button').map(button => button.getAttribute('aria-label'))).toEqual(controls);
  });

  it.each([
    [task('open'), 'UPDATE_TASK'],
    [new PartnerOrder({ id: 'order' }), 'UPDATE_PARTNER_ORDER'],
    [new UserOrder({ id: 'order' }), 'UPDATE_USER_ORDER'],
    [new ContactNote({ id: 'note' }), 'UPDATE_CONTACT_NOTE'],
    [share(ContentType.SharedCartContent), 'UPDATE_CONTACT_CONTENT'],
  ])('saves a note on a copy, and nothing after a cancel (%#)', async (record, type) => {
    const { tap } = show(record);
    const heard = hear();
    modalService.open.mockResolvedValueOnce({ cancelled: true }).mockResolvedValueOnce({ note: 'Typed' });
    tap('Add note');
    tap('Add note');
    await vi.waitFor(() => expect(heard()).toHaveLength(1));
    expect(heard()[0].type).toContain(type);
    expect(Object.values(heard()[0])).toContainEqual(expect.objectContaining({ notes: 'Typed' }));
    expect(fieldsOf(record).notes).toBeUndefined();
  });

  it('can be emptied of its note', async () => {
    const { tap } = show(task('done', { completed: true, notes: 'Called' }));
    const heard = hear();
    modalService.open.mockResolvedValueOnce({ note: '' });
    tap('Edit note');
    await vi.waitFor(() => expect(heard()).toMatchObject([{ task: { id: 'done', notes: '' } }]));
  });

  it('calls a list deleted only once the lists are in', () => {
    const { act, texts } = show(task('of a list', { campaign_id: 'gone' }));
    expect(texts('.title')).toEqual(['Follow-up']);
    act(() => dispatch(new LoadAllCampaignsSuccess([])));
    expect(texts('.title')).toEqual(['Custom List - Deleted']);
    act(() => dispatch(new LoadAllCampaignsSuccess([new Campaign({ id: 'gone', name: '' })])));
    expect(texts('.title')).toEqual(['Follow-up']);
  });

  it.each([
    [['gone', 'b', 'c'], 'UPDATE', ['b', 'c']],
    [['gone'], 'DELETE', []],
  ])('takes a product that the firm no longer offers off the samples %j', (sample_ids, verb, left) => {
    const sample_products = sample_ids.map(id => (id === 'gone' ? undefined : { id, name: id }));
    dispatch(new LoadAllSampleProductsSuccess([]));
    const { tap, act, all } = show(new SentSample({ id: 'sample', sample_ids, sample_products } as never));
    act(() => all('button.title')[0].click());
    const heard = hear();
    tap('Remove No longer offered');
    expect(heard()).toEqual([{ type: expect.stringContaining(verb), sentSample: { id: 'sample', sample_ids: left } }]);
  });
});
