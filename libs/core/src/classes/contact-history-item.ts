import { assignValues } from './record';

/** A date as records hold it: mostly the back end's ISO 8601 text. */
export type DateValue = string | Date | null | undefined;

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
