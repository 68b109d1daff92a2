import { ContactType } from '../contact-types';
import { CommonTeamCareTaskType, TaskType } from '../task-types';
import { PerformanceMetric } from '../user-enums';
import { DEFAULT_SUPPORTED_LANGUAGES, MLM, MLMAuthorizationType } from './mlm';

/** What integrated firms have in common unless their record says otherwise. */
const COMMON = {
  integration: true,
  authorizationType: MLMAuthorizationType.Credentials,
  signupAllowed: true,
  customerContactTypes: [ContactType.Customer],
  downlineContactTypes: [ContactType.Downline],
  contactTypeLabelMappings: [],
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
  teamCareTaskTypes: CommonTeamCareTaskType,
  managesUpcomingOrders: true,
  userIDIsEmail: false,
  appName: 'marlo',
  hasProductSamples: true,
  performanceMetric: PerformanceMetric.PPI,
  hideHelpArticles: false,
  isCountryChangeSupported: false,
  supportedLanguages: DEFAULT_SUPPORTED_LANGUAGES,
} satisfies Partial<MLM>;

export const ROSMERE: MLM = { ...COMMON, id: 'rosmere', name: 'Rosmere' };
export const PELLUN: MLM = { ...COMMON, id: 'pellun', name: 'Pellun' };
export const QUENBY: MLM = { ...COMMON, id: 'quenby', name: 'Quenby' };
export const YLVANE: MLM = { ...COMMON, id: 'ylvane', name: 'Ylvane' };

export const IntegratedMLMS: readonly MLM[] = [ROSMERE, PELLUN, QUENBY, YLVANE];
