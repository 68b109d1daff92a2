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
        <action-sheet-button
          [text]="'all_notifications' | transloco"
          (click)="filterAllNotifications(); $event.stopPropagation()"
        />
        <action-sheet-button [text]="'today' | transloco" (click)="filterToday(); $event.stopPropagation()" />
        <action-sheet-button [text]="'week' | transloco" (click)="filterWeek(); $event.stopPropagation()" />
        <action-sheet-button [text]="'month' | transloco" (click)="filterMonth(); $event.stopPropagation()" />
      </action-sheet-block>
    </action-sheet>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationsFilterModalComponent {
  readonly ownModal = inject<OwnModal<{ filter: NotificationFilter }>>(OwnModal);

  readonly filter = model<NotificationFilter>();

  filterAllNotifications(): void {
    this.closeWithData('all_notifications');
  }

  filterToday(): void {
    this.closeWithData('today');
  }

  filterWeek(): void {
    this.closeWithData('week');
  }

  filterMonth(): void {
    this.closeWithData('month');
  }

  closeWithData(key: NotificationFilter): void {
    this.filter.set(key);
    this.ownModal.dismiss({ filter: key });
  }

  close(): void {
    this.ownModal.dismiss();
  }
}
