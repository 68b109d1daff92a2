import { EventEmitter } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerProduct } from '@marlo/core/classes/orders/partner-product';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder, UserProduct } from '@marlo/core/classes/orders/user-order';
import { ContactType } from '@marlo/core/constants/contacts/contact-types';
import { TaskType } from '@marlo/core/constants/task-types';
import { UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { AddUserProductSuccess } from '@marlo/core/store/actions/user-products.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { PartnerProductsFacade } from '@marlo/core/store/facades/partner-products.facade';
import { TasksFacade } from '@marlo/core/store/facades/tasks.facade';
import { UserOrdersFacade } from '@marlo/core/store/facades/user-orders.facade';
import { UserProductsFacade } from '@marlo/core/store/facades/user-products.facade';
import { Action, Store } from '@ngrx/store';
import { of } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { AddOrderModalComponent } from './marlo-add-order-modal/marlo-add-order-modal.component';
import { CompleteOrderModalComponent } from './marlo-complete-order-modal/marlo-complete-order-modal.component';
import { EditOrderModalComponent } from './marlo-edit-order-modal/marlo-edit-order-modal.component';
import { ProductsEditorModalComponent } from './marlo-products-editor-modal/marlo-products-editor-modal.component';

const contact = new Contact({ id: 'ann', first_name: '<b>Ann', contact_type: ContactType.Prospect, tags: ['vip'] });
const modalService = { open: vi.fn(), dismissUntilMilestone: vi.fn() };
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const settle = () => new Promise(resolve => setTimeout(resolve));
const accept = async <T>(value: T) => ({ ok: true as const, value });
const asSent = (record: unknown) => JSON.parse(JSON.stringify(record));

beforeEach(() => {
  vi.clearAllMocks();
  const catalogue = { selectAllPartnerProducts$: of([new PartnerProduct({ id: 'p', name: 'Shine spray' })]) };
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: modalService },
      { provide: PartnerProductsFacade, useValue: catalogue },
    ],
  });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'vessaline' })));
});

describe('the date and rhythm of an order', () => {
  function add(inputs: object) {
    const addUserOrder = vi.spyOn(TestBed.inject(UserOrdersFacade), 'addUserOrder').mockImplementation(accept);
    const updateContact = vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockImplementation(accept);
    const view = render(AddOrderModalComponent, { ...inputs });
    view.act(() => view.instance.orderDate.set(new Date(2026, 2, 9)));
    return { ...view, addUserOrder, updateContact };
  }

  it.each([{}, { contact }])('are not saved without a contact or a rhythm (%#)', inputs => {
    const { instance, addUserOrder, updateContact } = add(inputs);
    instance.orderFrequency.set('contact' in inputs ? undefined : ('weekly' as never));
    instance.save();
    expect(addUserOrder).not.toHaveBeenCalled();
    expect(updateContact).not.toHaveBeenCalled();
  });

  it('make one order, and a customer of the contact as they are stored by then', async () => {
    const userOrderAdded = new EventEmitter<UserOrder>();
    const heard = vi.spyOn(userOrderAdded, 'emit');
    const { instance, tap, addUserOrder, updateContact } = add({ contact, userOrderAdded });
    tap('Once a year');
    dispatch(new UpdateContactSuccess(new Contact({ ...contact, last_name: 'Lee' })));
    instance.save();
    instance.save();
    await settle();
    instance.save();

    const order_date = new Date(2026, 2, 9).toISOString();
    expect(addUserOrder.mock.calls).toMatchObject([
      [{ contact_id: 'ann', order_date, estimated_next_order: 'twelve_months' }],
    ]);
    expect(updateContact.mock.calls).toMatchObject([[{ last_name: 'Lee', contact_type: 'non_integrated_customer' }]]);
    expect(heard).toHaveBeenCalledOnce();
    expect(modalService.open).toHaveBeenCalledOnce();
  });

  it('leave a team member in the team', async () => {
    const { instance, addUserOrder, updateContact } = add({
      contact: new Contact({ ...contact, contact_type: ContactType.Non_Integrated_Downline }),
    });
    instance.orderFrequency.set('weekly' as never);
    instance.save();
    await settle();
    expect([addUserOrder.mock.calls.length, updateContact.mock.calls.length]).toEqual([1, 0]);
  });

  it('are saved beside the new type: a refusal of one keeps the other back at no try', async () => {
    const { instance, addUserOrder, updateContact } = add({ contact });
    const refusal = { ok: false as const, error: new Error() };
    instance.orderFrequency.set('weekly' as never);
    const save = async () => {
      instance.save();
      await settle();
      return [updateContact.mock.calls.length, addUserOrder.mock.calls.length, modalService.open.mock.calls.length];
    };
    addUserOrder.mockResolvedValueOnce(refusal);
    expect(await save()).toEqual([1, 1, 0]);
    updateContact.mockResolvedValueOnce(refusal);
    expect(await save()).toEqual([2, 2, 1]);
  });

  it('send only what was picked when the order is edited', () => {
    const update = vi.spyOn(TestBed.inject(UserOrdersFacade), 'updateUserOrder').mockImplementation(accept);
    const userOrder = new UserOrder({ id: 'o', order_date: '2026-01-01', user_products: ['a'] });
    const { tap, texts } = render(EditOrderModalComponent, { contact, userOrder });
    expect(texts('h1')).toEqual(['Edit the order for <b>Ann']);
    tap('Every week');
    tap('Next');
    const sent = asSent(update.mock.calls[0][0]);
    expect(sent).toMatchObject({ id: 'o', estimated_next_order: 'weekly', user_products: ['a'] });
    expect(sent).not.toHaveProperty('order_date');
  });
});

describe('the products of an order', () => {
  const created = (id: string, name: string) => dispatch(new AddUserProductSuccess(new UserProduct({ id, name })));

  function show(order: Partial<UserOrder>) {
    Object.entries({ a: 'Shampoo', b: 'shower gel', c: 'Hairbrush' }).forEach(([id, name]) => created(id, name));
    const update = vi.spyOn(TestBed.inject(UserOrdersFacade), 'updateUserOrder').mockImplementation(accept);
    const create = vi.spyOn(TestBed.inject(UserProductsFacade), 'addUserProduct');
    const view = render(ProductsEditorModalComponent, { contact, userOrder: new UserOrder({ id: 'o', ...order }) });
    const [field] = view.all<HTMLInputElement>('input');
    return {
      ...view,
      update,
      create,
      field,
      rows: () => view.texts('.component__products button'),
      enter: () => view.act(() => field.form!.dispatchEvent(new Event('submit'))),
      type: (value: string) => view.act(() => Object.assign(field, { value }).dispatchEvent(new Event('input'))),
    };
  }

  it.each([
    [[], 'SH ', ['Shampoo', 'shower gel', 'Shine spray']],
    [['a'], 'sh', ['shower gel', 'Shine spray']],
    [[], 'shampoos', []],
    [[], ' ', []],
    [[], '', []],
  ])('beside %j, "%s" suggests %j', (user_products, text, expected) => {
    const { type, texts } = show({ user_products });
    type(text);
    expect(texts('button.component__search')).toEqual(expected);
  });

  it('creates a typed one once, keeps the text after a refusal, and takes none that was created elsewhere', async () => {
    const { type, enter, create, rows, field, fixture } = show({ user_products: ['a'] });
    create.mockReturnValueOnce(settle().then(() => ({ ok: false, error: new Error() })));
    create.mockResolvedValueOnce({ ok: true, value: new UserProduct({ id: 'n', name: 'Soap' }) });
    type('shampoo');
    enter();
    type('Soap');
    enter();
    enter();
    created('x', 'For another customer');
    await settle();
    expect([create.mock.calls.length, field.value]).toEqual([1, 'Soap']);

    enter();
    await settle();
    fixture.detectChanges();
    await settle();
    expect([rows(), field.value]).toEqual([['Soap', 'Shampoo'], '']);
  });

  it('offers all that bear one name, and takes a typed name for a new one', () => {
    ['t1', 't2'].forEach(id => created(id, 'Tea'));
    const { type, enter, texts, create } = show({});
    type('tea');
    expect(texts('button.component__search')).toEqual(['Tea', 'Tea']);
    enter();
    expect(create.mock.calls).toMatchObject([[{ name: 'tea' }]]);
  });

  it('takes a typed one that was not added yet, and goes on once it is created', async () => {
    const { type, act, all, fixture, create, update } = show({ user_products: ['a'] });
    create.mockReturnValueOnce(settle().then(() => ({ ok: false, error: new Error() })));
    create.mockImplementationOnce(async () => {
      await settle();
      created('n', 'Soap');
      return { ok: true, value: new UserProduct({ id: 'n', name: 'Soap' }) };
    });
    type('Soap');
    const next = all('button').find(({ textContent }) => textContent?.includes('Next'))!;
    const tapTwice = () => act(() => [next.click(), next.click()]);
    tapTwice();
    await settle();
    await settle();
    fixture.detectChanges();
    expect([create.mock.calls.length, update.mock.calls]).toEqual([1, []]);
    tapTwice();
    await settle();
    await settle();
    expect(create.mock.calls).toMatchObject([[{ name: 'Soap' }], [{ name: 'Soap' }]]);
    expect(update.mock.calls).toMatchObject([[{ user_products: ['n', 'a'] }]]);
    expect(modalService.open).toHaveBeenCalledOnce();
  });

  it('saves each into its list, and keeps those that the phone does not know', async () => {
    const order = { id: 'o', user_products: ['a', 'gone', 'b'], partner_products: ['p', 'late'] };
    const { tap, type, rows, update, instance } = show(order);
    expect(rows()).toEqual(['Shampoo', 'shower gel', 'Shine spray']);
    tap('Remove shower gel');
    type('h');
    tap('Hairbrush');
    instance.save();
    instance.save();
    expect(modalService.open).not.toHaveBeenCalled();
    await settle();

    const saved = { user_products: ['c', 'a', 'gone'], partner_products: ['p', 'late'] };
    expect(update.mock.calls).toMatchObject([[saved]]);
    expect(modalService.open.mock.calls).toMatchObject([[expect.anything(), { userOrder: saved }]]);
  });

  it('saves that there are none, and goes on at once', async () => {
    const { tap, update } = show({ user_products: ['a'] });
    update.mockReturnValue(new Promise(() => {}));
    tap('Remove Shampoo');
    tap('Next');
    tap('Next');
    await settle();
    expect(update.mock.calls).toMatchObject([[{ user_products: [], partner_products: [] }]]);
    expect(modalService.open).toHaveBeenCalledOnce();
  });
});

describe("the note on an order's task", () => {
  const task = new Task({ id: 't', task_type: TaskType.Followup, notes: 'earlier' });

  it.each([
    ['', task, 'earlier', []],
    ['Called', task, 'earlier\nCalled', []],
    ['Called', contact, 'earlier', [[{ contact_id: 'ann', notes: 'Called' }]]],
  ])(
    'goes where the user has chosen, once, and after a refusal too (%#)',
    async (note, target, notes, contactNotes) => {
      const updateTask = vi.spyOn(TestBed.inject(TasksFacade), 'updateTask').mockImplementation(accept);
      const updateContact = vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact').mockImplementation(accept);
      const addContactNote = vi.spyOn(TestBed.inject(ContactsFacade), 'addContactNote').mockImplementation(accept);
      const { instance, tap } = render(CompleteOrderModalComponent, { task, contact });
      instance.note.set(note);
      instance.updateNoteAttachedType(target);
      instance.updateTags(['vip', 'yoga']);
      updateContact.mockResolvedValueOnce({ ok: false, error: new Error() });
      tap('Save');
      await settle();
      expect(modalService.dismissUntilMilestone).not.toHaveBeenCalled();
      expect(addContactNote.mock.calls).toMatchObject(contactNotes);
      tap('Save');
      tap('Save');
      await settle();

      const tags = ['vip', 'yoga'];
      expect(updateContact.mock.calls).toMatchObject([[{ tags }], [{ tags }]]);
      expect(updateTask.mock.calls).toMatchObject([[{ notes }], [{ notes }]]);
      expect(addContactNote.mock.calls).toMatchObject(contactNotes);
      expect(modalService.dismissUntilMilestone).toHaveBeenCalledOnce();
      expect(contact.tags).toEqual(['vip']);
    },
  );
});
