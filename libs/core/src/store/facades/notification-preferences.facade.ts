import { Injectable, inject } from '@angular/core';
import { Actions } from '@ngrx/effects';
import { Store } from '@ngrx/store';
import { NotificationPreferenceChange } from '../../classes/user/notification';
import { Outcome } from '../../utils/outcome';
import { resultOf } from '../actions/action';
import * as actions from '../actions/notification-preferences.actions';
import {
  getNotificationPreferencesStatus,
  selectAllNotificationPreferences,
} from '../selectors/notification-preferences.selectors';
import { Writes } from '../changes/writes';

@Injectable({ providedIn: 'root' })
export class NotificationPreferencesFacade {
  private readonly store = inject(Store);
  private readonly writes = inject(Writes);

  readonly notificationPreferences$ = this.store.select(selectAllNotificationPreferences);
  readonly notificationPreferencesStatus$ = this.store.select(getNotificationPreferencesStatus);
  readonly updateNotificationPreferencesSuccess$ = inject(Actions).pipe(
    resultOf(actions.UpdateNotificationPreferencesSuccess, 'updatedNotificationPreferences'),
  );

  loadAllNotificationPreferences(): void {
    this.store.dispatch(new actions.LoadAllNotificationPreferences());
  }

  /** Preferences that are left out stay as they are. */
  updateNotificationPreferences(
    marloUserPk: number,
    updatedNotificationPreferences: NotificationPreferenceChange[],
  ): Promise<Outcome<unknown>> {
    return this.writes.send(
      new actions.UpdateNotificationPreferences(marloUserPk, updatedNotificationPreferences),
      actions.UpdateNotificationPreferencesSuccess,
      'updatedNotificationPreferences',
    );
  }
}
