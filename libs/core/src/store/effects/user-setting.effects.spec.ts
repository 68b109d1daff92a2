import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { NOTHING_SHARED, RecognitionProfile } from '../../classes/user/recognition-profile';
import { GetUserSuccess } from '../actions/user.actions';
import { UserSettingFacade } from '../facades/user-setting.facade';
import { userSettingReducer } from '../reducers/user-setting.reducer';
import { userReducer } from '../reducers/user.reducer';
import { UserSettingEffect } from './user-setting.effects';

const URL = 'https://api.test/api/v1/7/recognition-profile';

describe('the recognition profile', () => {
  let facade: UserSettingFacade;
  let http: HttpTestingController;
  let profile: RecognitionProfile | null;

  const signIn = (country: string) =>
    TestBed.inject(Store).dispatch(
      new GetUserSuccess(new MarloUser({ pk: 7, first_name: 'Mai', last_name: 'Sato', country })),
    );

  beforeEach(() => {
    TestBed.configureTestingModule({
      providers: [
        provideStore({ user: userReducer, userSetting: userSettingReducer }),
        provideEffects(UserSettingEffect),
      ],
    });
    http = TestBed.inject(HttpTestingController);
    facade = TestBed.inject(UserSettingFacade);
    facade.loadRecognitionProfile$.subscribe(value => (profile = value));
  });

  it.each([
    ['Japan', false],
    ['Canada', true],
    ['Atlantis', true],
  ])('of a newcomer in %s is made with the first load', (country, recognition_opt_in) => {
    signIn(country);
    facade.loadRecognitionProfile();
    http.expectOne({ method: 'GET', url: URL }).flush({ results: [] });
    const creation = http.expectOne({ method: 'POST', url: URL });
    creation.flush({ ...(creation.request.body as object), id: 'r' });
    expect(profile).toMatchObject({
      id: 'r',
      recognition_name: 'Mai Sato',
      recognition_opt_in,
      recognition_share_name: true,
    });
  });

  it('can be edited on after it was sent', () => {
    signIn('Canada');
    const saved: string[] = [];
    facade.updateRecognitionProfileSuccess$.subscribe(({ recognition_name }) => saved.push(recognition_name));
    const draft = new RecognitionProfile({ id: 'r', recognition_name: 'Mai' });
    facade.updateRecognitionProfile(draft);
    draft.recognition_name = 'Mai S.';
    const save = http.expectOne({ method: 'PATCH', url: `${URL}/r` });
    save.flush(save.request.body as object);
    expect(saved).toEqual(['Mai']);
  });

  describe('saved before the stored one is in', () => {
    const stored = { id: 'r', recognition_name: 'Mai S.', recognition_share_name: false, reward_gender: 'f' };
    const saveEarly = () => {
      signIn('Canada');
      facade.loadRecognitionProfile();
      return facade.updateRecognitionProfile(
        new RecognitionProfile({ recognition_opt_in: true, reward_language: 'es' }),
      );
    };
    const openLoad = () => http.match({ method: 'GET', url: URL }).find(({ cancelled }) => !cancelled)!;

    it('waits for it and lays the choices on top', async () => {
      const outcome = saveEarly();
      openLoad().flush({ results: [stored] });
      const save = http.expectOne({ method: 'PATCH', url: `${URL}/r` });
      save.flush(save.request.body as object);
      expect(profile).toMatchObject({
        ...stored,
        recognition_opt_in: true,
        recognition_share_name: true,
        reward_language: 'es',
      });
      expect((await outcome).ok).toBe(true);
    });

    it.each([
      ['opted out', NOTHING_SHARED, false],
      ['only chose a language', { reward_language: 'es' }, true],
    ])('keeps to the wish of a user who %s', (_, choices, isShown) => {
      signIn('Canada');
      void facade.updateRecognitionProfile(new RecognitionProfile(choices));
      openLoad().flush({ results: [{ ...stored, recognition_opt_in: true, recognition_share_city: true }] });
      expect(http.expectOne({ method: 'PATCH' }).request.body).toMatchObject({
        recognition_opt_in: isShown,
        recognition_share_city: isShown,
      });
    });

    it('becomes the first and only profile of a user who has none', () => {
      void saveEarly();
      openLoad().flush({ results: [] });
      const creation = http.expectOne({ method: 'POST', url: URL });
      creation.flush({ ...(creation.request.body as object), id: 'r' });
      openLoad().flush({ results: [] });
      expect(profile).toMatchObject({ id: 'r', recognition_name: 'Mai Sato', reward_language: 'es' });
      http.verify({ ignoreCancelled: true });
    });

    it('fails when the stored one cannot be had', async () => {
      vi.spyOn(console, 'error').mockImplementation(() => undefined);
      const outcome = saveEarly();
      openLoad().flush({}, { status: 400, statusText: 'Bad Request' });
      expect((await outcome).ok).toBe(false);
      http.expectNone({ method: 'PATCH' });
    });
  });
});
