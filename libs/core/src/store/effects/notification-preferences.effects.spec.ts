/*
 * Tests the saving of notification preferences, which takes two requests: one reads the current
 * settings, the other sends the full list back with the choice applied. The fake back end answers
 * each in turn, and the promise from the facade tells how the write ended.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import { provideWholeStore } from '../../../../../src/testing/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { GetUserSuccess } from '../actions/user.actions';
import { NotificationPreferencesFacade } from '../facades/notification-preferences.facade';
import { NotificationPreferencesEffects } from './notification-preferences.effects';

const API = 'https://api.test/api/v1/7';

describe('the notification preferences', () => {
  let http: HttpTestingController;
  const preference = (notification_setting: number, notification_type: string, receive_notification: boolean) => ({
    notification_setting,
    notification_type,
    receive_notification,
    category_display: 'Day',
  });
  // Names setting 1 only; whatever else is sent must come from the settings just read.
  const choose = () =>
    TestBed.inject(NotificationPreferencesFacade).updateNotificationPreferences(7, [
      { notification_setting: 1, receive_notification: false },
    ]);

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideWholeStore([NotificationPreferencesEffects])] });
    TestBed.inject(Store).dispatch(new GetUserSuccess(new MarloUser({ pk: 7 })));
    http = TestBed.inject(HttpTestingController);
  });

  it('go out whole, as they are now with the user’s choice laid over them', async () => {
    const outcome = choose();
    http.expectOne(`${API}/user-notification-settings`).flush({
      email_notifications: [preference(1, 'email', true), preference(2, 'email', true)],
      push_notifications: [preference(3, 'push_notification', false)],
    });
    const save = http.expectOne(`${API}/user-notification-preferences`);
    // Setting 3 moves to the front as the only push setting. Setting 1 turns from true to false by
    // the choice, and 2 keeps its true.
    expect(save.request.body).toEqual([
      { notification_setting: 3, receive_notification: false },
      { notification_setting: 1, receive_notification: false },
      { notification_setting: 2, receive_notification: true },
    ]);
    save.flush({});
    expect((await outcome).ok).toBe(true);
  });

  it('stay as they are when nobody can tell how they are', async () => {
    const outcome = choose();
    http.expectOne(`${API}/user-notification-settings`).flush({}, { status: 400, statusText: 'Bad Request' });
    expect((await outcome).ok).toBe(false);
    // The failed read must end the write: a save built without the current settings would show up
    // here as an open request.
    http.verify();
  });
});
