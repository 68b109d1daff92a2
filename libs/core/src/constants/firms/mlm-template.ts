import { ContactType } from '../contacts/contact-types';
import { CommonTeamCareTaskType, TaskType } from '../task-types';
import { PerformanceMetric } from '../user-enums';
import { ContactTypeLabelMapping, DEFAULT_SUPPORTED_LANGUAGES, MLM, MLMAuthorizationType } from './mlm';

const LOGOS = '/assets/img/third_party/mlms/';

/** Where a new integrated firm's record begins; `{mlm_id}` and `{mlm_name}` stand for the firm's own. */
export const _MLM_TEMPLATE: MLM = {
  id: '{mlm_id}',
  name: '{mlm_name}',
  integration: true,
  backendName: '{mlm_id}_backend',
  logo: logoFile('{mlm_id}'),
  logoSquare: logoFile('{mlm_id}_square'),
  upcomingOrderName: 'autoship',
  managesUpcomingOrders: true,
  userIDIsEmail: false,
  userIDPlaceholder: 'username',
  ordersTaskTypes: [
    TaskType.UpcomingOrder,
    TaskType.Checkin,
    TaskType.CustomerCheckin,
    TaskType.Connect,
    TaskType.Reconnect,
  ],
  downlineContactTypes: [ContactType.Downline],
  customerContactTypes: [ContactType.Customer],
  signupAllowed: false,
  themeClass: '{mlm_id}',
  consultantName: 'associate',
  contactTypeLabelMappings: contactLabels({ downline: 'downline', sponsor_downline: 'downline', customer: 'customer' }),
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
  ccHelpArticle: '',
  teamCareTaskTypes: CommonTeamCareTaskType,
  hasFieldcheck: false,
  authorizationType: MLMAuthorizationType.Credentials,
  appName: 'marlo',
  hasProductSamples: true,
  performanceMetric: PerformanceMetric.PPI,
  hideHelpArticles: false,
  isCountryChangeSupported: false,
  supportedLanguages: DEFAULT_SUPPORTED_LANGUAGES,
};

/** The template filled in for a firm, with what the firm has of its own. */
export function integratedMLM(id: string, name: string, ownValues: Partial<MLM> = {}): MLM {
  const fill = (value: unknown) =>
    typeof value === 'string' ? value.replace('{mlm_id}', id).replace('{mlm_name}', name) : value;
  const filled = Object.fromEntries(Object.entries(_MLM_TEMPLATE).map(([key, value]) => [key, fill(value)]));
  return { ...(filled as unknown as MLM), ...ownValues };
}

export function logoFile(name: string): string {
  return `${LOGOS}${name}.svg`;
}

export function contactLabels(labels: Partial<Record<`${ContactType}`, string>>): ContactTypeLabelMapping[] {
  return Object.entries(labels).map(([contactType, label]) => ({ contactType: contactType as ContactType, label }));
}
