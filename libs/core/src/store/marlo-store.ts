import { MetaReducer } from '@ngrx/store';
import { contactsTarget, tasksTarget } from './demo-mode';
import { AgreementsEffects, PartnerAgreementsEffects } from './effects/agreements.effects';
import { ContactImportsEffects } from './effects/contact-imports.effects';
import { ContactNotesEffects } from './effects/contact-notes.effects';
import { ContactsEffect } from './effects/contacts.effects';
import { CountryEffect } from './effects/countries.effects';
import { FeatureFlagsEffects } from './effects/feature-flags.effects';
import { MarloEffects } from './effects/marlo.effects';
import { PartnerOrdersEffects } from './effects/partner-orders.effects';
import { ProspectsEffect } from './effects/prospects.effects';
import { TasksEffect } from './effects/tasks.effects';
import { UserEffect } from './effects/user.effects';
import { agreementsReducer, partnerAgreementsReducer } from './reducers/agreements.reducer';
import { contactNotesReducer } from './reducers/contact-notes.reducer';
import { contactsReducer } from './reducers/contacts.reducer';
import { countriesReducer } from './reducers/countries.reducer';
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
  contactNotes: contactNotesReducer,
  contacts: contactsReducer,
  countries: countriesReducer,
  featureFlags: featureFlagsReducer,
  marlo: marloReducer,
  onboarding: onboardingReducer,
  partner: partnerReducer,
  partnerAgreements: partnerAgreementsReducer,
  partnerOrders: partnerOrdersReducer,
  tasks: tasksReducer,
  user: userReducer,
  // the tutorial's demo data; at all other times nobody reads them
  ...(tasksTarget === 'mockTasks' && { mockTasks: tasksReducer }),
  ...(contactsTarget === 'mockContacts' && { mockContacts: contactsReducer }),
};

export const metaReducers = [storageSyncMetaReducer, clearCoreStateMetaReducer] as MetaReducer[];

/** Hydration first: nothing else is to find the store empty. */
export const effects = [
  StorageSyncEffects,
  AgreementsEffects,
  ContactImportsEffects,
  ContactNotesEffects,
  ContactsEffect,
  CountryEffect,
  FeatureFlagsEffects,
  MarloEffects,
  PartnerAgreementsEffects,
  PartnerOrdersEffects,
  ProspectsEffect,
  TasksEffect,
  UserEffect,
];
