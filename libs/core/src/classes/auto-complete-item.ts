import { AutoCompleteItemType } from '../constants/auto-complete-item-type';
import { GroupedTaskTypes } from '../constants/firms/mlm';
import { Contact } from './contacts/contact';

/** A suggestion of a search, or the chip that it has become. */
export interface AutoCompleteItem {
  /** Selects the rule by which records match. */
  type: AutoCompleteItemType;
  value: string | number | GroupedTaskTypes;
  /** The label, or its text key. */
  display: string;
  icon?: string;
  /** What the item is matched against, such as "contact". */
  filterType?: string;
  /** Whose name or Instagram handle it is. */
  contact?: Contact;
  /** Offered as a quick filter. */
  filterMenu?: boolean;
  /** The messaging platform of a contact method. */
  platform?: string;
}
