/*
 * Declares the slices that are present from the start: app and user state, flags, agreements, and
 * the day's tasks, contacts, orders and campaigns. Each entry pairs a reducer with its stored
 * fields and with functions that make load actions for the start, for later refreshes, for the
 * background or for a new firm. For tasks and contacts, a `pickFirst` filter narrows the stored
 * records to those the first screen shows, and orders name only a mark. The helpers at the end are
 * function declarations, since the list uses them before their place in the file.
 */
import { Action } from '@ngrx/store';
import { Agreement, PartnerAgreement } from '../../classes/user/agreement';
import { Campaign } from '../../classes/tasks/campaign';
import { Contact } from '../../classes/contacts/contact';
import { FeatureFlag } from '../../classes/user/feature-flag';
import { MarloUser } from '../../classes/user/marlo-user';
import { PartnerOrder } from '../../classes/orders/partner-order';
import { Task } from '../../classes/tasks/task';
import { LearningTaskType } from '../../constants/task-types';
import { LoadAllAgreements, LoadAllPartnerAgreements } from '../actions/agreements.actions';
import { LoadLatestCampaignsOrAll } from '../actions/campaigns.actions';
import {
  LoadAllContactsWithTasksIfNotLoaded,
  LoadLatestContacts,
  LoadLatestContactsOrAll,
} from '../actions/contacts.actions';
import { LoadAllFeatureFlags } from '../actions/feature-flags.actions';
import { BACKGROUND_LOAD_DATA_ORIGIN } from '../actions/marlo.actions';
import {
  LoadAllPartnerOrdersWithTasksIfNotLoaded,
  LoadLatestPartnerOrders,
  LoadLatestPartnerOrdersOrAll,
} from '../actions/partner-orders.actions';
import { LoadLatestTasks, LoadLatestTasksOrAll } from '../actions/tasks.actions';
import { contactsTarget, realAndDemo, tasksTarget } from '../demo-mode';
import { AgreementsEffects, PartnerAgreementsEffects } from '../effects/agreements.effects';
import { FeatureFlagsEffects } from '../effects/feature-flags.effects';
import { MarloEffects } from '../effects/marlo.effects';
import { SessionEffects } from '../effects/session.effects';
import { UserEffect } from '../effects/user.effects';
import {
  agreementAdapter,
  agreementsReducer,
  partnerAgreementAdapter,
  partnerAgreementsReducer,
} from '../reducers/agreements.reducer';
import { campaignAdapter, campaignsReducer } from '../reducers/campaigns.reducer';
import { contactAdapter, contactsReducer } from '../reducers/contacts.reducer';
import { featureFlagAdapter, featureFlagsReducer } from '../reducers/feature-flags.reducer';
import { marloReducer } from '../reducers/marlo.reducer';
import { partnerOrderAdapter, partnerOrdersReducer } from '../reducers/partner-orders.reducer';
import { taskAdapter, tasksReducer } from '../reducers/tasks.reducer';
import { userReducer } from '../reducers/user.reducer';
import type { DaySpan } from '../storage/first-records';
import type { Tree } from '../storage/restore';
import { Slice, storedRecords } from './slice';

/**
 * Set only where the demo tasks have a slice of their own. Then `tasks` takes the `real` reducer
 * and `mockTasks` the `demo` one; otherwise `tasks` takes the plain reducer and `mockTasks` gets
 * undefined. The two entries must change together.
 */
const taskReducers = tasksTarget === 'mockTasks' ? realAndDemo('tasks', tasksReducer) : undefined;
/**
 * The same split for contacts. The mark `withTasksLoaded` is passed along here; it is also the
 * field stored beside the contacts.
 */
const contactReducers =
  contactsTarget === 'mockContacts' ? realAndDemo('contacts', contactsReducer, { withTasksLoaded: true }) : undefined;

/**
 * What the guards and the first screen need, in the order in which it is loaded. All that this file imports is
 * part of the first load: any other slice belongs to `late-slices.ts`.
 */
export const firstSlices: readonly Slice[] = [
  {
    key: 'marlo',
    reducer: marloReducer,
    stored: {
      fields: [
        'contactsActiveSort',
        'teamMembersActiveSort',
        'inviteesActiveSort',
        'contentActiveSort',
        'customerCareActiveSort',
      ],
    },
    effects: [MarloEffects],
  },
  {
    key: 'user',
    reducer: userReducer,
    stored: {
      fields: ['marloUser', 'isAuthenticated', 'lastUpdated', 'nylasImportedEmail', 'unsavedSteps'],
      singlekey: 'marloUser',
      singleClass: MarloUser,
      // No adapter is given for this single record, so its key is named by hand. The cast is
      // needed because the parameter is not typed as a `MarloUser`.
      selectId: user => (user as MarloUser).pk,
    },
    effects: [UserEffect, SessionEffects],
  },
  {
    key: 'featureFlags',
    reducer: featureFlagsReducer,
    stored: storedRecords(FeatureFlag, featureFlagAdapter),
    effects: [FeatureFlagsEffects],
    loads: { initial: () => [new LoadAllFeatureFlags()], newFirm: () => [new LoadAllFeatureFlags()] },
  },
  {
    key: 'agreements',
    reducer: agreementsReducer,
    stored: storedRecords(Agreement, agreementAdapter),
    effects: [AgreementsEffects],
    loads: { initial: () => [new LoadAllAgreements()] },
  },
  {
    key: 'partnerAgreements',
    reducer: partnerAgreementsReducer,
    stored: storedRecords(PartnerAgreement, partnerAgreementAdapter),
    effects: [PartnerAgreementsEffects],
    loads: {
      initial: () => [new LoadAllPartnerAgreements()],
      // Partner agreements are asked for again with a new firm, unlike the `agreements` above,
      // which load only at the start.
      newFirm: () => [new LoadAllPartnerAgreements()],
    },
  },
  // the day: the next four have their effects in `day.slices.ts`
  {
    key: 'tasks',
    reducer: taskReducers?.real ?? tasksReducer,
    stored: { ...storedRecords(Task, taskAdapter), pickFirst: pickTasksOfDay },
    loads: {
      initial: () => [new LoadLatestTasksOrAll()],
      latest: () => [new LoadLatestTasksOrAll()],
      // The background load carries its origin, which tells it from a load made in the foreground,
      // and uses the plain latest action rather than the one that may load all.
      background: () => [new LoadLatestTasks(BACKGROUND_LOAD_DATA_ORIGIN)],
    },
  },
  {
    key: 'contacts',
    reducer: contactReducers?.real ?? contactsReducer,
    stored: { ...storedRecords(Contact, contactAdapter, 'withTasksLoaded'), pickFirst: pickContactsOfDay },
    loads: {
      // The start uses another action than `latest`: it asks for contacts with tasks, and only if
      // they have not been loaded.
      initial: () => [new LoadAllContactsWithTasksIfNotLoaded()],
      latest: () => [new LoadLatestContactsOrAll()],
      background: () => [new LoadLatestContacts(BACKGROUND_LOAD_DATA_ORIGIN)],
    },
  },
  {
    key: 'partnerOrders',
    reducer: partnerOrdersReducer,
    // the first screen waits for the mark, but shows none of the thousands of orders
    stored: {
      ...storedRecords(PartnerOrder, partnerOrderAdapter, 'withTasksLoaded'),
      firstFields: ['withTasksLoaded'],
    },
    loads: {
      initial: loadOrdersOfFirm,
      latest: () => [new LoadLatestPartnerOrdersOrAll()],
      background: () => [new LoadLatestPartnerOrders(BACKGROUND_LOAD_DATA_ORIGIN)],
      newFirm: loadOrdersOfFirm,
    },
  },
  // they name groups of the day
  {
    key: 'campaigns',
    reducer: campaignsReducer,
    stored: storedRecords(Campaign, campaignAdapter),
    loads: { latest: () => [new LoadLatestCampaignsOrAll()] },
  },
  // the tutorial's demo data; at all other times they have no reducer and are left out
  { key: 'mockTasks', reducer: taskReducers?.demo },
  { key: 'mockContacts', reducer: contactReducers?.demo },
];

/** Most tasks of an account were done before today, or are due some other day. Lessons are always on show. */
function pickTasksOfDay(_: Tree, { today, end }: DaySpan): (record: object) => boolean {
  // `today` and `end` bound the day in milliseconds, while the task timestamps are in seconds,
  // hence the factor 1000 in both comparisons.
  return record => {
    const { completed, date_completed_timestamp, date_assigned_timestamp, task_type } = record as Task;
    // A completed task is left out if it was done before `today`, an open one if it is assigned at
    // `end` or later. With `today` at 1,700,006,400,000, a task completed at 1,700,000,000 gives
    // 1,700,000,000,000 and is left out; one completed exactly at `today` stays. Open tasks from
    // earlier days stay too, as no lower bound applies to them. A missing or zero timestamp never
    // leaves a task out.
    const isOther = completed
      ? !!date_completed_timestamp && date_completed_timestamp * 1000 < today
      : !!date_assigned_timestamp && date_assigned_timestamp * 1000 >= end;
    // The types in `LearningTaskType` pass whatever their dates say.
    return !isOther || LearningTaskType.includes(task_type);
  };
}

/** The day names only those whom its tasks are about. */
function pickContactsOfDay({ tasks }: Tree): (record: object) => boolean {
  // Without a stored `tasks` part there are no ids, and so no contact is picked. The tasks are
  // taken as the tree holds them; no date is checked here.
  const { entities = {} } = (tasks ?? {}) as { entities?: Record<string, Task> };
  // Built once per call and shared by the returned test, so each contact costs one lookup instead
  // of a walk through the tasks. Several tasks about one contact add a single id.
  const ids = new Set(Object.values(entities).map(task => task.contact_id));
  return contact => ids.has((contact as Contact).id);
}

/** The first screen waits for them where the firm has a back office. */
function loadOrdersOfFirm(user: MarloUser): Action[] {
  // An empty list means nothing to load. `initial` and `newFirm` share this function, so a change
  // of firm follows the same rule as the start, judged by the user passed in.
  return user.getPartnerMLM().integration ? [new LoadAllPartnerOrdersWithTasksIfNotLoaded()] : [];
}
