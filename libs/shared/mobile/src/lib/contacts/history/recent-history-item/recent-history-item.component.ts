import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserOrder } from '@marlo/core/classes/orders/user-order';
import { RecentHistoryItemBaseComponent } from '@marlo/core/components/contacts/history/recent-history-item.base';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { MarloProductStackerComponent } from '@marlo/ui-kit/marlo-product-stacker/marlo-product-stacker.component';
import { TrackEventDirective } from '@marlo/ui-kit/track-event/track-event.directive';
import { MarloModalService } from '../../../services/marlo-modal.service';
import { TaskCommunicationLabelMobileComponent } from '../../../tasks/list/task-communication-label-mobile/task-communication-label-mobile.component';
import { TaskStatusIconComponent } from '../../../tasks/list/task-status-icon/task-status-icon.component';
import { ContactContentDetailsComponent } from '../contact-content-details/contact-content-details.component';
import { askForNote } from '../../../common/text-modal/ask-for-note';
import { SampleDetailsComponent } from '../sample-details/sample-details.component';
import { SolutionToolResultDetailsComponent } from '../solution-tool-result-details/solution-tool-result-details.component';
import { OrderDetailsComponent } from '../../../orders/order-details/order-details.component';
import { UserOrderDetailsComponent } from '../../../orders/user-order-details/user-order-details.component';

/** One entry of a contact's timeline. */
@Component({
  selector: 'recent-history-item',
  imports: [
    ContactContentDetailsComponent,
    MarloProductStackerComponent,
    OrderDetailsComponent,
    SampleDetailsComponent,
    SolutionToolResultDetailsComponent,
    TaskCommunicationLabelMobileComponent,
    TaskStatusIconComponent,
    TrackEventDirective,
    TranslationRootModule,
    UserOrderDetailsComponent,
  ],
  templateUrl: './recent-history-item.component.html',
  styleUrl: './recent-history-item.component.scss',
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class RecentHistoryItemComponent extends RecentHistoryItemBaseComponent {
  private readonly modalService = inject(MarloModalService);

  /** A plain order shows its products in the place of an icon. */
  protected readonly stack = computed(() => (this.isPlainOrder() ? this.products() : this.sampleProducts()));
  /** On a recorded order the pencil edits the order. */
  protected readonly noteIcon = computed(() => {
    const edit = this.historyItem().note ? 'icon-edit-outline' : 'icon-note-add';
    return this.ownUserOrder() ? 'icon-note' : edit;
  });
  protected readonly heading = computed(() => {
    const { title, order_number } = this.historyItem();
    return order_number ? `${title}: ${order_number}` : title;
  });

  protected toggleDetails(): void {
    if (this.isSharedCart()) {
      this.openSignups();
    } else if (this.shouldShowDetailsToggle()) {
      this.detailsVisible.update(isVisible => !isVisible);
    }
  }

  private openSignups(): void {
    void this.modalService.open(
      () =>
        import('../../../carts/recommended-cart-signups-modal/recommended-cart-signups-modal.component').then(
          m => m.RecommendedCartSignupsModalComponent,
        ),
      { targetFirstName: this.contact()?.rawFirstName(), targetLastName: this.contact()?.rawLastName() },
      { backdropDismiss: false },
    );
  }

  protected openEditOrderModal(userOrder: UserOrder): void {
    void this.modalService.open(
      () =>
        import('../../../orders/marlo-edit-order-modal/marlo-edit-order-modal.component').then(
          m => m.EditOrderModalComponent,
        ),
      { contact: this.contact(), userOrder },
    );
  }

  protected async presentTextModal(): Promise<void> {
    const item = this.contactHistoryItem();
    const note = await askForNote(this.modalService, this.refusedNote() ?? this.historyItem().note);
    if (note !== undefined) {
      await this.saveNote(note, item);
    }
  }
}
