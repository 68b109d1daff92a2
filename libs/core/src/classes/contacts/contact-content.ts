import { ContactContentDestination, ContentType } from '../../constants/content-types';
import { Contact } from './contact';
import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from './contact-history-item';
import { ContentID, ContentLink, linkedContentID } from '../content/content-link';
import { Values, recordsFrom } from '../record';

/** One item of the library that was, or is about to be, sent to one contact. */
export class ContactContent extends ContactHistoryItem implements ContentLink {
  /** Until the back end has made the record, screens put the id of the item here. */
  id!: ContentID;
  contact_id!: string;
  /** Set by screens; the REST client sends its id instead. */
  contact?: Contact;
  content_type?: ContentType;
  user_content_id?: ContentID | null;
  partner_content_id?: ContentID | null;
  shared_cart_content_id?: ContentID | null;
  team_content_id?: ContentID | null;
  /** Empty until the user has sent it. */
  destination?: ContactContentDestination;
  text?: string;
  url?: string;
  num_clicks?: number;
  notes?: string;
  created?: string;
  modified?: string;

  constructor(values: Values<ContactContent> = {}) {
    super(values);
  }

  static newArrayFromObjects(objs: readonly Values<ContactContent>[]): ContactContent[] {
    return recordsFrom(ContactContent, objs);
  }

  historyDate(): DateValue {
    return this.created;
  }

  getContentId(): ContentID | undefined {
    return linkedContentID(this);
  }

  override analyticsData(): Record<string, unknown> {
    const { id, user_content_id, contact_id, created, modified } = this;
    return { id, user_content_id, contact_id, created, modified };
  }
}
