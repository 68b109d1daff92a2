import { ContactType } from '../contacts/contact-types';
import { CommonTeamCareTaskType, TaskType, TaskTypeGroupingName } from '../task-types';
import { BRINTEL, DRAVIK, KADRIO, ORVITTA_V2, ROSMERE, SORVANE_MLM, ZENTRAE } from './integrated-mlms';
import { MLM, MLMAuthorizationType } from './mlm';
import { integratedMLM, logoFile } from './mlm-template';
import { AUBREL, CORBELL_WHITELABEL } from './white-labeled-mlms';

/** What the records for tests and the oldest demo accounts have in common. */
const COMMON = {
  integration: true,
  signupAllowed: false,
  authorizationType: MLMAuthorizationType.Credentials,
  customerContactTypes: [ContactType.Customer],
  downlineContactTypes: [ContactType.Downline],
  contactTypeLabelMappings: [],
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
  hideSocialImport: true,
} satisfies Partial<MLM>;

const ORVITTA_COMMON = {
  ...COMMON,
  name: 'Orvitta',
  appName: 'marlo',
  backendName: 'orvitta_back_office',
  logo: logoFile('orvitta'),
  themeClass: 'orvitta',
  userIDPlaceholder: 'placeholder.userID.generic',
  upcomingOrderName: 'Autoship',
  managesUpcomingOrders: false,
  downlineContactTypes: [ContactType.Downline, ContactType.Sponsor_Downline],
  contactTypeLabelMappings: ORVITTA_V2.contactTypeLabelMappings,
  consultantName: 'Associate',
  teamCareTaskTypes: CommonTeamCareTaskType,
  hasMyBusiness: true,
} satisfies Partial<MLM>;

const CONNECT_TASK_TYPES = [
  TaskType.Connect25NoUpcoming,
  TaskType.Connect45NoUpcoming,
  TaskType.Connect80NoUpcoming,
] as const;

const FIRST_MONTH_TASK_TYPES = [TaskType.FirstWeek, TaskType.SecondWeek, TaskType.ThirdWeek] as const;

const ORVBODY_TASK_TYPES = [
  TaskType.OrvbodyGreeting,
  TaskType.OrvbodyFacebookSupport,
  TaskType.OrvbodyCheckIn45,
  TaskType.OrvbodyCheckIn75,
  TaskType.OrvbodyBvReminder4Weeks,
  TaskType.OrvbodyBvReminder8Weeks,
  TaskType.OrvbodyBvReminder12Weeks,
  TaskType.OrvbodyBvReminder15Weeks,
  TaskType.OrvbodyChallengeEnded,
  TaskType.OrvbodyMaintenancePhotosReminder,
] as const;

export const DEMO_ORVITTA: MLM = {
  ...ORVITTA_COMMON,
  id: 'demo_demo_orvitta',
  logoSquare: logoFile('orvitta_square'),
  userIDIsEmail: false,
  onboardingSuffix: '/orv',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.BoxOpening,
    ...FIRST_MONTH_TASK_TYPES,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    ...CONNECT_TASK_TYPES,
    TaskType.Reconnect,
    ...ORVBODY_TASK_TYPES,
  ],
  groupedOrdersTaskTypes: [
    { name: TaskTypeGroupingName.Connect, taskTypes: CONNECT_TASK_TYPES },
    { name: TaskTypeGroupingName.FirstMonth, taskTypes: FIRST_MONTH_TASK_TYPES },
    { name: TaskTypeGroupingName.Orvbody, taskTypes: ORVBODY_TASK_TYPES },
  ],
  hasProductSamples: true,
};

/** The record of every demo account whose firm has none of its own. */
export const DEMO_MLM = integratedMLM('demo_marlo', 'Marlo Demo', {
  logo: undefined,
  logoSquare: undefined,
  themeClass: undefined,
  backendName: 'back_office',
  hideSocialImport: true,
});

function demoMLM(name: string): MLM {
  const id = name.toLowerCase();
  return { ...DEMO_MLM, id: `demo_${id}`, name, logo: logoFile(id) };
}

/** The firm as its own users see it, without its sign-in. */
function demoOf(mlm: MLM): MLM {
  return {
    ...mlm,
    id: `demo_${mlm.id}`,
    signupAllowed: false,
    authorizationType: MLMAuthorizationType.Credentials,
    oauthEndpoint: undefined,
    oauthClientID: undefined,
    deeplinkSchemeName: undefined,
    hideSocialImport: true,
  };
}

export const DEMO_FENNROW = demoMLM('Fennrow');
export const DEMO_KELVADO = demoMLM('Kelvado');
export const DEMO_TRELBY = demoMLM('Trelby');
export const DEMO_QUILLON = demoMLM('Quillon');
export const DEMO_ZORBIN = demoMLM('Zorbin');
export const DEMO_HALLISK = demoMLM('Hallisk');
export const DEMO_TLK = demoMLM('TLK');
export const DEMO_BEXMOOR = demoMLM('Bexmoor');
export const DEMO_DRAVIK = demoOf(DRAVIK);

export const DEMO_WELLOA: MLM = {
  ...COMMON,
  id: 'demo_Welloa',
  name: 'Welloa',
  backendName: 'backend_name_pc',
  logo: logoFile('sorvane'),
  logoSquare: logoFile('welloa_square'),
  themeClass: 'welloa',
  appName: 'marlo',
  userIDIsEmail: false,
  userIDPlaceholder: 'placeholder.userID.generic',
  upcomingOrderName: 'Autoship',
  managesUpcomingOrders: true,
  ordersTaskTypes: SORVANE_MLM.ordersTaskTypes,
  hasProductSamples: true,
};

export const DEMO_CORRA = demoMLM('Corra');
export const DEMO_MAVREL = demoMLM('Mavrel');
export const DEMO_STENVIK = demoMLM('Stenvik');
export const DEMO_KADRIO = demoOf(KADRIO);
export const DEMO_BRINTEL = demoOf(BRINTEL);
export const DEMO_CORBELL = demoOf(CORBELL_WHITELABEL);
export const DEMO_PRANDEL = demoMLM('Prandel');
export const DEMO_TOVIK = demoMLM('Tovik');
export const DEMO_ROSMERE = demoOf(ROSMERE);
export const DEMO_ZENTRAE = demoOf(ZENTRAE);
export const DEMO_AUBREL = demoOf(AUBREL);
export const DEMO_JEMWICK = demoMLM('Jemwick');
export const DEMO_KX = demoMLM('KX');
export const DEMO_VESSALINE = demoMLM('Vessaline');

export const TEST_PARTNER: MLM = {
  ...COMMON,
  id: 'test_partner',
  name: 'Test Partner',
  integration: false,
  logo: logoFile('ardley'),
  appName: 'marlo',
  customerContactTypes: [ContactType.Non_Integrated_Customer],
  downlineContactTypes: [ContactType.Non_Integrated_Downline],
  teamCareTaskTypes: CommonTeamCareTaskType,
  hasProductSamples: true,
};

export const ORVITTA: MLM = {
  ...ORVITTA_COMMON,
  id: 'orvitta',
  userIDIsEmail: true,
  ordersTaskTypes: ORVITTA_V2.ordersTaskTypes,
  customerContactTypes: [ContactType.Customer, ContactType.Sponsor_Customer],
};

export const FAKE_SORVANE_MLM: MLM = {
  ...COMMON,
  id: 'fakeVQ',
  name: 'Sorvane',
  backendName: 'crest',
  logo: logoFile('sorvane'),
  appName: 'marlo',
  userIDIsEmail: true,
  userIDPlaceholder: 'placeholder.userID.generic_email',
  userIDErrorHelpArticle: SORVANE_MLM.userIDErrorHelpArticle,
  onboardingSuffix: '/vq',
  ccHelpArticle: SORVANE_MLM.ccHelpArticle,
  upcomingOrderName: 'Autoship',
  managesUpcomingOrders: true,
  ordersTaskTypes: SORVANE_MLM.ordersTaskTypes,
  hasProductSamples: true,
};

export const DemoMLMs: readonly MLM[] = [
  DEMO_ORVITTA,
  DEMO_MLM,
  DEMO_FENNROW,
  DEMO_KELVADO,
  DEMO_TRELBY,
  DEMO_QUILLON,
  DEMO_ZORBIN,
  DEMO_HALLISK,
  DEMO_TLK,
  DEMO_BEXMOOR,
  DEMO_DRAVIK,
  DEMO_WELLOA,
  DEMO_CORRA,
  DEMO_MAVREL,
  DEMO_STENVIK,
  DEMO_KADRIO,
  DEMO_BRINTEL,
  DEMO_CORBELL,
  DEMO_PRANDEL,
  DEMO_TOVIK,
  DEMO_ROSMERE,
  DEMO_ZENTRAE,
  DEMO_AUBREL,
  DEMO_JEMWICK,
  DEMO_KX,
  DEMO_VESSALINE,
  TEST_PARTNER,
  ORVITTA,
  FAKE_SORVANE_MLM,
];
