import { Injectable, inject } from '@angular/core';
import { Store } from '@ngrx/store';
import { Notification } from '../../classes/user/notification';
import { Outcome } from '../../utils/outcome';
import { NotificationActioned, NotificationActionedSuccess, PollNotifications } from '../actions/notifications.actions';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class NotificationsFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  pollNotifications(): void {
    this.store.dispatch(new PollNotifications());
  }

  actionNotification(notification: Notification): Promise<Outcome<Notification>> {
    return this.writes.send(
      new NotificationActioned(new Notification(notification)),
      NotificationActionedSuccess,
      'notification',
    );
  }
}
