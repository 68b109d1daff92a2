import { Directive, computed, inject, input } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { EMPTY, filter } from 'rxjs';
import { Contact } from '../../../classes/contacts/contact';
import { PartnerOrder } from '../../../classes/orders/partner-order';
import { TasksFacade } from '../../../store/facades/tasks.facade';
import { UserFacade } from '../../../store/facades/user.facade';
import { selectEntitiesPartnerOrders } from '../../../store/selectors/partner-orders.selectors';
import { follow } from '../../../utils/follow';
import { newestRecord } from '../../common/newest-record';

/** Finds the firm and the customer of the order that is shown in full. */
@Directive()
export abstract class FullOrderDetailsModalBase {
  private readonly tasksFacade = inject(TasksFacade);

  readonly order = input<PartnerOrder>();
  /** In place of the stored one; a report knows people who are no contacts. */
  readonly contact = input<Contact>();
  readonly hidePersonalInfo = input(false);

  /** A report's row says less than the stored order, which may come after it. */
  protected readonly currentOrder = newestRecord(selectEntitiesPartnerOrders, this.order);
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);

  /** The last record stays: a customer who is deleted meanwhile doesn't take the order off the screen. */
  private readonly storedContact = follow(
    () => (this.contact() ? undefined : this.currentOrder()?.contact_id),
    id => (id ? this.tasksFacade.getContactById$(id).pipe(filter(Boolean)) : EMPTY),
  );
  protected readonly customer = computed(() => this.contact() ?? this.storedContact());
}
