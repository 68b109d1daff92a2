import { translate } from '@jsverse/transloco';
import { escapeParams } from '@marlo/core/utils/texts';
import { MarloModalService, OpenOptions } from '../../services/marlo-modal.service';
import type { InputsOf } from '../../services/modal-types';
import type { AddOrderModalComponent } from './marlo-add-order-modal.component';

export interface AddOrderResult {
  /** The order is for somebody who is no contact yet. */
  addCustomer?: boolean;
  /** All is done, and customer care is next. */
  completeFlow?: boolean;
}

/** Starts recording an order. It ends with the first step; products and note follow by themselves. */
export function openAddOrder(
  modalService: MarloModalService,
  inputs: InputsOf<AddOrderModalComponent>,
  options?: OpenOptions,
): Promise<AddOrderResult | undefined> {
  return modalService.open(
    () => import('./marlo-add-order-modal.component').then(m => m.AddOrderModalComponent),
    inputs,
    options,
  );
}

/** A `title` that names the customer. */
export function addOrderTitle(name: string): string {
  return translate('bold_add_order_for', escapeParams({ name }));
}
