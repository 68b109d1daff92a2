import { ScrollingModule } from '@angular/cdk/scrolling';
import { ChangeDetectionStrategy, Component, inject, input, output } from '@angular/core';
import { Notification } from '@marlo/core/classes/user/notification';
import { ViewportSizeDirective } from '@marlo/core/directives/viewport-size.directive';
import { TranslationRootModule } from '@marlo/core/modules/translation-root.module';
import { NotificationsFacade } from '@marlo/core/store/facades/notifications.facade';
import { getNotificationsStatus } from '@marlo/core/store/selectors/notifications.selectors';
import { Store } from '@ngrx/store';
import { remToPx } from '@marlo/core/utils/display-settings';
import { EmptyStateComponent } from '../../common/empty-state/empty-state.component';
import { LoadStatusComponent } from '../../common/load-status/load-status.component';
import { NotificationRowComponent } from '../notification-row/notification-row.component';

/** A title, two lines of the message and the time. */
const ROW_HEIGHT_REM = 6.5;

/** Notifications, of which only those in view are drawn; or why there are none. */
@Component({
  selector: 'notification-list',
  imports: [
    EmptyStateComponent,
    LoadStatusComponent,
    NotificationRowComponent,
    ScrollingModule,
    TranslationRootModule,
    ViewportSizeDirective,
  ],
  templateUrl: './notification-list.component.html',
  styles: `
    @use 'mixins';

    :host {
      display: flex;
      flex: 1;
      flex-direction: column;
      min-height: 0;
    }

    cdk-virtual-scroll-viewport {
      @include mixins.virtual-list;

      overscroll-behavior: contain;
    }
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
})
export class NotificationListComponent {
  private readonly store = inject(Store);
  protected readonly notificationsFacade = inject(NotificationsFacade);

  readonly notifications = input.required<readonly Notification[]>();
  readonly selected = output<Notification>();

  protected readonly status = this.store.selectSignal(getNotificationsStatus);
  protected readonly rowHeight = remToPx(ROW_HEIGHT_REM);

  protected trackNotification(_: number, { id }: Notification): Notification['id'] {
    return id;
  }
}
