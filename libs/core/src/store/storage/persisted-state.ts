import { Agreement, PartnerAgreement } from '../../classes/agreement';
import { Campaign } from '../../classes/campaign';
import { CampaignTemplate } from '../../classes/campaign-template';
import { Contact } from '../../classes/contact';
import { ContactContent } from '../../classes/contact-content';
import { ContactNote } from '../../classes/contact-note';
import { Content } from '../../classes/content';
import { ContentFolder, ContentFolderItem } from '../../classes/content-folder';
import { ContentMetrics } from '../../classes/content-metrics';
import { DirectInvite } from '../../classes/direct-invite';
import { MarloCountry } from '../../classes/marlo-country';
import { MarloUser } from '../../classes/marlo-user';
import { Notification } from '../../classes/notification';
import { PartnerOrder } from '../../classes/partner-order';
import { PartnerProduct } from '../../classes/partner-product';
import { Survey, SurveyResponse } from '../../classes/survey';
import { Task } from '../../classes/task';
import { Tutorial, TutorialEntry } from '../../classes/tutorial';
import { UserOrder, UserProduct } from '../../classes/user-order';
import { Reviver, storageSync } from './storage-sync';

/** What every slice of loaded records keeps; loading marks and changes under way never are. */
const COLLECTION = ['ids', 'entities', 'loaded', 'lastLoaded'];

const collectionOf = (recordClass: Reviver['multiClass']): Reviver => ({
  multikey: 'entities',
  multiClass: recordClass,
});

/** Each slice whose records outlive a restart, with the class that they get back. */
const collections: Record<string, Reviver> = {
  agreements: collectionOf(Agreement),
  campaigns: collectionOf(Campaign),
  campaignTemplates: collectionOf(CampaignTemplate),
  contactContents: collectionOf(ContactContent),
  contactNotes: collectionOf(ContactNote),
  contacts: collectionOf(Contact),
  contentFolderItems: collectionOf(ContentFolderItem),
  contentFolders: collectionOf(ContentFolder),
  contentMetrics: collectionOf(ContentMetrics),
  contents: collectionOf(Content),
  countries: collectionOf(MarloCountry),
  invites: collectionOf(DirectInvite),
  notifications: collectionOf(Notification),
  partnerAgreements: collectionOf(PartnerAgreement),
  partnerOrders: collectionOf(PartnerOrder),
  partnerProducts: collectionOf(PartnerProduct),
  surveyResponses: collectionOf(SurveyResponse),
  surveys: collectionOf(Survey),
  tasks: collectionOf(Task),
  tutorialEntries: collectionOf(TutorialEntry),
  tutorials: collectionOf(Tutorial),
  userOrders: collectionOf(UserOrder),
  userProducts: collectionOf(UserProduct),
};

/** What slices keep besides their records. No secret belongs here: the storage is not encrypted. */
const otherKeys = [
  'user.marloUser',
  'user.isAuthenticated',
  'user.lastUpdated',
  'featureFlags.ids',
  'featureFlags.entities',
  'featureFlags.loaded',
  'contents.favourites',
  'contactContents.recentContentIDs',
  'user.nylasImportedEmail',
  'partner.asyncTaskID',
  'partner.syncComplete',
  'contacts.withTasksLoaded',
  'partnerOrders.withTasksLoaded',
  'marlo.contactsActiveSort',
  'marlo.teamMembersActiveSort',
  'marlo.inviteesActiveSort',
  'marlo.contentActiveSort',
  'marlo.customerCareActiveSort',
];

export const persistedKeys: readonly string[] = [
  ...Object.keys(collections).flatMap(slice => COLLECTION.map(key => `${slice}.${key}`)),
  ...otherKeys,
];

export function onSyncError(error: unknown): void {
  console.error('Sync Error', error);
}

export const storageSyncMetaReducer = storageSync({
  keys: persistedKeys,
  onSyncError,
  objectRevivers: { ...collections, user: { singlekey: 'marloUser', singleClass: MarloUser } },
});
