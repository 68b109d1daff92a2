import { CommonTeamCareTaskType, TaskType, TaskTypeGroupingName, TeamCareTaskType } from '../task-types';
import { SHIPPING_CARRIERS } from '../orders/tracking-links';
import { PerformanceMetric } from '../user-enums';
import { SORVANE_MLM } from './integrated-mlms';
import { MLM, MLMAuthorizationType } from './mlm';
import { contactLabels, integratedMLM } from './mlm-template';

/** What comes with an edition of the firm's own. */
const EDITION = {
  authorizationType: MLMAuthorizationType.OAuth,
  supportedLanguages: undefined,
  hasMyBusiness: true,
  hasReporting: true,
  partnerReports: 'PartnerVQReports',
  consultantReports: 'VQReports',
  programReports: 'ProgramVQReports',
  learningName: 'learning.name',
  learningNameToday: 'learning.name_today',
  learningNameComplete: 'learning.name_complete',
} satisfies Partial<MLM>;

const AUBREL_SITE = 'https://www.aubrel.example';

/** The firm that this build is made for. */
export const AUBREL = integratedMLM('aubrel', 'Aubrel', {
  ...EDITION,
  appName: 'aubrel_app_name',
  backendName: 'aubrel_backend',
  deeplinkSchemeName: 'aubrel',
  upcomingOrderName: 'subscription',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.BoxOpening,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Connect30,
    TaskType.Connect60,
    TaskType.Reconnect,
    TaskType.Reconnect60,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect, TaskType.Connect30, TaskType.Connect60] },
    { name: TaskTypeGroupingName.Reconnect, taskTypes: [TaskType.Reconnect, TaskType.Reconnect60] },
  ],
  isInstallmentsSupported: true,
  trackingLinks: [
    { countryCode: 'US', shippingCarrier: SHIPPING_CARRIERS.Narvar, subdomain: 'aubrel' },
    { countryCode: 'CA', shippingCarrier: SHIPPING_CARRIERS.CanadaPost },
  ],
  contactTypeLabelMappings: contactLabels({ downline: 'team_member', customer: 'customer' }),
  consultantName: 'consultant',
  teamCareTaskTypes: [
    ...CommonTeamCareTaskType,
    TaskType.MileAchieved,
    TaskType.MilestoneAchieved,
    TaskType.CloseToMilestone,
  ],
  metricsType: 'metrics',
  myBusinessLink: 'my-business',
  hasRecommendedCarts: true,
  hasFieldcheck: true,
  contentFieldCheckDisclaimer: 'content.field_check_disclaimer',
  termsURL: `${AUBREL_SITE}/terms`,
  privacyURL: `${AUBREL_SITE}/privacy`,
  partnerSiteLinksByCountry: [{ countryCode: 'CA', link: `${AUBREL_SITE}/ca` }, { link: AUBREL_SITE }],
});

const SORVANE_SITE = 'https://www.sorvane.example';

export const SORVANE_WHITELABEL: MLM = {
  ...SORVANE_MLM,
  ...EDITION,
  id: 'vq',
  appName: 'sorvane_app_name',
  themeClass: 'sorvane',
  signupAllowed: false,
  deeplinkSchemeName: 'crest',
  trackingLinks: [
    { countryCode: 'US', shippingCarrier: SHIPPING_CARRIERS.Narvar, subdomain: 'sorvane' },
    { countryCode: 'CA', shippingCarrier: SHIPPING_CARRIERS.CanadaPost },
    { countryCode: 'AU', shippingCarrier: SHIPPING_CARRIERS.NPF },
  ],
  doNotContactEditingDisabled: true,
  teamCareTaskTypes: TeamCareTaskType,
  performanceMetric: PerformanceMetric.PSQV,
  showTeamCareFPLDetails: true,
  generateEnrollmentTreeBySponsorName: true,
  prospectingDisabledDisclaimer: {
    disclaimerLabel: 'prospecting_disclaimer.label',
    disclaimerLinkText: 'prospecting_disclaimer.link',
    disclaimerLinks: [
      { countryCode: 'JP', link: `${SORVANE_SITE}/jp/contact-rules` },
      { link: `${SORVANE_SITE}/contact-rules` },
    ],
  },
  contentDisclaimer: 'content.disclaimer',
  hideFeaturedContentOutsideUsersCountry: true,
  regionLockedContent: { JP: ['Japan'] },
  supportedContentCountryCodes: ['US', 'CA', 'AU', 'JP'],
  termsURL: `${SORVANE_SITE}/terms`,
  privacyURL: `${SORVANE_SITE}/privacy`,
  countryBaseLinks: { Japan: 'sorvane.example/jp', default: 'sorvane.example' },
};

export const CORBELL_WHITELABEL = integratedMLM('corbell', 'Corbell', {
  ...EDITION,
  appName: 'corbell_app_name',
  backendName: 'corbell_backend',
  themeClass: 'cb',
  customInviteUrl: true,
  deeplinkSchemeName: 'corbell',
  consultantName: 'partner',
  hideInvites: true,
  metricsType: 'metrics',
  myBusinessLink: 'my-business',
  corporateContentSubCategoryDefaults: false,
  shareToLinks: [{ link: 'https://share.corbell.example' }],
  shareToLinkLabel: 'share_through_corbell',
  termsURL: 'https://www.corbell.example/terms',
  privacyURL: 'https://www.corbell.example/privacy',
});

/** Firms with an app of their own, built from this code base. */
export const WhiteLabeledMLMS: readonly MLM[] = [AUBREL, SORVANE_WHITELABEL, CORBELL_WHITELABEL];
