import { Directive, EventEmitter, WritableSignal, computed, inject, input, model, signal } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { Contact } from '../../../classes/contacts/contact';
import { UserOrder } from '../../../classes/orders/user-order';
import { OrderFrequencyType } from '../../../constants/orders/order-frequency-types';
import { ContactService } from '../../../services/contacts/contact.service';
import { Outcome } from '../../../utils/outcome';
import { Saving } from '../../../utils/saving';
import { nextStep } from '../../common/next-step';
import { OrderWrites } from './order-writes';

/** The first step of adding or editing an order: its date and rhythm. The products follow once these are stored. */
@Directive()
export abstract class OrderStepBase {
  private readonly contactService = inject(ContactService);
  protected readonly transloco = inject(TranslocoService);
  protected readonly orderWrites = inject(OrderWrites);

  readonly contact = model<Contact>();
  /** Where the opener hears of the stored order. */
  readonly userOrderAdded = input<EventEmitter<UserOrder>>();
  abstract readonly userOrder: Pick<WritableSignal<UserOrder>, 'set'>;

  readonly orderDate = signal<Date | undefined>(undefined);
  readonly orderFrequency = signal<OrderFrequencyType | undefined>(undefined);

  private readonly saving = new Saving();
  private readonly goOn = nextStep();
  protected readonly isSaving = this.saving.busy;
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  /** Takes this modal's place. */
  abstract goToProductsEditor(userOrder: UserOrder): void;

  /** Unset is what the user has not picked. */
  protected picked(): Pick<UserOrder, 'order_date' | 'estimated_next_order'> {
    return { order_date: this.orderDate()?.toISOString(), estimated_next_order: this.orderFrequency() };
  }

  /** Whoever has closed the modal meanwhile gets the notice; what follows from the order follows all the same. */
  protected send(write: () => Promise<Outcome<UserOrder>>, notice: string): void {
    this.saving.once(write, stored => {
      this.goOn(() => {
        this.userOrder.set(stored);
        this.goToProductsEditor(stored);
      }, notice);
      this.userOrderAdded()?.emit(stored);
    });
  }
}
