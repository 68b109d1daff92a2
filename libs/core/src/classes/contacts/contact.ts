import { ContactType, ProspectStatus, SAMPLES_SENT_TAG } from '../../constants/contacts/contact-types';
import { addressLine } from '../../utils/texts';
import { fullName } from '../names';
import { Values, assignValues, recordsFrom } from '../record';

/** The back office's own record of a contact, as the last sync brought it. */
export interface ContactPartnerData {
  raw_data?: { accountId?: string | number; local1FirstName?: string; local1LastName?: string; [key: string]: unknown };
  sponsor_first_name?: string;
  sponsor_last_name?: string;
  sponsor_local_first_name?: string;
  sponsor_local_last_name?: string;
  enroller_first_name?: string;
  enroller_last_name?: string;
  enroller_local_first_name?: string;
  enroller_local_last_name?: string;
  [key: string]: unknown;
}

const RECOMMENDED_PROSPECT_CONFIDENCE = 0.8;

const PROSPECT_STATUS_TEXTS: Partial<Record<ProspectStatus, string>> = {
  [ProspectStatus.FENCE]: 'on_the_fence',
  [ProspectStatus.CHANCE]: 'theres_a_chance',
  [ProspectStatus.HOT]: 'hot_prospect',
  [ProspectStatus.NOT_INTERESTED]: 'not_interested',
};

/** A person the user works with. What the user typed (`…_override`) wins over the back office's values. */
export class Contact {
  id!: string;
  user_id?: string;
  first_name!: string;
  last_name!: string;
  local_first_name?: string;
  local_last_name?: string;

  email?: string;
  email_override?: string | null;
  phone?: string;
  phone_override?: string | null;
  instagram_id?: string | null;
  instagram_id_override?: string;
  facebook_id?: string;
  facebook_num_id?: string;
  facebook_id_override?: string | null;
  linkedin_id?: string | null;
  phonebook_hash?: string | null;

  picture_url?: string;
  picture_update_url?: string;
  picture_base_64?: string;

  postal?: string;
  address1?: string;
  address2?: string;
  address3?: string;
  city?: string;
  region?: string;
  country?: string;
  timezone_id?: string;

  birth_date?: string | null;
  birthdate_year?: number | null;
  birthdate_month?: number | null;
  birthdate_day?: number | null;
  gender?: string;
  company_name?: string;
  company_position?: string;

  contact_type?: ContactType;
  contact_type_guessed?: ContactType;
  contact_type_guessed_percentage?: number;
  prospect_status?: ProspectStatus;
  tags!: string[];
  system_tags!: string[];
  notes?: string;
  notes_field!: unknown[];
  given_sample?: boolean;
  do_not_contact!: boolean;
  origin?: string;
  account_status?: string;

  level?: number;
  enroller_contact_id?: string;
  enrollment_date?: string;
  partner_system_id?: string;
  partner_data?: ContactPartnerData | null;
  partner_extra?: Record<string, unknown> | null;
  partner_lead_date?: string;
  partner_lead_url?: string;
  invited_to_marlo?: boolean;
  date_invited_to_marlo?: string;

  instagram_followers?: number;
  instagram_following?: number;
  instagram_is_verified?: boolean;
  instagram_is_private?: boolean;
  instagram_num_id?: string;

  created?: string;
  modified?: string;
  is_demo_data!: boolean;

  constructor(values: Values<Contact> = {}) {
    this.first_name = '';
    this.last_name = '';
    this.is_demo_data = false;
    this.do_not_contact = false;
    assignValues(this, values);

    const backOffice = this.partner_data?.raw_data;
    if (backOffice) {
      this.local_first_name ||= backOffice.local1FirstName;
      this.local_last_name ||= backOffice.local1LastName;
    }
    this.notes_field ??= [];
    this.tags ??= [];
    this.system_tags ??= [];
    if (values.is_demo_data) {
      this.is_demo_data = true;
    }
  }

  static newArrayFromObjects(objs: readonly Values<Contact>[]): Contact[] {
    return recordsFrom(Contact, objs);
  }

  /** A copy with another type. Whoever is made a prospect again is no longer known for a "no". */
  withType(contact_type: ContactType | undefined): Contact {
    const isNoOver = contact_type === ContactType.Prospect && this.isNotInterested;
    return new Contact({ ...this, contact_type, ...(isNoOver && { prospect_status: ProspectStatus.NORMAL }) });
  }

  rawFirstName(): string {
    return this.first_name;
  }

  rawLastName(): string {
    return this.last_name;
  }

  localFirstName(): string | undefined {
    return this.local_first_name;
  }

  localLastName(): string | undefined {
    return this.local_last_name;
  }

  rawFullName(): string {
    return fullName(this.first_name, this.last_name);
  }

  rawFullNameReverse(): string {
    return fullName(this.last_name, this.first_name);
  }

  /** The first word becomes the first name, the rest the last name. */
  setContactName(name: string): void {
    const [first, ...rest] = name.split(' ');
    this.first_name = first;
    this.last_name = rest.join(' ');
  }

  location(): string {
    return addressLine(this.city, this.region);
  }

  getPictureURL(): string {
    return this.picture_url || this.picture_update_url || this.picture_base_64 || '';
  }

  getPhone(): string | undefined {
    return this.phone_override || this.phone;
  }

  getEmail(): string | undefined {
    return this.email_override || this.email;
  }

  getInstagram(): string | undefined {
    return this.instagram_id_override || (this.instagram_id ?? undefined);
  }

  getFacebookID(): string | undefined {
    return this.facebook_id_override || this.facebook_num_id || this.facebook_id;
  }

  get facebookID(): string | undefined {
    return this.getFacebookID();
  }

  getFacebookIDorOveride(): string | undefined {
    return this.facebook_id_override || this.facebook_id;
  }

  isRecommendedProspect(): boolean {
    return (
      !this.contact_type &&
      this.contact_type_guessed === ContactType.Prospect &&
      (this.contact_type_guessed_percentage ?? 0) >= RECOMMENDED_PROSPECT_CONFIDENCE
    );
  }

  get onFire(): boolean {
    return this.prospect_status === ProspectStatus.HOT;
  }

  get onFence(): boolean {
    return this.prospect_status === ProspectStatus.FENCE;
  }

  get isChance(): boolean {
    return this.prospect_status === ProspectStatus.CHANCE;
  }

  get isPotentialConsultant(): boolean {
    return this.prospect_status === ProspectStatus.POTENTIAL_CONSULTANT;
  }

  get isNotInterested(): boolean {
    return this.prospect_status === ProspectStatus.NOT_INTERESTED;
  }

  hasStatusIcon(): boolean {
    return (
      this.contact_type === ContactType.Prospect &&
      (this.onFire || this.onFence || this.isChance || this.isPotentialConsultant || this.isNotInterested)
    );
  }

  /** By the user's own mark, or by a sample that was recorded as sent. */
  hasSample(): boolean {
    return !!this.given_sample || this.system_tags.includes(SAMPLES_SENT_TAG);
  }

  /** The translation key of a prospect's stage. */
  getProspectStatusText(status?: ProspectStatus | null): string {
    return (status && PROSPECT_STATUS_TEXTS[status]) || 'not_sure_yet';
  }

  hasPartnerSystemId(): boolean {
    return !!this.partner_data?.raw_data?.accountId;
  }

  isCustomerOrDownline(): boolean {
    return this.contact_type === ContactType.Customer || this.contact_type === ContactType.Downline;
  }

  analyticsData(): Record<string, unknown> {
    const { id, city, region, country, postal, tags, origin, created, modified, contact_type } = this;
    return { id, city, region, country, postal, tags, origin, created, modified, contact_type };
  }
}
