/*
 * Checks which rows the more page offers and which of them react to a tap. The store runs without
 * effects, so its content is just what the tests dispatch: a user of one firm, whose menu the page
 * then shows, and the feature flags.
 */
import { TestBed } from '@angular/core/testing';
import { FeatureFlag } from '@marlo/core/classes/user/feature-flag';
import { MarloUser } from '@marlo/core/classes/user/marlo-user';
import { MobileNavCompanies, mobileNavProperties } from '@marlo/core/constants/mobile-menus';
import { LoadAllFeatureFlagsSuccess } from '@marlo/core/store/actions/feature-flags.actions';
import { GetUserSuccess } from '@marlo/core/store/actions/user.actions';
import { MarloModalService } from '@marlo/shared/services/marlo-modal.service';
import { Action, Store } from '@ngrx/store';
import { render } from '../../../../../../src/testing/render';
import { provideWholeStore } from '../../../../../../src/testing/store';
import { MorePage } from './more.page';

const dispatch = (action: Action) => TestBed.inject(Store).dispatch(action);

beforeEach(() => {
  TestBed.configureTestingModule({ providers: [provideWholeStore([]), { provide: MarloModalService, useValue: {} }] });
  dispatch(new GetUserSuccess(new MarloUser({ pk: 1, partner_mlm: 'aubrel' })));
});

describe('the more page', () => {
  it('shows the programmes while their flag is on', () => {
    const { act, buttonNames, set } = render(MorePage);
    // Both states go through the same rendered page, so this also shows that the row follows a
    // change of the flag, and not just its first value.
    const shown = [true, false].map(isEnabled => {
      act(() =>
        dispatch(new LoadAllFeatureFlagsSuccess([new FeatureFlag({ id: 1, name: 'isWayfarer_mobile', isEnabled })])),
      );
      set({});
      return buttonNames().includes('Programmes');
    });
    expect(shown).toEqual([true, false]);
  });

  it('opens nothing from a disabled row, except the stock and the programmes', () => {
    const entries = Object.entries(mobileNavProperties[MobileNavCompanies.AubrelMobileMenu].moreMenu);
    // Builds new entries instead of switching them off in place, as the constant table would stay
    // changed for other tests.
    const menu = Object.fromEntries(entries.map(([key, item]) => [key, { ...item, disabled: true }]));
    const rows = render(MorePage).instance.addClickHandlers(menu);
    // A disabled row is still returned, but with click undefined; what remains are the two
    // exceptions.
    expect(rows.filter(({ click }) => click).map(({ label }) => label)).toEqual(['assign_to_orders', 'programs']);
  });
});
