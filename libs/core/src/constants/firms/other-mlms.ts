import { ContactType } from '../contact-types';
import { TaskType } from '../task-types';
import { DEFAULT_SUPPORTED_LANGUAGES, MLM, MLMAuthorizationType } from './mlm';

/** The record of every firm that is in no list. */
export const OTHER_MLM: MLM = {
  id: 'other',
  name: 'Other',
  appName: 'marlo',
  integration: false,
  authorizationType: MLMAuthorizationType.Credentials,
  signupAllowed: true,
  customerContactTypes: [ContactType.Non_Integrated_Customer],
  downlineContactTypes: [ContactType.Non_Integrated_Downline],
  contactTypeLabelMappings: [],
  prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
  supportedLanguages: DEFAULT_SUPPORTED_LANGUAGES,
};
