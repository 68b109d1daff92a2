import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Action, Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Content } from '@marlo/core/classes/content/content';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerOrder, PartnerProductOrder } from '@marlo/core/classes/orders/partner-order';
import { PartnerProduct } from '@marlo/core/classes/orders/partner-product';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TaskOrders } from '@marlo/core/components/tasks/task-orders';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { ContentType } from '@marlo/core/constants/content-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { AddContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllContentsSuccess } from '@marlo/core/store/actions/contents.actions';
import { LoadAllPartnerOrdersSuccess } from '@marlo/core/store/actions/partner-orders.actions';
import { LoadAllPartnerProductsSuccess } from '@marlo/core/store/actions/partner-products.actions';
import { AddTaskSuccess, DeleteTaskSuccess } from '@marlo/core/store/actions/tasks.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { render } from '../../../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../../../src/testing/store';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { ToastService } from '../../../common/toast/toast.service';
import { CompleteCustomerCareTaskModalComponent } from '../marlo-complete-customer-care-task-modal/marlo-complete-customer-care-task-modal.component';
import { TaskOrdersCardComponent } from '../task-orders-card/task-orders-card.component';
import { TaskActionsModalComponent } from './task-actions-modal.component';

const contact = new Contact({ id: 'c', first_name: '<b>Mei', contact_type: ContactType.Prospect });
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const modals = { open: vi.fn(), confirm: vi.fn(), dismissUntilMilestone: vi.fn() };
let saved: Task[];

function stored(values: Values<Task>): Task {
  const task = new Task({ id: 't', contact_id: 'c', task_type: TaskType.Followup, ...values });
  dispatch(new AddTaskSuccess(task));
  return task;
}

function signIn(values: Values<MarloUser> = {}): void {
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel', ...values })));
}

beforeEach(() => {
  Object.values(modals).forEach(mock => mock.mockReset());
  modals.open.mockResolvedValue(undefined);
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modals }],
  });
  saved = [];
  vi.spyOn(TestBed.inject(TasksFacade), 'updateTask').mockImplementation(async task => {
    saved.push(task);
    dispatch(new AddTaskSuccess(task));
    return { ok: true, value: task };
  });
  signIn();
  dispatch(new AddContactSuccess(contact));
});

describe('the task actions', () => {
  it.each([
    [TaskType.Reachout, 'aubrel', 'CompleteTaskModalComponent', {}],
    [TaskType.Checkin, 'aubrel', 'AddNoteTagsModalComponent', {}],
    [TaskType.Checkin, 'vessaline', 'CompleteCustomerCareTaskModalComponent', {}],
    [
      TaskType.CampaignReachout,
      'aubrel',
      'FollowupSchedulerModalComponent',
      { taskType: TaskType.CampaignFollowup, taskCampaignId: 'spring' },
    ],
  ])('complete the newest record of a %s at %s once, and hand it to %s', async (task_type, partner_mlm, next, more) => {
    signIn({ partner_mlm });
    const { tap } = render(TaskActionsModalComponent, { task: stored({ task_type }) });
    stored({ task_type, campaign_id: 'spring', date_assigned: '2027-03-01' });
    tap('Complete');
    tap('Complete');

    expect(saved).toMatchObject([{ completed: true, date_assigned: '2027-03-01' }]);
    const [[load, inputs]] = modals.open.mock.calls;
    expect((await load()).name).toContain(next);
    expect(inputs).toEqual({ task: saved[0], contact, ...more });
  });

  it('close when their task is deleted', () => {
    const task = stored({});
    const { act, instance } = render(TaskActionsModalComponent, { task });
    const close = vi.spyOn(instance, 'close');
    act(() => stored({ notes: 'Changed' }));
    expect(close).not.toHaveBeenCalled();

    act(() => dispatch(new DeleteTaskSuccess(task)));
    expect(close).toHaveBeenCalledOnce();
  });

  it.each([{ task_type: TaskType.SolutionTool }, { contact_id: 'gone' }])(
    'only close after completing %j',
    async values => {
      const { tap, instance } = render(TaskActionsModalComponent, { task: stored(values) });
      const close = vi.spyOn(instance, 'close');
      tap('Complete');
      await vi.waitFor(() => expect(close).toHaveBeenCalled());
      expect([saved.length, modals.open.mock.calls]).toEqual([1, []]);
    },
  );

  it('undo, and the second tap of a double tap does not complete again', () => {
    const task = stored({ completed: true, last_communication_method: 'sms' });
    const { tap } = render(TaskActionsModalComponent, { task });
    tap('Undo');
    tap('Complete');
    expect(saved).toMatchObject([{ completed: false, is_pending: true }]);
  });

  it('remove a completed task without asking', () => {
    render(TaskActionsModalComponent, { task: stored({ completed: true }) }).tap('Remove');
    expect(saved).toMatchObject([{ completed: true, removed_completed: true }]);
    expect(modals.confirm).not.toHaveBeenCalled();
  });

  it('remove an open task only after a yes, and then offer nothing more for it', async () => {
    const { instance, fixture, buttonNames } = render(TaskActionsModalComponent, { task: stored({}) });
    await instance.presentRemoveConfirm();
    expect(saved).toEqual([]);

    modals.confirm.mockResolvedValue(true);
    await instance.presentRemoveConfirm();
    fixture.detectChanges();
    expect(saved).toMatchObject([{ skipped: true }]);
    expect(buttonNames()).not.toContain('Complete');
    expect(modals.open).not.toHaveBeenCalled();
  });

  it('keep what another device completes during the question', async () => {
    const { instance } = render(TaskActionsModalComponent, { task: stored({}) });
    modals.confirm.mockImplementation(async () => !!stored({ completed: true }));
    await instance.presentRemoveConfirm();
    expect(saved).toMatchObject([{ completed: true, removed_completed: true }]);
    expect(saved[0].skipped).toBeFalsy();
  });

  it.each([
    ['Wants mint Skipped: maybe_later', ['Wants mint']],
    [' Übersprungen: upline', []],
    ['maybe_later', ['maybe_later']],
  ])('show of the note "%s" on a removed reach-out %j', (notes, shown) => {
    const task = stored({ task_type: TaskType.Reachout, skipped: true, notes });
    expect(render(TaskActionsModalComponent, { task }).texts('.note')).toEqual(shown);
  });

  it('offer no channel where the country forbids contacting prospects', () => {
    signIn({ country: 'Japan' });
    const { all, texts } = render(TaskActionsModalComponent, { task: stored({ last_communication_method: 'sms' }) });
    expect(texts('.do-not-contact')).toEqual(['<b>Mei has asked not to be contacted.']);
    expect(all('.contact, task-communication-label-mobile button:not([aria-disabled])')).toEqual([]);
  });
});

describe('a back-office order behind a task', () => {
  function storeOrder(lineCount: number): Task {
    const line = new PartnerProductOrder({ partner_product_id: 'serum' });
    const partnerproductorders = Array.from({ length: lineCount }, () => line);
    dispatch(new LoadAllPartnerOrdersSuccess([new PartnerOrder({ id: 'o', contact_id: 'c', partnerproductorders })]));
    return stored({ task_type: TaskType.BoxOpening, partner_order_id: 'o' });
  }

  it('unfolds from four lines on', () => {
    const task = signal(storeOrder(3));
    const orders = TestBed.runInInjectionContext(() => new TaskOrders(task));
    const { act, all, element, tap } = render(TaskOrdersCardComponent, { orders });
    expect(all('[aria-expanded]')).toEqual([]);

    act(() => storeOrder(4));
    tap('+1 more item');
    expect(all('.lines--expanded')).toHaveLength(1);
    act(() => element.click());
    expect(all('.lines--expanded')).toEqual([]);
  });

  it("names its customer's business centre, also without lines", () => {
    dispatch(new AddContactSuccess(new Contact({ ...contact, partner_data: { businessCentre: { name: 'Leeds' } } })));
    const { texts } = render(TaskActionsModalComponent, { task: storeOrder(0) });
    expect(texts('task-orders-card')).toEqual(['Business centre: Leeds']);
  });

  it('brings the content that shares a tag with its products', () => {
    const { suggestions } = render(TaskActionsModalComponent, { task: storeOrder(1) }).instance;
    dispatch(
      new LoadAllContentsSuccess([
        new Content({ id: 1, content_type: ContentType.UserContent, name: 'Glow', tags: ['skin'] }),
      ]),
    );
    expect(suggestions.suggestedContent()).toBeUndefined();

    dispatch(new LoadAllPartnerProductsSuccess([new PartnerProduct({ id: 'serum', tags: ['skin'] })]));
    expect(suggestions.suggestedContent()?.name).toBe('Glow');
  });
});

describe('the completion of a customer’s task', () => {
  it.each([
    ['order', ['open', 't'], ['open']],
    [undefined, [], []],
  ])('of %s shows %j, and a new order skips only %j, until that has arrived', async (id, tasks, open) => {
    const task = stored({ user_order_id: id, completed: true });
    stored({ id: 'open', user_order_id: id });
    stored({ id: 'skipped', user_order_id: id, skipped: true });
    stored({ id: 'of the new order', user_order_id: 'new' });
    const { fixture, instance, all } = render(CompleteCustomerCareTaskModalComponent, { task, contact });
    const idsOf = (records: readonly Task[]) => records.map(record => record.id).sort();
    expect(idsOf(instance.userOrderTasks())).toEqual(tasks);
    expect(all('avatar-text b')).toEqual([]);
    // long after it has closed
    fixture.destroy();
    const write = vi.spyOn(TestBed.inject(TasksFacade), 'updateTask').mockResolvedValueOnce({ ok: false, error: 400 });
    instance.userOrderAdded.emit(new UserOrder({ id: 'new' }));
    const { toasts } = TestBed.inject(ToastService);
    if (open.length) {
      await vi.waitUntil(() => toasts().length);
      toasts()[0].buttons[0].handler?.();
    }
    await vi.waitFor(() => expect(saved).toMatchObject(open.map(id => ({ id, skipped: true }))));
    expect(idsOf(write.mock.calls.map(([sent]) => sent))).toEqual([...open, ...open]);
  });
});
