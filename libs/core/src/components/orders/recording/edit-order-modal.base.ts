import { Directive, model } from '@angular/core';
import { UserOrder } from '../../../classes/orders/user-order';
import { selectEntitiesUserOrders } from '../../../store/selectors/user-orders.selectors';
import { newestRecord } from '../../common/newest-record';
import { OrderStepBase } from './order-step.base';

/** Changes the date and rhythm of a recorded order. What is not picked is not sent, and the back end keeps it. */
@Directive()
export abstract class EditOrderModalBaseComponent extends OrderStepBase {
  readonly userOrder = model.required<UserOrder>();

  private readonly currentOrder = newestRecord<UserOrder>(selectEntitiesUserOrders, this.userOrder);

  save(): void {
    this.send(
      () => this.orderWrites.update(new UserOrder({ ...this.currentOrder(), ...this.picked() })),
      'updated_content',
    );
  }
}
