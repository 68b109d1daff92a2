import { PartnerEffect } from '../effects/partner.effects';
import { UserSettingEffect } from '../effects/user-setting.effects';
import { partnerReducer } from '../reducers/partner.reducer';
import { userSettingReducer } from '../reducers/user-setting.reducer';
import { Slice } from './slice';

export const settingsSlices: readonly Slice[] = [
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
