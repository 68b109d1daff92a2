import { ChangeDetectionStrategy, Component, EventEmitter, computed, inject, signal } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { translate } from '@jsverse/transloco';
import { take } from 'rxjs';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { CompleteCustomerCareTaskModalBaseComponent } from '@marlo/core/components/tasks/complete-customer-care-task-modal.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ContactService } from '@marlo/core/services/contacts/contact.service';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { Saving } from '@marlo/core/utils/saving';
import { AvatarTextComponent } from '../../../common/avatar-text/avatar-text.component';
import { ModalLayoutComponent } from '../../../common/modal-layout/modal-layout.component';
import { ToastService } from '../../../common/toast/toast.service';
import { CustomerTaskListComponent } from '../../../daily/customer-task-list/customer-task-list.component';
import { openAddOrder } from '../../../orders/marlo-add-order-modal/open-add-order';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { OwnModal } from '../../../services/own-modal';
import { StillOpenNoticeComponent } from '../still-open-notice/still-open-notice.component';

const TIME_TO_TRY_AGAIN_MS = 10_000;

/** Shows the tasks of a customer's recorded order, and offers to record the next one. */
@Component({
  selector: 'marlo-complete-customer-care-task-modal',
  imports: [
    AvatarTextComponent,
    CustomerTaskListComponent,
    ModalLayoutComponent,
    StillOpenNoticeComponent,
    TranslationRootModule,
  ],
  providers: [OwnModal],
  template: `
    <modal-layout [text]="'add_order' | transloco" (callback)="goToAddOrder()">
      <div class="screen question">
        <still-open-notice [task]="task()" />
        <div class="question__subject">
          <avatar-text class="stacked" [contact]="contact()" [message]="name() | escapeHtml" />
          <p
            class="screen__lead"
            [innerHTML]="'customer-complete.message.prompt' | translocoHtml: { name: name() }"
          ></p>
        </div>
        @if (userOrderTasks().length) {
          @let appName = mlm()?.appName ?? '' | transloco;
          <customer-task-list
            [contact]="contact()"
            [tasks]="userOrderTasks()"
            [message]="'customer-complete-modal.message.prompt' | translocoHtml: { name: name(), appName }"
          />
        }
      </div>
    </modal-layout>
  `,
  styles: `
    @use 'question';
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class CompleteCustomerCareTaskModalComponent extends CompleteCustomerCareTaskModalBaseComponent {
  private readonly contactService = inject(ContactService);
  private readonly modalService = inject(MarloModalService);
  private readonly ownModal = inject(OwnModal);
  private readonly saving = new Saving();
  private readonly toast = inject(ToastService);

  /** Where the next order is reported once it is saved. The wait for it outlives this modal. */
  readonly userOrderAdded = new EventEmitter<UserOrder>();
  readonly userOrder = signal<UserOrder | undefined>(undefined);

  protected readonly mlm = toSignal(inject(UserFacade).marloUserMLM$);
  protected readonly name = computed(() => this.contactService.nameInText(this.contact()));

  constructor() {
    super();
    this.userOrderAdded.pipe(take(1)).subscribe(userOrder => {
      this.userOrder.set(userOrder);
      this.endPreviousOrder();
    });
  }

  goToAddOrder(): void {
    void openAddOrder(
      this.modalService,
      { contact: this.contact(), userOrder: this.userOrder(), userOrderAdded: this.userOrderAdded },
      { closeFirst: () => this.dismissModal() },
    );
  }

  dismissModal(): void {
    this.ownModal.dismiss();
  }

  /** No screen is left from which it could be repeated, so the notice offers it. */
  private endPreviousOrder(): void {
    const again = { text: translate('try_again'), handler: () => this.endPreviousOrder() };
    this.saving.run(
      () => this.skipPreviousOrderTasks(),
      undefined,
      () => this.toast.show(translate('global.error.generic'), [again], TIME_TO_TRY_AGAIN_MS),
    );
  }
}
