import { Injectable, inject } from '@angular/core';
import { Contact } from '../../classes/contacts/contact';
import { MarloCountry } from '../../classes/marlo-country';
import { SocialContent } from '../../classes/content/social-content';
import { KAKAO_KEY } from '../../constants/core.config';
import { withInstagramProfile } from './instagram-profile';
import { internationalNumber, withPhoneNumbers } from '../../utils/phone-numbers';
import { OutsideAppsService } from '../platform/outside-apps.service';
import { cleanFacebookID, cleanInstagramID, cleanLinkedinID } from './social-ids';

/** In a browser each network keeps to one window, which has this name. */
const FB_WINDOW_NAME = 'marlo-facebook';
const IG_WINDOW_NAME = 'marlo-instagram';
const LI_WINDOW_NAME = 'marlo-linkedin';
const WA_WINDOW_NAME = 'marlo-whatsapp';

const FACEBOOK = 'https://www.facebook.com';
const LINKEDIN = 'https://www.linkedin.com';

interface KakaoLibrary {
  isInitialized(): boolean;
  init(key: string): void;
  Share?: { sendDefault(message: object): void };
}

/** Absent until the page has loaded it. */
const kakao = (): KakaoLibrary | undefined => (window as { Kakao?: KakaoLibrary }).Kakao;

/**
 * Reaches contacts on social networks and shares content there. Phones open a network's web address
 * in its app, where there is one.
 */
@Injectable({ providedIn: 'root' })
export class SocialService {
  private readonly kakaoKey = inject(KAKAO_KEY);
  private readonly outsideApps = inject(OutsideAppsService);
  private readonly windows = new Map<string, Window | null>();

  readonly cleanFacebookID = cleanFacebookID;
  readonly cleanInstagramID = cleanInstagramID;
  readonly cleanLinkedinID = cleanLinkedinID;

  constructor() {
    this.startKakao();
  }

  syncInstagramAccountMobile(page: string, contact: Contact): Contact {
    return withInstagramProfile(contact, page);
  }

  // In a browser

  goToFacebookSearch(contact: Contact): void {
    this.openInWindow(FB_WINDOW_NAME, facebookSearch(contact));
  }

  goToMessenger(contact: Contact): void {
    const id = contact.getFacebookID();
    this.openInWindow(FB_WINDOW_NAME, id && `${FACEBOOK}/messages/t/${id}`);
  }

  goToFacebookProfile(contact: Contact): void {
    this.openInWindow(FB_WINDOW_NAME, facebookProfile(contact));
  }

  goToInstagram(contact: Contact): void {
    this.openInWindow(IG_WINDOW_NAME, instagramProfile(contact));
  }

  goToLinkedin(contact: Contact): void {
    this.openInWindow(LI_WINDOW_NAME, linkedinProfile(contact));
  }

  goToWhatsAppWeb(contact: Contact, country?: MarloCountry, text?: string): void {
    withPhoneNumbers(() =>
      this.openInWindow(
        WA_WINDOW_NAME,
        this.whatsAppLink('https://web.whatsapp.com/send?phone=', contact, country, text),
      ),
    );
  }

  // On a phone

  goToMessengerMobile(contact: Contact): void {
    const id = contact.getFacebookID();
    // a link that the network's app has made leads to the profile alone
    this.openOutside(id && !/^share\//.test(id) ? `https://m.me/${id}` : facebookProfile(contact));
  }

  goToFacebookProfileMobile(contact: Contact): void {
    this.openOutside(facebookProfile(contact));
  }

  goToInstagramMobile(contact: Contact): void {
    this.openOutside(instagramProfile(contact));
  }

  goToLinkediniOS(contact: Contact): void {
    this.openOutside(linkedinProfile(contact));
  }

  goToLinkedinAndroid(contact: Contact): void {
    this.openOutside(linkedinProfile(contact));
  }

  goToWhatsAppWebiOS(contact: Contact, country?: MarloCountry, text?: string): void {
    withPhoneNumbers(() => this.openOutside(this.whatsAppLink('whatsapp://send?phone=', contact, country, text)));
  }

  goToWhatsAppWebAndroid(contact: Contact, country?: MarloCountry, text?: string): void {
    withPhoneNumbers(() =>
      this.openOutside(this.whatsAppLink('https://api.whatsapp.com/send?phone=', contact, country, text)),
    );
  }

  /** None for a text that is no phone number. */
  getWhatsAppWithDialCode(phone: string | undefined, country?: MarloCountry): string | undefined {
    return internationalNumber(phone, country ? country.country_code : 'US');
  }

  // Shares

  goToTwitterSocialShare({ text = '', url }: SocialContent): void {
    const words = inQuery(text.replace(url ?? '', '').trim());
    this.openOutside(`https://twitter.com/intent/tweet?text=${words}${url ? `&url=${inQuery(url)}` : ''}`);
  }

  goToFacebookSocialShare({ url = '' }: SocialContent): void {
    this.openOutside(`${FACEBOOK}/sharer/sharer.php?u=${encodeURIComponent(url)}`);
  }

  goToLinkedinSocialShare({ url = '' }: SocialContent): void {
    this.openOutside(`${LINKEDIN}/sharing/share-offsite/?url=${encodeURIComponent(url)}`);
  }

  goToPinterestSocialShare({ url = '', text = '' }: SocialContent): void {
    const query = `url=${encodeURIComponent(url)}&description=${encodeURIComponent(text)}`;
    this.openOutside(`https://www.pinterest.com/pin/create/button/?${query}`);
  }

  /** Without its library the user can only be taken to the app. */
  goToKakaoSocialShare({ url = '', text = '' }: SocialContent): void {
    this.startKakao();
    const share = kakao()?.Share;
    if (share) {
      share.sendDefault({ objectType: 'text', text, link: { mobileWebUrl: url, webUrl: url } });
    } else {
      this.openOutside('kakaotalk://');
    }
  }

  private openOutside(link: string | undefined): void {
    if (link) {
      this.outsideApps.open(link);
    }
  }

  private startKakao(): void {
    const library = kakao();
    if (library && this.kakaoKey && !library.isInitialized()) {
      library.init(this.kakaoKey);
    }
  }

  private whatsAppLink(start: string, contact: Contact, country?: MarloCountry, text?: string): string | undefined {
    const number = this.getWhatsAppWithDialCode(contact.getPhone(), country);
    const message = text ? `&text=${encodeURIComponent(text).replace(/%20/g, '+')}` : '';
    return number && start + number + message;
  }

  /** The network's window, if it is still open, leaves its page for the new one. */
  private openInWindow(name: string, link: string | undefined): void {
    if (!link) {
      return;
    }
    const known = this.windows.get(name);
    if (known && !known.closed) {
      known.location.replace(link);
    } else {
      this.windows.set(name, window.open(link, name));
    }
  }
}

/** Stands as it is, but for what would end it or get lost. */
function inQuery(text: string): string {
  return text.replace(/[%&#+\t\r\n]/g, encodeURIComponent);
}

function facebookSearch(contact: Contact): string {
  return `${FACEBOOK}/search/top/?q=${inQuery(contact.rawFullName())}`;
}

function facebookProfile(contact: Contact): string {
  const id = contact.getFacebookID();
  return id ? `${FACEBOOK}/${id}` : facebookSearch(contact);
}

function instagramProfile(contact: Contact): string | undefined {
  // the forms write this field, so it is newer than an override
  const id = cleanInstagramID(contact.instagram_id || contact.getInstagram());
  return id && `https://instagram.com/${id}`;
}

function linkedinProfile(contact: Contact): string | undefined {
  const id = cleanLinkedinID(contact.linkedin_id);
  return id && `${LINKEDIN}/in/${id}`;
}
