/*
 * Opens the customer care dialogs, starts a partner sync, and shows two rows of customers as a
 * bulk order has them. The dialogs are imported on the tap, so their code is not needed to show
 * the section. One sample order serves the rows and the task list alike.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Contact } from '@marlo/core/classes/contacts/contact';
import { Task } from '@marlo/core/classes/tasks/task';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { TaskType } from '@marlo/core/constants/task-types';
import { OnboardingFacade } from '@marlo/core/store/facades/onboarding.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { CustomerCareContactComponent } from '@marlo/shared/daily/customer-care-contact/customer-care-contact.component';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { UiKitMobileModule } from '@marlo/ui-kit/ui-kit-mobile.module';

@Component({
  selector: 'kit-customer-care',
  imports: [CustomerCareContactComponent, UiKitMobileModule],
  template: `
    <section id="customer-care">
      <h2>Customer care</h2>
      <marlo-button id="open-care" type="STANDARD" text="Open customer care" (onClick)="openCare()" />
      <marlo-button id="start-sync" type="STANDARD" text="Start a sync" (onClick)="startSync()" />
      <marlo-button id="open-order-tasks" type="STANDARD" text="Open an order's tasks" (onClick)="openOrderTasks()" />
    </section>
    <section id="customer-rows">
      <h2>Customers of a bulk order</h2>
      <div>
        <customer-care-contact [contact]="contact" [userOrder]="added()" (addOrder)="added.set(order)" />
        <customer-care-contact [contact]="longNamed" [userOrder]="order" />
      </div>
    </section>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export default class CustomerCareSection {
  private readonly modalService = inject(MarloModalService);
  private readonly onboardingFacade = inject(OnboardingFacade);
  /**
   * Undefined until the store emits a user.
   */
  private readonly user = toSignal(inject(UserFacade).marloUser$);

  /**
   * Angle brackets and an apostrophe show whether the name is treated as text.
   */
  protected readonly contact = new Contact({ first_name: 'Erin <b>', last_name: "O'Neil" });
  /**
   * A surname of 200 characters without a space, to see how a row copes when there is nowhere to
   * break the line.
   */
  protected readonly longNamed = new Contact({ first_name: '山田', last_name: 'Wolfe'.repeat(40) });
  protected readonly order = new UserOrder({ id: 'sample' });
  /**
   * Undefined at first, so the first row begins without an order. Its addOrder event puts the
   * sample order here, and the row then gets it back as its input. The second row has the order
   * from the start.
   */
  protected readonly added = signal<UserOrder | undefined>(undefined);

  /**
   * The modal service receives a function that loads the component, not the component itself. The
   * promise is dropped with void because nothing here depends on the dialog.
   */
  protected openCare(): void {
    void this.modalService.open(() =>
      import('@marlo/shared/daily/customer-care-modal/customer-care-modal.component').then(
        m => m.CustomerCareModalComponent,
      ),
    );
  }

  protected startSync(): void {
    // The assertion holds only once the user has loaded, so the button counts on that.
    this.onboardingFacade.startPartnerSync(this.user()!);
  }

  protected openOrderTasks(): void {
    // One completed task and two open ones, assigned 10 and 24 days after the first was completed,
    // so that the list has both states to show.
    const tasks = [
      new Task({ task_type: TaskType.BoxOpening, completed: true, date_completed: '2026-03-04' }),
      new Task({ task_type: TaskType.Checkin, date_assigned: '2026-03-14' }),
      new Task({ task_type: TaskType.UpcomingOrder, date_assigned: '2026-03-28' }),
    ];
    // The last argument holds the contact, the order and its tasks for the dialog, under those
    // names.
    void this.modalService.open(
      () =>
        import('@marlo/shared/daily/customer-task-list-modal/customer-task-list-modal.component').then(
          m => m.CustomerTaskListModalComponent,
        ),
      { contact: this.contact, userOrder: this.order, tasks },
    );
  }
}
