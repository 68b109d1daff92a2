import { AutoCompleteItemType } from '../auto-complete-item-type';

/** Channels that the app can open for a contact. */
export enum ContactCommunicationPlatform {
  Email = 'email',
  Instagram = 'instagram',
  LinkedIn = 'linkedin',
  Messenger = 'messenger',
  SMS = 'sms',
  WhatsApp = 'whatsapp',
  KakaoTalk = 'kakaotalk',
  WeChat = 'wechat',
}

export interface ImportMethod {
  /** Translation key. */
  display: string;
  icon: string;
  type: AutoCompleteItemType;
  value: string;
  /** The toggles of contact lists offer it. */
  filterMenu: boolean;
}

/** Its value names the contact's field that holds the address. */
export interface ContactMethod extends ImportMethod {
  platform: ContactCommunicationPlatform;
}

export const ContactMethods: readonly ContactMethod[] = [
  {
    display: 'facebook',
    icon: 'facebook',
    type: AutoCompleteItemType.IMPORT_OR_CONTACT_METHOD,
    value: 'facebookID',
    platform: ContactCommunicationPlatform.Messenger,
    filterMenu: true,
  },
  {
    display: 'instagram',
    icon: 'instagram',
    type: AutoCompleteItemType.CONTACT_METHOD,
    value: 'instagram_id',
    platform: ContactCommunicationPlatform.Instagram,
    filterMenu: true,
  },
  {
    display: 'linkedin',
    icon: 'linkedin2',
    type: AutoCompleteItemType.CONTACT_METHOD,
    value: 'linkedin_id',
    platform: ContactCommunicationPlatform.LinkedIn,
    filterMenu: true,
  },
  {
    display: 'mobile',
    icon: 'mobile-contact',
    type: AutoCompleteItemType.CONTACT_METHOD,
    value: 'phonebook_hash',
    platform: ContactCommunicationPlatform.SMS,
    filterMenu: true,
  },
  {
    display: 'email',
    icon: 'email',
    type: AutoCompleteItemType.CONTACT_METHOD,
    value: 'email',
    platform: ContactCommunicationPlatform.Email,
    filterMenu: false,
  },
  {
    display: 'whatsapp',
    icon: 'whatsapp',
    type: AutoCompleteItemType.CONTACT_METHOD,
    value: 'phonebook_hash',
    platform: ContactCommunicationPlatform.WhatsApp,
    filterMenu: false,
  },
];

/** @public No search offers them at present. */
export const ImportMethods: readonly ImportMethod[] = [
  {
    display: 'spreadsheet',
    icon: 'import_file',
    type: AutoCompleteItemType.IMPORT_METHOD,
    value: 'import_file',
    filterMenu: true,
  },
  {
    display: 'email_import',
    icon: 'email-outline',
    type: AutoCompleteItemType.IMPORT_METHOD,
    value: 'email_import',
    filterMenu: true,
  },
];
