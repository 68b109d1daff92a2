import { MLM } from '@marlo/core/constants/firms/mlm';
import { FeatureFlagType } from '@marlo/core/constants/feature-flag-types';

export interface AddMenuEntry {
  /** Also what analytics are told was clicked. */
  id: string;
  icon: string;
  label: string;
  featureFlag?: FeatureFlagType;
  isFor?(mlm: MLM): boolean;
}

export const ADD_MENU_ENTRIES: readonly AddMenuEntry[] = [
  { id: 'back', icon: 'icon-arrow-left', label: 'back' },
  { id: 'add-prospect', icon: 'icon-prospects-outline', label: 'add_a_prospect' },
  { id: 'add-customer', icon: 'icon-contact-import', label: 'add_a_customer' },
  // a back office brings the orders by itself
  { id: 'add-order', icon: 'icon-order-add', label: 'add_an_order', isFor: mlm => !mlm.integration },
  { id: 'add-task', icon: 'icon-reschedule-outline', label: 'add_a_task' },
  { id: 'add-contact', icon: 'icon-user', label: 'add_a_contact' },
  { id: 'sync-phonebook', icon: 'icon-mobile-contact', label: 'import_phone_contacts' },
  {
    id: 'import-email-contacts',
    icon: 'icon-email-outline',
    label: 'import_email_contacts',
    featureFlag: FeatureFlagType.isNylasEmailImport_mobile,
  },
  { id: 'add-content', icon: 'icon-content-outline', label: 'add_content' },
  { id: 'add-custom-list', icon: 'icon-custom-lists', label: 'add_a_custom_list' },
];
