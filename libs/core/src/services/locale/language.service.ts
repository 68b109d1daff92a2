import { Injectable, inject } from '@angular/core';
import { TranslocoService } from '@jsverse/transloco';
import { TranslocoLocaleService } from '@jsverse/transloco-locale';
import { MarloUser } from '../../classes/marlo-user';
import { CountryNameOverrides, countryNameProperties } from '../../constants/country-name-overrides';
import { MLM } from '../../constants/firms/mlm';
import { SORVANE_WHITELABEL } from '../../constants/firms/white-labeled-mlms';
import {
  DefaultLangCode,
  Language,
  fromStandardLanguage,
  langToLocale,
  languages,
  toStandardLanguage,
} from '../../constants/languages';
import { UserFacade } from '../../store/facades/user.facade';
import { UtilsFacade } from '../../store/facades/utils.facade';
import { findCountryCode, getCountryName } from './country-translation';
import { setDateLanguage } from './date-languages';

/** Decides which language the app speaks. */
@Injectable({ providedIn: 'root' })
export class LanguageService {
  private readonly transloco = inject(TranslocoService);
  private readonly localeService = inject(TranslocoLocaleService);
  private readonly utilsFacade = inject(UtilsFacade);
  private readonly userFacade = inject(UserFacade);

  readonly languages = languages;

  /** What the firm's users can choose from. */
  getActiveLanguages({ supportedLanguages }: MLM): Language[] {
    return languages.filter(({ code, active }) => active && (supportedLanguages?.includes(code) ?? true));
  }

  /** Speaks the user's language; a user without one keeps the phone's, where the firm offers it. */
  getLanguageFromUser(user: MarloUser): void {
    const mlm = user.getPartnerMLM();
    const lang = user.locale ? user.locale.slice(0, 2) : this.getDeviceLanguage();
    const isSupported = this.checkSupportedLanguage(lang, mlm);
    if (isSupported && !user.locale) {
      this.userFacade.updateUserLocale(langToLocale[lang as keyof typeof langToLocale]);
    }
    this.switchLanguage(isSupported ? lang : DefaultLangCode);
  }

  checkSupportedLanguage(lang: string | undefined, mlm?: MLM | null): boolean {
    const available = this.transloco.getAvailableLangs() as string[];
    return !!lang && available.includes(lang) && (mlm?.supportedLanguages?.includes(lang) ?? true);
  }

  switchLanguage(lang: string): void {
    this.utilsFacade.refreshPageTitle();
    if (this.transloco.getActiveLang() !== lang) {
      // every template writes its texts anew
      this.transloco.setActiveLang(lang);
    }
    this.localeService.setLocale(langToLocale[lang as keyof typeof langToLocale]);
    setDateLanguage(lang);
    // screen readers pick their voice by it, and fonts the shapes of Chinese and Japanese signs
    document.documentElement.lang = toStandardLanguage(lang);
  }

  /** The language's name; English for what is no locale. */
  getLanguageFromLocale(locale?: string | null): string {
    const nameOf = (wanted: string) => languages.find(({ code }) => code === wanted)?.name;
    return nameOf(this.getLanguageCodeFromLocale(locale)) ?? nameOf(DefaultLangCode) ?? '';
  }

  /** Takes locales such as "pt-BR", and mere languages. */
  getLanguageCodeFromLocale(locale?: string | null): string {
    return locale?.length === 5 || locale?.length === 2 ? locale.slice(0, 2) : DefaultLangCode;
  }

  /** One link out of "link|language|link|language"; English, or else the first, where the user's has none. */
  selectURLByLanguageCode(urlStr: string, user: MarloUser): string {
    const parts = urlStr.split('|');
    const links = new Map<string, string>();
    for (let index = 1; index < parts.length; index += 2) {
      links.set(parts[index].toLowerCase(), parts[index - 1]);
    }
    const code = this.getLanguageCodeFromLocale(user.locale).toLowerCase();
    return links.get(code) || links.get(DefaultLangCode) || parts[0];
  }

  /** The name in the active language of a country that is named in another; unknown names stay as they are. */
  translateCountryName(country: string, language: string, user: MarloUser): string {
    const code = findCountryCode(country, language);
    if (!code) {
      return country;
    }
    const activeLanguage = this.transloco.getActiveLang();
    const { VQCountryNames, MarloCountryNames } = CountryNameOverrides;
    const overrides = user.getPartnerMLM().id === SORVANE_WHITELABEL.id ? VQCountryNames : MarloCountryNames;
    return (
      countryNameProperties[overrides][activeLanguage]?.[code.toLowerCase()] || getCountryName(code, activeLanguage)
    );
  }

  getDeviceLanguage(): string {
    return fromStandardLanguage(navigator.language.split('-')[0].toLowerCase());
  }
}
