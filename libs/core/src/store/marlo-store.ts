import { MetaReducer } from '@ngrx/store';
import { AgreementsEffects, PartnerAgreementsEffects } from './effects/agreements.effects';
import { ContactsEffect } from './effects/contacts.effects';
import { FeatureFlagsEffects } from './effects/feature-flags.effects';
import { MarloEffects } from './effects/marlo.effects';
import { PartnerOrdersEffects } from './effects/partner-orders.effects';
import { TasksEffect } from './effects/tasks.effects';
import { UserEffect } from './effects/user.effects';
import { agreementsReducer, partnerAgreementsReducer } from './reducers/agreements.reducer';
import { contactsReducer } from './reducers/contacts.reducer';
import { featureFlagsReducer } from './reducers/feature-flags.reducer';
import { marloReducer } from './reducers/marlo.reducer';
import { onboardingReducer } from './reducers/onboarding.reducer';
import { partnerOrdersReducer } from './reducers/partner-orders.reducer';
import { partnerReducer } from './reducers/partner.reducer';
import { tasksReducer } from './reducers/tasks.reducer';
import { userReducer } from './reducers/user.reducer';
import { clearCoreStateMetaReducer } from './storage/clear-core-state';
import { storageSyncMetaReducer } from './storage/persisted-state';
import { StorageSyncEffects } from './storage/storage-sync.effects';

/** Every slice under its feature key. */
export const reducers = {
  agreements: agreementsReducer,
  contacts: contactsReducer,
  featureFlags: featureFlagsReducer,
  marlo: marloReducer,
  mockContacts: contactsReducer,
  mockTasks: tasksReducer,
  onboarding: onboardingReducer,
  partner: partnerReducer,
  partnerAgreements: partnerAgreementsReducer,
  partnerOrders: partnerOrdersReducer,
  tasks: tasksReducer,
  user: userReducer,
};

export const metaReducers = [storageSyncMetaReducer, clearCoreStateMetaReducer] as MetaReducer[];

/** Hydration first: nothing else is to find the store empty. */
export const effects = [
  StorageSyncEffects,
  AgreementsEffects,
  ContactsEffect,
  FeatureFlagsEffects,
  MarloEffects,
  PartnerAgreementsEffects,
  PartnerOrdersEffects,
  TasksEffect,
  UserEffect,
];
