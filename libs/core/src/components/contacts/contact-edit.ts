import { Contact } from '../../classes/contacts/contact';
import { Values } from '../../classes/record';
import { ContactType, ProspectStatus } from '../../constants/contacts/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { cleanFacebookID, cleanInstagramID, cleanLinkedinID } from '../../services/social/social-ids';

export type ContactFields = ReturnType<typeof fieldsOf>;

const SET_BY_HAND = [
  ContactType.Not_Interested,
  ContactType.Maybe_Later,
  ContactType.Upline,
  ContactType.Sideline,
  ContactType.Another_Persons_Customer,
];

/** The types that the user may give a contact. Where there is a back office, it says who is a customer or in the team. */
export function allowedContactTypesOf(mlm: MLM | null | undefined): ContactType[] {
  return mlm?.integration
    ? [ContactType.Prospect, ...SET_BY_HAND, ...mlm.downlineContactTypes.filter(type => type !== ContactType.Downline)]
    : [ContactType.Prospect, ContactType.Non_Integrated_Customer, ContactType.Non_Integrated_Downline, ...SET_BY_HAND];
}

/** A contact as the edit form shows it: texts throughout. */
export function fieldsOf(contact: Contact) {
  const [year, month, day] = (contact.birth_date ?? '').slice(0, 10).split('-');
  const digits = (part: number | string | undefined) => String(Number(part) || '');
  return {
    first_name: contact.first_name ?? '',
    last_name: contact.last_name ?? '',
    contact_type: (contact.contact_type ?? '') as string,
    prospect_status: (contact.prospect_status ?? '') as string,
    email_override: contact.getEmail() ?? '',
    phone_override: contact.getPhone() ?? '',
    instagram_id: contact.instagram_id ?? '',
    linkedin_id: contact.linkedin_id ?? '',
    facebook_id_override: contact.getFacebookIDorOveride() ?? '',
    address1: contact.address1 ?? '',
    address2: contact.address2 ?? '',
    address3: contact.address3 ?? '',
    company_name: contact.company_name ?? '',
    company_position: contact.company_position ?? '',
    city: contact.city ?? '',
    region: contact.region ?? '',
    postal: contact.postal ?? '',
    birthdate_month: digits(contact.birthdate_month || month),
    birthdate_day: digits(contact.birthdate_day || day),
    birthdate_year: digits(contact.birthdate_year || year),
  };
}

/** A copy of the contact with the fields that the user has changed. */
export function editedContact(contact: Contact, changes: Partial<ContactFields>): Contact {
  const fields = { ...fieldsOf(contact), ...changes };
  const { birthdate_year: year, birthdate_month: month, birthdate_day: day } = fields;
  const newType = changes.contact_type as ContactType | undefined;
  const edited = new Contact({
    ...(newType ? contact.withType(newType) : contact),
    ...(changes as Values<Contact>),
    ...(changes.instagram_id && { instagram_id: cleanInstagramID(changes.instagram_id) }),
    ...(changes.linkedin_id && { linkedin_id: cleanLinkedinID(changes.linkedin_id) }),
  });
  if (changes.facebook_id_override) {
    const facebookID = cleanFacebookID(changes.facebook_id_override);
    edited.facebook_id_override = facebookID === contact.facebook_id ? '' : facebookID;
  }
  if (newType === ContactType.Not_Interested) {
    edited.prospect_status = ProspectStatus.NORMAL;
  }

  // the profile reads the whole date before its parts
  if ('birthdate_year' in changes || 'birthdate_month' in changes || 'birthdate_day' in changes) {
    edited.birthdate_year = birthdayPart(year, contact.birthdate_year);
    edited.birthdate_month = birthdayPart(month, contact.birthdate_month);
    edited.birthdate_day = birthdayPart(day, contact.birthdate_day);
    edited.birth_date = year && month && day ? `${year}-${month.padStart(2, '0')}-${day.padStart(2, '0')}` : null;
  }
  // behind an emptied override, what stands there would show again; the back office keeps its own
  if (!contact.partner_system_id) {
    edited.email &&= fields.email_override && edited.email;
    edited.phone &&= fields.phone_override && edited.phone;
  }
  if (changes.facebook_id_override === '') {
    edited.facebook_id &&= '';
    edited.facebook_num_id &&= '';
  }
  return edited;
}

/** A part that is left out stays as it is stored, so an emptied one is null. */
function birthdayPart(text: string, stored: number | null | undefined): number | null | undefined {
  return Number(text) || (stored ? null : undefined);
}
