import { DateValue } from '../../utils/calendar-day';
import { ContactHistoryItem } from './contact-history-item';
import { MarloBaseClass } from '../marlo-base-class';
import { Values } from '../record';

/** A product that the firm lets its sellers send as a sample. */
export class SampleProduct extends MarloBaseClass {
  id!: string;
  /** May be a translation key, as may the description. */
  name!: string;
  /** May hold markup. */
  description?: string;
  image_url?: string;

  constructor(values?: Values<SampleProduct>) {
    super(values);
  }
}

/** The samples that one contact was sent on one day. */
export class SentSample extends ContactHistoryItem {
  id!: string;
  contact_id!: string;
  sample_ids?: string[];
  sample_sent_date?: string;
  /** Joined by the store from `sample_ids`; a product that the firm no longer offers leaves its place empty. */
  sample_products?: (SampleProduct | undefined)[];

  constructor(values?: Values<SentSample>) {
    super(values);
  }

  historyDate(): DateValue {
    return this.sample_sent_date;
  }
}
