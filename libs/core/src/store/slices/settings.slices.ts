/*
 * Describes three slices that differ in what outlives a restart. Countries are stored as records
 * with the time of their last load, and are kept up to date by their latest load; the partner
 * slice stores two plain fields, and userSetting names nothing to store.
 */
import { MarloCountry } from '../../classes/marlo-country';
import { LoadLatestMarloCountriesOrAll } from '../actions/countries.actions';
import { CountryEffect } from '../effects/countries.effects';
import { PartnerEffect } from '../effects/partner.effects';
import { UserSettingEffect } from '../effects/user-setting.effects';
import { countriesReducer, countryAdapter } from '../reducers/countries.reducer';
import { partnerReducer } from '../reducers/partner.reducer';
import { userSettingReducer } from '../reducers/user-setting.reducer';
import { Slice, storedRecords } from './slice';

/**
 * A new field of the partner slice is lost at a restart unless its fields list names it, and a
 * secret must not be named there.
 */
export const settingsSlices: readonly Slice[] = [
  {
    key: 'countries',
    reducer: countriesReducer,
    stored: storedRecords(MarloCountry, countryAdapter),
    effects: [CountryEffect],
    loads: { latest: () => [new LoadLatestMarloCountriesOrAll()] },
  },
  {
    key: 'partner',
    reducer: partnerReducer,
    stored: { fields: ['asyncTaskID', 'syncComplete'] },
    effects: [PartnerEffect],
  },
  {
    key: 'userSetting',
    reducer: userSettingReducer,
    effects: [UserSettingEffect],
  },
];
