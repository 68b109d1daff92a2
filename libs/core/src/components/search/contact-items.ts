import { translate } from '@jsverse/transloco';
import { AutoCompleteItem } from '../../classes/auto-complete-item';
import { Contact } from '../../classes/contacts/contact';
import { ContactTypeLabel, prospectStatusLabel } from '../../classes/contacts/contact-type-label';
import { AutoCompleteItemType as Type } from '../../constants/auto-complete-item-type';
import { ContactType, NonDownlineNonCustomerContactTypes } from '../../constants/contacts/contact-types';
import { MLM } from '../../constants/firms/mlm';
import { placeKey } from '../../services/contacts/contact-tags';
import { tagLabel } from '../../services/contacts/tag-label';
import { capitalize } from '../../utils/capitalize';
import { localCountryName } from '../../services/locale/country-translation';

/** The suggestions that a search draws from contacts. */

const filterType = 'contact';

/** The contact by name, and by Instagram handle where there is one. */
export function itemsOfContact(contact: Contact, display: string): AutoCompleteItem[] {
  const items: AutoCompleteItem[] = [
    { type: Type.CONTACT, filterType, value: contact.rawFullName(), display, contact },
  ];
  const handle = contact.getInstagram();
  if (handle) {
    items.push({ type: Type.INSTAGRAM, filterType, value: handle, display: handle, icon: 'instagram', contact });
  }
  return items;
}

/** Cities, then regions, then countries; each once, however it is capitalised. */
export function placeItems(contacts: readonly Contact[]): AutoCompleteItem[] {
  return ([Type.CITY, Type.REGION, Type.COUNTRY] as const).flatMap(type =>
    distinct(contacts.map(contact => placeKey(contact[type]))).map(value => ({
      type,
      filterType,
      value,
      display: type === Type.COUNTRY ? localCountryName(capitalize(value)) : capitalize(value),
      icon: 'location',
    })),
  );
}

export function tagItems(tags: readonly string[]): AutoCompleteItem[] {
  return distinct(tags).map(value => ({
    type: Type.TAG,
    value,
    display: tagLabel(value),
    icon: 'tag',
  }));
}

/** The firm's types of contact, those first that a seller works with every day. */
export function popularTypeItems(mlm?: MLM | null): AutoCompleteItem[] {
  const types = new Set([
    ContactType.Prospect,
    ...(mlm?.customerContactTypes ?? []),
    ...(mlm?.downlineContactTypes ?? []),
    ContactType.No_Contact_Type,
    ...NonDownlineNonCustomerContactTypes,
  ]);
  return [...types].map(value => ({
    type: Type.CONTACT_TYPE,
    filterType,
    value,
    display: ContactTypeLabel.getContactTypeLabel(value, mlm),
    icon: value ? ContactTypeLabel.getContactTypeIcon(value) : 'uncategorized',
  }));
}

/** States that are seldom asked for. */
export function furtherStateItems(mlm?: MLM | null): AutoCompleteItem[] {
  const item = (type: Type, value: string, display: string) => ({ type, filterType, value, display, icon: 'user' });
  const accounts = [
    item(Type.ACCOUNT_STATUS, 'active', translate('active_accounts')),
    item(Type.ACCOUNT_STATUS, 'inactive', translate('inactive_accounts')),
  ];
  return [
    ...(mlm?.integration ? accounts : []),
    item(Type.CONTACT_TYPE_GUESSED, ContactType.Prospect, translate('likely_prospects')),
    item(Type.NOTEMPTY, 'contact_type', translate('already_sorted')),
    flagItem('isNotInterested', 'cross', translate('prospects_not_interested')),
    flagItem('do_not_contact', 'ghostbusters', translate('do_not_contact')),
    ...(mlm?.hasProductSamples ? [givenSampleItem()] : []),
  ];
}

/** The levels of a team, in the order of their texts. */
export function levelItems(contacts: readonly Contact[]): AutoCompleteItem[] {
  return [...new Set(contacts.flatMap(contact => contact.level ?? []))].sort().map(value => ({
    type: Type.LEVEL,
    filterType,
    value,
    display: translate('level_number', { number: value }),
    icon: 'teammembers',
    filterMenu: true,
  }));
}

/** The firm's types of contact, then those without a type, then everybody. */
export function contactTypeItems(mlm?: MLM | null): AutoCompleteItem[] {
  const types = [
    ...NonDownlineNonCustomerContactTypes,
    ...(mlm?.customerContactTypes ?? []),
    ...(mlm?.downlineContactTypes ?? []),
  ];
  return [
    ...types.map(value => ({
      type: Type.CONTACT_TYPE,
      value,
      display: ContactTypeLabel.getContactTypeLabel(value, mlm),
    })),
    { type: Type.CONTACT_TYPE, filterType, value: '', display: translate('no_type') },
    { type: Type.ALL_CONTACTS, filterType, value: 'all contacts', display: translate('all_contacts') },
  ];
}

export function prospectStatusItems(mlm?: MLM | null): AutoCompleteItem[] {
  const consultantLabel = translate(mlm?.consultantName || 'consultant');
  return [
    flagItem('onFire', 'hot-prospect', translate('hot_prospects')),
    flagItem('isPotentialConsultant', 'diamond', prospectStatusLabel('potential_consultant', consultantLabel)),
    flagItem('isChance', 'lightning', translate('theres_a_chance')),
    flagItem('onFence', 'fence', translate('on_the_fence')),
  ];
}

export function givenSampleItem(): AutoCompleteItem {
  return flagItem('given_sample', 'sample', translate('given_sample'));
}

/** Company names, then positions. */
export function companyItems(contacts: readonly Contact[]): AutoCompleteItem[] {
  return ([Type.COMPANY_NAME, Type.COMPANY_POSITION] as const).flatMap(type =>
    distinct(contacts.map(contact => contact[type]))
      .sort()
      .map(value => ({ type, filterType, value, display: value, icon: 'tag', filterMenu: true })),
  );
}

function flagItem(value: keyof Contact, icon: string, display: string): AutoCompleteItem {
  return { type: Type.CONTACT_FLAG, filterType, value, display, icon, filterMenu: true };
}

function distinct(texts: readonly (string | undefined)[]): string[] {
  return [...new Set(texts)].filter((text): text is string => !!text);
}
