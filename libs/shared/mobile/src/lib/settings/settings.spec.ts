/*
 * Tests the settings components against the whole store, mostly by dispatching the actions that
 * follow a server's answer and then looking at the rendered page or at the calls to a facade.
 * Before each test the store, an empty modal service and a product address are provided. A test
 * then puts its data in the store, renders a component and acts on it; the recognition tests in
 * the profile share a helper that also plays the server's answers.
 */
import { TestBed } from '@angular/core/testing';
import { MarloCountry } from '@marlo/core/classes/marlo-country';
import { FeatureFlag } from '@marlo/core/classes/user/feature-flag';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { NotificationPreference } from '@marlo/core/classes/user/notification';
import { NOTHING_SHARED, RecognitionProfile } from '@marlo/core/classes/user/recognition-profile';
import { PRODUCT_SITE_URL } from '@marlo/core/constants/outside-services';
import { OpenLinksService } from '@marlo/core/services/navigation/open-links.service';
import { LoadAllMarloCountriesSuccess } from '@marlo/core/store/actions/countries.actions';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { LoadAllNotificationPreferencesSuccess } from '@marlo/core/store/actions/notification-preferences.actions';
import {
  LoadAllRecognitionProfilesError,
  LoadAllRecognitionProfilesSuccess,
} from '@marlo/core/store/actions/user-setting.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { NotificationPreferencesFacade } from '@marlo/core/store/facades/notification-preferences.facade';
import { UserSettingFacade } from '@marlo/core/store/facades/user-setting.facade';
import { UserFacade } from '@marlo/core/store/facades/user.facade';
import { appLocale } from '@marlo/core/utils/app-locale';
import { Action, Store } from '@ngrx/store';
import type { Mock } from 'vitest';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { NotificationSettingsModalComponent } from '../notifications/notification-settings-modal/notification-settings-modal.component';
import { MarloModalService } from '../services/marlo-modal.service';
import { ExtendedSettingsModalComponent } from './extended-settings-modal/extended-settings-modal.component';
import { LegalLinksComponent } from './legal-links/legal-links.component';
import { ProfileComponent } from './profile/profile.component';
import { RecognitionSettingsModalComponent } from './recognition-settings-modal/recognition-settings-modal.component';
import { VqProfileComponent } from './vq-profile/vq-profile.component';

/**
 * Looks the store up at each call, because each test gets a fresh injector.
 */
const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);
/**
 * The given values are spread last and so win over the defaults: ann({ last_name: '' }) is Ann
 * without a last name.
 */
const ann = (values: Partial<MarloUser> = {}) =>
  new MarloUser({ pk: 1, first_name: 'Ann', last_name: 'Lee', partner_mlm: 'ardley', ...values });
/**
 * Dispatches the success action directly, so a user is present without a login being played
 * through.
 */
const signIn = (values?: Partial<MarloUser>) => dispatch(new GetUserSuccess(ann(values)));

// The modal service is an empty object, enough to be injected. A test in which a modal opens has
// to give it an open method first, as showProfile does.
beforeEach(() =>
  TestBed.configureTestingModule({
    providers: [
      provideWholeStore([]),
      { provide: MarloModalService, useValue: {} },
      { provide: PRODUCT_SITE_URL, useValue: 'https://product.test' },
    ],
  }),
);

describe('the settings sheet', () => {
  // Each row holds the user's values, the flag and the expected entries in order. With the flag
  // on, a user marked for deletion is offered to keep the account instead of deleting it. The last
  // row's firm leaves only the notifications, although the flag is on.
  it.each([
    [{}, true, ['Change password', 'Notifications', 'Delete account']],
    [{}, false, ['Change password', 'Notifications']],
    [{ marked_for_deletion: true }, true, ['Change password', 'Notifications', 'Keep my account']],
    [{ partner_mlm: 'aubrel' }, true, ['Notifications']],
  ])('offers %j, with deletion switched on: %s', (user, isEnabled, entries) => {
    signIn(user);
    dispatch(new LoadAllFeatureFlagsSuccess([new FeatureFlag({ id: 1, name: 'isAccountDeletion_mobile', isEnabled })]));
    const { set, texts } = render(ExtendedSettingsModalComponent);
    set({});
    expect(texts('action-sheet-button')).toEqual(entries);
  });
});

describe('the profile', () => {
  // Three saves are tried and one update is expected. The empty name is refused, ' Ray ' is sent
  // with its spaces, and 'Twice' comes while the first save is still under way, since the loop
  // never waits. The e-mail sent is the user's own and not the override, and a country missing
  // from the list is sent back unchanged.
  it('saves no empty name, works once for two taps, and keeps the e-mail and an unknown country', () => {
    signIn({ email: 'ann@a.test', email_override: 'ann@b.test', country: 'Atlantis' });
    const updateUser = vi.spyOn(TestBed.inject(UserFacade), 'updateUser');
    const { instance } = render(ProfileComponent);
    for (const name of ['', ' Ray ', 'Twice']) {
      instance.form.controls.last_name.setValue(name);
      // Setting a value from code does not mark a control as dirty, as typing would.
      instance.form.controls.last_name.markAsDirty();
      instance.saveUser();
    }
    expect(updateUser.mock.calls).toMatchObject([[{ last_name: ' Ray ', email: 'ann@a.test', country: 'Atlantis' }]]);
  });

  // Nothing is touched before the check, so the message has to be there from the first rendering.
  it('says of a missing last name that it is needed', () => {
    signIn({ last_name: '' });
    expect(render(ProfileComponent).texts('.field__error')).toEqual(['Enter a last name.']);
  });

  // The stored code 'CA' matches the alternate name 'ca' of Canada. A save without a choice must
  // still send 'CA' and not the name found for it.
  it('keeps to itself which country it shows for a code, unless the user has chosen one', () => {
    dispatch(new LoadAllMarloCountriesSuccess([new MarloCountry({ id: 1, name: 'Canada', alternate_names: ['ca'] })]));
    signIn({ country: 'CA' });
    const updateUser = vi.spyOn(TestBed.inject(UserFacade), 'updateUser');
    render(ProfileComponent).instance.saveUser();
    expect(updateUser.mock.lastCall).toMatchObject([{ country: 'CA' }]);
  });

  // The order follows the translated names, so it changes with the locale: Austria comes first in
  // English, but as Österreich it falls between Deutschland and Spanien. Comparing bare character
  // codes would put the Ö after the S.
  it('offers the countries in the order of what is shown', () => {
    const names = ['Spain', 'Germany', 'Austria'];
    dispatch(new LoadAllMarloCountriesSuccess(names.map((name, id) => new MarloCountry({ id, name }))));
    signIn();
    const { texts, act } = render(ProfileComponent);
    expect(texts('ion-select-option')).toEqual(['AUSTRIA', 'GERMANY', 'SPAIN']);
    act(() => appLocale.set('de-DE'));
    // The locale is set outside the test's injector and would carry over into later tests.
    // Registering the reset before the next expectation makes it run even if that one fails.
    onTestFinished(() => appLocale.set('en-US'));
    expect(texts('ion-select-option')).toEqual(['DEUTSCHLAND', 'ÖSTERREICH', 'SPANIEN']);
  });

  // The first firm leads to an address of its own, the second to the product site provided before
  // each test.
  it.each([
    ['aubrel', /aubrel.*\/terms$/],
    ['ardley', /^https:\/\/product.test\/terms.html$/],
  ])('leads a user of %s to the terms at %s', (partner_mlm, address) => {
    signIn({ partner_mlm });
    // Replaced before the tap, so no link is really opened and the address can be read from the
    // call.
    const openLink = vi.spyOn(TestBed.inject(OpenLinksService), 'openLink').mockReturnValue(null);
    render(LegalLinksComponent).tap('Terms of service');
    expect(openLink.mock.calls[0][0]).toMatch(address);
  });
});

describe('the recognition settings', () => {
  // Without a stored recognition name the form starts with the user's full name, 'Ann Lee'. While
  // the user takes part, the form is disabled if the name is not shared or is empty, yet a single
  // space passes as a name.
  it('need a shown name from those who take part, and share nothing of those who leave', () => {
    const { act, all, instance } = render(RecognitionSettingsModalComponent, {
      recognitionProfile: new RecognitionProfile({ recognition_opt_in: true, recognition_share_city: true }),
      marloUser: ann(),
    });
    const { form } = instance;
    expect([form.value.recognition_name, instance.isFormDisabled()]).toEqual(['Ann Lee', false]);
    form.patchValue({ recognition_share_name: false });
    expect(instance.isFormDisabled()).toBe(true);
    form.patchValue({ recognition_share_name: true, recognition_name: ' ' });
    expect(instance.isFormDisabled()).toBe(false);
    form.patchValue({ recognition_name: '' });
    expect(instance.isFormDisabled()).toBe(true);

    // The first switch is the one for taking part. Turning it off has to empty all the form's
    // values and still leave the form ready to be sent.
    act(() => all('[role=switch]')[0].click());
    expect([Object.values(form.value).some(Boolean), instance.isFormDisabled()]).toEqual([false, false]);
  });

  describe('in the profile', () => {
    // What the server is taken to hold; load spreads a test's own values over it.
    const stored = { id: 'r', recognition_name: 'Ann', recognition_opt_in: true, recognition_share_image: true };
    const takePart = 'marlo-toggle input';
    // A timer runs after the promise callbacks that are already waiting, so mocked answers have
    // been worked through once this resolves.
    const answered = () => new Promise(resolve => setTimeout(resolve));
    let open: Mock;

    // Renders the profile for a signed-in user and adds load and save to the view. The modal
    // service gets its open method before the rendering, and the same mock is kept in the outer
    // variable so that a test can queue a modal's result.
    function showProfile() {
      signIn();
      TestBed.inject(MarloModalService).open = open = vi.fn();
      const update = vi.spyOn(TestBed.inject(UserSettingFacade), 'updateRecognitionProfile');
      const view = render(VqProfileComponent);
      return {
        ...view,
        // Plays a successful load, and can be called again later to stand for a refresh with other
        // values.
        load: (values = {}) =>
          view.act(() =>
            dispatch(new LoadAllRecognitionProfilesSuccess(new RecognitionProfile({ ...stored, ...values }))),
          ),
        // Saves once and returns only what this save sent. The earlier calls are counted first and
        // sliced off, so after two updates the result starts at the third; an empty list means
        // that nothing was sent. isTaken decides whether the server accepts the choices.
        async save(isTaken = true) {
          const earlier = update.mock.calls.length;
          update.mockResolvedValueOnce({ ok: isTaken, value: new RecognitionProfile(), error: 'refused' });
          vi.spyOn(TestBed.inject(UserFacade), 'updateUser').mockResolvedValue({ ok: true, value: ann() });
          view.act(() => view.instance.saveUserWithRewards());
          // Without this wait the calls could be read before the saving has got to them.
          await answered();
          return update.mock.calls.slice(earlier).map(([choices]) => choices);
        },
      };
    }

    // Before the stored settings arrive there is no toggle and no select, and a save sends
    // nothing. An error brings a button that loads them again, and the load that follows shows one
    // toggle and two selects.
    it('can be changed only once the stored ones are in, and loads them again after a failure', async () => {
      const view = showProfile();
      // The array is evaluated from left to right, so both counts are taken before the save
      // starts.
      expect([view.all(takePart).length, view.all('ion-select').length, await view.save()]).toEqual([0, 0, []]);
      view.act(() => dispatch(new LoadAllRecognitionProfilesError('refused')));
      const load = vi.spyOn(TestBed.inject(UserSettingFacade), 'loadRecognitionProfile');
      view.tap('Try again');
      expect(load).toHaveBeenCalledOnce();
      view.load();
      expect([view.all(takePart).length, view.all('ion-select').length]).toEqual([1, 2]);
    });

    // Opting out is sent twice, because the first answer is a refusal. Once it is taken the change
    // is no longer pending: the next load wins, the toggle shows the stored true again, and a
    // further save sends nothing.
    it('send what the user has chosen, until it is taken, and nothing else ever after', async () => {
      const view = showProfile();
      view.load();
      view.act(() => view.all(takePart)[0].click());
      // Leaving also withdraws what was shared, so those fields are expected along with the
      // opt-out.
      const hidden = { recognition_opt_in: false, ...NOTHING_SHARED };
      expect(await view.save(false)).toEqual([hidden]);
      expect(await view.save()).toEqual([hidden]);
      view.load({ recognition_opt_in: true, recognition_name: 'Changed elsewhere' });
      expect([view.all<HTMLInputElement>(takePart)[0].checked, await view.save()]).toEqual([true, []]);
    });

    it('save what was changed in their modal as soon as it closes', async () => {
      const view = showProfile();
      const update = vi.spyOn(TestBed.inject(UserSettingFacade), 'updateRecognitionProfile');
      view.load();
      // Stands for the modal being closed with one changed choice.
      open.mockResolvedValueOnce({ recognition_share_image: false });
      view.act(() => view.all('button .option')[0].click());
      await answered();
      // The choice arrives exactly as the modal returned it, without the save button having been
      // used.
      expect(update.mock.calls).toEqual([[{ recognition_share_image: false }]]);
    });
  });
});

describe('the notification settings', () => {
  // A function, so that the second load brings new objects with the stored values and not the ones
  // the component was first given.
  const stored = (): NotificationPreference[] => [
    { notification_setting: 1, notification_type: 'email', receive_notification: false, category_display: 'Day' },
    {
      notification_setting: 2,
      notification_type: 'push_notification',
      receive_notification: true,
      category_display: 'Day',
    },
    { notification_setting: 3, notification_type: 'email', receive_notification: true, category_display: 'Week' },
  ];

  // The clicks turn setting 2 off and setting 1 on. The refresh brings back the stored values,
  // which must not undo them, and the update then holds these two in the order of the clicks.
  // Setting 3 was not touched and is left out.
  it('show once they have loaded, keep choices through a refresh, and send these alone', () => {
    signIn();
    const update = vi.spyOn(TestBed.inject(NotificationPreferencesFacade), 'updateNotificationPreferences');
    const { act, all, buttonNames, tap } = render(NotificationSettingsModalComponent);
    // Before the load there are no switches, and the button only closes; it is named Update by the
    // time the choices are sent.
    expect([all('[role=switch]').length, buttonNames()]).toEqual([0, ['Close']]);
    act(() => dispatch(new LoadAllNotificationPreferencesSuccess(stored())));
    act(() => all('[role=switch]')[0].click());
    act(() => all('check-row input')[0].click());
    act(() => dispatch(new LoadAllNotificationPreferencesSuccess(stored())));
    tap('Update');
    expect(update).toHaveBeenCalledExactlyOnceWith(1, [
      { notification_setting: 2, receive_notification: false },
      { notification_setting: 1, receive_notification: true },
    ]);
  });
});
