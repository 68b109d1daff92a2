export enum ContactType {
  Prospect = 'prospect',
  Customer = 'customer',
  Downline = 'downline',
  Sideline = 'sideline',
  Upline = 'upline',
  Connector = 'connector',
  Not_Interested = 'not_interested',
  Maybe_Later = 'maybe_later',
  Another_Persons_Customer = 'another_persons_customer',
  Enroller_Downline = 'enroller_downline',
  Sponsor_Downline = 'sponsor_downline',
  Sponsor_Customer = 'sponsor_customer',
  Non_Integrated_Downline = 'non_integrated_downline',
  Non_Integrated_Customer = 'non_integrated_customer',
  No_Contact_Type = '',
}

/** Contacts who get a team-care check-in as their follow-up. */
export const TeamCareContactTypes: readonly (ContactType | undefined)[] = [
  ContactType.Downline,
  ContactType.Non_Integrated_Downline,
];

export const NonDownlineNonCustomerContactTypes: readonly ContactType[] = [
  ContactType.Prospect,
  ContactType.Sideline,
  ContactType.Upline,
  ContactType.Not_Interested,
  ContactType.Maybe_Later,
  ContactType.Another_Persons_Customer,
  ContactType.No_Contact_Type,
];

export const CUSTOMER_TYPES: readonly (ContactType | undefined)[] = [
  ContactType.Customer,
  ContactType.Sponsor_Customer,
  ContactType.Non_Integrated_Customer,
];

/** The back office's customers, and those whom the user has typed in, bear the same name on the screen. */
const NAMED_CUSTOMER: readonly ContactType[] = [ContactType.Customer, ContactType.Non_Integrated_Customer];

export function typesOfSameName(type: ContactType): readonly ContactType[] {
  return NAMED_CUSTOMER.includes(type) ? NAMED_CUSTOMER : [type];
}

/** The back office decides on these; the bulk re-categorising screens leave them out. */
export const NonCategorizableContactTypes: readonly ContactType[] = [
  ContactType.Customer,
  ContactType.Downline,
  ContactType.Non_Integrated_Customer,
  ContactType.Non_Integrated_Downline,
];

export function isCategorizable({ contact_type }: { contact_type?: ContactType }): boolean {
  return !contact_type || !NonCategorizableContactTypes.includes(contact_type);
}

/** Besides those without a type. */
const TYPES_THAT_CHANGE: readonly ContactType[] = [
  ContactType.Prospect,
  ContactType.Not_Interested,
  ContactType.Maybe_Later,
  ContactType.Another_Persons_Customer,
];

interface Sorted {
  contact_type?: ContactType;
  prospect_status?: ProspectStatus;
}

/** Whether what the user does with somebody decides what they are. Customers, team members and the like stay so. */
export function mayChangeType({ contact_type }: Sorted): boolean {
  return !contact_type || TYPES_THAT_CHANGE.includes(contact_type);
}

/** Whether a task that the user adds for somebody makes a prospect of them, or one who is no longer not interested. */
export function becomesProspect(contact: Sorted): boolean {
  const isProspect = contact.contact_type === ContactType.Prospect;
  return mayChangeType(contact) && (!isProspect || contact.prospect_status === ProspectStatus.NOT_INTERESTED);
}

/** What an answer makes of somebody. A status that customers and the like have follows it, unless they say no. */
export function afterAnswer(contact: Sorted, answer: ProspectStatus): Sorted {
  const isNo = answer === ProspectStatus.NOT_INTERESTED;
  if (mayChangeType(contact)) {
    return { contact_type: isNo ? ContactType.Not_Interested : ContactType.Prospect, prospect_status: answer };
  }
  return contact.prospect_status && !isNo ? { prospect_status: answer } : {};
}

export enum ProspectStatus {
  NORMAL = 'normal',
  FENCE = 'on_the_fence',
  CHANCE = 'theres_a_chance',
  HOT = 'on_fire',
  POTENTIAL_CONSULTANT = 'potential_consultant',
  NOT_INTERESTED = 'not_interested',
}

/** Marks a contact who was sent samples. */
export const SAMPLES_SENT_TAG = 'samples_sent';

/** System tags that searches show translated instead of as typed. */
export const TRANSLATABLE_TAGS: readonly string[] = [SAMPLES_SENT_TAG];
