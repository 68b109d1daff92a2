import { MetaReducer } from '@ngrx/store';
import { analyticsMetaReducer } from './analytics/analytics-meta-reducer';
import { contactsTarget, demoTwins, tasksTarget } from './demo-mode';
import { AgreementsEffects, PartnerAgreementsEffects } from './effects/agreements.effects';
import { CampaignTemplatesEffects } from './effects/campaign-templates.effects';
import { CampaignsEffect } from './effects/campaigns.effects';
import { ContactContentsEffect, ContactContentsVqEffect } from './effects/contact-contents.effects';
import { ContactImportsEffects } from './effects/contact-imports.effects';
import { ContactNotesEffects } from './effects/contact-notes.effects';
import { ContactsEffect } from './effects/contacts.effects';
import { ContentFolderItemsEffect, ContentFoldersEffect } from './effects/content-folders.effects';
import { ContentMetricsEffect } from './effects/content-metrics.effects';
import { ContentsEffect } from './effects/contents.effects';
import { CountryEffect } from './effects/countries.effects';
import { FeatureFlagsEffects } from './effects/feature-flags.effects';
import { InviteEffect } from './effects/invites.effects';
import { MarloEffects } from './effects/marlo.effects';
import { NotificationPreferencesEffects } from './effects/notification-preferences.effects';
import { NotificationEffects } from './effects/notifications.effects';
import { OnboardingEffect } from './effects/onboarding.effects';
import { PartnerOrdersEffects } from './effects/partner-orders.effects';
import { PartnerProductsEffect } from './effects/partner-products.effects';
import { PartnerEffect } from './effects/partner.effects';
import { ProspectsEffect } from './effects/prospects.effects';
import { SocialContentsEffect } from './effects/social-contents.effects';
import { SurveyResponseEffect } from './effects/survey-responses.effects';
import { SurveyEffect } from './effects/surveys.effects';
import { TasksEffect } from './effects/tasks.effects';
import { TutorialEntriesEffects } from './effects/tutorial-entries.effects';
import { TutorialsEffects } from './effects/tutorials.effects';
import { UserOrdersEffects } from './effects/user-orders.effects';
import { UserProductsEffects } from './effects/user-products.effects';
import { UserSettingEffect } from './effects/user-setting.effects';
import { UserEffect } from './effects/user.effects';
import { agreementsReducer, partnerAgreementsReducer } from './reducers/agreements.reducer';
import { campaignTemplatesReducer } from './reducers/campaign-templates.reducer';
import { campaignsReducer } from './reducers/campaigns.reducer';
import { contactContentsReducer } from './reducers/contact-contents.reducer';
import { contactNotesReducer } from './reducers/contact-notes.reducer';
import { contactsReducer } from './reducers/contacts.reducer';
import { contentFolderItemsReducer } from './reducers/content-folder-items.reducer';
import { contentFoldersReducer } from './reducers/content-folders.reducer';
import { contentMetricsReducer } from './reducers/content-metrics.reducer';
import { contentsReducer } from './reducers/contents.reducer';
import { countriesReducer } from './reducers/countries.reducer';
import { featureFlagsReducer } from './reducers/feature-flags.reducer';
import { invitesReducer } from './reducers/invites.reducer';
import { marloReducer } from './reducers/marlo.reducer';
import { notificationPreferencesReducer } from './reducers/notification-preferences.reducer';
import { notificationsReducer } from './reducers/notifications.reducer';
import { onboardingReducer } from './reducers/onboarding.reducer';
import { partnerOrdersReducer } from './reducers/partner-orders.reducer';
import { partnerProductsReducer } from './reducers/partner-products.reducer';
import { partnerReducer } from './reducers/partner.reducer';
import { surveyResponsesReducer } from './reducers/survey-responses.reducer';
import { surveysReducer } from './reducers/surveys.reducer';
import { tasksReducer } from './reducers/tasks.reducer';
import { tutorialEntriesReducer } from './reducers/tutorial-entries.reducer';
import { tutorialsReducer } from './reducers/tutorials.reducer';
import { userOrdersReducer } from './reducers/user-orders.reducer';
import { userProductsReducer } from './reducers/user-products.reducer';
import { userSettingReducer } from './reducers/user-setting.reducer';
import { userReducer } from './reducers/user.reducer';
import { clearCoreStateMetaReducer } from './storage/clear-core-state';
import { storageSyncMetaReducer } from './storage/persisted-state';
import { StorageSyncEffects } from './storage/storage-sync.effects';

// TODO(TutorialComponent): the demo records that the twins start with
const taskTwins = demoTwins(tasksReducer);
const contactTwins = demoTwins(contactsReducer, { withTasksLoaded: true });

/** Every slice under its feature key. */
export const reducers = {
  agreements: agreementsReducer,
  campaigns: campaignsReducer,
  campaignTemplates: campaignTemplatesReducer,
  contactContents: contactContentsReducer,
  contactNotes: contactNotesReducer,
  contacts: contactsReducer,
  contentFolderItems: contentFolderItemsReducer,
  contentFolders: contentFoldersReducer,
  contentMetrics: contentMetricsReducer,
  contents: contentsReducer,
  countries: countriesReducer,
  featureFlags: featureFlagsReducer,
  invites: invitesReducer,
  marlo: marloReducer,
  notificationPreferences: notificationPreferencesReducer,
  notifications: notificationsReducer,
  onboarding: onboardingReducer,
  partner: partnerReducer,
  partnerAgreements: partnerAgreementsReducer,
  partnerOrders: partnerOrdersReducer,
  partnerProducts: partnerProductsReducer,
  surveyResponses: surveyResponsesReducer,
  surveys: surveysReducer,
  tasks: tasksReducer,
  tutorialEntries: tutorialEntriesReducer,
  tutorials: tutorialsReducer,
  user: userReducer,
  userOrders: userOrdersReducer,
  userProducts: userProductsReducer,
  userSetting: userSettingReducer,
  // the tutorial's demo data; at all other times nobody reads them
  ...(tasksTarget === 'mockTasks' && { tasks: taskTwins.real, mockTasks: taskTwins.demo }),
  ...(contactsTarget === 'mockContacts' && { contacts: contactTwins.real, mockContacts: contactTwins.demo }),
};

export const metaReducers = [storageSyncMetaReducer, clearCoreStateMetaReducer, analyticsMetaReducer] as MetaReducer[];

/** Hydration first: nothing else is to find the store empty. */
export const effects = [
  StorageSyncEffects,
  AgreementsEffects,
  CampaignsEffect,
  CampaignTemplatesEffects,
  ContactContentsEffect,
  ContactContentsVqEffect,
  ContactImportsEffects,
  ContactNotesEffects,
  ContactsEffect,
  ContentFolderItemsEffect,
  ContentFoldersEffect,
  ContentMetricsEffect,
  ContentsEffect,
  CountryEffect,
  FeatureFlagsEffects,
  InviteEffect,
  MarloEffects,
  NotificationEffects,
  NotificationPreferencesEffects,
  OnboardingEffect,
  PartnerAgreementsEffects,
  PartnerEffect,
  PartnerOrdersEffects,
  PartnerProductsEffect,
  ProspectsEffect,
  SocialContentsEffect,
  SurveyEffect,
  SurveyResponseEffect,
  TasksEffect,
  TutorialEntriesEffects,
  TutorialsEffects,
  UserEffect,
  UserOrdersEffects,
  UserProductsEffects,
  UserSettingEffect,
];
