import { ChangeDetectionStrategy, Component, inject, model } from '@angular/core';
import { NotificationFilter } from '@marlo/core/components/notifications/notification-dates';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { ActionSheetModule } from '../../common/action-sheet/action-sheet.module';
import { OwnModal } from '../../services/own-modal';

/** The sheet on which the user narrows the notifications to a span of time. */
@Component({
  selector: 'notifications-filter-modal',
  imports: [ActionSheetModule, TranslationRootModule],
  providers: [OwnModal],
  template: `
    <action-sheet (cancel)="close()">
      <action-sheet-block [text]="'filters' | transloco">
        @for (key of keys; track key) {
          <action-sheet-button [text]="key | transloco" (click)="closeWithData(key); $event.stopPropagation()" />
        }
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationsFilterModalComponent {
  readonly ownModal = inject<OwnModal<{ filter: NotificationFilter }>>(OwnModal);

  readonly filter = model<NotificationFilter>();

  protected readonly keys: readonly NotificationFilter[] = ['all_notifications', 'today', 'week', 'month'];

  closeWithData(key: NotificationFilter): void {
    this.filter.set(key);
    this.ownModal.dismiss({ filter: key });
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
