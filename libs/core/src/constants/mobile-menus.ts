import { EventNames } from './event-names';
import { FeatureFlagType } from './feature-flag-types';

/** Keys of the tab bar's items. */
export enum MobileNavPageKeys {
  Add = 'add',
  Articles = 'articles',
  Content = 'content',
  ContentCategories = 'contentCategories',
  CustomerCare = 'customerCare',
  Daily = 'daily',
  Invite = 'invite',
  Lists = 'lists',
  More = 'more',
  MyBusiness = 'myBusiness',
  Prospecting = 'prospecting',
  TeamCare = 'teamCare',
  Links = 'links',
}

/** Keys of the more page's items. */
export enum MobileMorePageKeys {
  Add = 'add',
  AssignToOrder = 'assigntoorder',
  Contacts = 'contacts',
  Content = 'content',
  ContentCategories = 'contentCategories',
  Lists = 'lists',
  HelpAndLearning = 'helpAndLearning',
  Invite = 'invite',
  MyBusiness = 'myBusiness',
  Profile = 'profile',
  Programs = 'programs',
  Reporting = 'reporting',
  Signout = 'signout',
  SupportChat = 'supportChat',
  TeamCare = 'teamCare',
}

export interface MobileMenuItem {
  icon: string;
  label: string;
  /** The home host's tab that the item opens. */
  tab?: string;
  eventName: EventNames;
  eventProperties: Record<string, string>;
  featureFlag?: FeatureFlagType;
  featureFlagHide?: FeatureFlagType;
  disabled?: boolean;
  hide?: boolean;
  /** Added by the screen that shows the item. */
  click?: () => void;
  routerLink?: string;
}

/** Items in the order in which they are shown. */
export type MobileMenu = Record<string, MobileMenuItem>;

export interface MobileMenuTable {
  mainMenu: MobileMenu;
  moreMenu: MobileMenu;
}

export enum MobileNavCompanies {
  QuenbyMobileMenu = 'QuenbyMobileMenu',
  MarloMobileMenu = 'MarloMobileMenu',
  VQMobileMenu = 'VQMobileMenu',
  AubrelMobileMenu = 'AubrelMobileMenu',
}

function item(icon: string, label: string, clicked: string, more: Partial<MobileMenuItem> = {}): MobileMenuItem {
  return { icon, label, eventName: EventNames.Navigation, eventProperties: { clicked }, ...more };
}

const tabs = {
  add: item('icon-plus-thin', 'add', 'add', { tab: 'add' }),
  lists: item('icon-task-list-outline', 'lists', 'lists', { tab: 'lists' }),
  daily: item('icon-daily-outline', 'daily', 'daily', { tab: 'daily' }),
  teamCare: item('icon-teamcare-2', 'team_care', 'team-care', { tab: 'team-care' }),
  more: item('icon-burger', 'more', 'more', { tab: 'more' }),
  content: item('icon-content-outline', 'content', 'content', { tab: 'content' }),
  contentCategories: item('icon-category-add', 'content_categories', 'content-categories', {
    tab: 'content-categories',
  }),
};

const pages = {
  add: item('icon-plus-thin', 'add', 'add'),
  assigntoorder: item('icon-box-open', 'assign_to_orders', 'assign-to-orders', {
    featureFlag: FeatureFlagType.isAssignOrders_mobile,
  }),
  contacts: item('icon-contacts-outline', 'contacts', 'contacts'),
  content: item('icon-content-outline', 'content', 'content'),
  contentCategories: item('icon-category-add', 'content_categories', 'content-categories'),
  lists: item('icon-task-list-outline', 'lists', 'lists', { tab: 'lists' }),
  helpAndLearning: item('icon-learn', 'help_and_learning', 'help-and-learning'),
  invite: item('icon-share-with', 'invite', 'invite'),
  myBusiness: item('icon-dollar', 'my_business', 'my-business'),
  profile: item('icon-user', 'profile', 'profile'),
  programs: item('icon-trophy', 'programs', 'programs', { featureFlag: FeatureFlagType.isWayfarer_mobile }),
  reporting: item('icon-task-list-outline', 'reporting', 'reporting'),
  signout: item('icon-lock', 'sign_out', 'sign-out'),
  supportChat: item('icon-messenger', 'support_chat', 'support-chat'),
  teamCare: item('icon-teamcare-2', 'team_care', 'team-care'),
};

const MarloMobileMenu: MobileMenuTable = {
  mainMenu: {
    add: tabs.add,
    content: tabs.content,
    contentCategories: tabs.contentCategories,
    daily: tabs.daily,
    teamCare: tabs.teamCare,
    more: tabs.more,
  },
  moreMenu: {
    contacts: pages.contacts,
    lists: pages.lists,
    content: pages.content,
    contentCategories: pages.contentCategories,
    myBusiness: pages.myBusiness,
    supportChat: pages.supportChat,
    helpAndLearning: pages.helpAndLearning,
    profile: pages.profile,
    invite: pages.invite,
    signout: pages.signout,
  },
};

const QuenbyMobileMenu: MobileMenuTable = {
  mainMenu: {
    add: tabs.add,
    content: tabs.content,
    contentCategories: tabs.contentCategories,
    daily: tabs.daily,
    links: item('icon-links', 'links', 'links', { tab: 'links' }),
    more: tabs.more,
  },
  moreMenu: {
    contacts: pages.contacts,
    lists: pages.lists,
    myBusiness: pages.myBusiness,
    supportChat: pages.supportChat,
    helpAndLearning: pages.helpAndLearning,
    profile: pages.profile,
    invite: pages.invite,
    signout: pages.signout,
  },
};

/** Only tabs that have a page of their own in the home host. */
const fiveTabs: MobileMenu = {
  add: tabs.add,
  lists: tabs.lists,
  daily: tabs.daily,
  teamCare: tabs.teamCare,
  more: tabs.more,
};

export const mobileNavProperties: Readonly<Record<MobileNavCompanies, MobileMenuTable>> = {
  [MobileNavCompanies.QuenbyMobileMenu]: QuenbyMobileMenu,
  [MobileNavCompanies.MarloMobileMenu]: MarloMobileMenu,
  [MobileNavCompanies.VQMobileMenu]: {
    mainMenu: fiveTabs,
    moreMenu: {
      contacts: pages.contacts,
      content: pages.content,
      contentCategories: pages.contentCategories,
      myBusiness: pages.myBusiness,
      programs: pages.programs,
      reporting: pages.reporting,
      supportChat: pages.supportChat,
      helpAndLearning: pages.helpAndLearning,
      profile: pages.profile,
      signout: pages.signout,
    },
  },
  [MobileNavCompanies.AubrelMobileMenu]: {
    mainMenu: fiveTabs,
    moreMenu: {
      contacts: pages.contacts,
      content: pages.content,
      contentCategories: pages.contentCategories,
      assigntoorder: pages.assigntoorder,
      myBusiness: pages.myBusiness,
      reporting: pages.reporting,
      programs: pages.programs,
      supportChat: pages.supportChat,
      helpAndLearning: pages.helpAndLearning,
      profile: pages.profile,
      invite: pages.invite,
      signout: pages.signout,
    },
  },
};
