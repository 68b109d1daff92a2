import { DestroyRef, Directive, inject, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { Store, createSelector } from '@ngrx/store';
import { Subscription } from 'rxjs';
import { Notification } from '../../classes/user/notification';
import { NotificationViewed, SetSeenNotifications } from '../../store/actions/notifications.actions';
import { selectAllNotifications } from '../../store/selectors/notifications.selectors';
import { sortByDate } from './notification-dates';

/** Sorted once for each change, however often it is opened. */
const selectNewestFirst = createSelector(selectAllNotifications, sortByDate);

/** A screen that lists the user's notifications and shows one of them in full. */
@Directive()
export abstract class NotificationsBaseComponent {
  private readonly store = inject(Store);
  private readonly destroyRef = inject(DestroyRef);

  private notificationsLength?: number;

  protected readonly notificationData = this.store.selectSignal(selectNewestFirst);
  protected readonly selectedNotification = signal<Notification | undefined>(undefined);

  closeNotification(): void {
    this.selectedNotification.set(undefined);
  }

  /** All count as seen while the screen shows, also those that arrive meanwhile. */
  protected keepMarkingSeen(): Subscription {
    this.notificationsLength = undefined;
    return this.store
      .select(selectNewestFirst)
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe(all => {
        // by their number: a refused marking changes the list too, and must not be sent again and again
        if (all.length && all.length !== this.notificationsLength) {
          this.notificationsLength = all.length;
          this.store.dispatch(new SetSeenNotifications(all.map(({ id }) => id)));
        }
      });
  }

  protected markViewed(tapped: Notification): void {
    // a second tap may come before the row is drawn anew
    const notification = this.notificationData().find(({ id }) => id === tapped.id) ?? tapped;
    if (!notification.viewed) {
      this.store.dispatch(new NotificationViewed(new Notification({ ...notification, viewed: true })));
    }
  }
}
