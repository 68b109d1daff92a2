import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { PartnerOrder } from '@marlo/core/classes/orders/partner-order';
import { GridCellParams } from '@marlo/core/components/reporting/cells/cell-params';
import { LoadContactByPartnerSystemIdSuccess } from '@marlo/core/store/actions/contacts.actions';
import { LoadAllPartnerOrdersSuccess } from '@marlo/core/store/actions/partner-orders.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { loadEnglishTexts } from '../../../../../../../src/testing/english-texts';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { DataGridNameRendererComponent } from './data-grid-name-renderer.component';
import { DataGridOrderActionRendererComponent } from './data-grid-order-action-renderer.component';
import { DataGridOrderNameRendererComponent } from './data-grid-order-name-renderer.component';
import * as values from './value-renderers.component';

const MARY = { first_name: 'mary', last_name: 'SMITH' };
const SOURCES = { firstNameSource: 'data?.member?.first_name', lastNameSource: 'data?.member?.last_name' };
const sponsored = (sponsor_first_name: string) => ({ partner_data: { sponsor_first_name } });

const open = vi.fn();
const store = (contact: object) =>
  TestBed.inject(Store).dispatch(new LoadContactByPartnerSystemIdSuccess(new Contact(contact)));

function cellOf<C extends { agInit(params: GridCellParams): void }>(type: Type<C>, params: GridCellParams) {
  const fixture = TestBed.createComponent(type);
  const element = fixture.nativeElement as HTMLElement;
  fixture.componentInstance.agInit(params);
  fixture.detectChanges();
  return {
    instance: fixture.componentInstance,
    element,
    text() {
      fixture.detectChanges();
      return (element.querySelector('.name') ?? element).textContent.trim();
    },
    /** The inputs of the modal that a tap opens. */
    tap() {
      open.mockClear();
      fixture.detectChanges();
      element.querySelector('button')?.click();
      return open.mock.calls[0]?.[1];
    },
  };
}

beforeEach(() => {
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { open } }],
  });
  loadEnglishTexts();
  const user = { pk: 1, first_name: 'Maya', last_name: 'Lind', partner_mlm: 'aubrel', ...sponsored('Una') };
  TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser(user as object)));
  TestBed.inject(Store).dispatch(new LoadAllPartnerOrdersSuccess([new PartnerOrder({ id: 'o', total: 7 })]));
  store({ id: 'c', first_name: 'Ida', last_name: 'Berg', email: 'ida@mail.test' });
});

describe('the name cell', () => {
  const sponsor = { nameType: 'sponsor_name' } as const;

  it.each<[string, GridCellParams, string, string?]>([
    ['a row that is a contact', { data: { id: 'c', ...MARY } }, 'Ida Berg', 'c'],
    ['a nested contact', { data: { id: 'o', contact: { id: 'c' } } }, 'Ida Berg', 'c'],
    ['a contact that is null', { data: { id: 'c', contact: null, ...MARY } }, 'Mary Smith'],
    ['somebody who is not stored', { data: { id: 'x', ...MARY } }, 'Mary Smith', 'x'],
    ['an address', { data: { email_address: '', email: 'IDA@mail.test' } }, 'Ida Berg', 'c'],
    ['an order, whose id is nobody’s', { data: { id: 'c', member: MARY }, ...SOURCES }, 'Mary Smith'],
    ['local names alone', { data: { local_1_first_name: '春香' } }, ''],
    ['the user’s own row', { data: { level: 0 } }, 'Maya Lind'],
    ['nobody, for whom the user stands in', { data: {}, emptyContactIsUser: true }, 'Maya Lind'],
    ['a sponsor', { data: { id: 'c', ...sponsored('Row'), contact: sponsored('Nested') }, ...sponsor }, 'Nested'],
    ['the user’s sponsor', { data: { level: 0 }, ...sponsor }, 'Una'],
    ['a member’s unknown sponsor', { data: { level: 3 }, emptyContactIsUser: true, ...sponsor }, ''],
  ])('shows %s', (_, params, name, contactID) => {
    const cell = cellOf(DataGridNameRendererComponent, params);
    expect([cell.text(), cell.tap()?.contactID]).toEqual([name, contactID]);
  });

  it('has a person loaded by their account, and shows them and their sponsor when they come', () => {
    const load = vi.spyOn(TestBed.inject(ContactsFacade), 'getContactByPartnerSystemId');
    const data = { account_id: 12345, level: 2, ...MARY };
    const cells = [{ data }, { data, ...sponsor }].map(params => cellOf(DataGridNameRendererComponent, params));
    expect(load).toHaveBeenCalledWith('12345');
    expect([cells[0].text(), cells[0].tap(), cells[1].text()]).toEqual(['Mary Smith', undefined, '']);

    store({ id: 'm', first_name: 'Maria', partner_data: { raw_data: { accountId: 12345 }, sponsor_first_name: 'Bo' } });
    expect([cells[0].text(), cells[0].tap().contactID, cells[1].text()]).toEqual(['Maria', 'm', 'Bo']);
  });
});

it.each<[string, GridCellParams]>([
  ['id', { data: { contact: { id: 'late', ...MARY } } }],
  ['address', { data: { contact: { email: 'LEA@mail.test', ...MARY } } }],
])('the cells that find a person by their %s show them when the contacts come after the rows', (_, params) => {
  const cells = [cellOf(DataGridNameRendererComponent, params), cellOf(DataGridOrderNameRendererComponent, params)];
  expect(cells.map(cell => cell.text())).toEqual(['Mary Smith', 'mary SMITH']);
  store({ id: 'late', first_name: 'Lea', email: 'lea@mail.test' });
  expect(cells.map(cell => [cell.text(), cell.instance.contactId()])).toEqual([
    ['Lea', 'late'],
    ['Lea', 'late'],
  ]);
});

describe('the cells of an order', () => {
  it.each([
    [{ id: 'o', contact: { id: 'c' } }, 'Ida Berg', 'o'],
    [{ id: 'o', contact: { id: 'x', ...MARY } }, 'mary SMITH', 'o'],
    [{ id: 'other', contact: { id: 'c' } }, 'Ida Berg', undefined],
    [{ id: 'o', contact: { id: 'x', first_name: 'Mary' } }, '', undefined],
    [{ id: 'c', ...MARY }, 'mary SMITH', undefined],
  ])('name who placed %j, and open it if it is stored', (data, name, orderId) => {
    const cell = cellOf(DataGridOrderNameRendererComponent, { data });
    expect([cell.text(), cell.tap()?.order.id]).toEqual([name, orderId]);
  });

  it('open an order that comes later than its row', () => {
    const cell = cellOf(DataGridOrderNameRendererComponent, { data: { id: 'late', contact: { id: 'c' } } });
    expect(cell.tap()).toBeUndefined();
    TestBed.inject(Store).dispatch(new LoadAllPartnerOrdersSuccess([new PartnerOrder({ id: 'late' })]));
    expect(cell.tap().order.id).toBe('late');
  });

  it('open the stored order, or else one made of the row', () => {
    const row = {
      member: MARY,
      total: 50,
      total_currency: 'EUR',
      is_autoship: true,
      line_items: [{ name: 'Tea', quantity: 2, unit_price: 25 }],
      partner_data: { raw_data: { qv: 12.5, shippingCost: 4, email: 'mary@mail.test' } },
    };
    const params = { ...SOURCES, emailSource: 'data?.partner_data?.raw_data?.email', qvName: 'sv' };
    const tap = (more: object) =>
      cellOf(DataGridOrderActionRendererComponent, {
        ...params,
        hidePersonalInfo: true,
        data: { ...row, ...more },
      }).tap();

    expect(tap({ id: 'o' }).order).toMatchObject({ total: 7, partner_metrics: [] });
    expect(tap({ id: 'other' })).toMatchObject({
      hidePersonalInfo: true,
      contact: { first_name: 'mary', email: 'mary@mail.test' },
      order: {
        total: 50,
        total_shipping: 4,
        order_type: 'order',
        partnerproductorders: [{ name: 'Tea', quantity: 2, total: 25, total_currency: 'EUR' }],
        partner_metrics: [{ metric_value: 12.5, metric_translation_key: 'report.columns.sv' }],
      },
    });
    expect(tap({ member: undefined })).toBeUndefined();
  });
});

describe('the value cells', () => {
  it('tell yes from no', () => {
    const isYes = (value: unknown) =>
      !!cellOf(values.DataGridBooleanRendererComponent, { value, valueFormatted: '' }).element.querySelector(
        '.icon-tick',
      );
    const yes = [true, 'true', 'yes', 1, '1'];
    expect([...yes, 'True', 'YES', 'false', 0, 2, undefined].filter(isYes)).toEqual(yes);
  });

  it.each([
    [202403, 'Mar 2024'],
    ['2024-03', '2024-03'],
    ['202413', '202413'],
    [null, ''],
  ])('write the period %j as %j', (value, text) => {
    expect(cellOf(values.DataGridPeriodRendererComponent, { value }).text()).toBe(text);
  });

  it('let no address add a recipient to the e-mail', () => {
    const { element } = cellOf(values.DataGridEmailRendererComponent, { value: 'ida@mail.test?bcc=eve' });
    expect(element.querySelector('a')?.href).toBe('mailto:ida@mail.test%3Fbcc%3Deve');
  });

  it('keep a country that nobody knows', () => {
    expect(cellOf(values.DataGridCountryRendererComponent, { value: 'Atlantis' }).text()).toBe('Atlantis');
  });

  it('take a phone number only from the row’s own person', () => {
    const personOf = (data: object, value = '555') =>
      cellOf(values.DataGridPhoneRendererComponent, { data: { id: 'c', ...data }, value }).instance.contact()?.id;
    expect([personOf({}), personOf({ contact: null }), personOf({}, '')]).toEqual(['c', undefined, undefined]);
  });
});
