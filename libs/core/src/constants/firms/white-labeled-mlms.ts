import { ContactType } from '../contact-types';
import { CommonTeamCareTaskType, TaskType, TaskTypeGroupingName } from '../task-types';
import { PerformanceMetric } from '../user-enums';
import { MLM, MLMAuthorizationType } from './mlm';

/** The firm that this build is made for. */
export const AUBREL: MLM = {
  id: 'aubrel',
  name: 'Aubrel',
  logo: '/assets/img/third_party/mlms/aubrel.svg',
  logoSquare: '/assets/img/third_party/mlms/aubrel_square.svg',
  appName: 'aubrel_app_name',
  themeClass: 'aubrel',
  backendName: 'aubrel_backend',
  integration: true,
  authorizationType: MLMAuthorizationType.OAuth,
  signupAllowed: false,
  deeplinkSchemeName: 'aubrel',
  upcomingOrderName: 'subscription',
  managesUpcomingOrders: true,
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
  hasProductSamples: true,
  customerContactTypes: [ContactType.Customer],
  downlineContactTypes: [ContactType.Downline],
  contactTypeLabelMappings: [
    { contactType: ContactType.Downline, label: 'team_member' },
    { contactType: ContactType.Customer, label: 'customer' },
  ],
  consultantName: 'consultant',
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
  teamCareTaskTypes: [
    ...CommonTeamCareTaskType,
    TaskType.MileAchieved,
    TaskType.MilestoneAchieved,
    TaskType.CloseToMilestone,
  ],
  performanceMetric: PerformanceMetric.PPI,
  learningName: 'learning.name',
  learningNameToday: 'learning.name_today',
  learningNameComplete: 'learning.name_complete',
  hasMyBusiness: true,
  metricsType: 'metrics',
  myBusinessLink: 'my-business',
  hasRecommendedCarts: true,
  hasReporting: true,
  partnerReports: [],
  consultantReports: [],
  programReports: [],
};

export const SORVANE_WHITELABEL: MLM = { ...AUBREL, id: 'sorvane_whitelabel', name: 'Sorvane' };
export const CORBELL_WHITELABEL: MLM = { ...AUBREL, id: 'corbell_whitelabel', name: 'Corbell' };

/** Firms with an app of their own, built from this code base. */
export const WhiteLabeledMLMS: readonly MLM[] = [AUBREL, SORVANE_WHITELABEL, CORBELL_WHITELABEL];
