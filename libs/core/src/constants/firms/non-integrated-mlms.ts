import { ContactType } from '../contacts/contact-types';
import { TaskType, TeamCareTaskType } from '../task-types';
import { DEFAULT_SUPPORTED_LANGUAGES, MLM, MLMAuthorizationType } from './mlm';
import { logoFile } from './mlm-template';

/** A firm whose users keep their customers and team by hand, whatever else its entry says. */
export function nonIntegratedMLM(entry: Partial<MLM> & Pick<MLM, 'id' | 'name'>): MLM {
  return {
    ...entry,
    integration: false,
    customerContactTypes: [ContactType.Non_Integrated_Customer],
    downlineContactTypes: [ContactType.Non_Integrated_Downline],
    prospectingTaskTypes: [TaskType.Reachout, TaskType.Followup],
    signupAllowed: true,
    contactTypeLabelMappings: [],
    teamCareTaskTypes: TeamCareTaskType,
    authorizationType: MLMAuthorizationType.Credentials,
    hideHelpArticles: false,
    isCountryChangeSupported: true,
    supportedLanguages: DEFAULT_SUPPORTED_LANGUAGES,
  };
}

/** The record of every firm that is in no list. */
export const OTHER_MLM = nonIntegratedMLM({ id: 'other', name: 'Other', appName: 'marlo' });

const NAMES = [
  'Ardley',
  'Bexmoor',
  'Corra',
  'Fennrow',
  'Hallisk',
  'Jemwick',
  'Kelvado',
  'Mavrel',
  'Prandel',
  'Quillon',
  'Stenvik',
  'Tovik',
  'Trelby',
  'Vessaline',
  'Zorbin',
];

export const NonIntegratedMLMs: readonly MLM[] = NAMES.map(name => {
  const id = name.toLowerCase();
  return nonIntegratedMLM({ id, name, logo: logoFile(id), appName: 'marlo', hasProductSamples: true });
});
