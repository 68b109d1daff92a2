/*
 * Defines, for each of four firms, which items the phone's tab bar and its more page hold. Each
 * item is built once by a small factory and then placed by reference in the menus, so a change to
 * one item object shows wherever it is used. The shorthand properties make the constants' names
 * the menu keys, which have to agree with the values of the two key enums. The order of the
 * properties is the order on the screen.
 */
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

/**
 * The factory below fills in the icon, label, tab and event; the other optional fields start out
 * absent.
 */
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

/**
 * The members serve as the keys of mobileNavProperties, whose Record type makes the compiler
 * demand a table for each of them.
 */
export enum MobileNavCompanies {
  QuenbyMobileMenu = 'QuenbyMobileMenu',
  MarloMobileMenu = 'MarloMobileMenu',
  VQMobileMenu = 'VQMobileMenu',
  AubrelMobileMenu = 'AubrelMobileMenu',
}

/**
 * Every item reports the same Navigation event, and only the "clicked" property tells them apart.
 * Without a tab argument the item's tab is undefined.
 */
function item(icon: string, label: string, clicked: string, tab?: string): MobileMenuItem {
  return { icon, label, tab, eventName: EventNames.Navigation, eventProperties: { clicked } };
}

const add = item('icon-plus-thin', 'add', 'add', 'add');
/**
 * Written in lower case throughout because the constant's name becomes the menu key, which has to
 * equal the value of MobileMorePageKeys.AssignToOrder.
 */
const assigntoorder = item('icon-box-open', 'assign_to_orders', 'assign-to-orders');
const contacts = item('icon-contacts-outline', 'contacts', 'contacts');
const content = item('icon-content-outline', 'content', 'content', 'content');
/**
 * Shows the spellings side by side: contentCategories is the menu key, content_categories the
 * label, and content-categories both the reported click and the tab.
 */
const contentCategories = item('icon-folder', 'content_categories', 'content-categories', 'content-categories');
const daily = item('icon-daily-outline', 'daily', 'daily', 'daily');
const helpAndLearning = item('icon-learn', 'help_and_learning', 'help-and-learning');
const invite = item('icon-share-with', 'invite', 'invite');
const links = item('icon-links', 'links', 'links', 'links');
const lists = item('icon-task-list-outline', 'lists', 'lists', 'lists');
/**
 * Stands last in each main menu, since it leads to the items of the moreMenu.
 */
const more = item('icon-burger', 'more', 'more', 'more');
const myBusiness = item('icon-dollar', 'my_business', 'my-business');
const profile = item('icon-user', 'profile', 'profile');
const programs = item('icon-trophy', 'programs', 'programs');
const reporting = item('icon-task-list-outline', 'reporting', 'reporting');
const signout = item('icon-lock', 'sign_out', 'sign-out');
const supportChat = item('icon-messenger', 'support_chat', 'support-chat');
const teamCare = item('icon-teamcare-2', 'team_care', 'team-care', 'team-care');

/** The tabs that have a page of their own in the home host. */
const fiveTabs: MobileMenu = { add, lists, daily, teamCare, more };

/**
 * Two firms share the very same fiveTabs object, so a tab added there reaches both. An entry may
 * stand in both menus of a firm, as content does for Marlo; it is then one object under the same
 * key.
 */
export const mobileNavProperties: Readonly<Record<MobileNavCompanies, MobileMenuTable>> = {
  [MobileNavCompanies.QuenbyMobileMenu]: {
    mainMenu: { add, content, contentCategories, daily, links, more },
    moreMenu: { contacts, lists, myBusiness, supportChat, helpAndLearning, profile, invite, signout },
  },
  // users with team care have the content entries on the more page, all others as tabs
  [MobileNavCompanies.MarloMobileMenu]: {
    mainMenu: { add, lists, daily, content, contentCategories, teamCare, more },
    moreMenu: {
      contacts,
      content,
      contentCategories,
      myBusiness,
      supportChat,
      helpAndLearning,
      profile,
      invite,
      signout,
    },
  },
  [MobileNavCompanies.VQMobileMenu]: {
    mainMenu: fiveTabs,
    moreMenu: {
      contacts,
      content,
      contentCategories,
      myBusiness,
      programs,
      reporting,
      supportChat,
      helpAndLearning,
      profile,
      signout,
    },
  },
  [MobileNavCompanies.AubrelMobileMenu]: {
    mainMenu: fiveTabs,
    moreMenu: {
      contacts,
      content,
      contentCategories,
      assigntoorder,
      myBusiness,
      reporting,
      programs,
      supportChat,
      helpAndLearning,
      profile,
      signout,
    },
  },
};
