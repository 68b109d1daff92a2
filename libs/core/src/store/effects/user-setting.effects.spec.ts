/*
 * Runs the recognition profile effects with the real reducers and facade against a mocked HTTP
 * back end. Each test signs a user in, asks through the facade for a load or a change, and answers
 * the requests by hand in the order in which they are due. What the store then holds reaches the
 * tests through the profile variable, which a subscription keeps up to date.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { Store, provideStore } from '@ngrx/store';
import { MarloUser } from '../../classes/user/marlo-user';
import { RecognitionProfile } from '../../classes/user/recognition-profile';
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

  // Japan alone starts without the opt-in. Atlantis stands for a country name that does not lead
  // to the code JP, and such a user is opted in like one from Canada.
  it.each([
    ['Japan', false],
    ['Canada', true],
    ['Atlantis', true],
  ])('of a newcomer in %s is made with the first load', (country, recognition_opt_in) => {
    signIn(country);
    facade.loadRecognitionProfile();
    http.expectOne({ method: 'GET', url: URL }).flush({ results: [] });
    const creation = http.expectOne({ method: 'POST', url: URL });
    // The answer repeats the body that was sent and adds an id, so the expectations check what the
    // effect has built.
    creation.flush({ ...(creation.request.body as object), id: 'r' });
    expect(profile).toMatchObject({
      id: 'r',
      recognition_name: 'Mai Sato',
      recognition_opt_in,
      recognition_share_name: true,
    });
  });

  it('is changed in what the user has chosen alone, once it has loaded', async () => {
    signIn('Canada');
    // Nothing is loaded and the change has no id, so it fails; the promise still resolves, with ok
    // set to false.
    const early = await facade.updateRecognitionProfile({ recognition_opt_in: false });
    expect(early.ok).toBe(false);
    const stored = { id: 'r', recognition_name: 'Mai S.', recognition_opt_in: true };
    facade.loadRecognitionProfile();
    http.expectOne({ method: 'GET', url: URL }).flush({ results: [stored] });

    const outcome = facade.updateRecognitionProfile({ recognition_opt_in: false });
    const save = http.expectOne({ method: 'PATCH', url: `${URL}/r` });
    // The id comes from the store, and the stored name stays out of the body.
    expect(save.request.body).toEqual({ id: 'r', recognition_opt_in: false });
    save.flush({ ...stored, recognition_opt_in: false });
    expect((await outcome).ok).toBe(true);
    expect(profile).toMatchObject({ recognition_name: 'Mai S.', recognition_opt_in: false });
  });

  it('is made once, also when it is asked for again before the first answer', () => {
    signIn('Canada');
    facade.loadRecognitionProfile();
    http.expectOne({ method: 'GET', url: URL }).flush({ results: [] });
    const creation = http.expectOne({ method: 'POST', url: URL });
    facade.loadRecognitionProfile();
    creation.flush({ ...(creation.request.body as object), id: 'r' });
    // The list is still empty, so the effect asks for a profile once more. By now the store holds
    // the one with id r, which is handed back without a second POST.
    http.expectOne({ method: 'GET', url: URL }).flush({ results: [] });
    http.expectNone({ method: 'POST', url: URL });
    expect(profile?.id).toBe('r');
  });
});
