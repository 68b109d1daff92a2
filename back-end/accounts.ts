/*
 * Describes the users that the back end knows and holds the data of each in memory. The settings
 * in ACCOUNTS are plain data; createBackEnd turns each into an Account when it starts and finds it
 * again by its pk. An Account first completes the user's fields with defaults and then has its
 * collections filled. Contacts, tasks, partner orders and agreements are fields of their own,
 * while other kinds of records come from the Shelf when first asked for.
 */
import { Collection, Fields, Shelf } from './collection.ts';
import { fillAccount } from './data/day.ts';
import { daysFromNow } from './data/random.ts';

/**
 * Gives date_assigned, date_expired and so on. The tasks' Collection writes a second field beside
 * each, such as date_assigned_timestamp, in whole seconds, or null where the task has no such
 * date.
 */
const TASK_DATES = ['assigned', 'expired', 'completed', 'skipped', 'removed_completed', 'status_changed'].map(
  name => `date_${name}`,
);

/**
 * What sets one user apart from another. The settings stay as they are; what changes while the
 * back end runs belongs to the Account made from them.
 */
export interface AccountSettings {
  /**
   * Key of the account and the user_pk in the API's paths, where another user's number is answered
   * with 403. It must be unique, or createBackEnd throws, and 0 must stay unused, because a
   * request without a readable token is looked up under 0.
   */
  pk: number;
  /** Shown on the identity page beside the name. */
  description: string;
  /**
   * Laid over the defaults in Account's constructor, so a field given here wins. Without a
   * partner_system_username the back office doesn't know the user: metricsOf then reports nothing
   * and addCarts adds no carts.
   */
  user: Fields;
  /** Feature flags that are on. */
  flags: readonly string[];
  /** The user has accepted the firm's agreements. */
  hasAgreed: boolean;
  /**
   * For the first entry of ACCOUNTS, createBackEnd can put another number in its place, so the
   * order of that list matters.
   */
  contacts: number;
  /** The day holds a task of every kind that there is. */
  hasEveryTaskKind?: boolean;
  /** The user takes the firm's programme for new sellers. */
  isLearning?: boolean;
}

/** The steps of the first day lie behind the user. */
export const COMPLETE = {
  push_notification_status: 'push_subscribed',
  onboarding_steps_complete: ['survey', 'first-run'],
};

/**
 * Several accounts share this one array, so a flag added here is on for all of them. An account
 * that needs one more spreads it into a list of its own, as the one with pk 3 does.
 */
const FLAGS = [
  'isAssignOrders_mobile',
  'isWayfarer_mobile',
  'isProgramAchieversButton',
  'isSentASample_mobile',
  'isFieldCheckDisclaimer_mobile',
  'isExportProspects',
  'isContentCategories_mobile',
  'isNylasEmailImport_mobile',
  'isNylasEmailImportOutlook_web',
];

/** One user for each way in which firms differ, and one who has just arrived. */
export const ACCOUNTS: readonly AccountSettings[] = [
  {
    pk: 1,
    description: 'Aubrel, with a back office',
    user: {
      first_name: 'Maya',
      last_name: 'Lindqvist',
      email: 'maya@aubrel.example',
      partner_mlm: 'aubrel',
      partner_system_username: 'AB-20418',
      partner_extra: { highest_achieved_title: 'LII EC' },
      has_team_care_feature: true,
      recent_tags: ['skincare', 'spring party', 'vip'],
      ...COMPLETE,
    },
    flags: FLAGS,
    hasAgreed: true,
    contacts: 60,
  },
  {
    pk: 2,
    description: 'Vessaline, without a back office',
    user: {
      first_name: 'Owen',
      last_name: 'Park',
      email: 'owen@vessaline.example',
      partner_mlm: 'vessaline',
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 30,
  },
  {
    pk: 3,
    description: 'Sorvane, with its own edition',
    user: {
      first_name: 'Haruka',
      last_name: 'Mori',
      local_first_name: '春香',
      local_last_name: '森',
      email: 'haruka@sorvane.example',
      partner_mlm: 'vq',
      partner_system_username: 'SV-7731',
      partner_extra: {
        highest_achieved_title: 'LV EC',
        shipping_address: {
          address1: '418 Alder Street',
          city: 'Portland',
          state: 'OR',
          country: 'US',
          postal: '97205',
        },
      },
      has_team_care_feature: true,
      website: 'https://haruka.sorvane.example',
      ...COMPLETE,
    },
    flags: [...FLAGS, 'isRecognitionRewardsProfile_mobile'],
    hasAgreed: true,
    contacts: 40,
  },
  {
    pk: 4,
    description: 'Quenby',
    user: {
      first_name: 'Carlos',
      last_name: 'Mendes',
      email: 'carlos@quenby.example',
      partner_mlm: 'quenby',
      partner_system_username: 'QB-115',
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 30,
  },
  {
    pk: 5,
    description: 'Pellun',
    user: {
      first_name: 'Ingrid',
      last_name: 'Solberg',
      email: 'ingrid@pellun.example',
      partner_mlm: 'pellun',
      enrollment_date: daysFromNow(-48),
      partner_system_username: 'PL-902',
      has_team_care_feature: true,
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 30,
  },
  {
    pk: 6,
    description: 'Aubrel, on the first day',
    user: {
      first_name: 'Nia',
      last_name: 'Brooks',
      email: 'nia@aubrel.example',
      partner_mlm: 'aubrel',
      partner_system_username: 'AB-31007',
    },
    flags: ['isOnboardingSurvey_mobile', 'isFirstRunTutorial_mobile'],
    hasAgreed: false,
    isLearning: true,
    contacts: 0,
  },
  {
    pk: 20,
    description: "Aubrel's head office, a partner user",
    user: {
      first_name: 'Ruth',
      last_name: 'Adler',
      email: 'ruth@aubrel.example',
      partner_mlm: 'aubrel',
      partner_system_username: 'AB-1',
      is_partner_user: true,
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 0,
  },
  {
    pk: 30,
    description: 'Ardley, with an e-mail address and a password',
    user: {
      first_name: 'Lena',
      last_name: 'Fischer',
      email: 'lena@ardley.example',
      partner_mlm: 'ardley',
      ...COMPLETE,
    },
    flags: ['isAccountDeletion_mobile'],
    hasAgreed: true,
    contacts: 24,
  },
  {
    pk: 31,
    description: 'Dravik, yet to connect by user name and password',
    user: {
      first_name: 'Tomas',
      last_name: 'Novak',
      email: 'tomas@dravik.example',
      partner_mlm: 'dravik',
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 0,
  },
  {
    pk: 32,
    description: "Rosmere, yet to connect on the firm's own page",
    user: {
      first_name: 'Amara',
      last_name: 'Obi',
      email: 'amara@rosmere.example',
      partner_mlm: 'rosmere',
      ...COMPLETE,
    },
    flags: [],
    hasAgreed: true,
    contacts: 0,
  },
  {
    pk: 40,
    description: 'Aubrel, with a task of every kind',
    user: {
      first_name: 'Tess',
      last_name: 'Okafor',
      email: 'tess@aubrel.example',
      partner_mlm: 'aubrel',
      partner_system_username: 'AB-30552',
      has_team_care_feature: true,
      ...COMPLETE,
    },
    flags: FLAGS,
    hasAgreed: true,
    contacts: 60,
    hasEveryTaskKind: true,
  },
];

/** Everybody's password here. */
export const PASSWORD = 'marlo-local';

/** What the back end holds of one user. */
export class Account extends Shelf {
  /**
   * Can be replaced as a whole, unlike the collections below, so read it from the account each
   * time instead of keeping a reference.
   */
  user: Fields;
  readonly contacts = new Collection();
  /**
   * The undefined keeps the collection's default of random UUIDs as ids; only the names of the
   * dates are of interest here.
   */
  readonly tasks = new Collection(undefined, TASK_DATES);
  readonly partnerOrders = new Collection();
  /**
   * Numbered 1, 2, 3 instead of by UUID. The counter is made anew for each account, so every
   * user's agreements begin at 1.
   */
  readonly agreements = new Collection(counter());

  /**
   * The collections are created right after super() and before the rest of this body, so they are
   * there, still empty, when fillAccount runs.
   */
  constructor(readonly settings: AccountSettings) {
    super();
    // Defaults come first and the settings' own fields last, so that a user can replace any of
    // them. The account with pk 5 gets the token invite-5.
    this.user = {
      pk: settings.pk,
      country: 'United States',
      locale: 'en-US',
      daily_type: 'crank_it_up',
      mobile_colour_mode: 'auto',
      is_forbidden: false,
      invite_token: `invite-${settings.pk}`,
      ...settings.user,
    };
    // Has to come last: it is handed the account itself, and before this point `user` is not set.
    fillAccount(this);
  }
}

/**
 * Each call starts a count of its own, held in the closure. counter() hands out 1, 2, 3, and
 * counter(100) begins with 100 itself, since `next++` returns the number before raising it.
 */
export function counter(start = 1): () => number {
  let next = start;
  return () => next++;
}
