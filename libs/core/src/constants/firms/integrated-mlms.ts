import { ContactType } from '../contacts/contact-types';
import { TaskType, TaskTypeGroupingName } from '../task-types';
import { MLM, MLMAuthorizationType } from './mlm';
import { contactLabels, integratedMLM, logoFile } from './mlm-template';

const HELP_ARTICLES = 'https://help.marlo.example/articles/';
const AUTHENTICATION_ARTICLE = `${HELP_ARTICLES}back-office-sign-in`;

/** Set by the release build (`--define`), so that the secret stands in no file. */
declare const YLVANE_OAUTH_SECRET: string | undefined;

/** A firm that users find in the firm picker, with an article on its customer care. */
function openMLM(id: string, name: string, ownValues: Partial<MLM>): MLM {
  return integratedMLM(id, name, {
    signupAllowed: true,
    ccHelpArticle: `${HELP_ARTICLES}customer-care-${id}`,
    ...ownValues,
  });
}

export const SORVANE_MLM = openMLM('sorvane', 'Sorvane', {
  backendName: 'crest',
  logoSquare: logoFile('vq-crest-logo-blue'),
  themeClass: undefined,
  userIDPlaceholder: 'placeholder.userID.vandq',
  userIDIsEmail: true,
  userIDErrorHelpArticle: AUTHENTICATION_ARTICLE,
  onboardingSuffix: '/vq',
  consultantName: undefined,
  contactTypeLabelMappings: [],
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup, TaskType.SolutionTool],
  partnerLeadNameKey: 'solution_tool',
  hasMyBusiness: false,
  metricsType: 'kpi',
  myBusinessLink: 'vq-business',
  libraryNameKeyPrefix: 'vq_newsnook',
  supportedLanguages: undefined,
});

export const ORVITTA_V2 = openMLM('orvitta_v2', 'Orvitta', {
  backendName: 'orvitta_back_office',
  logo: logoFile('orvitta'),
  logoSquare: logoFile('orvitta_square'),
  themeClass: 'orvitta',
  userIDPlaceholder: 'placeholder.userID.generic',
  onboardingSuffix: '/orv',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.BoxOpening,
    TaskType.FirstCheckIn,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect25NoUpcoming,
    TaskType.Connect45NoUpcoming,
    TaskType.Reconnect,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect25NoUpcoming, TaskType.Connect45NoUpcoming] },
  ],
  customerContactTypes: [ContactType.Customer, ContactType.Sponsor_Customer],
  downlineContactTypes: [ContactType.Downline, ContactType.Sponsor_Downline],
  contactTypeLabelMappings: contactLabels({
    downline: 'PE Associate',
    sponsor_downline: 'Downline Associate',
    customer: 'PE Customer',
    sponsor_customer: 'Downline Customer',
  }),
  hasMyBusiness: true,
  metricsType: 'metrics',
  myBusinessLink: 'my-business',
});

export const DRAVIK = openMLM('dravik', 'Dravik', {
  backendName: 'back_office',
  userIDPlaceholder: 'placeholder.userID.dravik',
  consultantName: 'ibo',
  contactTypeLabelMappings: contactLabels({
    downline: 'downline_ibo',
    sponsor_downline: 'downline_ibo',
    customer: 'pe_customer',
  }),
  hasMyBusiness: false,
});

export const BRINTEL = openMLM('brintel', 'Brintel', {
  backendName: 'brintel_studio',
  userIDPlaceholder: 'placeholder.userID.brintel',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.WellnessCheckin,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Reconnect,
  ],
  consultantName: 'connector',
  contactTypeLabelMappings: contactLabels({
    downline: 'downline_connector',
    sponsor_downline: 'downline_connector',
    customer: 'pe_customer',
  }),
  hasFieldcheck: true,
});

export const WELLOA = openMLM('welloa', 'Welloa', {
  backendName: 'back_office',
  userIDPlaceholder: 'placeholder.userID.welloa',
  upcomingOrderName: 'smartship',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.BoxOpening,
    TaskType.SecondWeek,
    TaskType.ThirdWeek,
    TaskType.WeightLossCheckIn,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect25NoUpcoming,
    TaskType.Connect45NoUpcoming,
    TaskType.Reconnect,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect25NoUpcoming, TaskType.Connect45NoUpcoming] },
    { name: TaskTypeGroupingName.FirstMonth, taskTypes: [TaskType.SecondWeek, TaskType.ThirdWeek] },
    { name: TaskTypeGroupingName.Reconnect, taskTypes: [TaskType.Reconnect, TaskType.InactiveReconnect] },
  ],
  contactTypeLabelMappings: contactLabels({
    downline: 'downline_associate',
    sponsor_downline: 'downline_associate',
    customer: 'pe_customer',
  }),
});

export const KADRIO = openMLM('kadrio', 'Kadrio', {
  backendName: 'palqo',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Connect28NoUpcoming,
    TaskType.Reconnect35NoUpcoming,
    TaskType.Reconnect50NoUpcoming,
    TaskType.Reconnect,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect, TaskType.Connect28NoUpcoming] },
    {
      name: TaskTypeGroupingName.Reconnect,
      taskTypes: [TaskType.Reconnect35NoUpcoming, TaskType.Reconnect50NoUpcoming, TaskType.Reconnect],
    },
  ],
  consultantName: 'affiliate',
  contactTypeLabelMappings: contactLabels({
    downline: 'affiliates',
    sponsor_downline: 'affiliates',
    upline: 'upline',
    customer: 'customer',
  }),
  hasFieldcheck: true,
  contactsSystemTagsQuickLinks: ['Cliente Final', 'Cliente Preferente', 'Cliente AutoEnvio', 'Cliente Platinum'],
});

export const ROSMERE = openMLM('rosmere', 'Rosmere', {
  backendName: 'rosmere_backend',
  authorizationType: MLMAuthorizationType.OAuth,
  oauthEndpoint: 'https://id.rosmere.example/auth',
  oauthClientID: '4',
  userIDPlaceholder: '',
  upcomingOrderName: 'sipclub',
  ordersTaskTypes: [
    TaskType.Reconnect,
    TaskType.Reorder,
    TaskType.ThankYou,
    TaskType.Checkin,
    TaskType.BoxOpening,
    TaskType.MonthlySipclubReminder,
    TaskType.MonthlySipclubLastChance,
  ],
  consultantName: 'wine_guide',
  contactCustomLabelMapping: {
    tag: 'host',
    label: 'contact.custom-label.host',
    contactTypes: [ContactType.Customer],
  },
});

export const PELLUN = openMLM('pellun', 'Pellun', {
  backendName: 'pellun_backend',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Reconnect,
    TaskType.BoxOpening,
    TaskType.Reorder,
  ],
  consultantName: 'wellness_advisor',
  hasFieldcheck: true,
  hasMyBusiness: true,
  metricsType: 'metrics',
  myBusinessLink: 'pellun-business',
});

export const ZENTRAE = openMLM('zentrae', 'Zentrae', {
  backendName: 'zentrae_backend',
  userIDPlaceholder: '12345',
  userIDErrorHelpArticle: AUTHENTICATION_ARTICLE,
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.ThankYou,
    TaskType.BoxOpening,
    TaskType.Reorder,
    TaskType.Checkin,
    TaskType.Connect,
    TaskType.Reconnect,
  ],
  consultantName: 'distributor',
  hasFieldcheck: true,
});

export const TAMSEL = openMLM('tamsel', 'Tamsel+', {
  backendName: 'VO_(Virtual_Office)',
  themeClass: 'tq',
  appName: 'tq+_connect',
  userIDPlaceholder: '',
  upcomingOrderName: 'reorder',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.BoxOpening,
    TaskType.FirstThankYou,
    TaskType.CustomerCheckin,
    TaskType.Checkin,
    TaskType.Reconnect,
    TaskType.Connect30,
    TaskType.Connect60,
    TaskType.Connect90,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect30, TaskType.Connect60, TaskType.Connect90] },
  ],
  consultantName: 'partner',
  contactTypeLabelMappings: contactLabels({ downline: 'downline', upline: 'upline', customer: 'customer' }),
  hasFieldcheck: true,
  isInstallmentsSupported: true,
  skipItemizedPricing: true,
  skipAccountStatus: true,
});

export const QUENBY = openMLM('quenby', 'Quenby', {
  backendName: 'quenby_builder_app',
  userIDPlaceholder: '',
  upcomingOrderName: 'subscribe_&_save',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.ThankYou,
    TaskType.BoxOpening,
    TaskType.SecondWeek,
    TaskType.ThirdWeek,
    TaskType.CustomerCheckin,
    TaskType.Checkin,
    TaskType.Reorder,
    TaskType.Reconnect60,
    TaskType.Reconnect120,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Reconnect, taskTypes: [TaskType.Reconnect60, TaskType.Reconnect120] },
    { name: TaskTypeGroupingName.FirstMonth, taskTypes: [TaskType.SecondWeek, TaskType.ThirdWeek] },
  ],
  consultantName: 'wellness_partners',
  contactTypeLabelMappings: contactLabels({
    downline: 'team/_leaders',
    upline: 'sponsor/_enroller',
    customer: 'customer',
  }),
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup, TaskType.BrightquizReachout],
  hasProductSamples: false,
  hasFieldcheck: true,
  teamCareTaskTypes: undefined,
  hideMoreLinksSection: true,
  disableCountryContentDefault: true,
  disableShareCountOnContentItem: true,
  corporateContentSubCategoryOrder: [
    'corporate_favorites',
    'promotions & programs',
    'videos',
    'pdfs',
    'images',
    'shop links',
    'social media shareables',
    'events',
    'wellness partner welcome kit',
    'customer welcome kit',
    'training videos',
    'personal & team content',
  ],
});

export const HOSTAVO = openMLM('hostavo', 'Hostavo', {
  backendName: 'back_office',
  logo: logoFile('hostavo_new'),
  userIDPlaceholder: 'back_office_account_number',
  upcomingOrderName: 'subscription',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.ThankYou,
    TaskType.BoxOpening,
    TaskType.SecondWeek,
    TaskType.ThirdWeek,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Reorder,
    TaskType.Reconnect,
    TaskType.CustomerReferral,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.FirstMonth, taskTypes: [TaskType.SecondWeek, TaskType.ThirdWeek] },
  ],
  contactTypeLabelMappings: contactLabels({
    downline: 'downline',
    upline: 'sponsor',
    customer: 'members/_customers',
  }),
  hasFieldcheck: true,
  hasPluralContactTypeLabel: true,
});

export const LUMBROOK = integratedMLM('lumbrook', 'Lumbrook', { backendName: 'lumbrook_backend' });

export const YLVANE = integratedMLM('ylvane', 'Ylvane', {
  backendName: 'ylvane_backend',
  authorizationType: MLMAuthorizationType.OAuth,
  oauthEndpoint: 'https://office.ylvane.example/auth/login',
  oauthSecretKey: typeof YLVANE_OAUTH_SECRET === 'undefined' ? undefined : YLVANE_OAUTH_SECRET,
});

export const GARNOCK = openMLM('garnock', 'Garnock', {
  backendName: 'the_garnock',
  themeClass: 'gk',
  upcomingOrderName: 'subscription',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.ThankYou,
    TaskType.BoxOpening,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Connect80NoUpcoming,
    TaskType.Reconnect180NoUpcoming,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: [TaskType.Connect, TaskType.Connect80NoUpcoming] },
  ],
  consultantName: 'consultant',
  contactTypeLabelMappings: contactLabels({
    downline: 'downline',
    sponsor_downline: 'level_1_consultant',
    upline: 'upline',
    customer: 'customer',
    sponsor_customer: 'customer',
  }),
  taskTypeLabelMappings: [{ taskType: TaskType.BoxOpening, label: 'unboxing' }],
  hasProductSamples: false,
  hasFieldcheck: true,
});

/** In the order in which the firm picker shows them. */
export const IntegratedMLMS: readonly MLM[] = [
  SORVANE_MLM,
  ORVITTA_V2,
  DRAVIK,
  BRINTEL,
  WELLOA,
  KADRIO,
  ROSMERE,
  PELLUN,
  ZENTRAE,
  TAMSEL,
  QUENBY,
  HOSTAVO,
  LUMBROOK,
  YLVANE,
  GARNOCK,
];
