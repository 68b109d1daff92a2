import { Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideWholeStore } from '../../../../../../../src/testing/store';
import { MarloModalService } from '../../services/marlo-modal.service';
import { AddMenuComponent } from './add-menu.component';

it.each([
  [{ completeFlow: true, addCustomer: true }, ['AddOrderModalComponent', 'CustomerCareModalComponent']],
  [{ addCustomer: true }, ['AddOrderModalComponent', 'AddCustomerActionModalComponent']],
  [undefined, ['AddOrderModalComponent']],
])('an order that ends with %j opens %j', async (result, expected) => {
  const open = vi.fn(async (_load: () => Promise<Type<unknown>>) => result);
  TestBed.configureTestingModule({
    providers: [provideWholeStore([]), { provide: MarloModalService, useValue: { open } }],
  });
  await TestBed.createComponent(AddMenuComponent).componentInstance.presentAddOrderModal();
  const opened = await Promise.all(open.mock.calls.map(([load]) => load()));
  expect(opened.map(({ name }) => name.replace(/^_/, ''))).toEqual(expected);
});
