import { signal } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { UserOrder, UserProduct } from '@marlo/core/classes/orders/user-order';
import { Values } from '@marlo/core/classes/record';
import { Task } from '@marlo/core/classes/tasks/task';
import { TaskOrders } from '@marlo/core/components/tasks/task-orders';
import { UtilsService } from '@marlo/core/services/common/utils.service';
import { LoadAllContactsSuccess, UpdateContactSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllPartnerOrdersSuccess } from '@marlo/core/store/actions/partner-orders.actions';
import { LoadAllUserOrdersSuccess } from '@marlo/core/store/actions/user-orders.actions';
import { AddUserProductSuccess } from '@marlo/core/store/actions/user-products.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { ToastService } from '../common/toast/toast.service';
import { MarloModalService } from '../services/marlo-modal.service';
import { FullOrderDetailsModalComponent } from './full-order-details-modal/full-order-details-modal.component';
import { OrderDetailsComponent } from './order-details/order-details.component';

const line = { name: 'Cream', quantity: 2, total: 50, total_currency: 'EUR' };
const orderWith = (values: Values<PartnerOrder> = {}) =>
  new PartnerOrder({
    contact_id: 'ann',
    order_number: '41',
    total: 100,
    total_currency: 'EUR',
    partnerproductorders: [line],
    ...values,
  });
const contact = new Contact({ id: 'ann', first_name: 'Ann', email: 'ann@mail.example' });

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }] });
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'vessaline' })));
});

describe('the card of a back-office order', () => {
  it.each([
    [{}, { total: 110 }, ['Cream', '2', '€50.00'], ['€60.00', '€110.00'], ['More details']],
    [{ isCartPreview: true }, { total: 110 }, ['Cream', '2'], ['€110.00'], []],
    [
      { isRefunded: true },
      { status: 'returned', total: 50 },
      ['Cream', '-2', '-€50.00'],
      ['-€50.00'],
      ['More details'],
    ],
    [{}, { partnerproductorders: [] }, [], ['€100.00'], []],
    [{}, { total: 'n/a', partnerproductorders: [{ ...line, total: '5-3' }] }, ['Cream', '2', ''], [], ['More details']],
  ])('with %j and %j shows its lines and totals', (inputs, values, cells, totals, buttons) => {
    const { texts, buttonNames } = render(OrderDetailsComponent, { order: orderWith(values), ...inputs });
    expect([texts('[role=cell]'), texts('dd'), buttonNames()]).toEqual([cells, totals, buttons]);
  });
});

describe('the order behind a task', () => {
  it.each<[string, Values<PartnerOrder & UserOrder>, boolean]>([
    ['user_order_id', { user_products: ['soap'] }, true],
    ['user_order_id', { user_products: ['deleted'], partner_products: [] }, false],
    ['partner_order_id', { partnerproductorders: [line] }, true],
    ['partner_order_id', { partnerproductorders: [] }, false],
  ])('by its %s has something to show with %j: %s', (field, products, expected) => {
    const store = TestBed.inject(Store);
    store.dispatch(new AddUserProductSuccess(new UserProduct({ id: 'soap', name: 'Soap' })));
    store.dispatch(new LoadAllUserOrdersSuccess([new UserOrder({ id: 'o', ...products })]));
    store.dispatch(new LoadAllPartnerOrdersSuccess([orderWith({ id: 'o', ...products })]));
    const task = signal(new Task({ id: 't', [field]: 'o' }));
    expect(TestBed.runInInjectionContext(() => new TaskOrders(task)).hasOrder()).toBe(expected);
  });
});

describe('a back-office order in full', () => {
  const raw_data = { shippingLocale: 'Austin', shippingPostalCode: '78701' };

  it('waits for its customer, and leaves out sections without content', () => {
    const order = orderWith({ status: ' Returned', partner_data: { raw_data } });
    const { all, texts, act } = render(FullOrderDetailsModalComponent, { order });
    expect(all('marlo-loader-spinner')).toHaveLength(1);

    act(() => TestBed.inject(Store).dispatch(new UpdateContactSuccess(contact)));
    expect(texts('h2')).toEqual(['Order', 'Products', 'Shipping', 'Contact information']);
    expect(texts('.address')).toEqual(['Austin, 78701']);
    expect(texts('.text--error')).toEqual(['Returned']);
    expect(texts('[role=cell]')).toEqual(['Cream', '-2', '-€50.00']);

    act(() => TestBed.inject(Store).dispatch(new LoadAllContactsSuccess([])));
    expect(texts('[role=cell]')).toEqual(['Cream', '-2', '-€50.00']);
  });

  it.each([
    ['', false, 'No name'],
    ['ann@example.com', false, 'ann@example.com'],
    ['ann@example.com', true, 'No name'],
  ])(
    'of somebody without a name, with the e-mail "%s" (hidden: %s), is headed "%s"',
    (email, hidePersonalInfo, heading) => {
      const inputs = { order: orderWith(), contact: new Contact({ id: 'x', email }), hidePersonalInfo };
      expect(render(FullOrderDetailsModalComponent, inputs).texts('h1')).toEqual([heading]);
    },
  );

  it('is completed by the stored order that comes after it', () => {
    const order = orderWith({ id: 'o', partnerproductorders: [] });
    const { texts, act } = render(FullOrderDetailsModalComponent, { order, contact });
    expect(texts('[role=cell]')).toEqual([]);
    act(() => TestBed.inject(Store).dispatch(new LoadAllPartnerOrdersSuccess([orderWith({ id: 'o' })])));
    expect(texts('[role=cell]')).toEqual(['Cream', '2', '€50.00']);
  });

  it('hides what is personal where it is asked to', () => {
    const order = orderWith({ tracking_number: 'JD1', partner_data: { raw_data } });
    const { texts, buttonNames } = render(FullOrderDetailsModalComponent, { order, contact, hidePersonalInfo: true });
    expect(texts('h2')).toEqual(['Order', 'Tracking', 'Products']);
    expect(buttonNames()).not.toContain('Track the order');
  });

  it.each([
    [true, 'Copied to your clipboard'],
    [false, "That didn't work. Please try again."],
  ])('says "copied" only of what was copied (%s)', async (isCopied, message) => {
    const copy = vi.spyOn(TestBed.inject(UtilsService), 'copyTextToClipboard').mockResolvedValue(isCopied);
    render(FullOrderDetailsModalComponent, { order: orderWith(), contact }).tap('Copy the order number');
    await vi.waitFor(() => expect(TestBed.inject(ToastService).toasts()).toMatchObject([{ message }]));
    expect(copy).toHaveBeenCalledWith('41');
  });
});
