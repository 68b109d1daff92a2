import { Contact } from './contact';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from './contact-history-item';
import { Values } from '../record';

/** An invitation of one contact to the app. */
export class DirectInvite extends ContactHistoryItem {
  id!: string;
  contact_id!: string;
  /** Set by screens; the REST client sends its id instead. */
  contact?: Contact;
  message?: string;
  /** Part of the invitation's link; the back end makes it. */
  token?: string;
  accepted?: boolean;
  date_accepted?: string | null;
  created?: string;
  modified?: string;

  constructor(values: Values<DirectInvite> = {}) {
    super(values);
  }

  historyDate(): DateValue {
    return this.accepted ? this.date_accepted : this.created;
  }

  override analyticsData(): Record<string, unknown> {
    const { id, date_accepted, accepted, created, modified, contact_id } = this;
    return { id, date_accepted, accepted, created, modified, contact_id };
  }
}
