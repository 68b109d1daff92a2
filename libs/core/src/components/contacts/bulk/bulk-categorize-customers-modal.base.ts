/*
 * Starts the change of type on init and stays open afterwards, while the orders added are kept by
 * contact. The save action therefore either repeats a failed change or closes the modal.
 */
import { Directive, OnInit, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { AddedOrders } from '../../orders/recording/added-orders';
import { ContactType } from '../../../constants/contacts/contact-types';
import { UserFacade } from '../../../store/facades/user.facade';
import { BulkRetypeModalBase } from './bulk-retype-modal.base';

/** Makes customers of many contacts as it opens, so that their orders can be recorded straight away. */
@Directive()
export abstract class BulkCategorizeCustomersModalBaseComponent extends BulkRetypeModalBase implements OnInit {
  protected readonly newType = () => ContactType.Non_Integrated_Customer;
  readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly addedOrders = new AddedOrders();
  readonly ordersAdded = this.addedOrders.byContactId;

  /**
   * The write waits for this hook because inputs have no values yet in the constructor.
   */
  ngOnInit(): void {
    this.makeCustomers();
  }

  save(): void {
    // After a failure the same button tries again, and the modal stays open until a later press
    // finds no failure.
    if (this.hasFailed()) {
      this.makeCustomers();
    } else {
      this.dismissModal();
    }
  }

  private makeCustomers(): void {
    // No callback for success: the modal does not close or move on by itself.
    this.saveAll(contacts => this.contactsFacade.updateContacts(this.retyped(contacts)));
  }
}
