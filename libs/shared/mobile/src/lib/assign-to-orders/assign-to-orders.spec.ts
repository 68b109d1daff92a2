import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import {
  AssignOrder,
  AssignOrderLineItem,
  AssignedOrder,
  InventoryProducts,
} from '@marlo/core/classes/orders/assign-order';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { InventoryContactInfo } from '@marlo/core/components/assign-to-orders/assigned-groups';
import { LoadAllAssignedOrdersSuccess } from '@marlo/core/store/actions/assigned-order.actions';
import { LoadAllContactsSuccess } from '@marlo/core/store/actions/contacts.actions';
import {
  LoadAllInventoryProductsError,
  LoadAllInventoryProductsSuccess,
} from '@marlo/core/store/actions/inventory-products.actions';
import { GetUserSuccess, LogoutSuccess } from '@marlo/core/store/actions/user.actions';
import { ContactsFacade } from '@marlo/core/store/facades/contacts.facade';
import { InventoryProductsFacade } from '@marlo/core/store/facades/inventory-products.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Outcome } from '@marlo/core/utils/outcome';
import { Action, Store } from '@ngrx/store';
import { Subject } from 'rxjs';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MarloModalService } from '../services/marlo-modal.service';
import { AssignOrderProductModalComponent } from './assign-order-product-modal/assign-order-product-modal.component';
import { AssignToOrdersAddNotesTagsModalComponent } from './assign-to-orders-add-notes-tags-modal/assign-to-orders-add-notes-tags-modal.component';
import { AssignToOrdersContactModalComponent } from './assign-to-orders-contact-modal/assign-to-orders-contact-modal.component';
import {
  AssignOrdersTab,
  AssignToOrdersModalComponent,
} from './assign-to-orders-modal/assign-to-orders-modal.component';
import { AssignedOrdersComponent } from './assigned-orders/assigned-orders.component';
import { AssignedProductPadModalComponent } from './assigned-product-pad-modal/assigned-product-pad-modal.component';
import { SelectContactDirectModalComponent } from './select-contact-direct-modal/select-contact-direct-modal.component';

const stocked = (id: string, product: string, unit_price: string, remaining_quantity = 5) =>
  new InventoryProducts({
    id,
    partner_product: { id: product, name: product },
    unit_price,
    remaining_quantity,
    sale_price_currency: 'CAD',
  });
const [serum, tea, moreSerum, soldOut] = [
  stocked('1', 'Serum', '19.99'),
  stocked('2', 'Tea', '5'),
  stocked('3', 'Serum', '20'),
  stocked('4', 'Balm', '9', 0),
];
const ofUnknownProduct = new InventoryProducts({ id: '9', unit_price: '5', remaining_quantity: 5 });
const ann = new Contact({
  id: '7',
  first_name: 'Ann',
  last_name: 'Lee',
  email: 'ann@example.com',
  phone: '555 0102',
  tags: ['old'],
});

const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
const load = (...products: InventoryProducts[]) =>
  dispatch(new LoadAllInventoryProductsSuccess(products.map(product => new InventoryProducts(product))));
const nextTurn = () => new Promise(resolve => setTimeout(resolve, 5));

function type(field: HTMLElement, value: string): void {
  (field as HTMLInputElement).value = value;
  field.dispatchEvent(new Event('input'));
}

describe('assigning from stock', () => {
  const modalService = { open: vi.fn(), openModal: vi.fn(), dismissUntilMilestone: vi.fn() };
  const inputsOfNext = () => modalService.open.mock.lastCall![1];
  let inventory: InventoryProductsFacade;

  beforeEach(() => {
    Object.values(modalService).forEach(method => method.mockReset());
    modalService.openModal.mockResolvedValue({ present() {} });
    TestBed.configureTestingModule({
      providers: [provideWholeStore([]), { provide: MarloModalService, useValue: modalService }],
    });
    inventory = TestBed.inject(InventoryProductsFacade);
    dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
    dispatch(new LoadAllContactsSuccess([ann]));
    load(serum, tea, ofUnknownProduct, moreSerum, soldOut);
  });

  describe('the stock', () => {
    beforeEach(() => {
      Element.prototype.scrollTo = () => {};
    });

    it('offers Next only while the single choice is selected', () => {
      const { instance, act, element } = render(AssignToOrdersModalComponent);
      const canGoOn = () => !element.querySelector<HTMLButtonElement>('footer marlo-button-new button')!.disabled;
      expect(canGoOn()).toBe(false);
      act(() => {
        inventory.setSelectedInventoryProducts([tea]);
        instance.productSelectedHandler(tea);
      });
      act(() => instance.searchPiece.set('ser'));
      expect(canGoOn()).toBe(true);
      act(() => instance.setActiveTab(AssignOrdersTab.INVENTORY));
      expect(canGoOn()).toBe(false);
    });

    it('selects all but what is sold out, whatever the search shows', () => {
      const { instance, act, all, element } = render(AssignToOrdersModalComponent);
      expect(instance.selectedProducts()).toEqual([]);
      act(() => instance.toggleSelectionType());
      act(() => inventory.toggleSelectedInventoryProduct(tea.id));
      act(() => instance.searchPiece.set('ser'));
      const [box] = all<HTMLInputElement>('marlo-checkbox input');
      const look = () => [/\d selected/.exec(element.textContent)?.[0], box.checked, box.indeterminate];
      expect(look()).toEqual(['1 selected', false, true]);
      act(() => box.click());
      expect(look()).toEqual(['3 selected', true, false]);
      act(() => inventory.toggleSelectedInventoryProduct(soldOut.id));
      expect(look()).toEqual(['4 selected', false, true]);
      act(() => box.click());
      expect(look()).toEqual(['3 selected', true, false]);
      act(() => box.click());
      expect(look()).toEqual(['0 selected', false, false]);
    });

    it('suggests ten products at most, after a pause, and none for no text', () => {
      load(...Array.from({ length: 12 }, (_, index) => stocked(`${index}`, `Tea ${index}`, '5')));
      const texts = new Subject<string>();
      const counts: number[] = [];
      render(AssignToOrdersModalComponent)
        .instance.search(texts)
        .subscribe(found => counts.push(found.length));
      vi.useFakeTimers();
      for (const typed of [['x', 'TEA'], ['TEA'], ['']]) {
        typed.forEach(text => texts.next(text));
        vi.advanceTimersByTime(200);
      }
      vi.useRealTimers();
      expect(counts).toEqual([10, 0]);
    });
  });

  describe('the quantities', () => {
    function open(...products: InventoryProducts[]) {
      inventory.setSelectedInventoryProducts(products);
      return render(AssignOrderProductModalComponent, { contact: ann });
    }
    const sent = () => (inputsOfNext().assignOrder as AssignOrder).assign_order_line_items;

    it('go on as one line for each product of the catalogue, also after a refresh', () => {
      const step = open(serum, tea, moreSerum);
      step.act(() => type(step.all('[inputmode=numeric]')[0], '3'));
      step.act(() => load(serum, tea, moreSerum));
      step.tap('Next');
      expect(sent()).toMatchObject([
        { assign_order_product_id: 'Serum', quantity: 4, total: '79.97', total_currency: 'CAD' },
        { assign_order_product_id: 'Tea', quantity: 1, total: '5.00' },
      ]);
    });

    it('can not be more than is left once others have bought of it', () => {
      const step = open(tea);
      step.act(() => type(step.all('[inputmode=numeric]')[0], '4'));
      expect(step.instance.nextButtonDisabled()).toBe(false);
      step.act(() => load(stocked(tea.id, 'Tea', '5', 3)));
      expect(step.instance.nextButtonDisabled()).toBe(true);
    });

    it.each(['its cross', 'a refresh'])('forget an invalid line that goes by %s', way => {
      const step = open(tea, soldOut);
      expect(step.texts('[role=alert]')).toEqual(['This product is sold out.']);
      expect(step.instance.nextButtonDisabled()).toBe(true);
      if (way === 'its cross') {
        step.tap('Remove Balm');
      } else {
        step.act(() => load(tea));
      }
      step.tap('Next');
      expect(sent()).toMatchObject([{ assign_order_product_id: 'Tea' }]);
    });

    it('are kept by the product that a line or a check names', () => {
      const { instance } = open(tea, serum);
      instance.updateLineItem(new AssignOrderLineItem({ assign_order_product_id: 'Tea', quantity: 2, total: '9.00' }));
      expect(instance.assignOrder().assign_order_line_items[1]).toMatchObject({ quantity: 2, total: '9.00' });
      for (const valid of [false, true]) {
        instance.checkIfValidForm({ productId: 'Tea', valid });
        expect(instance.nextButtonDisabled()).toBe(!valid);
      }
    });

    it('close with the last product', () => {
      const step = open(tea);
      expect(modalService.dismissUntilMilestone).not.toHaveBeenCalled();
      step.tap('Remove Tea');
      expect(modalService.dismissUntilMilestone).toHaveBeenCalledOnce();
    });
  });

  describe('the customer', () => {
    it.each([
      [{}, false],
      [{ email: '', email_override: 'ann@example.org', last_name: ' ' }, false],
      [{ first_name: '' }, true],
      [{ last_name: '' }, true],
      [{ email: '' }, true],
      [{ phone: undefined }, true],
    ])('with %o lacks something: %s', (changes, lacks) => {
      const { instance } = render(SelectContactDirectModalComponent);
      expect(instance.isSelectContactMissingInfo(new Contact({ ...ann, ...changes }))).toBe(lacks);
    });

    it('is completed onto the newest record, and the order goes on once that is stored', async () => {
      const incomplete = new Contact({ ...ann, last_name: '' });
      dispatch(new LoadAllContactsSuccess([incomplete]));
      const update = vi.spyOn(TestBed.inject(ContactsFacade), 'updateContact');
      update.mockResolvedValueOnce({ ok: false, error: new Error() });
      update.mockImplementation(async value => ({ ok: true, value }));
      const step = render(AssignToOrdersContactModalComponent, { contact: incomplete });
      step.instance.saveContact();
      expect(update).not.toHaveBeenCalled();

      step.act(() => type(step.all('input')[1], ' '));
      expect(step.instance.isMissingContactInfo()).toBe(true);
      step.act(() => type(step.all('input')[1], 'Lee'));
      step.act(() => type(step.all('input[type=tel]')[0], '555 0103'));
      step.act(() => dispatch(new LoadAllContactsSuccess([new Contact({ ...incomplete, city: 'Leeds' })])));
      step.instance.saveContact();
      await nextTurn();
      expect(modalService.open).not.toHaveBeenCalled();
      step.instance.saveContact();
      step.instance.saveContact();
      await nextTurn();
      const saved = { last_name: 'Lee', city: 'Leeds', phone_override: '555 0103' };
      expect(update.mock.calls).toMatchObject([[saved], [saved]]);
      expect(inputsOfNext().contact).toMatchObject(saved);
      expect(update.mock.calls[1][0].email_override).toBeUndefined();
    });
  });

  describe('saving', () => {
    it.each([
      ['7', 1, [new Task({ id: 'check-in' })]],
      ['gone', 0, []],
    ])(
      'for contact "%s" sends one assignment and then %i note, after a refusal too',
      async (contact_id, notes, tasks) => {
        const assign = vi.spyOn(inventory, 'addAssignOrder');
        const addNote = vi.spyOn(TestBed.inject(ContactsFacade), 'addContactNote');
        const notify = vi.spyOn(TestBed.inject(UserFacade), 'notifyUser');
        const step = render(AssignToOrdersAddNotesTagsModalComponent, { assignOrder: new AssignOrder({ contact_id }) });
        step.instance.note.set('Paid cash');
        const save = async () => {
          step.tap('Save');
          step.tap('Save');
          await nextTurn().then(nextTurn);
          step.fixture.detectChanges();
        };
        const answer = (outcome: Outcome<Task[]>) => nextTurn().then(() => outcome);
        assign.mockImplementationOnce(() => answer({ ok: false, error: new HttpErrorResponse({ status: 400 }) }));
        assign.mockImplementationOnce(() => answer({ ok: true, value: tasks }));
        await save();
        expect([addNote.mock.calls, modalService.openModal.mock.calls]).toEqual([[], []]);
        expect(notify).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("wasn't saved"), true);

        await save();
        const sent = expect.objectContaining({ contact_id, partner_mlm: 'aubrel' });
        expect(assign.mock.calls).toEqual([[sent], [sent]]);
        expect(addNote).toHaveBeenCalledTimes(notes);
        expect(modalService.openModal.mock.calls).toMatchObject(tasks.length ? [[{ componentProps: { tasks } }]] : []);
        expect(notify.mock.calls.some(([text]) => text.startsWith('Assigned to'))).toBe(!tasks.length);
      },
    );
  });

  describe('what is assigned', () => {
    const line = (id: string, product: string, contact_id: string | number, quantity: string | number) =>
      new AssignedOrder({ id, assign_order_product_id: product, contact_id, quantity } as AssignedOrder);
    const lines = [
      line('a', 'Tea', '7', 2),
      line('b', 'Serum', '8', 1),
      line('c', 'Tea', '8', 1),
      line('d', 'Tea', 7, '3'),
      line('e', 'Former', '7', 1),
    ];

    async function openTab() {
      dispatch(new LoadAllAssignedOrdersSuccess(lines));
      const { instance } = render(AssignedOrdersComponent);
      await nextTurn();
      return instance;
    }
    const summary = (groups: readonly InventoryContactInfo[]) =>
      groups.map(group => [group.inventoryProduct?.id, group.totalAssignedCount]);

    it('is grouped by product and contact, in the order of the lines', async () => {
      const groups = (await openTab()).assignedOrderInventoryList();
      expect(summary(groups)).toEqual([
        [tea.id, 6],
        [serum.id, 1],
        [undefined, 1],
      ]);
      expect(groups[0].contactInfo).toMatchObject([
        { total: 5, assignedOrderIds: ['a', 'd'], contact: ann },
        { total: 1, contact: undefined },
      ]);
    });

    it('is built anew once lines and stock have both changed, and keeps a product that has left', async () => {
      const tab = await openTab();
      const heard = vi.fn();
      tab.productSelected.subscribe(heard);
      dispatch(new LoadAllAssignedOrdersSuccess([lines[0]]));
      await nextTurn();
      expect(heard).not.toHaveBeenCalled();
      load(serum);
      await nextTurn();
      expect(summary(tab.assignedOrderInventoryList())).toEqual([[tea.id, 2]]);
      expect(heard.mock.calls).toEqual([['refresh']]);
    });

    it('shows the first lines, however long after the stock they come', async () => {
      const { instance } = render(AssignedOrdersComponent);
      await nextTurn();
      dispatch(new LoadAllAssignedOrdersSuccess([lines[0]]));
      await nextTurn();
      expect(summary(instance.assignedOrderInventoryList())).toEqual([[tea.id, 2]]);
    });

    it('names a product only once the stock is in, and asks for that again after a failure', async () => {
      dispatch(new LogoutSuccess());
      dispatch(new LoadAllAssignedOrdersSuccess([lines[0]]));
      const { act, element, instance, tap } = render(AssignedOrdersComponent);
      await nextTurn();
      act(() => {});
      expect(element.textContent.trim()).toBe('Loading…');

      act(() => dispatch(new LoadAllInventoryProductsError(new Error())));
      const load$ = vi.spyOn(inventory, 'loadLatestInventoryProductsOrAll');
      tap('Try again');
      expect(load$).toHaveBeenCalledOnce();

      act(() => load(tea));
      expect(element.querySelector('load-status')).toBeNull();
      expect(summary(instance.assignedOrderInventoryList())).toEqual([[tea.id, 2]]);
    });

    it('names a customer without a name by what is known of them', async () => {
      dispatch(new LoadAllContactsSuccess([new Contact({ id: '7', email: 'ann@example.com' })]));
      const [ofTea] = (await openTab()).assignedOrderInventoryList();
      const pad = render(AssignedProductPadModalComponent, { inventoryContactInfo: ofTea });
      expect(pad.texts('.list-row__title')[0]).toBe('ann@example.com');
    });

    it('calls nobody deleted before the contacts are in', async () => {
      dispatch(new LogoutSuccess());
      dispatch(new LoadAllAssignedOrdersSuccess([lines[0]]));
      load(tea);
      const { instance } = render(AssignedOrdersComponent);
      await nextTurn();
      const [ofTea] = instance.assignedOrderInventoryList();
      const pad = render(AssignedProductPadModalComponent, { inventoryContactInfo: ofTea });
      expect(pad.texts('.list-row__title')[0]).toBe('Loading…');
      pad.act(() => dispatch(new LoadAllContactsSuccess([ann])));
      expect(pad.texts('.list-row__title')[0]).toBe('Ann Lee');
      pad.act(() => dispatch(new LoadAllContactsSuccess([])));
      expect(pad.texts('.list-row__title')[0]).toBe('This contact has been deleted');
    });

    it('shows a deleted contact and a product that is no longer in stock', async () => {
      const [ofTea, , ofFormer] = (await openTab()).assignedOrderInventoryList();
      const pad = render(AssignedProductPadModalComponent, { inventoryContactInfo: ofTea });
      expect(pad.texts('.list-row__title')).toEqual(['Ann Lee', 'This contact has been deleted']);
      pad.set({ inventoryContactInfo: ofFormer });
      expect(pad.texts('h1')).toEqual(['Product no longer in stock']);
    });
  });
});
