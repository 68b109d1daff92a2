import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { NotificationPreferenceChange } from '../../classes/notification';
import { resultOf } from '../actions/action';
import * as actions from '../actions/notification-preferences.actions';
import { selectAllNotificationPreferences } from '../selectors/notification-preferences.selectors';

@Injectable({ providedIn: 'root' })
export class NotificationPreferencesFacade {
  private readonly store = inject(Store);

  readonly notificationPreferences$ = this.store.select(selectAllNotificationPreferences);
  readonly updateNotificationPreferencesSuccess$ = inject(Actions).pipe(
    resultOf(actions.UpdateNotificationPreferencesSuccess, 'updatedNotificationPreferences'),
  );

  loadAllNotificationPreferences(): void {
    this.store.dispatch(new actions.LoadAllNotificationPreferences());
  }

  updateNotificationPreferences(
    marloUserPk: number,
    updatedNotificationPreferences: NotificationPreferenceChange[],
  ): void {
    this.store.dispatch(new actions.UpdateNotificationPreferences(marloUserPk, updatedNotificationPreferences));
  }
}
