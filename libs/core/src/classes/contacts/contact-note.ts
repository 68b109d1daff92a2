import { Contact } from './contact';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from './contact-history-item';
import { Values } from '../record';

/** What the user wrote down about a contact. */
export class ContactNote extends ContactHistoryItem {
  id!: string;
  contact_id!: string;
  /** Set by screens on a note that they create; the REST client sends its id instead. */
  contact?: Contact;
  notes!: string;
  created?: string;
  modified?: string;

  constructor(values: Values<ContactNote> = {}) {
    super(values);
  }

  historyDate(): DateValue {
    return this.created;
  }

  override analyticsData(): Record<string, unknown> {
    const { id, contact_id } = this;
    return { id, contact_id };
  }
}
