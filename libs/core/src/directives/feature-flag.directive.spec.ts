/*
 * Draws both directives on one OnPush screen on top of the real flag store and effects, with HTTP
 * and time faked. The setup leaves a request for the flags open; a test answers it through
 * `request` and then reads the drawn texts through `shown`. The order matters, since a directive
 * decides by the first known value of its flag and keeps to that.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideEffects } from '@ngrx/effects';
import { provideStore } from '@ngrx/store';
import { MarloUser } from '../classes/user/marlo-user';
import { FeatureFlagType } from '../constants/feature-flag-types';
import { FeatureFlagsEffects } from '../store/effects/feature-flags.effects';
import { FeatureFlagsFacade } from '../store/facades/feature-flags.facade';
import { FIRST_RETRY_MS } from '../services/rest/ask-again';
import { featureFlagsReducer } from '../store/reducers/feature-flags.reducer';
import { FeatureFlagHideDirective } from './feature-flag-hide.directive';
import { FeatureFlagDirective } from './feature-flag.directive';

@Component({
  template: `
    <b *featureFlag="sample">with</b><b *featureFlagHide="sample">without</b> <i *featureFlag="unknown">one</i
    ><i *featureFlagHide="undefined">two</i>
  `,
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FeatureFlagDirective, FeatureFlagHideDirective],
})
class ScreenComponent {
  readonly sample = FeatureFlagType.isSentASample_mobile;
  /**
   * Not among the values of FeatureFlagType, so the directive passes it without waiting for the
   * store.
   */
  readonly unknown = 'showWFRBuildSkillMiles';
}

describe('feature flags', () => {
  let http: HttpTestingController;
  let flags: FeatureFlagsFacade;
  let screen: ComponentFixture<ScreenComponent>;

  // Takes the open request and fails unless there is exactly one; the 7 in the path is the pk of
  // the user in the initial state.
  const request = () => http.expectOne('https://api.test/api/v1/7/feature-flags');
  const shown = (tag: string) => {
    screen.detectChanges();
    return Array.from((screen.nativeElement as HTMLElement).querySelectorAll(tag), ({ textContent }) => textContent);
  };

  beforeEach(() => {
    // Has to come before the load, or the retry would wait on the real clock.
    vi.useFakeTimers();
    vi.spyOn(console, 'error').mockImplementation(() => {});
    TestBed.configureTestingModule({
      providers: [
        provideStore(
          { featureFlags: featureFlagsReducer, user: (state: object = {}) => state },
          { initialState: { user: { marloUser: new MarloUser({ pk: 7 }) } } },
        ),
        provideEffects(FeatureFlagsEffects),
      ],
    });
    http = TestBed.inject(HttpTestingController);
    flags = TestBed.inject(FeatureFlagsFacade);
    screen = TestBed.createComponent(ScreenComponent);
    flags.loadFeatureFlags();
  });

  afterEach(() => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  });

  // In the last row the key differs in case, so the loaded list lacks the flag: its value is
  // undefined, which `isOn !== true` accepts and `isOn === true` does not.
  it.each([
    ['on', [{ id: 1, feature_key: 'isSentASample_mobile', is_active: true }], ['with']],
    ['off', [{ id: 1, feature_key: 'isSentASample_mobile', is_active: false }], ['without']],
    ['missing', [{ id: 1, feature_key: 'issentasample_mobile', is_active: true }], ['without']],
  ])('show one of two variants for a flag that is %s', (_, results, variant) => {
    expect(shown('b')).toEqual([]);
    request().flush({ results });
    expect(shown('b')).toEqual(variant);
  });

  it('show neither variant while they failed to load, and are asked for again', () => {
    expect(shown('i')).toEqual(['one', 'two']);
    // An answer without `results` counts as a failed load, so the value stays null and both
    // directives go on waiting.
    request().flush({ detail: 'no list' });
    expect(shown('b')).toEqual([]);
    vi.advanceTimersByTime(FIRST_RETRY_MS - 1);
    http.expectNone(() => true);
    vi.advanceTimersByTime(1);
    request().flush({ results: [] });
    expect(shown('b')).toEqual(['without']);
  });

  it('leave a screen as it is when they change, and decide anew for the next one', () => {
    const answer = (is_active: boolean) =>
      request().flush({ results: [{ id: 1, feature_key: 'isSentASample_mobile', is_active }] });
    shown('b');
    answer(false);
    expect(shown('b')).toEqual(['without']);
    flags.loadFeatureFlags();
    answer(true);
    // `first()` ended the subscription at false, so the later true reaches just the component
    // created below.
    expect(shown('b')).toEqual(['without']);
    screen = TestBed.createComponent(ScreenComponent);
    expect(shown('b')).toEqual(['with']);
  });
});
