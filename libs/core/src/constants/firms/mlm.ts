import type { Report } from '../../classes/reports/report';
import { ContactType } from '../contacts/contact-types';
import { TaskType, TaskTypeGroupingName } from '../task-types';
import { SHIPPING_CARRIERS } from '../orders/tracking-links';
import { PerformanceMetric } from '../user-enums';

/** How users connect their firm's back office. */
export enum MLMAuthorizationType {
  Credentials = 'credentials',
  OAuth = 'oauth',
}

export interface ContactTypeLabelMapping {
  contactType: ContactType;
  label: string;
}

export interface TaskTypeLabelMapping {
  taskType: TaskType;
  label: string;
}

export interface TaskTypeIconMapping {
  taskType: TaskType;
  icon: string;
}

export interface GroupedTaskTypes {
  name: TaskTypeGroupingName;
  taskTypes: readonly TaskType[];
}

/** Contacts with the tag carry a label of the firm's own. */
export interface ContactCustomLabelMapping {
  tag: string;
  label: string;
  contactTypes: readonly ContactType[];
}

/** A link for one country, or for all others where it names none. */
export interface CountryLink {
  countryCode?: string;
  link: string;
}

export interface ProspectingDisclaimer {
  disclaimerLabel: string;
  disclaimerLinkText: string;
  disclaimerLinks: readonly CountryLink[];
}

export interface MLMTrackingLink {
  countryCode: string;
  shippingCarrier: SHIPPING_CARRIERS;
  subdomain?: string;
}

/** The app's own firms name their lists of reports: the definitions are loaded only with the screens that show them. */
export type ReportListName = 'VQReports' | 'PartnerVQReports' | 'ProgramVQReports';

/**
 * One direct-sales firm: everything in which the app differs from firm to firm.
 * Words are translation keys unless they are names of their own.
 */
export interface MLM {
  /** The `partner_mlm` of the firm's users, and its key in the back end. */
  id: string;
  name: string;
  logo?: string;
  logoSquare?: string;
  appName?: string;
  themeClass?: string;
  backendName?: string;

  /** The back end synchronises contacts, orders and team from the firm's back office. */
  integration: boolean;
  authorizationType: MLMAuthorizationType;
  userIDPlaceholder?: string;
  userIDIsEmail?: boolean;
  userIDErrorHelpArticle?: string;
  oauthEndpoint?: string;
  oauthClientID?: string;
  /** Comes from the build's settings, never from the record's own text. */
  oauthSecretKey?: string;
  signupAllowed: boolean;
  onboardingSuffix?: string;
  customInviteUrl?: boolean;
  /** URL scheme whose links the firm's own edition handles. */
  deeplinkSchemeName?: string;

  upcomingOrderName?: string;
  managesUpcomingOrders?: boolean;
  ordersTaskTypes?: readonly TaskType[];
  groupedOrdersTaskTypes?: readonly GroupedTaskTypes[];
  ccHelpArticle?: string;
  hasProductSamples?: boolean;
  isInstallmentsSupported?: boolean;
  skipItemizedPricing?: boolean;
  skipAccountStatus?: boolean;
  trackingLinks?: readonly MLMTrackingLink[];

  customerContactTypes: readonly ContactType[];
  downlineContactTypes: readonly ContactType[];
  contactTypeLabelMappings: readonly ContactTypeLabelMapping[];
  hasPluralContactTypeLabel?: boolean;
  contactCustomLabelMapping?: ContactCustomLabelMapping;
  contactsSystemTagsQuickLinks?: readonly string[];
  consultantName?: string;
  partnerLeadNameKey?: string;
  doNotContactEditingDisabled?: boolean;
  hideSocialImport?: boolean;

  prospectingTaskTypes: readonly TaskType[];
  teamCareTaskTypes?: readonly TaskType[];
  taskTypeLabelMappings?: readonly TaskTypeLabelMapping[];
  taskTypeIconMappings?: readonly TaskTypeIconMapping[];
  learningName?: string;
  learningNameToday?: string;
  learningNameComplete?: string;
  prospectingDisabledDisclaimer?: ProspectingDisclaimer;

  hideInvites?: boolean;
  teamCareName?: string;
  performanceMetric?: PerformanceMetric;
  showTeamCareFPLDetails?: boolean;
  generateEnrollmentTreeBySponsorName?: boolean;

  hasMyBusiness?: boolean;
  metricsType?: 'metrics' | 'kpi';
  myBusinessLink?: string;
  hasRecommendedCarts?: boolean;
  hasReporting?: boolean;
  partnerReports?: ReportListName | readonly Report[];
  consultantReports?: ReportListName | readonly Report[];
  programReports?: ReportListName | readonly Report[];

  hasFieldcheck?: boolean;
  contentFieldCheckDisclaimer?: string;
  contentDisclaimer?: string;
  libraryNameKeyPrefix?: string;
  corporateContentSubCategoryOrder?: readonly string[];
  corporateContentSubCategoryDefaults?: boolean;
  disableCountryContentDefault?: boolean;
  disableShareCountOnContentItem?: boolean;
  hideFeaturedContentOutsideUsersCountry?: boolean;
  regionLockedContent?: Readonly<Record<string, readonly string[]>>;
  disabledContentByCountry?: Readonly<Record<string, readonly string[]>>;
  supportedContentCountryCodes?: readonly string[];
  shareToLinks?: readonly CountryLink[];
  shareToLinkLabel?: string;

  termsURL?: string;
  privacyURL?: string;
  countryBaseLinks?: Readonly<Record<string, string>>;
  partnerSiteLinksByCountry?: readonly CountryLink[];
  hideHelpArticles?: boolean;
  hideMoreLinksSection?: boolean;
  isCountryChangeSupported?: boolean;
  supportedLanguages?: readonly string[];
}

/** What most firms offer; a firm without a list offers every active language. */
export const DEFAULT_SUPPORTED_LANGUAGES: readonly string[] = [
  'de',
  'en',
  'es',
  'fr',
  'it',
  'ja',
  'ko',
  'nl',
  'pt',
  'zh',
];
