import { translate } from '@jsverse/transloco';
import { ContactType } from '../../constants/contacts/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { inSentence } from '../../utils/app-locale';
import { asTitle } from '../../utils/capitalize';

const DEFAULT_ICON = 'dollar';

const ICONS: Partial<Record<ContactType, string>> = {
  [ContactType.Prospect]: 'prospects',
  [ContactType.Downline]: 'downline',
  [ContactType.Sideline]: 'sideline',
  [ContactType.Upline]: 'upline',
  [ContactType.Not_Interested]: 'cross',
  [ContactType.Maybe_Later]: 'snoozed',
  [ContactType.Enroller_Downline]: 'downline',
  [ContactType.Sponsor_Downline]: 'downline',
  [ContactType.Non_Integrated_Downline]: 'downline',
  [ContactType.No_Contact_Type]: 'cross',
};

/** The words and icons of contact types, as the user's firm has them. */
export class ContactTypeLabel {
  static getContactTypeLabel(contactType?: ContactType | null, mlm?: MLM | null): string {
    const mapping = mlm?.contactTypeLabelMappings.find(entry => entry.contactType === contactType);
    return translate(mapping?.label ?? getLabelKey(contactType));
  }

  static getContactTypeIcon(contactType?: ContactType | null): string {
    return ICONS[contactType as ContactType] ?? DEFAULT_ICON;
  }
}

/** Most types are their own key. */
function getLabelKey(contactType?: ContactType | null): string {
  return contactType === ContactType.Sideline ? 'another_line' : contactType || 'no_contact_type';
}

/** A prospect's stage by its text key. One of them names the firm's sellers, as `consultantLabel` does. */
export function prospectStatusLabel(key: string, consultantLabel: string): string {
  return asTitle(translate(key, { consultantLabel: inSentence(consultantLabel) }));
}
