import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Notification } from '../../classes/notification';
import { NotificationActioned, PollNotifications } from '../actions/notifications.actions';

@Injectable({ providedIn: 'root' })
export class NotificationsFacade {
  private readonly store = inject(Store);

  pollNotifications(): void {
    this.store.dispatch(new PollNotifications());
  }

  actionNotification(notification: Notification): void {
    this.store.dispatch(new NotificationActioned(new Notification(notification)));
  }
}
