import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { DateValue } from '../../utils/calendar-day';
import { MarloBaseClass } from '../marlo-base-class';
import { Values, recordsFrom } from '../record';

/**
 * A custom list: the contacts that pass its filters, to work through until a chosen day. Members are not
 * stored; each has a reach-out task of the campaign.
 */
export class Campaign extends MarloBaseClass {
  /** None until the back end holds the campaign. */
  id!: string;
  name!: string;
  /** The last day, as its local midnight. */
  date_expired!: DateValue;
  /** The user has taken the finished list off the lists page. */
  removed_completed?: boolean;

  contact_types_include!: ContactType[];
  /** For prospects: the stages taken; empty means every stage. */
  prospect_status_include!: ProspectStatus[];
  /** For everybody else: the account statuses taken; empty means any. */
  contact_account_status_include!: string[];
  partner_products_tags_include!: string[];
  tags_include!: string[];
  geo_tags_include!: string[];
  partner_products_tags_exclude!: string[];
  tags_exclude!: string[];
  geo_tags_exclude!: string[];

  created?: string;
  modified?: string;

  constructor(values: Values<Campaign> = {}) {
    super(values);
    this.name ??= '';
    this.contact_types_include ||= [];
    this.prospect_status_include ||= [];
    this.contact_account_status_include ||= [];
    this.partner_products_tags_include ||= [];
    this.tags_include ||= [];
    this.geo_tags_include ||= [];
    this.partner_products_tags_exclude ||= [];
    this.tags_exclude ||= [];
    this.geo_tags_exclude ||= [];
  }

  static newArrayFromObjects(objects: readonly Values<Campaign>[]): Campaign[] {
    return recordsFrom(Campaign, objects);
  }

  analyticsData(): Record<string, unknown> {
    const { id, name, date_expired, created, modified } = this;
    return { id, name, date_expired, created, modified };
  }
}
