/*
 * Takes the picked date and rhythm, builds a new order for the contact and passes it to send of
 * OrderStepBase, which stores it and leads on to the products. Nothing is sent until contact, date
 * and frequency are all there.
 */
import { Directive, computed, inject, model } from '@angular/core';
import { Contact } from '../../../classes/contacts/contact';
import { UserOrder } from '../../../classes/orders/user-order';
import { filledIn } from '../../../classes/record';
import { ContactType, mayChangeType } from '../../../constants/contacts/contact-types';
import { ContactsFacade } from '../../../store/facades/contacts.facade';
import { selectEntitiesContact } from '../../../store/selectors/contacts.selectors';
import { newestRecord } from '../../common/newest-record';
import { OrderStepBase } from './order-step.base';

/** Records an order by hand, which makes a customer of the contact, but for those in the team and the like. */
@Directive()
export abstract class AddOrderModalBaseComponent extends OrderStepBase {
  private readonly contactsFacade = inject(ContactsFacade);

  /** Markup. */
  readonly title = model<string>(this.transloco.translate('bold_add_an_order'));
  readonly userOrder = model<UserOrder>();

  /**
   * The contact is written back whole when its type changes, so save starts from this record
   * instead of the one the modal was opened with.
   */
  private readonly currentContact = newestRecord(selectEntitiesContact, this.contact);
  protected readonly canSave = computed(() => !!(this.contact() && this.orderDate() && this.orderFrequency()));

  save(): void {
    const contact = this.currentContact();
    if (!contact || !this.canSave()) {
      return;
    }
    // The product lists start empty, for the next step fills them.
    const order = { contact_id: contact.id, ...this.picked(), user_products: [], partner_products: [] };
    this.send(() => {
      if (mayChangeType(contact)) {
        const contact_type = ContactType.Non_Integrated_Customer;
        // Not awaited: the order is added without waiting for the contact, and its outcome doesn't
        // depend on that update.
        void this.contactsFacade.updateContact(new Contact({ ...contact, contact_type }));
      }
      return this.orderWrites.add(filledIn(this, new UserOrder(order)));
    }, 'order_added');
  }
}
