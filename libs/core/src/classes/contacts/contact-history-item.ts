import { DateValue } from '../../utils/calendar-day';
import { assignValues } from '../record';

/** Base of everything that a contact's timeline can show. */
export abstract class ContactHistoryItem {
  constructor(values?: object) {
    assignValues(this, values);
  }

  /** The date that gives the item its place on the timeline, as the back end wrote it. */
  abstract historyDate(): DateValue;

  analyticsData(): Record<string, unknown> {
    return {};
  }
}
